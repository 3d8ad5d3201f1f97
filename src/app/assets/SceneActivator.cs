[NotBuilt]
public static partial class SceneActivator
{
    public static void ActivateScene(GameObject? root, bool active)
    {
    }
}

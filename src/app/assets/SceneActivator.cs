public static class SceneActivator
{
    private const string MainCamera = "MainCamera";

    /// <summary>Switches every object of a tree, the deepest first. The scene gets its camera before anything wakes.</summary>
    public static void ActivateScene(GameObject? root, bool active)
    {
        if (!root.Exists())
            return;
        if (active && Camera.Main == null)
            foreach (var camera in root.GetComponentsInChildren<Camera>(true))
                if (camera.GameObject.Tag == MainCamera)
                    camera.GameObject.SetActive(true);
        Switch(root, active);
    }

    public static void ActivateScene(Transform? root, bool active) => ActivateScene(root.Exists() ? root.GameObject : null, active);

    private static void Switch(GameObject target, bool active)
    {
        foreach (var child in target.Transform.Children.ToArray())
            Switch(child.GameObject, active);
        target.SetActive(active);
    }
}

[NotBuilt]
public partial class TextureUnloader
{
    public void Unload(GameObject root)
    {
    }

    public void Reload(GameObject root)
    {
    }
}

[NotBuilt]
public partial class LorvaneTextureUnloader : Component
{
    public static bool disableUnloading;
}

/// <summary>Keeps textures in memory only while its object shows. Several objects may share them; the last one to go lets go.</summary>
public sealed class LorvaneTextureUnloader : Component
{
    /// <summary>Set while the game starts over, when all objects go and come at once.</summary>
    public static bool disableUnloading;

    public LorvaneTextureUnloader?[] otherUnloaders = [];
    public Renderer[] renderers = [];
    public Transform? transform;
    public Material[] materials = [];
    public LorvaneIslandAnimator?[] lorvaneIslandAnimators = [];
    public bool disableOnAndroid;

    private readonly TextureUnloader textureUnloader = new();

    public void Unload(Dispatcher? sender)
    {
        if (disableOnAndroid || disableUnloading)
            return;
        textureUnloader.Unload(renderers);
        if (transform.Exists())
            textureUnloader.Unload(transform.GameObject);
        textureUnloader.Unload(materials);
    }

    public void Reload(Dispatcher? sender)
    {
        if (disableOnAndroid)
            return;
        textureUnloader.Reload(renderers);
        if (transform.Exists())
            textureUnloader.Reload(transform.GameObject);
        textureUnloader.Reload(materials, false);
        foreach (var island in lorvaneIslandAnimators)
        {
            if (!island.Exists())
                continue;
            textureUnloader.Reload(island.newLockedMaterials ?? [], true);
            textureUnloader.Reload(island.unlockedMaterials ?? [], true);
        }
    }

    protected override void OnEnabled() => Reload(null);

    protected override void OnDisabled()
    {
        if (!Array.Exists(otherUnloaders, static other => other.Exists() && other.GameObject.ActiveSelf))
            Unload(null);
    }
}

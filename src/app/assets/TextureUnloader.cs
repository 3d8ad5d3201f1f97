/// <summary>Lets go of the textures of what is hidden, and takes them back when it shows again.</summary>
public class TextureUnloader
{
    private const string MainTexture = "_MainTex";
    private const string AlwaysKept = "_hires";

    /// <summary>
    /// Materials whose texture this instance let go. Unload adds them and Reload takes them out, so
    /// both must be called on the same instance.
    /// </summary>
    private readonly HashSet<Material> mats = [];
    private readonly HashSet<Texture> excludeTextures = [];

    public void Unload(GameObject root) => Unload(root.GetComponentsInChildren<Renderer>(true));

    public void Unload(IEnumerable<Renderer> renderers) => Unload(MaterialsOf(renderers));

    /// <summary>
    /// The other overloads end here. Each material is remembered, but a texture that several share
    /// is unloaded once.
    /// </summary>
    public void Unload(IEnumerable<Material> materials)
    {
        var textures = new HashSet<Texture>();
        foreach (var material in materials)
        {
            // A material skipped here is not remembered either, so a Reload without force leaves
            // it alone. The ending is compared without regard to case: Palm_HiRes is kept,
            // palm_hires_2 is not.
            if (material.Texture is not { } texture || excludeTextures.Contains(texture)
                || texture.Name.EndsWith(AlwaysKept, StringComparison.OrdinalIgnoreCase))
                continue;
            mats.Add(material);
            textures.Add(texture);
        }
        foreach (var texture in textures)
            UnloadHelper.Unload(texture);
    }

    public void Reload(GameObject root) => Reload(root.GetComponentsInChildren<Renderer>(true));

    public void Reload(IEnumerable<Renderer> renderers) => Reload(MaterialsOf(renderers), false);

    /// <param name="force">Also those that were not let go.</param>
    public void Reload(IEnumerable<Material> materials, bool force)
    {
        // Remove stands before force so that it runs in both cases; the other way round, a forced
        // Reload would leave the material marked as let go.
        foreach (var material in materials)
            if (mats.Remove(material) || force)
                material.SetTexture(MainTexture, material.Texture);
    }

    /// <summary>
    /// Adds to the list and works only on later Unload calls; a texture already let go is not
    /// brought back.
    /// </summary>
    public void DoNotUnload(params Texture[] textures) => excludeTextures.UnionWith(textures);

    public void ClearDoNotUnloadList() => excludeTextures.Clear();

    /// <summary>Lettering shares its texture with all other texts.</summary>
    private static IEnumerable<Material> MaterialsOf(IEnumerable<Renderer> renderers) =>
        renderers.Where(static renderer => renderer.Exists() && renderer is not TextMesh).Select(static renderer => renderer.Material);
}

public static class MaterialUtil
{
    public static Material? Clone(Material? existingMaterial) => existingMaterial.Exists() ? existingMaterial.Clone() : null;

    /// <summary>The renderer's own material, made on the first request.</summary>
    public static Material? CloneInRenderer(Renderer? renderer) => renderer.Exists() ? renderer.OwnMaterial : null;
}

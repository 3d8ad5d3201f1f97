/// <summary>Gives a renderer one of several materials, by chance or by number.</summary>
public class MaterialFX : Component
{
    public bool randomizeOnAwake;
    public Renderer? targetRenderer;
    public Material[] materials = [];

    public void RandomizeMaterial() => SetMaterial(Chance.Range(0, materials.Length));

    public void SetMaterial(int index)
    {
        if (targetRenderer.Exists() && materials.ElementAtOrDefault(index) is { } chosen)
            targetRenderer.Material = chosen;
    }

    protected override void OnCreated()
    {
        if (randomizeOnAwake)
            RandomizeMaterial();
    }
}

/// <summary>Shows what lies below an object only within the shape of a picture that lies on this plane.</summary>
public class MaskPlane : Component
{
    /// <summary>The picture is that of the image beside it, as large as it is there.</summary>
    public bool UGUIMode;
    public Transform? contentsRoot;

    /// <summary>How much of the picture lies between the middle and 2 units beside it.</summary>
    public Vector2 uvScale = new(0.875f, 0.875f);

    [OptionalReference]
    public Sprite? maskTexture;

    /// <summary>Moves what it shows before its neighbours.</summary>
    public int renderQueueOffset;

    private readonly Dictionary<Material, Material> matDict = [];
    private SpriteMask? shape;

    public void Init()
    {
        if (shape != null)
            return;
        shape = GameObject.GetOrAddComponent<SpriteMask>();
        if (UGUIMode && GetComponent<Image>() is { Sprite: { } shown } image && image.GameObject.RectTransform is var area)
            shape.Sprite = InSize(shown, area.Rect.size, area.Pivot);
        else if (maskTexture.Exists())
            shape.Sprite = InSize(maskTexture, new Vector2(2 / uvScale.x, 2 / uvScale.y), new Vector2(0.5f, 0.5f));
        Reinitialize();
    }

    /// <summary>For contents that have changed.</summary>
    public void Reinitialize()
    {
        if (!contentsRoot.Exists())
            return;
        foreach (var text in contentsRoot.GetComponentsInChildren<TextField>(true))
            text.mask = this;
        AddRenderers(contentsRoot.GetComponentsInChildren<Renderer>(true));
    }

    public void AddRenderers(IEnumerable<Renderer> renderers)
    {
        foreach (var renderer in renderers)
            AddRenderer(renderer);
    }

    public void AddRenderer(Renderer renderer)
    {
        renderer.Mask = shape;
        if (renderQueueOffset != 0)
            renderer.Material = GetOrCreateNewMaterial(renderer.Material);
    }

    protected override void OnFirstStep() => Init();

    /// <summary>Those who share a material share its copy.</summary>
    private Material GetOrCreateNewMaterial(Material shared)
    {
        if (matDict.TryGetValue(shared, out var own))
            return own;
        own = shared.Clone();
        own.RenderQueue += renderQueueOffset;
        return matDict[shared] = matDict[own] = own;
    }

    private static Sprite InSize(Sprite picture, Vector2 size, Vector2 pivot) =>
        new(picture.Texture, picture.Uv, size) { PixelsPerUnit = 1, Pivot = pivot };
}

/// <summary>A surface of curved patches, such as a bent card.</summary>
[NotBuilt]
public partial class BezierPatchGrid : Component
{
    public BezierPatchQuad[] quads = [];

    /// <summary>The surface has to be built anew.</summary>
    [NotStored]
    public bool dirty;
}

[NotBuilt]
public partial class BezierPatchQuad
{
    public Color color = Color.white;
    public bool disabled;
    public int subMeshIndex;
}

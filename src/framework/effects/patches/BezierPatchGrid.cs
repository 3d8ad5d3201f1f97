/// <summary>A surface of curved patches, such as a bent card. Animations write its patches, a <see cref="PatchRenderer"/> above draws them.</summary>
public partial class BezierPatchGrid : QuadGrid<BezierPatchQuad>
{
    public float minSubdivX = 1;
    public float minSubdivY = 1;
    public float maxSubdivX = 9;
    public float maxSubdivY = 9;

    /// <summary>The parts that a patch gets at least when its shape departs from that of its picture.</summary>
    public float maxWarpAutoDivs = 4;

    /// <summary>Straight edges need fewer parts than curved ones.</summary>
    public bool autoMinimizeSubdiv = true;

    /// <summary>Counts the parts anew each time, for patches whose shape changes a lot.</summary>
    public bool dynamicTesselation;
    public Vector2 boneBase = new(0.5f, 0.5f);
    public Vector2 boneTip = new(1, 0.5f);

    [NotStored]
    public System.Numerics.Matrix4x4 tempMat;

    [NotStored]
    public float tempU;

    [NotStored]
    public float tempV;

    [NotStored]
    public bool tempUVValid;

    private PatchRenderer? patchRenderer;

    public override bool dirty { get; set; } = true;

    public PatchRenderer? PatchRenderer
    {
        get => patchRenderer.OrNull() ?? (patchRenderer = SceneHelper.SearchUpwardsFor<PatchRenderer>(Transform));
        set => patchRenderer = value;
    }

    public void EnableQuads(bool enable) => (Enabled, dirty) = (enable, true);
}

using System.Numerics;
using Vector2 = Engine.Vector2;
using Vector3 = Engine.Vector3;

/// <summary>
/// A surface of curved patches, such as a bent card. Animations write its patches, a <see cref="PatchRenderer"/> above draws them. A place on
/// the grid is given in patches: (1.5, 0.5) is the middle of the second one.
/// </summary>
public partial class BezierPatchGrid : Component
{
    // A point on a shared edge belongs to the patch before it.
    private const float EdgeMargin = 0.000001f;

    /// <summary>Patches a row.</summary>
    public int stride = 1;
    public BezierPatchQuad?[] quads = [];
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

    /// <summary>The surface has to be built anew.</summary>
    [NotStored]
    public bool dirty = true;

    [NotStored]
    public Matrix4x4 tempMat;

    [NotStored]
    public float tempZ;

    [NotStored]
    public float tempU;

    [NotStored]
    public float tempV;

    [NotStored]
    public bool tempUVValid;

    [NotStored]
    public Transform? root;

    private PatchRenderer? patchRenderer;

    [Flags]
    public enum Quadrant
    {
        None = 0,
        Left = 1,
        Right = 2,
        Up = 4,
        Down = 8,
        Center = 16,
    }

    public PatchRenderer? PatchRenderer
    {
        get => patchRenderer.Exists() ? patchRenderer : patchRenderer = SceneHelper.SearchUpwardsFor<PatchRenderer>(Transform);
        set => patchRenderer = value;
    }

    /// <summary>For a renderer that reads the grid before it has woken.</summary>
    public void AwakePart1() => root = Transform;

    public BezierPatchQuad? GetQuad(int x, int y) =>
        x >= 0 && y >= 0 && x < stride && quads.ElementAtOrDefault(x + y * stride) is { disabled: false } quad ? quad : null;

    /// <summary>Which of the patches around a place are there.</summary>
    public Quadrant GetNeighborInfo(int x, int y) => Flag(x - 1, y, Quadrant.Left) | Flag(x + 1, y, Quadrant.Right)
        | Flag(x, y + 1, Quadrant.Up) | Flag(x, y - 1, Quadrant.Down) | Flag(x, y, Quadrant.Center);

    public int GetWidth() => stride > 0 ? Math.Min(stride, quads.Length) : stride == 0 ? quads.Length : 0;

    public int GetHeight() => stride > 0 ? (quads.Length + stride - 1) / stride : stride == 0 && quads.Length > 0 ? 1 : 0;

    public Vector2 LocalValueAt(float u, float v) => At(u, v, static (quad, u, v) => quad.ValueAt(u, v));

    public Vector2 LocalValueAt(BezierPatchQuad quad, float u, float v) => quad.ValueAt(u, v);

    public Vector3 WorldValueAt(float u, float v) => ToWorld(LocalValueAt(u, v));

    public Vector3 WorldValueAt(BezierPatchQuad quad, float u, float v) => ToWorld(quad.ValueAt(u, v));

    public Vector2 TexCoordsAt(float u, float v) => At(u, v, static (quad, u, v) => quad.TexCoordsAt(u, v));

    /// <summary>The place whose surface point is nearest.</summary>
    public Vector2 InverseLocalValueAt(Vector2 pos) =>
        Nearest((quad, out error) => quad.InverseValueAt(pos, out error)) ?? Vector2.zero;

    public Vector2 InverseWorldValueAt(Vector3 pos)
    {
        var local = (root ?? Transform).InverseTransformPoint(pos);
        return InverseLocalValueAt(new Vector2(local.x, local.y));
    }

    public Vector2 InverseTexCoordsAt(Vector2 uv) =>
        Nearest((quad, out error) => quad.InverseTexCoordsAt(uv, out error)) ?? new Vector2(0.5f, 0.5f);

    public void EnableQuads(bool enable) => (Enabled, dirty) = (enable, true);

    protected override void OnCreated() => AwakePart1();

    private Quadrant Flag(int x, int y, Quadrant flag) => GetQuad(x, y) == null ? Quadrant.None : flag;

    private Vector2 At(float u, float v, Func<BezierPatchQuad, float, float, Vector2> value)
    {
        var (x, y) = ((int)(u - EdgeMargin), (int)(v - EdgeMargin));
        return GetQuad(x, y) is { } quad ? value(quad, u - x, v - y) : Vector2.zero;
    }

    private Vector3 ToWorld(Vector2 local) => (root ?? Transform).TransformPoint(new Vector3(local.x, local.y));

    private Vector2? Nearest(Search search)
    {
        Vector2? best = null;
        var least = float.PositiveInfinity;
        for (var x = 0; x < GetWidth(); x++)
            for (var y = 0; y < GetHeight(); y++)
                if (GetQuad(x, y) is { } quad && search(quad, out var error) is var found && error < least)
                    (best, least) = (found + new Vector2(x, y), error);
        return best;
    }

    private delegate Vector2 Search(BezierPatchQuad quad, out float error);
}

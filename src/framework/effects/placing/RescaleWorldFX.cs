/// <summary>Fits a backdrop that stands in the world before the camera to the shape of the screen, and turns it towards an edge.</summary>
public class RescaleWorldFX : Component
{
    public enum XAnchor
    {
        Center,
        Left,
        Right,
        HalfLeft,
        HalfRight,
        Stretch,
    }

    public enum YAnchor
    {
        Center,
        Top,
        Bottom,
        HalfTop,
        HalfBottom,
        Stretch,
    }

    /// <summary>How far from the middle each anchor lies, in the order of both enumerations.</summary>
    private static readonly float[] AnchorFactors = [0, -0.5f, 0.5f, -0.25f, 0.25f, 0];

    /// <summary>Always in sight.</summary>
    public Vector2 minCanvas;

    /// <summary>What the backdrop was made for.</summary>
    public Vector2 maxCanvas;
    public XAnchor xAnchor;
    public YAnchor yAnchor;
    public float zFactor = 1;
    public Vector3 initialOffset = new(0, -0.28f, 0);

    private int mAppliedWidth;
    private int mAppliedHeight;

    public static RescaleWorldFX? Inst { get; protected set; }

    public void Apply()
    {
        (mAppliedWidth, mAppliedHeight) = (Screen.Width, Screen.Height);
        // The larger ratio makes the canvas cover minCanvas both ways: 1600 by 900 on a screen of
        // 1600 by 1200 gives 1 and 0.75, so the canvas is 1600 by 1200. One side of minCanvas has
        // to be above 0, or the canvas is zero and is divided by below.
        var unitsPerPixel = MathUtil.Max(minCanvas.x / Screen.Width, minCanvas.y / Screen.Height);
        var canvas = new Vector2(Screen.Width, Screen.Height) * unitsPerPixel;
        // Both scales come from the height, which keeps the proportions unless one side is
        // stretched.
        var scaleX = xAnchor == XAnchor.Stretch ? 1 : maxCanvas.y / canvas.y;
        var scaleY = yAnchor == YAnchor.Stretch ? 1 : maxCanvas.y / canvas.y;
        Transform.LocalScale = new Vector3(scaleX, scaleY, 1) * zFactor;
        Transform.LocalPosition = initialOffset * zFactor;

        var (width, height) = FieldOfView();
        // Turns by the anchor's share of what the canvas shows beyond minCanvas. A height of 1200
        // over 900 with Top and 60 degrees gives -0.5 * 0.25 * 60 = -7.5. The y anchor turns
        // around the x axis, and the x anchor around the y axis.
        var aroundX = AnchorFactors[(int)yAnchor] * (canvas.y - minCanvas.y) / canvas.y * height;
        var aroundY = AnchorFactors[(int)xAnchor] * (canvas.x - minCanvas.x) / canvas.x * width / MathF.Sqrt(scaleX);
        Transform.LocalRotation = Quaternion.AngleAxis(aroundX, Vector3.right) * Quaternion.AngleAxis(aroundY, Vector3.up);
    }

    /// <summary>
    /// A width of 0 matches no screen, so the next late step applies again. Changed fields need
    /// this call, as only the screen size is watched.
    /// </summary>
    public void MarkDirty() => mAppliedWidth = 0;

    /// <summary>
    /// The first living one keeps Inst, and those already created don't take over when it goes.
    /// </summary>
    protected override void OnCreated() => Inst = Inst.OrNull() ?? this;

    protected override void OnLateStep()
    {
        if (Screen.Width != mAppliedWidth || Screen.Height != mAppliedHeight)
            Apply();
    }

    protected override void OnDestroyed()
    {
        if (Inst == this)
            Inst = null;
    }

    /// <summary>In degrees.</summary>
    private static (float Width, float Height) FieldOfView()
    {
        if (Camera.Main is not { } camera)
            return (80, 60);
        // The camera's angle is for the height; 60 degrees at 16:9 make about 91.5 for the width.
        var half = MathF.Tan(camera.FieldOfView / Maths.Degrees / 2);
        return (2 * MathF.Atan(half * Camera.Aspect) * Maths.Degrees, camera.FieldOfView);
    }
}

namespace Engine;

/// <summary>
/// A component that draws in the world. What lies in a nearer sorting layer covers; then the higher order; then the higher
/// render queue of the material; then what is nearer to the camera, measured at the sorting pivot where there is one; then
/// what was enabled later. Below a canvas that lies flat on the window it is drawn there, in pixels, and covers what that canvas shows.
/// Whoever overrides the hooks must call them here too.
/// </summary>
public abstract class Renderer : Component
{
    public Material Material = Material.Default;
    public string SortingLayer = "Default";
    public int SortingOrder;

    /// <summary>Decides the depth instead of the object's own place.</summary>
    public Transform? SortingPivot;

    /// <summary>Shows only what lies within this shape.</summary>
    public SpriteMask? Mask;

    private Material? own;
    private Canvas? canvas;

    /// <summary>In world space.</summary>
    public abstract Bounds Bounds { get; }

    /// <summary>Whether any camera saw it in the last frame.</summary>
    public bool IsVisible { get; private set; }

    /// <summary>It came into sight or left it.</summary>
    public event Action<bool>? VisibilityChanged;

    /// <summary>A camera is about to draw it; places and materials may still change.</summary>
    public event Action<Camera>? BeforeDrawing;

    /// <summary>This renderer's private copy of its material, made at the first call.</summary>
    public Material OwnMaterial
    {
        get
        {
            if (own == null || own != Material)
                Material = own = Material.Clone();
            return own;
        }
    }

    internal int Slot { get; set; }

    internal int SeenIn { get; private set; } = -1;

    /// <summary>Where the depth is measured.</summary>
    protected virtual Vector3 Center => Transform.Position;

    /// <summary>Adds its shapes; called for each camera that sees its layer.</summary>
    protected internal abstract void Draw(DrawList list);

    /// <summary>For others that show something of it: the same shapes once more, into a list of theirs.</summary>
    public void DrawAgain(DrawList list) => Draw(list);

    protected SortKey KeyFor(DrawList list)
    {
        const float beforeGraphics = -1;
        var tier = new Tier(false, SortingLayers.ValueOf(SortingLayer), SortingOrder);
        if (canvas.Exists())
        {
            if (canvas.IsFlat)
                return canvas.Tier is var flat ? new SortKey(flat.Layer, flat.Order + SortingOrder, beforeGraphics) : default;
            tier = canvas.Raise(tier);
        }
        var point = SortingPivot.Exists() ? SortingPivot.Position : Center;
        return new SortKey(tier.Layer, tier.Order, list.DepthOf(point));
    }

    protected internal override void OnEnabled()
    {
        FindCanvas();
        Drawing.Add(this);
    }

    protected internal override void OnParentChanged() => FindCanvas();

    protected internal override void OnDisabled()
    {
        Drawing.Remove(this);
        SetVisible(false);
    }

    internal bool IsShownBy(Camera? camera)
    {
        var isOnWindow = canvas.Exists() && canvas.Tier.IsOnWindow;
        var viewer = isOnWindow ? canvas!.EventCamera : camera;
        return isOnWindow == (camera == null) && (viewer == null || viewer.Shows(GameObject.Layer));
    }

    internal void DrawInto(DrawnFrame frame)
    {
        var isRaised = frame.Camera == null && canvas.Exists() && !canvas.IsFlat;
        if (isRaised)
            frame.LookThrough(canvas!.EventCamera);
        if (frame.Camera != null)
            BeforeDrawing?.Invoke(frame.Camera);
        var seen = frame.SeenCount;
        var isMasked = Mask.Exists() && Mask.IsActiveAndEnabled;
        if (isMasked)
            Mask!.Push(frame);
        frame.IsInFog = DistanceFog.IsOn && frame.Camera != null;
        frame.Drawer = this;
        Draw(frame);
        frame.Drawer = null;
        frame.IsInFog = false;
        if (isMasked)
            frame.PopMask();
        if (isRaised)
            frame.LookThrough(null);
        if (frame.SeenCount != seen)
            SeenIn = Clock.Frame;
    }

    internal void SetVisible(bool visible)
    {
        if (IsVisible == visible)
            return;
        IsVisible = visible;
        VisibilityChanged?.Invoke(visible);
    }

    private void FindCanvas() =>
        canvas = GameObject.GetComponentInParent<Canvas>(true) is { } around && around.Root.Mode != CanvasMode.World ? around : null;
}

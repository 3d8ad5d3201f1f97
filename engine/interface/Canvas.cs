namespace Engine;

public enum CanvasMode
{
    /// <summary>Flat on the window, before everything that cameras show.</summary>
    Overlay,

    /// <summary>Fills the view of a camera at a distance from it, and moves with it.</summary>
    Camera,

    /// <summary>Stands in the world like any other object.</summary>
    World,
}

/// <summary>
/// Draws the graphics below it. The outermost one fits itself to the window or to its camera. A nested one can take its own place
/// in the order of covering; then the masks around it don't cut it. Switched off, a canvas hides its own graphics, not those of
/// canvases further down.
/// </summary>
public sealed class Canvas : Component
{
    private static readonly List<Canvas> Switched = [];
    private static int structure;
    private static int pass;

    [Stored("camera")]
    private Camera? namedCamera;

    private Canvas? outer;
    private int outerOf = -1;
    private int lastPass;
    private Placement placement;
    private int placedVersion = -1;

    private readonly record struct Placement(Vector3 Position, Quaternion Rotation, float Scale, Vector2 Size);

    [Stored("mode")]
    public CanvasMode Mode { get; set; }

    /// <summary>The main camera, unless another one is named.</summary>
    public Camera? WorldCamera
    {
        get => namedCamera.OrNull() ?? Camera.Main;
        set => namedCamera = value;
    }

    [Stored("planeDistance")]
    public float PlaneDistance { get; set; } = 100;

    /// <summary>Stands straight ahead, so that a camera that turns looks about on it.</summary>
    [Stored("staysLevel")]
    public bool StaysLevel { get; set; }

    /// <summary>Lets a nested canvas have a sorting layer and order of its own.</summary>
    [Stored("overrideSorting")]
    public bool OverrideSorting
    {
        get;
        set
        {
            field = value;
            Root.Tree.IsStale = true;
        }
    }

    [Stored("sortingLayer")]
    public string SortingLayer { get; set; } = "Default";

    [Stored("sortingOrder")]
    public int SortingOrder { get; set; }

    /// <summary>Pixels for one interface unit; a <see cref="CanvasScaler"/> keeps it up to date.</summary>
    [Stored("scaleFactor")]
    public float ScaleFactor { get; set; } = 1;

    /// <summary>Interface units for one unit of a picture's own size.</summary>
    [Stored("referencePixelsPerUnit")]
    public float ReferencePixelsPerUnit
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            // Borders and tiles of all its pictures change their size.
            foreach (var image in GameObject.GetComponentsInChildren<Image>())
                image.MarkVerticesDirty();
        }
    } = 100;

    public RectTransform RectTransform => GameObject.RectTransform;

    public bool IsRoot => Outer == null;

    public Canvas Root => Outer?.Root ?? this;

    /// <summary>The canvas whose sorting layer and order hold for this one.</summary>
    public Canvas SortingOwner => SortsItself || Outer is not { } parent ? this : parent.SortingOwner;

    /// <summary>
    /// Puts the canvas elsewhere in the order of covering, with all that is drawn below it, until it is taken back. What sorts itself within it keeps
    /// its distance. On the window it covers what lies flat there, though its camera still shows it.
    /// </summary>
    public Tier? RaisedTo
    {
        get;
        set
        {
            field = value;
            Root.Tree.IsStale = true;
        }
    }

    /// <summary>Where it is drawn in the order of covering.</summary>
    public Tier Tier => SortingOwner is var owner && owner != this ? owner.Tier : Raise(OwnTier);

    /// <summary>The graphics that belong to this canvas and to no nested one, in the order of covering.</summary>
    public ObjectList<Graphic> Graphics
    {
        get
        {
            Root.Tree.Refresh();
            return new ObjectList<Graphic>(Own);
        }
    }

    /// <summary>The camera through which the player sees and touches it; none if it lies flat on the window.</summary>
    public Camera? EventCamera => Root is { Mode: not CanvasMode.Overlay } root ? root.WorldCamera.OrNull() : null;

    /// <summary>It lies flat on the window, not before a camera or in the world.</summary>
    internal bool IsFlat => Root is { Mode: not CanvasMode.World } root && root.IsSeenBy(null);

    internal bool SortsItself => OverrideSorting || RaisedTo != null;

    internal List<Graphic> Own { get; } = [];

    private Tier OwnTier => new(IsFlat, SortingLayers.ValueOf(SortingLayer), SortingOrder);

    internal CanvasTree Tree => field ??= new CanvasTree(this);

    /// <summary>The nearest canvas above.</summary>
    public Canvas? Outer
    {
        get
        {
            if (outerOf != structure)
            {
                outerOf = structure;
                outer = GameObject == null ? null : Transform.Parent?.GameObject.GetComponentInParent<Canvas>(true);
            }
            return outer;
        }
    }

    /// <summary>Fits the outermost canvas to the window or its camera; done each frame, and at once when it is switched on.</summary>
    public void Place()
    {
        if (Mode == CanvasMode.World || !IsRoot || Transform is not RectTransform rectangle)
            return;
        var wanted = Mode == CanvasMode.Camera && WorldCamera.Exists() ? Before(WorldCamera) : Flat();
        if (wanted == placement && placedVersion == Transform.Version)
            return;
        placement = wanted;
        var above = Transform.Parent?.LossyScale ?? Vector3.one;
        rectangle.Rotation = wanted.Rotation;
        rectangle.LocalScale = new Vector3(wanted.Scale / above.x, wanted.Scale / above.y, wanted.Scale / above.z);
        rectangle.SizeDelta = wanted.Size;
        Vector3 aside = (rectangle.Pivot - new Vector2(0.5f, 0.5f)) * wanted.Size * wanted.Scale;
        rectangle.Position = wanted.Position + wanted.Rotation * aside;
        placedVersion = Transform.Version;
    }

    internal static void PlaceAll()
    {
        for (var i = 0; i < Switched.Count; i++)
            Switched[i].Root.Place();
    }

    /// <summary>Adds what a camera sees of all canvases, or what lies flat on the window.</summary>
    internal static void DrawAll(DrawList list)
    {
        pass++;
        for (var i = 0; i < Switched.Count; i++)
        {
            var root = Switched[i].Root;
            if (root.lastPass == pass)
                continue;
            root.lastPass = pass;
            if (list.Camera == null || root.IsSeenBy(list.Camera))
                root.Tree.Draw(list);
        }
    }

    internal static void Reset() => Switched.Clear();

    protected internal override void OnCreated() => ChangeStructure();

    protected internal override void OnDestroyed() => ChangeStructure();

    protected internal override void OnParentChanged() => ChangeStructure();

    protected internal override void OnEnabled()
    {
        Switched.Add(this);
        Root.Tree.IsStale = true;
        Root.Place();
    }

    protected internal override void OnDisabled()
    {
        Switched.Remove(this);
        Root.Tree.IsStale = true;
    }

    /// <summary>Where something within the canvas is drawn that stands there by itself.</summary>
    internal Tier Raise(Tier own)
    {
        if (RaisedTo is not { } raised)
            return Outer?.Raise(own) ?? own;
        var isApart = !raised.IsOnWindow && own.Layer > SortingLayers.ValueOf(SortingLayer);
        var layer = isApart ? Math.Max(raised.Layer, own.Layer) : raised.Layer;
        return new Tier(raised.IsOnWindow || own.IsOnWindow, layer, own.Order + raised.Order - SortingOrder);
    }

    private void ChangeStructure()
    {
        structure++;
        CanvasTree.MarkAll(Switched);
    }

    private bool IsSeenBy(Camera? camera) => Mode switch
    {
        CanvasMode.World => camera != null,
        CanvasMode.Camera when WorldCamera.Exists() => camera == WorldCamera,
        _ => camera == null,
    };

    private Placement Flat() => new(Screen.Size / 2, Quaternion.identity, ScaleFactor, Screen.Size / ScaleFactor);

    private Placement Before(Camera camera)
    {
        var place = camera.Transform;
        var rotation = StaysLevel ? Quaternion.identity : place.Rotation;
        return new Placement(place.Position + rotation * Vector3.forward * PlaneDistance, rotation,
            ScaleFactor * 2 * camera.HalfHeightAt(PlaneDistance) / Screen.Height, Screen.Size / ScaleFactor);
    }
}

namespace Engine;

/// <summary>
/// Something visible in a rectangle of a <see cref="Canvas"/>. Its shape is made when it changes, not each frame; what only
/// colours it for a while goes through <see cref="Tint"/>.
/// </summary>
public abstract class Graphic : Component, ILayoutElement
{
    private static readonly Material Grey = new(Effect.Grey) { Name = "Greyed" };

    private readonly ShapeMesh mesh = new();
    private bool isStale = true;
    private Rect builtFor;
    private Material? ownMaterial;

    [Stored("color")]
    public Color Color
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            MarkVerticesDirty();
        }
    } = Color.white;

    /// <summary>What it is drawn with; a default of its kind where none was set.</summary>
    [Stored("material")]
    public Material? Material
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            MarkMaterialDirty();
        }
    }

    /// <summary>Takes touches, also while it is transparent.</summary>
    [Stored("raycastTarget")]
    public bool RaycastTarget { get; set; } = true;

    /// <summary>Multiplies the colour while drawing, for transitions.</summary>
    public Color Tint { get; set; } = Color.white;

    /// <summary>Its place in the order of covering within the outermost canvas, or -1 while it is not drawn.</summary>
    public int Depth { get; internal set; } = -1;

    /// <summary>The nearest canvas above, switched on or not.</summary>
    public Canvas? Canvas => GameObject.GetComponentInParent<Canvas>(true);

    public RectTransform RectTransform => GameObject.RectTransform;

    /// <summary>The rectangle in its own space; empty for an object without one.</summary>
    public Rect Area => Transform is RectTransform rectangle ? rectangle.Rect : default;

    public Material DrawnMaterial
    {
        get
        {
            var own = Material.OrNull() ?? DefaultMaterial;
            return IsGreyed && own == Material.Default ? Grey : own;
        }
    }

    /// <summary>Shown without colour, because it cannot be used; materials of its own keep their colours.</summary>
    public bool IsGreyed
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            MarkVerticesDirty();
        }
    }

    public event Action? VerticesDirtied;
    public event Action? MaterialDirtied;

    protected virtual Material DefaultMaterial => Material.Default;

    /// <summary>A material that nobody else draws with, to be changed freely.</summary>
    public Material OwnMaterial()
    {
        if (ownMaterial == null || Material != ownMaterial)
            Material = ownMaterial = DrawnMaterial.Clone();
        return ownMaterial;
    }

    public virtual int LayoutPriority => 0;

    /// <summary>What it would like to measure; a plain graphic has no wish.</summary>
    public virtual LayoutSize GetLayoutSize(int axis) => LayoutSize.None;

    public void MarkVerticesDirty()
    {
        isStale = true;
        VerticesDirtied?.Invoke();
    }

    public virtual void MarkMaterialDirty()
    {
        MarkVerticesDirty();
        MaterialDirtied?.Invoke();
    }

    /// <summary>The size that it wishes for may have changed.</summary>
    public virtual void MarkLayoutDirty()
    {
        MarkVerticesDirty();
        Layout.MarkForRebuild(this);
    }

    /// <summary>Whether a point of the rectangle, in its own space, belongs to what can be touched.</summary>
    public virtual bool IsHit(Vector2 point) => true;

    /// <summary>Whether a pixel of the window lies on the graphic, and no group or mask around it says otherwise.</summary>
    internal bool Raycast(in SightLine line, Vector2 pixel, Camera? camera) =>
        line.Meets(Transform.LocalToWorld, out var local, out _) && Area.Contains(local) && IsHit(local) && IsReached(pixel, camera);

    /// <summary>Masks have no say beyond a canvas that sorts itself, groups none beyond one that ignores its parents.</summary>
    public bool IsReached(Vector2 pixel, Camera? camera, bool groupsCount = true)
    {
        var masksCount = true;
        for (var at = Transform; at != null; at = at.Parent)
        {
            var sortsItself = false;
            foreach (var component in at.GameObject.Components)
            {
                sortsItself |= component is Canvas { OverrideSorting: true };
                if (component is not IPointerFilter filter || !component.IsActiveAndEnabled)
                    continue;
                var group = component as CanvasGroup;
                if ((group != null ? groupsCount : masksCount) && !filter.Lets(pixel, camera))
                    return false;
                groupsCount &= group is not { IgnoreParentGroups: true };
            }
            masksCount &= !sortsItself;
        }
        return true;
    }

    /// <summary>Makes the shape, in the object's own space.</summary>
    protected abstract void FillMesh(ShapeMesh mesh);

    /// <summary>The current shape, made anew if something changed.</summary>
    public ShapeMesh Mesh
    {
        get
        {
            var area = Area;
            if (!isStale && area == builtFor)
                return mesh;
            isStale = false;
            builtFor = area;
            mesh.Clear();
            try
            {
                FillMesh(mesh);
                foreach (var component in GameObject.Components)
                    if (component is IMeshModifier modifier && component.IsActiveAndEnabled)
                        modifier.ModifyMesh(mesh);
            }
            catch (Exception exception)
            {
                // One faulty shape must not take the rest of its canvas along.
                Log.Exception(exception, this);
                mesh.Clear();
            }
            return mesh;
        }
    }

    protected internal override void OnLoaded() => isStale = true;

    protected internal override void OnEnabled()
    {
        CanvasTree.MarkChanged(Transform);
        MarkLayoutDirty();
    }

    protected internal override void OnDisabled()
    {
        Depth = -1;
        CanvasTree.MarkChanged(Transform);
        Layout.MarkForRebuild(this);
    }

    protected internal override void OnParentChanged()
    {
        CanvasTree.MarkChanged(Transform);
        isStale = true;
    }
}

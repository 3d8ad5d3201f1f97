namespace Engine;

/// <summary>What an element would like to measure along one side. Negative numbers leave the answer to others on the same object.</summary>
public readonly record struct LayoutSize(float Min, float Preferred, float Flexible)
{
    public static LayoutSize None => new(-1, -1, -1);
}

/// <summary>Has a say in the size of its object.</summary>
public interface ILayoutElement
{
    /// <summary>Of several elements on one object, those of the highest priority decide.</summary>
    int LayoutPriority => 0;

    /// <summary>Runs before the sizes are asked for, children first.</summary>
    void CalculateLayoutInputHorizontal()
    {
    }

    /// <summary>Runs after the widths were set.</summary>
    void CalculateLayoutInputVertical()
    {
    }

    LayoutSize GetLayoutSize(int axis);
}

/// <summary>Sets sizes and places, parents first.</summary>
public interface ILayoutController
{
    void SetLayoutHorizontal();

    void SetLayoutVertical();
}

/// <summary>Arranges the children of its object.</summary>
public interface ILayoutGroup : ILayoutController;

/// <summary>Sets the size of its own object, before groups on the same object work.</summary>
public interface ILayoutSelfController : ILayoutController;

/// <summary>Keeps its object out of the parent's arrangement.</summary>
public interface ILayoutIgnorer
{
    bool IgnoreLayout { get; }
}

/// <summary>
/// Arranges what has changed, once a frame before drawing: widths first, then heights, which may depend on them. Axis 0 is across, 1 is up.
/// </summary>
public static class Layout
{
    /// <summary>Sizes that change each other without end are left as they are after so many rounds.</summary>
    private const int MostRounds = 6;

    private static readonly List<(RectTransform Root, int Depth)> Waiting = [];
    private static readonly List<(RectTransform Root, int Depth)> Working = [];
    private static readonly List<(Component Controller, Vector2 Size)> Controllers = [];

    /// <summary>Something that may change the arrangement around an object has changed.</summary>
    public static void MarkForRebuild(Component changed)
    {
        if (changed.GameObject is { ActiveInHierarchy: true, Transform: RectTransform rect })
            MarkForRebuild(rect);
    }

    public static void MarkForRebuild(RectTransform rect)
    {
        var root = rect;
        while (root.Parent is RectTransform parent && Has<ILayoutGroup>(parent))
            root = parent;
        if (!Has<ILayoutController>(root))
            return;
        foreach (var (known, _) in Waiting)
            if (known == root)
                return;
        Waiting.Add((root, DepthOf(root)));
    }

    /// <summary>Sets a value of a component that takes part in the layout, and marks it if the value is new.</summary>
    public static void Change<T>(Component owner, ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        MarkForRebuild(owner);
    }

    /// <summary>Arranges everything in a rectangle within the call.</summary>
    public static void RebuildNow(RectTransform root)
    {
        Calculate(root, 0);
        Set(root, 0);
        Calculate(root, 1);
        Set(root, 1);
    }

    public static float MinSize(RectTransform rect, int axis) => Query(rect, axis, static size => size.Min);

    public static float PreferredSize(RectTransform rect, int axis) =>
        MathF.Max(MinSize(rect, axis), Query(rect, axis, static size => size.Preferred));

    public static float FlexibleSize(RectTransform rect, int axis) => Query(rect, axis, static size => size.Flexible);

    /// <summary>Arranges everything that waits for it; for those who need the sizes within the call.</summary>
    public static void Run()
    {
        if (Working.Count > 0)
            return;
        Canvas.PlaceAll();
        for (var round = 0; round < MostRounds; round++)
        {
            MarkResized();
            if (Waiting.Count == 0)
                return;
            Working.AddRange(Waiting);
            Waiting.Clear();
            Working.Sort(static (a, b) => a.Depth.CompareTo(b.Depth));
            foreach (var (root, _) in Working)
                Rebuild(root);
            Working.Clear();
        }
    }

    internal static void Join(Component controller)
    {
        Controllers.Add((controller, controller.GameObject.RectTransform.Size));
        MarkForRebuild(controller);
    }

    internal static void Leave(Component controller)
    {
        Controllers.RemoveAll(entry => entry.Controller == controller);
        MarkForRebuild(controller);
    }

    internal static void Reset()
    {
        Waiting.Clear();
        Working.Clear();
        Controllers.Clear();
    }

    /// <summary>A group that fails is logged and leaves the others alone.</summary>
    private static void Rebuild(RectTransform root)
    {
        try
        {
            if (!root.IsDestroyed && root.GameObject.ActiveInHierarchy)
                RebuildNow(root);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, root);
        }
    }

    private static void MarkResized()
    {
        for (var i = 0; i < Controllers.Count; i++)
        {
            var (controller, size) = Controllers[i];
            var now = controller.GameObject.RectTransform.Size;
            if (now.Equals(size))
                continue;
            Controllers[i] = (controller, now);
            MarkForRebuild(controller);
        }
    }

    private static float Query(RectTransform rect, int axis, Func<LayoutSize, float> part)
    {
        var (value, priority) = (0f, int.MinValue);
        foreach (var component in rect.GameObject.Components)
        {
            if (component is not ILayoutElement element || !component.IsActiveAndEnabled || element.LayoutPriority < priority)
                continue;
            var wish = part(element.GetLayoutSize(axis));
            if (wish < 0 || element.LayoutPriority == priority && wish <= value)
                continue;
            (value, priority) = (wish, element.LayoutPriority);
        }
        return value;
    }

    private static void Calculate(RectTransform at, int axis)
    {
        if (!at.GameObject.ActiveInHierarchy || !Has<ILayoutElement>(at) && !Has<ILayoutGroup>(at))
            return;
        for (var i = 0; i < at.ChildCount; i++)
            if (at.Children[i] is RectTransform child)
                Calculate(child, axis);
        foreach (var component in at.GameObject.Components)
            if (component is ILayoutElement element && component.IsActiveAndEnabled)
            {
                if (axis == 0)
                    element.CalculateLayoutInputHorizontal();
                else
                    element.CalculateLayoutInputVertical();
            }
    }

    private static void Set(RectTransform at, int axis)
    {
        if (!at.GameObject.ActiveInHierarchy || !Has<ILayoutController>(at))
            return;
        Set(at, axis, true);
        Set(at, axis, false);
        for (var i = 0; i < at.ChildCount; i++)
            if (at.Children[i] is RectTransform child)
                Set(child, axis);
    }

    private static void Set(RectTransform at, int axis, bool itself)
    {
        foreach (var component in at.GameObject.Components)
        {
            if (component is not ILayoutController controller || !component.IsActiveAndEnabled
                || controller is ILayoutSelfController != itself)
                continue;
            if (axis == 0)
                controller.SetLayoutHorizontal();
            else
                controller.SetLayoutVertical();
        }
    }

    private static bool Has<T>(RectTransform at) where T : class
    {
        foreach (var component in at.GameObject.Components)
            if (component is T && component.IsActiveAndEnabled)
                return true;
        return false;
    }

    private static int DepthOf(Transform at)
    {
        var depth = 0;
        for (; at.Parent != null; at = at.Parent)
            depth++;
        return depth;
    }
}

/*
 * Turns the objects below an outermost canvas into flat lists of drawing steps and plays them back
 * for each camera or for the window. Changes only set IsStale; the next Refresh walks the tree
 * again, and Draw calls Refresh before it uses the lists. The walk also fills in what others read:
 * the Own list of each canvas it passes, the Depth of graphics and the Outer of canvas groups. A
 * canvas that sorts itself gets a separate sheet, since its tier can differ from that of the
 * canvas around it.
 */
namespace Engine;

/// <summary>
/// What an outermost canvas draws, laid out flat in the order of covering. The tree of objects is walked only after it has changed.
/// </summary>
internal sealed class CanvasTree(Canvas root)
{
    private enum Step
    {
        Draw,
        Clip,
        EndClip,
        Mask,
        EndMask,
    }

    /// <summary>
    /// Canvas is the nearest one at or above the source, even if it shares a sheet with others;
    /// Group is the innermost active group, or null outside of groups.
    /// </summary>
    private readonly record struct Entry(Step Step, Component Source, Canvas Canvas, CanvasGroup? Group);

    /// <summary>Canvases that sort themselves start a sheet of their own, outside of the masks around them.</summary>
    private sealed class Sheet
    {
        public Canvas Owner { get; set; } = null!;

        public List<Entry> Entries { get; } = [];
    }

    private readonly List<Sheet> sheets = [];
    /// <summary>
    /// Sheets from this index on are left over from a larger walk and must not be drawn.
    /// </summary>
    private int sheetCount;
    /// <summary>
    /// Counts on through all sheets of a walk, so it follows the order of the tree and not that of
    /// the tiers.
    /// </summary>
    private int depth;

    public bool IsStale { get; set; } = true;

    /// <summary>Something that is drawn, or cuts what is drawn, came, went or moved within the tree.</summary>
    public static void MarkChanged(Transform at)
    {
        if (at.GameObject.GetComponentInParent<Canvas>(true) is { } canvas)
            canvas.Root.Tree.IsStale = true;
    }

    public static void MarkAll(List<Canvas> canvases)
    {
        foreach (var canvas in canvases)
            canvas.Root.Tree.IsStale = true;
    }

    public void Refresh()
    {
        if (!IsStale)
            return;
        // Cleared before the walk, so that a mark set during it leads to another walk instead of
        // getting lost.
        IsStale = false;
        (sheetCount, depth) = (0, 0);
        Enter(root, null);
    }

    /// <summary>What the camera of the list shows or, without one, what lies on the window.</summary>
    public void Draw(DrawList list)
    {
        Refresh();
        var isWindow = list.Camera == null;
        for (var i = 0; i < sheetCount; i++)
        {
            var sheet = sheets[i];
            var tier = sheet.Owner.Tier;
            // Decided per sheet, not per root: a nested canvas raised onto the window is drawn in
            // the window's pass, while the rest of its tree waits for the camera's.
            if (tier.IsOnWindow != isWindow)
                continue;
            // A sheet raised out of a camera's or the world's canvas keeps the view of that
            // camera; for an overlay this is null. It is taken back after the loop, so later
            // drawing on the window isn't affected.
            if (isWindow)
                list.LookThrough(root.EventCamera);
            var key = new SortKey(tier.Layer, tier.Order, list.DepthOf(root.Transform.Position));
            foreach (var entry in sheet.Entries)
                Draw(list, key, entry);
        }
        if (isWindow)
            list.LookThrough(null);
        list.Drawer = null;
    }

    private static void Draw(DrawList list, SortKey key, in Entry entry)
    {
        switch (entry.Step)
        {
            case Step.Clip:
                list.PushClip(((RectMask)entry.Source).Area, entry.Source.Transform.LocalToWorld);
                break;
            case Step.EndClip:
                list.PopClip();
                break;
            case Step.Mask:
                ((ShapeMask)entry.Source).Graphic.Mesh.PushMask(list, entry.Source.Transform.LocalToWorld);
                break;
            case Step.EndMask:
                list.PopMask();
                break;
            default:
                var graphic = (Graphic)entry.Source;
                var tint = graphic.Tint;
                // Read at each drawing and not stored in the entry, so a group can fade without a
                // new walk.
                if (entry.Group != null)
                    tint *= entry.Group.TotalTint;
                // Without a camera the layer test yields null, which passes. A canvas that is
                // switched off is skipped here by its own entries only, so nested canvases still
                // show.
                if (tint.a > 0 && entry.Canvas.Enabled && list.Camera?.Shows(entry.Canvas.GameObject.Layer) != false && graphic.Mesh is { IsEmpty: false } mesh)
                {
                    list.Drawer = graphic;
                    mesh.Draw(list, key, graphic.DrawnMaterial, graphic.Transform.LocalToWorld, tint);
                }
                break;
        }
    }

    private void Enter(Canvas canvas, CanvasGroup? group)
    {
        // Sheets are kept for the next walk: a busy screen changes often.
        if (sheetCount == sheets.Count)
            sheets.Add(new Sheet());
        var sheet = sheets[sheetCount++];
        sheet.Owner = canvas;
        sheet.Entries.Clear();
        Walk(canvas.Transform, sheet, canvas, group);
    }

    private void Walk(Transform at, Sheet sheet, Canvas canvas, CanvasGroup? group)
    {
        if (at.IsDestroyed || !at.GameObject.ActiveInHierarchy)
            return;
        // Enter walks the canvas's own object again; the comparison with the owner keeps that from
        // entering the same canvas without end.
        if (at.GameObject.GetComponent<Canvas>() is { } own && own != sheet.Owner)
        {
            if (own.SortsItself)
            {
                // The group goes along, so fading reaches the new sheet; clips and masks stay
                // behind in the old one.
                Enter(own, group);
                return;
            }
            canvas = own;
        }
        if (at == canvas.Transform)
            canvas.Own.Clear();

        RectMask? clip = null;
        ShapeMask? mask = null;
        // Runs ahead of the graphics, so that a group or mask counts for the whole object wherever
        // it stands among the components. Several groups chain up, but only the first active mask
        // of each kind is used.
        foreach (var component in at.GameObject.Components)
        {
            if (!component.IsActiveAndEnabled)
                continue;
            if (component is CanvasGroup inner)
            {
                inner.Outer = group;
                group = inner;
            }
            clip ??= component as RectMask;
            mask ??= component as ShapeMask;
        }
        foreach (var component in at.GameObject.Components)
            if (component is Graphic graphic && graphic.IsActiveAndEnabled)
            {
                canvas.Own.Add(graphic);
                graphic.Depth = depth++;
                // A graphic whose mask hides the picture still gets its depth and its place in
                // Own; only the drawing is left out.
                if (mask == null || mask.ShowsPicture)
                    sheet.Entries.Add(new Entry(Step.Draw, graphic, canvas, group));
            }

        // Opened after the object's own graphics, so only its children are cut. The ends follow in
        // reverse order to keep pushes and pops paired.
        if (clip != null)
            sheet.Entries.Add(new Entry(Step.Clip, clip, canvas, group));
        if (mask != null)
            sheet.Entries.Add(new Entry(Step.Mask, mask, canvas, group));
        foreach (var child in at.Children)
            Walk(child, sheet, canvas, group);
        if (mask != null)
            sheet.Entries.Add(new Entry(Step.EndMask, mask, canvas, group));
        if (clip != null)
            sheet.Entries.Add(new Entry(Step.EndClip, clip, canvas, group));
    }
}

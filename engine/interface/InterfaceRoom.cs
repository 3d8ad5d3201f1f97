/*
 * Ties the interface to the frame: Join registers what a reset clears, the work of the pointer,
 * animation and layout stages and the drawing of canvases, then sets two RectTransform callbacks
 * that mark layout, and for changed children also the canvas tree.
 */
namespace Engine;

/// <summary>Where interface and lettering join the frame.</summary>
internal static class InterfaceRoom
{
    public static void Join()
    {
        FrameSystems.AddReset(Canvas.Reset);
        FrameSystems.AddReset(Layout.Reset);
        FrameSystems.AddReset(TintFades.Reset);
        FrameSystems.AddReset(Raycaster.Active.Clear);
        FrameSystems.AddReset(PointerArea.Reset);
        FrameSystems.AddReset(EventSystem.Reset);
        FrameSystems.Add(FrameStage.Pointer, EventSystem.ProcessCurrent);
        FrameSystems.Add(FrameStage.Animation, TintFades.Run);
        FrameSystems.Add(FrameStage.Layout, Layout.Run);
        Drawing.AddSource(Canvas.DrawAll);
        RectTransform.ChildrenChanged = static parent =>
        {
            CanvasTree.MarkChanged(parent);
            Layout.MarkForRebuild(parent);
        };
        // Those beside it close its gap or make room, whatever it holds.
        RectTransform.Switched = static rect =>
        {
            // Without a rectangle directly above there is no layout to mark.
            if (rect.Parent is RectTransform parent)
                Layout.MarkForRebuild(parent);
        };
    }
}

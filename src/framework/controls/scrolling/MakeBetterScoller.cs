/// <summary>While its scroll view is dragged, nothing else takes touches. What others switch meanwhile stays as they want it.</summary>
public class MakeBetterScoller : Component, IBeginDragHandler, IEndDragHandler
{
    /// <summary>The scroll view's own.</summary>
    public Jorn.V1_1.BetterGraphicRaycaster? Scroller;

    /// <summary>
    /// The casters that this component itself switched off; only these are switched on again.
    /// </summary>
    private readonly HashSet<Jorn.V1_1.BetterGraphicRaycaster> _pendingToReEnable = [];
    /// <summary>
    /// Taken once at the first step, so casters that appear later keep their state during a drag.
    /// </summary>
    private Jorn.V1_1.BetterGraphicRaycaster[] _canvasCasters = [];

    public void OnBeginDrag(PointerEvent data) => DisableRayCasters();

    public void OnEndDrag(PointerEvent data) => ReEnableRayCasters();

    public void DisableRayCasters()
    {
        if (!Scroller.Exists())
            return;
        foreach (var caster in _canvasCasters)
        {
            if (!caster.Exists() || !caster.Enabled || caster == Scroller)
                continue;
            // Switched off before listening, so that our own change isn't taken for someone
            // else's.
            caster.Enabled = false;
            // Add is false for a caster already waiting, which keeps it to one subscription.
            if (_pendingToReEnable.Add(caster))
                caster.OnSetActive += ListenToPendingRaycasterState;
        }
    }

    public void ReEnableRayCasters()
    {
        foreach (var caster in _pendingToReEnable)
        {
            // Stops listening before switching on, or our own change would call the listener,
            // which removes from the set being walked.
            caster.OnSetActive -= ListenToPendingRaycasterState;
            if (caster.Exists() && !caster.Enabled && caster != Scroller)
                caster.Enabled = true;
        }
        _pendingToReEnable.Clear();
    }

    protected override void OnFirstStep() => _canvasCasters = SceneManager.FindComponents<Jorn.V1_1.BetterGraphicRaycaster>();

    /// <summary>The end of the drag may never be heard of.</summary>
    protected override void OnDisabled() => ReEnableRayCasters();

    private void ListenToPendingRaycasterState(Jorn.V1_1.BetterGraphicRaycaster caster)
    {
        // Someone else has switched this caster during the drag, so it is dropped and the end of
        // the drag leaves it as they set it.
        caster.OnSetActive -= ListenToPendingRaycasterState;
        _pendingToReEnable.Remove(caster);
    }
}

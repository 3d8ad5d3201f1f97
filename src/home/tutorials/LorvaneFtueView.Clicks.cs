using System.Collections;
using static LorvaneFtueCfgDB;

/// <summary>Taps on the dialog, and on what an entry leaves free below it.</summary>
public partial class LorvaneFtueView
{
    private readonly List<RaycastResult> hits = [];

    /// <summary>The first tap completes the text, the next one goes on.</summary>
    public void OnClicked()
    {
        if (!IsStillFillingInText || cfg == null)
        {
            ProcessClick();
            return;
        }
        DrawLocalizedText(cfg.message, 0);
        Services.Of<IJukeboxWrapper>().PlaySFX("SFX_treasureMenuClose");
        ReDisableInteraction();
    }

    /// <summary>Whether the object or one above it has one of the names, which are separated by commas.</summary>
    public bool HasParentNamed(string names, Transform? at)
    {
        if (names.Length == 0 || cfg is { forceOnlyClickException: not CLICK_EXCEPTION_MODE.NONE } && Transform.Children.Any(child => child.GameObject.Name == names))
            return false;
        var parts = names.Split(',', StringSplitOptions.TrimEntries);
        for (; at != null; at = at.Parent)
            if (parts.Contains(at.GameObject.Name))
                return true;
        return false;
    }

    private void ProcessClick()
    {
        Services.Of<IJukeboxWrapper>().PlaySFX("SFX_ButtonConfirm");
        if (clickHandler is not { } handler || cfg is not { } entry)
            return;
        if (entry.finishMethod == FINISH_METHOD.AUTO)
        {
            FinishShow();
            clickHandler = null;
        }
        handler(entry, extraData);
    }

    private IEnumerator WatchClicks(float delay)
    {
        yield return delay;
        for (; ; )
        {
            if (cfg is { blockClick: BLOCK_CLICK.YES, clickException.Length: > 0 } entry && Input.ButtonUp(0) && FreeObjectUnderPointer(entry) is { } target)
                ClickThrough(entry, target);
            yield return null;
        }
    }

    private GameObject? FreeObjectUnderPointer(LorvaneFtueCfg entry)
    {
        if (EventSystem.Current is not { } events || events.PointerOf(PointerEvent.Main) is not { } pointer)
            return null;
        events.RaycastAll(pointer, hits);
        foreach (var hit in hits)
            if ((hit.Raycaster?.SortOrderPriority ?? int.MinValue) <= sortLayerValue && HasParentNamed(entry.clickException, hit.GameObject.OrNull()?.Transform))
                return hit.GameObject;
        return null;
    }

    private void ClickThrough(LorvaneFtueCfg entry, GameObject target)
    {
        extraData = entry.clickException;
        if (entry.forceOnlyClickException != CLICK_EXCEPTION_MODE.FORCE_CLICK_AND_TRIGGER)
        {
            OnClicked();
            return;
        }
        ProcessClick();
        if (target.GetComponentInParent<Selectable>() is { } control)
            Notify.Tell<ISubmitHandler, InterfaceEvent>(control.GameObject, new InterfaceEvent(), static (handler, data) => handler.OnSubmit(data));
    }
}

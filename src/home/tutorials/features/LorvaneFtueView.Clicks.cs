/*
 * Turns taps into progress on the current entry. The dialog's button leads to OnClicked, which
 * completes the text or calls ProcessClick, and that tells the registered listener. WatchClicks
 * runs beside it for blocking entries with click exceptions: it looks for a named object under the
 * pointer, first in the interface and then in the world, and presses it or passes the tap on, as
 * the entry's mode says.
 */
using System.Collections;
using static LorvaneFtueCfgDB;

/// <summary>Taps on the dialog, and on what an entry leaves free below it.</summary>
public partial class LorvaneFtueView
{
    private readonly List<RaycastResult> hits = [];

    /// <summary>The first tap completes the text, the next one goes on.</summary>
    public void OnClicked()
    {
        // With text still appearing, the tap draws it in full and the entry stays. Only a tap on
        // complete text reaches the listener.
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
        // Splitting an empty string would give one empty name, which could match an unnamed
        // object, so it is refused first. In the forced modes a name that belongs to a child of
        // the dialog does not count as an exception.
        if (names.Length == 0 || cfg is { forceOnlyClickException: not CLICK_EXCEPTION_MODE.NONE } && IsZivoDialogChildren(names))
            return false;
        // For "Shop, Play" a tap on a label inside Play counts, because the search climbs from the
        // label to its parents. Case matters.
        var parts = names.Split(',', StringSplitOptions.TrimEntries);
        for (; at != null; at = at.Parent)
            if (parts.Contains(at.GameObject.Name))
                return true;
        return false;
    }

    /// <summary>
    /// Looks at direct children only, not deeper.
    /// </summary>
    public bool IsZivoDialogChildren(string name) => Transform.Children.Any(child => child.GameObject.Name == name);

    /// <summary>Whether the object or something active in it has the name.</summary>
    public static bool HasChildNamed(string name, Transform at) =>
        at.GetComponentsInChildren<Transform>(false).Any(child => child.GameObject.Name == name);

    private void ProcessClick()
    {
        Services.Of<IJukeboxWrapper>().PlaySFX("SFX_ButtonConfirm");
        if (clickHandler is not { } handler || cfg is not { } entry)
            return;
        if (entry.finishMethod == FINISH_METHOD.AUTO)
        {
            FinishShow();
            // Dropped before the call, because the listener may show another entry and register
            // anew; clearing it afterwards would lose that registration. A MANUAL entry keeps its
            // listener and can hear several taps.
            clickHandler = null;
        }
        handler(entry, extraData);
    }

    private IEnumerator WatchClicks(float delay)
    {
        yield return delay;
        for (; ; )
        {
            if (cfg is { blockClick: BLOCK_CLICK.YES, clickException.Length: > 0 } entry && Input.ButtonUp(0))
            {
                if (FreeObjectUnderPointer(entry) is { } target && ClickThrough(entry, target))
                    yield return null;
                // Compares the entry again for each hit, since a press may have moved the dialog
                // on, and a tap meant for the old entry must not press things for the new one.
                foreach (var hit in Camera.Main is { } camera ? Colliders.RaycastAll(camera.ScreenRay(Input.PointerPosition)) : [])
                    if (cfg == entry && hit.Collider.Exists() && HasParentNamed(entry.clickException, hit.Collider.Transform) && ClickThing(entry, hit.Collider))
                        yield return null;
            }
            yield return null;
        }
    }

    private GameObject? FreeObjectUnderPointer(LorvaneFtueCfg entry)
    {
        if (EventSystem.Current is not { } events || events.PointerOf(PointerEvent.Main) is not { } pointer)
            return null;
        events.RaycastAll(pointer, hits);
        // Hits whose raycaster sorts above the dialog are passed over. One without a raycaster
        // ranks lowest and is accepted.
        foreach (var hit in hits)
            if ((hit.Raycaster?.SortOrderPriority ?? int.MinValue) <= sortLayerValue && HasParentNamed(entry.clickException, hit.GameObject.OrNull()?.Transform))
                return hit.GameObject;
        return null;
    }

    /// <summary>False if there is nothing to press, so that the things in the world come next at once.</summary>
    private bool ClickThrough(LorvaneFtueCfg entry, GameObject target)
    {
        // ProcessClick hands this to the listener, which can so tell a tap on an exception; set it
        // before the tap is passed on.
        extraData = entry.clickException;
        if (!PressesWhatIsTapped(entry))
            return true;
        if (target.GetComponentInParent<AnimalHabitat3DClickableView>() is { } thing)
        {
            thing.ForceClick();
            return true;
        }
        if (target.GetComponentInParent<Selectable>() is not { } control)
            return false;
        Notify.Tell<ISubmitHandler, InterfaceEvent>(control.GameObject, new InterfaceEvent(), static (handler, data) => handler.OnSubmit(data));
        return true;
    }

    private bool ClickThing(LorvaneFtueCfg entry, Collider thing)
    {
        // True means the tap has been dealt with and the watcher waits a frame; false lets it try
        // the next hit at once.
        if (!PressesWhatIsTapped(entry))
            return true;
        if (thing.GetComponent<AnimalHabitat3DClickableView>() is not { } animal)
            return false;
        animal.ForceClick();
        return true;
    }

    /// <summary>
    /// FORCE_CLICK_AND_TRIGGER goes straight to the listener, even while text is appearing, and the
    /// target is not pressed. In the other modes OnClicked may merely complete the text, yet the
    /// caller still presses the target.
    /// </summary>
    private bool PressesWhatIsTapped(LorvaneFtueCfg entry)
    {
        if (entry.forceOnlyClickException == CLICK_EXCEPTION_MODE.FORCE_CLICK_AND_TRIGGER)
        {
            ProcessClick();
            return true;
        }
        OnClicked();
        return false;
    }
}

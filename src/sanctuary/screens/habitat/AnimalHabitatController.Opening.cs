/*
 * Runs the opening of a habitat as one coroutine: wait for the pictures, uncover the view, then
 * hand over to the guide. The guide is a chain of handlers built from what the habitat holds, and
 * its end leads to the level celebration and the XP hint. Both compare the habitat with what
 * device storage remembers, so the order of reading and storing matters. Scrolling and slot
 * buttons, switched off when the show starts, come back in LetPlay at the end of that path.
 */
using System.Collections;

/// <summary>What happens between the tap on the map and the first own step: pictures, the guide, a celebration.</summary>
public sealed partial class AnimalHabitatController
{
    private const float FOCUS_DELAY = 0.5f;
    private const float ASSET_LOADING_TIMEOUT = 10;

    /// <summary>The place that the guide has decorated.</summary>
    private const string FirstDecoSlot = "slot3";

    /// <summary>
    /// Kept so that ViewDestroyed can stop an opening that is still waiting.
    /// </summary>
    private CoroutineHandle? opening;
    /// <summary>
    /// Set while the decoration intro is unfinished; the next CheckXpFtue that skips the hint
    /// clears it again.
    /// </summary>
    private bool _skipXpFtue;

    public void CheckLevelUpSequenceAndXpFtue(Action? done, bool skipXpFtue)
    {
        var habitat = _habitatModel = manager.GetHabitat(_habitatModel!.HabitatType) ?? _habitatModel;
        // Has to be asked before the level is stored: afterwards the seen level equals the current
        // one and no celebration would be due.
        var isDue = IsLevelUpDue(habitat);
        storage.StoreSeenHabitatLevel(habitat.HabitatType, habitat.HabitatLevel);
        if (isDue)
            CelebrateLevel(habitat, () => CheckXpFtue(done, skipXpFtue));
        else
            CheckXpFtue(done, skipXpFtue);
    }

    /// <summary>
    /// A stored level of 0 counts as never seen and brings no celebration. With 2 stored and level
    /// 3 reached it is due; with 0 stored and level 3 it isn't.
    /// </summary>
    private bool IsLevelUpDue(IAnimalSanctuaryHabitatModel habitat) =>
        storage.LastHabitatLevel(habitat.HabitatType) is not 0 and var seen && habitat.HabitatLevel > seen;

    private IEnumerator DoDelayOpening()
    {
        activityIndicator.ShowIndicator();
        yield return new RunAfterCurrentCoroutine(_ => activityIndicator.HideIndicator());
        // After the timeout the habitat opens even if pictures are missing, so a failed load can't
        // keep the player waiting for good.
        for (var elapsed = 0f; !_assetsDoneLoading && elapsed < ASSET_LOADING_TIMEOUT; elapsed += Clock.Delta)
            yield return null;
        _view!.RunShowFinishedCallbackOnce();
        activityIndicator.HideIndicator();
        yield return FOCUS_DELAY;
        // The connection may have gone during the wait, so it is asked for again before the guide
        // starts.
        if (!utils.IsNetworkStatusOnline())
        {
            ShowNetworkStatusAlertAndExit();
            yield break;
        }
        // The pattern matches exactly one occupied slot; with none or several the view stays where
        // it is.
        if (_mapView?.FindAllOccupiedAnimalSlots() is [var lonely])
            _view.FocusSlot(lonely.transform, null, 0, true);
        TryShowFtue();
    }

    private void TryShowFtue()
    {
        if (_habitatModel == null || _mapView == null)
            return;
        var habitat = manager.GetHabitat(_habitatModel.HabitatType) ?? _habitatModel;
        var intro = new AnimalSanctuaryHabitatIntroFtueHandler(ftue, manager, _mapView);
        // Tracks the tail of the chain, so that each optional part below is hung behind whatever
        // was added before it.
        IFtueHandler last = intro;
        if (habitat.Animals is [var first, ..] && _mapView.FindAnimalSlotByAnimalId(first.AnimalId) is { } slot)
            last = last
                .SetNext(new AnimalSanctuaryFeedingTimeStartFtueHandler(ftue, manager, slot, _mapView, habitatStateInputMgr))
                .SetNext(new AnimalSanctuaryFeedingTimeConfirmationFtueHandler(
                    _mapView, ftue, manager, habitatStateInputMgr, _feedingView!, slot, updateMgr));
        if (_mapView.FindDecoSlotById(FirstDecoSlot) is { } decoSlot)
        {
            var decoIntro = new AnimalSanctuaryDecoIntroFtueHandler(_mapView, decoSlot, _feedingView!, ftue, manager, updateMgr, habitatStateInputMgr);
            last = last.SetNext(decoIntro)
                .SetNext(new AnimalSanctuaryDecoPurchaseFtueHandler(_view!, _mapView, decoSlot, ftue, manager, habitatStateInputMgr, updateMgr));
            _skipXpFtue = !decoIntro.IsFinished();
        }
        // The reminder to rescue comes last, and only from level 2 on, with the resources ready
        // and room for another animal.
        if (habitat.HabitatLevel > 1 && manager.ResourcesReady() && manager.CheckRoomForMoreAnimals())
            last.SetNext(new AnimalSanctuaryRescueReminderFtueHandler(ftue, manager, habitatStateInputMgr));
        // Starts at the head of the chain. The true keeps the XP hint out of the opening, while a
        // level celebration can still follow.
        intro.TryHandle(null, () => CheckLevelUpSequenceAndXpFtue(LetPlay, true));
    }

    private void LetPlay()
    {
        _view!.EnableScrolling();
        _view.EnableAllSlotButtons();
    }

    private void CelebrateLevel(IAnimalSanctuaryHabitatModel habitat, Action next)
    {
        var slots = manager.GetUnlockConfig(habitat.HabitatType, habitat.HabitatLevel)?.EnabledAnimalSlots ?? [];
        // The new places are closed first, so that UnlockSlots can open them one at a time once
        // the sequence is over.
        foreach (var slotId in slots)
            _mapView!.FindAnimalSlotBySlotId(slotId)?.DisableSlot();
        _view!.ShowLevelUpSequence(habitat, () => UnlockSlots([.. slots], 0, next));
        analytics.HabitatLeveledUp(habitat.HabitatType, habitat.HabitatLevel.ToString(System.Globalization.CultureInfo.InvariantCulture));
    }

    /// <summary>One after the other, each before the player's eyes.</summary>
    private void UnlockSlots(string[] slotIds, int index, Action next)
    {
        // Each slot starts the next from its own callback, and a slot missing on the map is passed
        // over, so next is reached in either case.
        if (index >= slotIds.Length)
            next();
        else if (_mapView!.FindAnimalSlotBySlotId(slotIds[index]) is { } slot)
            _view!.FocusSlot(slot.transform, () => slot.UnlockSlot(() => UnlockSlots(slotIds, index + 1, next)), 0, true);
        else
            UnlockSlots(slotIds, index + 1, next);
    }

    private void CheckXpFtue(Action? done, bool skipXpFtue)
    {
        // Due as long as no XP is stored and the habitat has some. Skipping stores nothing, so the
        // hint stays due for a later call.
        var isDue = storage.LastHabitatXp() == 0 && _habitatModel!.XpBalance > 0;
        if (!isDue || skipXpFtue || _skipXpFtue)
        {
            _skipXpFtue = false;
            done?.Invoke();
            return;
        }
        _view!.DisableAllSlotButtons();
        _view.ShowXpFtue(() =>
        {
            _view.EnableAllSlotButtons();
            done?.Invoke();
        });
        storage.StoreXp(_habitatModel!.XpBalance);
    }
}

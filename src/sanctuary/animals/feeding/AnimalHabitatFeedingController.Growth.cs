/*
 * Plays what follows a meal as one coroutine, so that the animations come one after the other.
 * DoPlayAnimForGrowth locks the input, hides feeding time, shows the animals that grew, then those
 * ready to leave, and ends with GiveInputBack. The steps for one animal wait on a local flag,
 * which a callback from the animation or guide sets. The habitat's input state changes along the
 * way, so the order of the calls matters.
 */
using System.Collections;

/// <summary>After a meal: everybody who has grown, and everybody who can go home, one after the other.</summary>
public sealed partial class AnimalHabitatFeedingController
{
    private const float GROWTH_FEEDING_ANIM_DELAY = 1;
    private const float Breath = 0.5f;

    /// <summary>
    /// The sequence belongs to the feeding view's GameObject, and goes on while that object is
    /// inactive.
    /// </summary>
    private void PlayAnimForGrowth(List<IAnimalSanctuaryAnimalModel> toLevelUp, List<IAnimalSanctuaryAnimalModel> toRelease, Action done) =>
        _updateMgr.StartSequence((_view as Component).OrNull()?.GameObject, DoPlayAnimForGrowth(toLevelUp, toRelease, done), runWhileInactive: true);

    private IEnumerator DoPlayAnimForGrowth(List<IAnimalSanctuaryAnimalModel> toLevelUp, List<IAnimalSanctuaryAnimalModel> toRelease, Action done)
    {
        // Registered before the first step, so that it covers both ways out: the normal end and
        // the early break when a guide takes over.
        yield return new RunAfterCurrentCoroutine(_ =>
        {
            if (_view.Exists())
                done();
        });
        _utils.TryHideClubChat();
        // Must be read before Hide, which plays the exit animation and so turns the answer to
        // false.
        var wasFeedingTime = IsFeedingViewActive();
        _mapView.DisableClickableAnimals();
        _mapView.DisableClickableDecos();
        _habitatView.DisableClickableButtons();
        // With nobody to show, feeding time isn't hidden and there is no delay; the sequence runs
        // on to GiveInputBack.
        if (toLevelUp.Count + toRelease.Count > 0)
        {
            // False keeps animals and decos locked. Hide also sets the state to Default, so the
            // growth and release states have to be set after it.
            if (wasFeedingTime)
                _view.Hide(false);
            yield return GROWTH_FEEDING_ANIM_DELAY;
        }
        if (toLevelUp.Count > 0)
            _habitatStateInputMgr.SetState(AnimalSanctuaryHabitatState.Animal_Growth);
        foreach (var animal in toLevelUp)
            if (Prepare(animal) is { } slot)
            {
                yield return DoShowGrowth(slot, animal, wasFeedingTime);
                yield return Breath;
                yield return DoTeachGrowth(slot, animal, wasFeedingTime);
            }
        // Send held back the refresh of the fed slots. Those that grew were released one by one;
        // this frees the rest, also those of animals that didn't grow.
        _mapView.AllowRefreshForAllAnimalSlots();
        if (toRelease.Count > 0)
            _habitatStateInputMgr.SetState(AnimalSanctuaryHabitatState.Animal_Release);
        foreach (var animal in toRelease)
            if (Prepare(animal) is { } slot)
            {
                yield return DoShowReady(slot, animal, wasFeedingTime);
                var guideLeads = slot.TryShowReturnAnimalFTUE();
                Return(slot);
                yield return Breath;
                // The guide has the player now: animals further down the list get no turn, and
                // GiveInputBack isn't reached.
                if (guideLeads)
                    yield break;
            }
        GiveInputBack(wasFeedingTime);
    }

    /// <summary>Null for somebody who has no place on the map; his turn is skipped.</summary>
    private IAnimalSlotView? Prepare(IAnimalSanctuaryAnimalModel animal)
    {
        _mapView.HideAllAnimalStatsView();
        _mapView.HideAllDecoSelectionView();
        var slot = SlotOf(animal);
        slot?.HideAnimalInfo();
        return slot;
    }

    private IEnumerator DoShowGrowth(IAnimalSlotView slot, IAnimalSanctuaryAnimalModel animal, bool wasFeedingTime)
    {
        var isFinished = false;
        // The slot is focused first, then the guide may have its say, and its callback hides the
        // slot and starts the growing animation. The flag is set when that animation finishes.
        slot.FocusSlot(() => new AnimalSanctuaryGrowthStartFtueHandler(_ftue, _manager, slot, _mapView, _habitatStateInputMgr).TryHandle(wasFeedingTime, () =>
        {
            slot.gameObject.SetActive(false);
            _view.CreateAnimalGrowingUpAnimation(animal).Init(_habitatView, _mapView, animal, wasFeedingTime, () => isFinished = true);
        }));
        while (!isFinished)
            yield return null;
        // Has to come before Return, whose Refresh is meant to show the grown animal while Send's
        // hold on the slot is still in place.
        slot.AllowRefresh();
        Return(slot);
    }

    private IEnumerator DoTeachGrowth(IAnimalSlotView slot, IAnimalSanctuaryAnimalModel animal, bool wasFeedingTime)
    {
        var isDone = false;
        var lesson = new AnimalSanctuaryGrowthOngoingFtueHandler(_ftue, _manager, slot, _mapView, _habitatStateInputMgr);
        // The second lesson is chained behind the first, so one TryHandle serves both. The loop
        // below holds up the next animal until the callback comes.
        lesson.SetNext(new AnimalSanctuaryAlmostReadyFtueHandler(_ftue, _manager, slot, _mapView, _habitatStateInputMgr, animal));
        lesson.TryHandle(wasFeedingTime, () => isDone = true);
        while (!isDone)
            yield return null;
        _habitatView.EnableScrolling();
        _habitatView.ResetScrollRectMovementType();
    }

    private IEnumerator DoShowReady(IAnimalSlotView slot, IAnimalSanctuaryAnimalModel animal, bool wasFeedingTime)
    {
        var isFinished = false;
        slot.FocusSlot(() => _view.CreateReadyForReturnAnimation(animal).Init(_mapView, animal, wasFeedingTime, () => isFinished = true));
        while (!isFinished)
            yield return null;
    }

    private static void Return(IAnimalSlotView slot)
    {
        slot.gameObject.SetActive(true);
        slot.Refresh();
    }

    private void GiveInputBack(bool wasFeedingTime)
    {
        _mapView.EnableClickableAnimals();
        _habitatView.EnableClickableButtons();
        _utils.TryShowClubChatTray();
        // Show sets the FeedingTime state and locks the decos again through OnShow. Returning here
        // keeps the Default state and the deco clicks below from undoing that.
        if (wasFeedingTime)
        {
            // Somebody quick may have tapped an animal meanwhile.
            _mapView.HideAllAnimalStatsView();
            _view.Show();
            return;
        }
        _habitatStateInputMgr.SetState(AnimalSanctuaryHabitatState.Default);
        _mapView.EnableClickableDecos();
    }
}

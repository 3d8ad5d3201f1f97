using System.Collections;
using HabitatState = AnimalSanctuaryHabitatState;

public sealed class AnimalSanctuaryFeedingTimeStartFtueHandler(IAnimalSanctuaryFTUEService ftueService, IAnimalSanctuaryManager manager,
    IAnimalSlotView slotView, IAnimalHabitatMapView mapView, IAnimalSanctuaryHabitatStateInputManager habitatStateInputManager)
    : HabitatFtueHandler(ftueService, manager, mapView, habitatStateInputManager)
{
    protected override string GetFtueName() => AnimalSanctuaryFTUEService.FTUE_CATEGORY_FEEDING_TIME_START;

    protected override bool ShouldHandle(object? additionalInfo) =>
        base.ShouldHandle(additionalInfo) && Manager.HasInventory(nameof(AnimalSanctuaryInventoryModel.InventoryType.kibbles));

    protected override void Handle(object? additionalInfo, Action? ftueSequenceDoneCallback)
    {
        SetState(HabitatState.FTUE_Animal);
        slotView.FocusSlot(slotView.HighlightAnimal);
        Off();
        slotView.AllowButtonClick();
        base.Handle(additionalInfo, ftueSequenceDoneCallback);
    }

    protected override void OnFtueStepComplete(object? additionalInfo, Action? ftueSequenceDoneCallback)
    {
        _mapView!.EnableClickableAnimals();
        slotView.DestroyHighlightObj();
        SetState(HabitatState.Default);
        HandleNext(additionalInfo, ftueSequenceDoneCallback);
    }
}

/// <summary>Opens feeding time for the player, if he hasn't, and the question whether to feed.</summary>
public sealed class AnimalSanctuaryFeedingTimeConfirmationFtueHandler(IAnimalHabitatMapView mapView, IAnimalSanctuaryFTUEService ftueService,
    IAnimalSanctuaryManager manager, IAnimalSanctuaryHabitatStateInputManager habitatStateInputManager, IAnimalHabitatFeedingView feedingView,
    IAnimalSlotView slotView, IUpdateMgrService updateMgr) : HabitatFtueHandler(ftueService, manager, mapView, habitatStateInputManager)
{
    private const float SETUP_DELAY = 0.15f;

    private static readonly string PREVIOUS_FTUE = AnimalSanctuaryFTUEService.FTUE_CATEGORY_FEEDING_TIME_START;

    protected override string GetFtueName() => AnimalSanctuaryFTUEService.FTUE_CATEGORY_FEEDING_TIME_CONFIRMATION;

    protected override bool ShouldHandle(object? additionalInfo) => base.ShouldHandle(additionalInfo) && HasBegun(PREVIOUS_FTUE);

    protected override void Handle(object? additionalInfo, Action? ftueSequenceDoneCallback)
    {
        SetState(HabitatState.FTUE_Animal);
        Off();
        updateMgr.StartSequence(SetUpThenSpeak(additionalInfo, ftueSequenceDoneCallback));
    }

    protected override void OnFtueStepComplete(object? additionalInfo, Action? ftueSequenceDoneCallback)
    {
        SetState(HabitatState.Default);
        On();
        HandleNext(additionalInfo, ftueSequenceDoneCallback);
    }

    private IEnumerator SetUpThenSpeak(object? additionalInfo, Action? ftueSequenceDoneCallback)
    {
        if (!feedingView.IsActive())
        {
            feedingView.Show();
            slotView.FocusSlot(slotView.HighlightAnimal);
            yield return SETUP_DELAY;
            slotView.Controller.OnClickAnimal(true);
            yield return SETUP_DELAY;
        }
        SpeakIfStillThere(additionalInfo, ftueSequenceDoneCallback);
    }
}

public sealed class AnimalSanctuaryFeedingTimeOngoingFtueHandler(IAnimalHabitatMapView mapView, IAnimalSanctuaryFTUEService ftueService,
    IAnimalSanctuaryManager manager, IAnimalSanctuaryHabitatStateInputManager habitatStateInputManager)
    : HabitatFtueHandler(ftueService, manager, mapView, habitatStateInputManager)
{
    private static readonly string PREVIOUS_FTUE = AnimalSanctuaryFTUEService.FTUE_CATEGORY_FEEDING_TIME_CONFIRMATION;

    protected override string GetFtueName() => AnimalSanctuaryFTUEService.FTUE_CATEGORY_FEEDING_TIME_ONGOING;

    protected override bool ShouldHandle(object? additionalInfo) => base.ShouldHandle(additionalInfo) && HasBegun(PREVIOUS_FTUE);

    protected override void Handle(object? additionalInfo, Action? ftueSequenceDoneCallback)
    {
        SetState(HabitatState.FTUE_Animal);
        Off();
        base.Handle(additionalInfo, ftueSequenceDoneCallback);
    }

    protected override void OnFtueStepComplete(object? additionalInfo, Action? ftueSequenceDoneCallback)
    {
        _mapView!.EnableClickableAnimals();
        SetState(HabitatState.FeedingTime);
        HandleNext(additionalInfo, ftueSequenceDoneCallback);
    }
}

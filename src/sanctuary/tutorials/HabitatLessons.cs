using HabitatState = AnimalSanctuaryHabitatState;

public sealed class AnimalSanctuaryHabitatIntroFtueHandler(IAnimalSanctuaryFTUEService ftueService, IAnimalSanctuaryManager manager, IAnimalHabitatMapView mapView)
    : HabitatFtueHandler(ftueService, manager, mapView, null)
{
    protected override string GetFtueName() => AnimalSanctuaryFTUEService.FTUE_CATEGORY_HABITAT_INTRO;

    protected override void Handle(object? additionalInfo, Action? ftueSequenceDoneCallback)
    {
        Off();
        base.Handle(additionalInfo, ftueSequenceDoneCallback);
    }

    protected override void OnFtueStepComplete(object? additionalInfo, Action? ftueSequenceDoneCallback)
    {
        On();
        HandleNext(additionalInfo, ftueSequenceDoneCallback);
    }
}

/// <summary>There is room and all that a rescue takes.</summary>
public sealed class AnimalSanctuaryRescueReminderFtueHandler(IAnimalSanctuaryFTUEService ftueService, IAnimalSanctuaryManager manager,
    IAnimalSanctuaryHabitatStateInputManager habitatStateInputManager) : HabitatFtueHandler(ftueService, manager, null, habitatStateInputManager)
{
    protected override string GetFtueName() => AnimalSanctuaryFTUEService.FTUE_CATEGORY_RESCUE_REMINDER;

    protected override void Handle(object? additionalInfo, Action? ftueSequenceDoneCallback)
    {
        SetState(HabitatState.FTUE_Default);
        base.Handle(additionalInfo, ftueSequenceDoneCallback);
    }

    protected override void OnFtueStepComplete(object? additionalInfo, Action? ftueSequenceDoneCallback)
    {
        SetState(HabitatState.Default);
        HandleNext(additionalInfo, ftueSequenceDoneCallback);
    }
}

/// <summary>A grown animal can go home.</summary>
public sealed class AnimalSanctuaryReturnAnimalFtueHandler(IAnimalSlotView slotView, IAnimalHabitatMapView mapView, IAnimalSanctuaryFTUEService ftueService,
    IAnimalSanctuaryManager manager) : HabitatFtueHandler(ftueService, manager, mapView, null)
{
    protected override string GetFtueName() => AnimalSanctuaryFTUEService.FTUE_CATEGORY_RETURN_ANIMAL;

    protected override void Handle(object? additionalInfo, Action? ftueSequenceDoneCallback)
    {
        slotView.HighlightAnimal();
        Off();
        base.Handle(additionalInfo, ftueSequenceDoneCallback);
    }

    protected override void OnFtueStepComplete(object? additionalInfo, Action? ftueSequenceDoneCallback)
    {
        On();
        slotView.DestroyHighlightObj();
        HandleNext(additionalInfo, ftueSequenceDoneCallback);
    }
}

public sealed class AnimalSanctuaryAnimalStatsFtueHandler(IAnimalSanctuaryFTUEService ftueService, IAnimalSanctuaryManager manager)
    : HabitatFtueHandler(ftueService, manager, null, null)
{
    protected override string GetFtueName() => AnimalSanctuaryFTUEService.FTUE_CATEGORY_ANIMAL_STATS;
}

public sealed class AnimalSanctuaryAnimalReturnConfirmationFtueHandler(IAnimalSanctuaryFTUEService ftueService, IAnimalSanctuaryManager manager)
    : HabitatFtueHandler(ftueService, manager, null, null)
{
    protected override string GetFtueName() => AnimalSanctuaryFTUEService.FTUE_CATEGORY_ANIMAL_RETURN_CONFIRMATION;
}

using HabitatState = AnimalSanctuaryHabitatState;

/// <summary>A lesson about an animal that grows. Its additional information tells whether it was feeding time.</summary>
public abstract class GrowthFtueHandler(IAnimalSanctuaryFTUEService ftueService, IAnimalSanctuaryManager manager, IAnimalSlotView slotView,
    IAnimalHabitatMapView mapView, IAnimalSanctuaryHabitatStateInputManager habitatStateInputManager)
    : HabitatFtueHandler(ftueService, manager, mapView, habitatStateInputManager)
{
    /// <summary>What follows feeding time; none where further lessons come.</summary>
    protected virtual HabitatState? Afterwards => HabitatState.Default;

    protected override void Handle(object? additionalInfo, Action? ftueSequenceDoneCallback)
    {
        SetState(HabitatState.FTUE_Animal);
        slotView.HighlightAnimal();
        Off();
        base.Handle(additionalInfo, ftueSequenceDoneCallback);
    }

    protected override void OnFtueStepComplete(object? additionalInfo, Action? ftueSequenceDoneCallback)
    {
        _mapView!.EnableClickableAnimals();
        if (additionalInfo is true)
            SetState(HabitatState.FeedingTime);
        else
        {
            _mapView.EnableClickableDecos();
            if (Afterwards is { } state)
                SetState(state);
        }
        slotView.DestroyHighlightObj();
        HandleNext(additionalInfo, ftueSequenceDoneCallback);
    }
}

public sealed class AnimalSanctuaryGrowthStartFtueHandler(IAnimalSanctuaryFTUEService ftueService, IAnimalSanctuaryManager manager, IAnimalSlotView slotView,
    IAnimalHabitatMapView mapView, IAnimalSanctuaryHabitatStateInputManager habitatStateInputManager)
    : GrowthFtueHandler(ftueService, manager, slotView, mapView, habitatStateInputManager)
{
    protected override HabitatState? Afterwards => null;

    protected override string GetFtueName() => AnimalSanctuaryFTUEService.FTUE_CATEGORY_ANIMAL_GROWTH_START;

    protected override void Handle(object? additionalInfo, Action? ftueSequenceDoneCallback)
    {
        _mapView!.HideAllAnimalStatsView();
        _mapView.HideAllDecoSelectionView();
        base.Handle(additionalInfo, ftueSequenceDoneCallback);
    }
}

public sealed class AnimalSanctuaryGrowthOngoingFtueHandler(IAnimalSanctuaryFTUEService ftueService, IAnimalSanctuaryManager manager, IAnimalSlotView slotView,
    IAnimalHabitatMapView mapView, IAnimalSanctuaryHabitatStateInputManager habitatStateInputManager)
    : GrowthFtueHandler(ftueService, manager, slotView, mapView, habitatStateInputManager)
{
    private static readonly string PREVIOUS_FTUE = AnimalSanctuaryFTUEService.FTUE_CATEGORY_ANIMAL_GROWTH_START;

    protected override string GetFtueName() => AnimalSanctuaryFTUEService.FTUE_CATEGORY_ANIMAL_GROWTH_ONGOING;

    protected override bool ShouldHandle(object? additionalInfo) => base.ShouldHandle(additionalInfo) && HasBegun(PREVIOUS_FTUE);
}

/// <summary>A grown animal will soon be ready to go home.</summary>
public sealed class AnimalSanctuaryAlmostReadyFtueHandler(IAnimalSanctuaryFTUEService ftueService, IAnimalSanctuaryManager manager, IAnimalSlotView slotView,
    IAnimalHabitatMapView mapView, IAnimalSanctuaryHabitatStateInputManager habitatStateInputManager, IAnimalSanctuaryAnimalModel animalModel)
    : GrowthFtueHandler(ftueService, manager, slotView, mapView, habitatStateInputManager)
{
    protected override string GetFtueName() => AnimalSanctuaryFTUEService.FTUE_CATEGORY_ALMOST_READY;

    protected override bool ShouldHandle(object? additionalInfo) =>
        base.ShouldHandle(additionalInfo) && animalModel.Age == AnimalSanctuaryAnimalModel.AnimalAge.adult;
}

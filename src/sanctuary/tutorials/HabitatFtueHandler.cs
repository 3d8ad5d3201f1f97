using System.Collections;
using HabitatState = AnimalSanctuaryHabitatState;

/// <summary>A lesson in a habitat. While it lasts, only what it points at can be tapped.</summary>
public abstract class HabitatFtueHandler(IAnimalSanctuaryFTUEService ftueService, IAnimalSanctuaryManager manager, IAnimalHabitatMapView? mapView,
    IAnimalSanctuaryHabitatStateInputManager? habitatStateInputManager) : BaseAnimalSanctuaryFtueHandler(ftueService, manager)
{
    protected readonly IAnimalHabitatMapView? _mapView = mapView;

    protected override bool ShouldHandle(object? additionalInfo) => Manager.IsInAnimalHabitatState() && ShouldShow;

    protected void SetState(HabitatState state) => habitatStateInputManager?.SetState(state);

    protected void Off()
    {
        _mapView?.DisableClickableAnimals();
        _mapView?.DisableClickableDecos();
    }

    protected void On()
    {
        _mapView?.EnableClickableAnimals();
        _mapView?.EnableClickableDecos();
    }

    protected bool HasBegun(string earlierLesson) =>
        FtueService.IsFtueCategoryFinished(earlierLesson) || FtueService.IsFtueCategoryStarted(earlierLesson);

    /// <summary>Other flows switch taps on again meanwhile, so they are switched off at every step.</summary>
    protected IEnumerator DoWaitTime(float duration)
    {
        for (var end = Clock.Time + duration; Clock.Time < end;)
        {
            Off();
            yield return null;
        }
    }

    /// <summary>Who has left meanwhile hears no more of it.</summary>
    protected void SpeakIfStillThere(object? additionalInfo, Action? ftueSequenceDoneCallback)
    {
        if (Manager.IsInAnimalHabitatState() && !IsCutOff)
            base.Handle(additionalInfo, ftueSequenceDoneCallback);
        else
            ftueSequenceDoneCallback?.Invoke();
    }
}

using System.Collections;
using HabitatState = AnimalSanctuaryHabitatState;

/// <summary>Waits until animals are fed, then shows a place that can be decorated.</summary>
public sealed class AnimalSanctuaryDecoIntroFtueHandler(IAnimalHabitatMapView mapView, IAnimalHabitatDecoSlotView slotView, IAnimalHabitatFeedingView feedingView,
    IAnimalSanctuaryFTUEService ftueService, IAnimalSanctuaryManager manager, IUpdateMgrService updateMgr,
    IAnimalSanctuaryHabitatStateInputManager habitatStateInputManager) : HabitatFtueHandler(ftueService, manager, mapView, habitatStateInputManager)
{
    protected override string GetFtueName() => AnimalSanctuaryFTUEService.FTUE_CATEGORY_DECO_INTRO;

    protected override void Handle(object? additionalInfo, Action? ftueSequenceDoneCallback)
    {
        SetState(HabitatState.FTUE_Deco);
        updateMgr.StartSequence(WaitThenSpeak(additionalInfo, ftueSequenceDoneCallback));
    }

    protected override void OnFtueStepComplete(object? additionalInfo, Action? ftueSequenceDoneCallback)
    {
        SetState(HabitatState.Default);
        On();
        slotView.DestroyHighlightObj();
        HandleNext(additionalInfo, ftueSequenceDoneCallback);
    }

    private IEnumerator WaitThenSpeak(object? additionalInfo, Action? ftueSequenceDoneCallback)
    {
        yield return DoWaitTime(1);
        while (Manager.IsInAnimalHabitatState() && (feedingView.IsActive() || feedingView.Controller.IsServing))
        {
            Off();
            yield return null;
        }
        if (Manager.IsInAnimalHabitatState())
        {
            slotView.FocusSlot(slotView.CreateHighlightObj);
            yield return DoWaitTime(0.5f);
        }
        SpeakIfStillThere(additionalInfo, ftueSequenceDoneCallback);
        Off();
    }
}

public sealed class AnimalSanctuaryDecoPurchaseFtueHandler(IAnimalHabitatView habitatView, IAnimalHabitatMapView mapView, IAnimalHabitatDecoSlotView slotView,
    IAnimalSanctuaryFTUEService ftueService, IAnimalSanctuaryManager manager, IAnimalSanctuaryHabitatStateInputManager habitatStateInputManager,
    IUpdateMgrService updateMgr) : HabitatFtueHandler(ftueService, manager, mapView, habitatStateInputManager)
{
    private const float SETUP_DELAY = 0.35f;

    private IAnimalSanctuaryDecoSelectionCellView? _listItem;

    protected override string GetFtueName() => AnimalSanctuaryFTUEService.FTUE_CATEGORY_DECO_PURCHASE;

    protected override void Handle(object? additionalInfo, Action? ftueSequenceDoneCallback)
    {
        SetState(HabitatState.FTUE_Deco);
        Off();
        updateMgr.StartSequence(OpenThenSpeak(additionalInfo, ftueSequenceDoneCallback));
    }

    protected override void OnFtueStepComplete(object? additionalInfo, Action? ftueSequenceDoneCallback)
    {
        SetState(HabitatState.Default);
        On();
        habitatView.ResetScrollRectMovementType();
        _listItem?.DestroyHighlightObj();
        HandleNext(additionalInfo, ftueSequenceDoneCallback);
    }

    private IEnumerator OpenThenSpeak(object? additionalInfo, Action? ftueSequenceDoneCallback)
    {
        if (slotView.DecoSelectionView == null)
        {
            slotView.Controller.OnClickDeco(true);
            yield return SETUP_DELAY;
        }
        _listItem = slotView.DecoSelectionView?.GetFirstCellView();
        _listItem?.CreateHighlightObj();
        yield return SETUP_DELAY;
        SpeakIfStillThere(additionalInfo, ftueSequenceDoneCallback);
    }
}

/// <summary>Tells what decorations are good for, once the first has been celebrated.</summary>
public sealed class AnimalSanctuaryPostDecoPurchaseFtueHandler(IAnimalSanctuaryFTUEService ftueService, IAnimalSanctuaryManager manager, IUpdateMgrService updateMgr,
    IAnimalHabitatMapView mapView, IAnimalSanctuaryHabitatStateInputManager habitatStateInputManager)
    : HabitatFtueHandler(ftueService, manager, mapView, habitatStateInputManager)
{
    private CoroutineHandle? _ftueCoro;

    protected override string GetFtueName() => AnimalSanctuaryFTUEService.FTUE_CATEGORY_POST_DECO_PURCHASE;

    protected override void Handle(object? additionalInfo, Action? ftueSequenceDoneCallback)
    {
        SetState(HabitatState.FTUE_Deco);
        _ftueCoro = updateMgr.StartSequence(WaitThenSpeak(additionalInfo, ftueSequenceDoneCallback));
    }

    protected override void OnFtueStepComplete(object? additionalInfo, Action? ftueSequenceDoneCallback)
    {
        _ftueCoro?.StopIncludingAllWaitHandles();
        SetState(HabitatState.Default);
        On();
        HandleNext(additionalInfo, ftueSequenceDoneCallback);
    }

    private IEnumerator WaitThenSpeak(object? additionalInfo, Action? ftueSequenceDoneCallback)
    {
        yield return DoWaitTime(2);
        while (Manager.IsInAnimalHabitatState() && AnimalSanctuaryPurchaseCelebrationView.Inst.Exists())
        {
            Off();
            yield return null;
        }
        Off();
        SpeakIfStillThere(additionalInfo, ftueSequenceDoneCallback);
        yield return DoWaitTime(5);
    }
}

using System.Collections;
using MissionState = AnimalSanctuaryManager.MissionState;
using InventoryType = AnimalSanctuaryInventoryModel.InventoryType;

/// <summary>A lesson of the first rescue, each for its own state of the search.</summary>
public abstract class RescueFtueHandler(IAnimalSanctuaryFTUEService ftueService, IAnimalSanctuaryManager manager, params MissionState[] states)
    : BaseAnimalSanctuaryFtueHandler(ftueService, manager)
{
    protected override bool IsCutOff => base.IsCutOff || !Manager.IsInAnimalSanctuaryState();

    /// <summary>What the search isn't ready for yet waits for the next visit.</summary>
    public override void TryHandle(object? additionalInfo, Action? ftueSequenceDoneCallback)
    {
        if (ShouldShow && (Manager.GetSanctuary() == null || Manager.GetMissionState() < states.Min()))
            ftueSequenceDoneCallback?.Invoke();
        else
            base.TryHandle(additionalInfo, ftueSequenceDoneCallback);
    }

    protected override bool ShouldHandle(object? additionalInfo) =>
        states.Contains(Manager.GetMissionState()) && ShouldShow && Manager.IsInAnimalSanctuaryState();
}

public sealed class AnimalSanctuaryMapIntroFtueHandler(IAnimalSanctuaryFTUEService ftueService, IAnimalSanctuaryManager manager)
    : RescueFtueHandler(ftueService, manager, MissionState.CollectingResources)
{
    protected override string GetFtueName() => AnimalSanctuaryFTUEService.FTUE_CATEGORY_MAP_INTRO;
}

/// <summary>Hands over what the first rescue takes.</summary>
public sealed class AnimalSanctuaryRescueGiveResourcesFtueHandler(IAnimalSanctuaryFTUEService ftueService, IAnimalSanctuaryManager manager,
    IAnimalSanctuaryMainView view, IAnimalSanctuaryRescueHudController? rescueHud, IUpdateMgrService updateMgr)
    : RescueFtueHandler(ftueService, manager, MissionState.CollectingResources)
{
    private bool _showingGiftsView;
    private bool _sendingGifts;

    protected override string GetFtueName() => AnimalSanctuaryFTUEService.FTUE_CATEGORY_RESCUE_GIVE_RESOURCES;

    protected override void Handle(object? additionalInfo, Action? ftueSequenceDoneCallback)
    {
        var gifts = new Dictionary<string, int>
        {
            [nameof(InventoryType.kibbles)] = 1, [nameof(InventoryType.crates)] = 1, [nameof(InventoryType.paws)] = 50,
        };
        _showingGiftsView = _sendingGifts = true;
        view.ShowIntroCelebration(gifts, () => _showingGiftsView = false);
        GiveFtueGifts(gifts);
        updateMgr.StartSequence(WaitForGiftCelebration(additionalInfo, ftueSequenceDoneCallback));
    }

    private void GiveFtueGifts(Dictionary<string, int> gifts) => Manager.UpdateInventory(Manager.GetSanctuary()?.SanctuaryId, gifts,
        (_, _) => Manager.LoadAnimalSanctuary("AnimalSanctuaryRescueGiveResourcesFtueHandler.GiveFtueGifts()", (_, _) =>
        {
            rescueHud?.IgnorePurchase();
            _sendingGifts = false;
        }), "ftue");

    private IEnumerator WaitForGiftCelebration(object? additionalInfo, Action? ftueSequenceDoneCallback)
    {
        yield return new RunAfterCurrentCoroutine(_ => rescueHud?.ResumePurchase());
        while ((_sendingGifts || _showingGiftsView) && Manager.IsInAnimalSanctuaryState())
            yield return null;
        if (Manager.GetMissionState() == MissionState.CollectingResources)
            ftueSequenceDoneCallback?.Invoke();
        else
            Complete(additionalInfo, ftueSequenceDoneCallback);
    }
}

/// <summary>Over when the search has begun; who is cut off before hears it again at the next visit.</summary>
public sealed class AnimalSanctuaryRescueStartFtueHandler(IAnimalSanctuaryFTUEService ftueService, IAnimalSanctuaryManager manager,
    IUpdateMgrService updateMgr) : RescueFtueHandler(ftueService, manager, MissionState.ReadyToRescue)
{
    /// <summary>Seconds for which the backend is asked.</summary>
    private const float Patience = 25;

    protected override string GetFtueName() => AnimalSanctuaryFTUEService.FTUE_CATEGORY_RESCUE_START;

    protected override void OnFtueStepComplete(object? additionalInfo, Action? ftueSequenceDoneCallback) =>
        updateMgr.StartSequence(AfterAnswer(additionalInfo, ftueSequenceDoneCallback));

    private IEnumerator AfterAnswer(object? additionalInfo, Action? ftueSequenceDoneCallback)
    {
        for (var waited = 0f; waited < Patience && Manager.GetMissionState() == MissionState.ReadyToRescue && !IsCutOff; waited += Clock.Delta)
            yield return null;
        if (Manager.GetMissionState() == MissionState.ReadyToRescue)
            ftueSequenceDoneCallback?.Invoke();
        else
            base.OnFtueStepComplete(additionalInfo, ftueSequenceDoneCallback);
    }
}

public sealed class AnimalSanctuaryRescueOngoingFtueHandler(IAnimalSanctuaryFTUEService ftueService, IAnimalSanctuaryManager manager)
    : RescueFtueHandler(ftueService, manager, MissionState.RescueInProgress)
{
    protected override string GetFtueName() => AnimalSanctuaryFTUEService.FTUE_CATEGORY_RESCUE_ONGOING;
}

/// <summary>The first animal is found at once, at no cost.</summary>
public sealed class AnimalSanctuaryFreeUnlockFtueHandler(IAnimalSanctuaryFTUEService ftueService, IAnimalSanctuaryManager manager,
    IAnimalSanctuaryRescueHudController? rescueHud) : RescueFtueHandler(ftueService, manager, MissionState.RescueInProgress)
{
    protected override string GetFtueName() => AnimalSanctuaryFTUEService.FTUE_CATEGORY_RESCUE_PURCHASE_FREE;

    protected override void Handle(object? additionalInfo, Action? ftueSequenceDoneCallback)
    {
        if (Speak(additionalInfo, ftueSequenceDoneCallback))
            rescueHud?.ForceFreeAnimal();
    }
}

/// <summary>Waits until the player has seen whom he saved.</summary>
public sealed class AnimalSanctuaryWelcomeFtueHandler(IAnimalSanctuaryFTUEService ftueService, IAnimalSanctuaryManager manager,
    IAnimalSanctuaryRescueHudController? rescueHud, IUpdateMgrService updateMgr)
    : RescueFtueHandler(ftueService, manager, MissionState.RescueInProgress, MissionState.ReadyToAdoptAnimal)
{
    protected override string GetFtueName() => AnimalSanctuaryFTUEService.FTUE_CATEGORY_RESCUE_WELCOME_ANIMAL;

    protected override void Handle(object? additionalInfo, Action? ftueSequenceDoneCallback) =>
        updateMgr.StartSequence(AfterCelebration(additionalInfo, ftueSequenceDoneCallback));

    private IEnumerator AfterCelebration(object? additionalInfo, Action? ftueSequenceDoneCallback)
    {
        rescueHud?.ToggleButtons(false);
        yield return new RunAfterCurrentCoroutine(_ => rescueHud?.ToggleButtons(true));
        foreach (var isActive in new[] { true, false })
            while (rescueHud?.IsWelcomeViewActive() == !isActive && Manager.IsInAnimalSanctuaryState())
                yield return null;
        if (IsCutOff)
            ftueSequenceDoneCallback?.Invoke();
        else
            base.Handle(additionalInfo, ftueSequenceDoneCallback);
    }
}

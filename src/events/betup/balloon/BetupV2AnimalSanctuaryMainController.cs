using static CardGlobals.CardTypeData;

public interface IBetupV2AnimalSanctuaryMainView : IBetupV2ScreenView
{
    void SetRewardsMeter(List<BetupV2AnimalReward> rewards);

    void MoveJeep(int lastSeenPoints, int totalPoints);
}

/// <summary>The same event in the animals' sanctuary: a jeep drives along a road of prizes.</summary>
public sealed class BetupV2AnimalSanctuaryMainController(IBetUpV2Service betupV2, IBetupV2LevelLoader levelLoader, ITimeUtils timeUtils,
    IRewardClaimCenter rewardClaim, IGenericDialogManager dialog, ICardGraphicsSideloadingController cardGraphics, IUiFullScreenManager fullScreenManager,
    IHardwareEventUtils hardwareEventUtils, IGameStateMachine gameStateMachine)
    : BetupV2ScreenController<IBetupV2AnimalSanctuaryMainView>(betupV2, levelLoader, timeUtils, rewardClaim, dialog, fullScreenManager, hardwareEventUtils)
{
    protected override bool IsForAnimalSanctuary => true;

    protected override bool LeadsToMap => gameStateMachine.GetStateOrigin() != GameStateMachine.State.AnimalSanctuary;

    /// <summary>A game has put the animals away that lay beneath.</summary>
    protected override void OnExitClicked()
    {
        if (LeadsToMap || _uiPerformanceManager.IsScreenHidden(AnimalSanctuaryMainView.SCREEN_KEY))
        {
            base.OnExitClicked();
            return;
        }
        gameStateMachine.TransitionState(GameStateMachine.State.AnimalSanctuary, null, null);
        _view!.Hide();
    }

    protected override void ShowPoints(int before, int total, bool isOverview)
    {
        _view!.SetRewardsMeter(_betupV2.GetAnimalRewardsCfg(EventId));
        _view.MoveJeep(before, total);
        if (!cardGraphics.IsCardGraphicsLoadedForSideloadConditionType(SideloadConditionType.AnimalSanctuary))
            cardGraphics.TryLoadAllCardGraphicsConfigsBySideloadConditionType(SideloadConditionType.AnimalSanctuary, false);
    }
}

using static GameStateMachine;

public enum DadideZevuzButtonState
{
    Play = 0,
    RewardCollect = 1,
}

/// <summary>What the stage of streak mania does: it sells games and hands out prizes.</summary>
public sealed class DadideZevuzMainController(IDadideZevuzPlayfieldDataLoader pfLoader, ITimerTextUtils timerTextUtils, IDadideZevuzRewardController rewardController,
    IUiFullScreenManager fullScreenManager, IGameStateMachine gameStateMachine, IDadideZevuzAnalytics analytics, IHardwareEventUtils hardwareUtils,
    IDadideZevuzSyncData syncData, IDadideZevuzConfigWrapper config, IDadideZevuzMainUiEntranceFlow entranceFlow, ILorvaneApp lorvaneApp,
    IShowIndicatorWhileLoadingAssets showIndicatorWhileLoadingAssets) : FullScreenViewController<IDadideZevuzMainView>(fullScreenManager, hardwareUtils)
{
    private const string TIME_EXPIRED = "event_center_card_expired_timer";
    private const int NoLevel = -1;

    private DadideZevuzButtonState currMainButtonState;
    private bool isLeaving;

    public IDadideZevuzRewardController Rewards => rewardController;

    public bool HasEventExpired => syncData.HasCurrentEventExpired();

    public int GetTotalPointsForMainView => syncData.GetCurrentPoints();

    public int GetCoinEntryCost => config.GetCurrentEventEntryCost();

    public int GetLevelTimer => config.GetCurrentTierLevelTimer();

    /// <summary>Asked by campaigns.</summary>
    public static bool IS_DIPS_ELIGIBLE_TO_SHOW() => DadideZevuzSyncData.Inst.GetCurrentActiveEvent() != null;

    public string GetTimeRemainingText() => HasEventExpired || config.GetActiveEventConfig() is not { } active
        ? Text.Inst.TranslateIfContains(TIME_EXPIRED) : timerTextUtils.GetTimerText(active.EndTimeUTC - CurrentTime.Now(), TIME_EXPIRED);

    public void SetButtonStateTo(DadideZevuzButtonState state) => currMainButtonState = state;

    /// <summary>Wired to the large button.</summary>
    public void CheckMainButtonStateAndProcessClick()
    {
        if (isLeaving)
            return;
        if (currMainButtonState == DadideZevuzButtonState.Play)
        {
            OnClickPlayButton();
            return;
        }
        _view!.SetButtonsInteractable(false, false);
        rewardController.CollectReward(OnRewardSeen, isOver => _view?.SetButtonsInteractable(!isOver, true), static () =>
            DadideZevuzMainView.PlayMusic(DadideZevuzMainView.MAIN_VIEW_MUSIC));
    }

    public void OnClickInfoButton()
    {
        BottomHudFtueUIController.LoadAndCall(static guide => guide?.InitializeFtueAndShow(FtueType.FTUE_STREAK_MANIA, true, null), true, true);
        analytics.FtueClick();
    }

    protected override void ViewRegistered()
    {
    }

    protected override void ViewDestroyed()
    {
    }

    protected override void OnExitClicked()
    {
        if (isLeaving || !_view!.CanLeave)
            return;
        isLeaving = true;
        base.OnExitClicked();
        _view.RestoreMusic();
        DadideZevuzInGameScoreHudView.Unload();
        DadideZevuzInGameHudView.Unload();
        gameStateMachine.TransitionState(State.DadideZevuzMain, entranceFlow.GetFromState(), null, EndOfWorldMainViewShowState.IslandView_Idle_No_Loading_Cloud);
    }

    private void OnRewardSeen()
    {
        if (rewardController.IsRewardReadyToCollect())
            return;
        currMainButtonState = DadideZevuzButtonState.Play;
        _view?.UpdateButtonViewStateToPlay();
        if (HasEventExpired)
            _view?.BlockPlayBtnAndGreyOutImage();
    }

    private void OnClickPlayButton()
    {
        var cost = GetCoinEntryCost;
        if (!lorvaneApp.UserCanWager(cost, DadideZevuzAnalytics.ACTION))
            return;
        _view!.SetButtonsInteractable(false, false);
        showIndicatorWhileLoadingAssets.Start(HOKU.Topic.STREAK_MANIA, _view.GameObject,
            [DadideZevuzInGameScoreHudView.IsReadyFunc, DadideZevuzInGameHudView.IsReadyFunc], isLoaded =>
            {
                if (isLoaded)
                    pfLoader.LoadAndPlaySpecialGame();
                // An event that went away meanwhile costs nothing.
                if (!isLoaded || !pfLoader.IsSpecialGameActive)
                {
                    _view?.SetButtonsInteractable(true, true);
                    return;
                }
                isLeaving = true;
                PlayerData.GetPlayerData().ChangeCoins(new LevelTokenAdjustment(-cost, DadideZevuzAnalytics.ACTION, "", "", 0, NoLevel, NoLevel), true, true, true, false, false);
                PaidEntry.Inst.PayCoins(cost);
                _view?.Hide();
            });
    }
}

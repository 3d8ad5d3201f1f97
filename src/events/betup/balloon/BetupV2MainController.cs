public interface IBetupV2MainView : IBetupV2ScreenView
{
    void SetRewardsMeter(float meterBefore, float meterAfter, List<BetupV2Reward> rewards, bool overview);

    void SetPointsEarned(int beforePoints, int afterPoints);

    /// <param name="island">Where the next game is played; null after the last one.</param>
    void ShowLocation(IslandInfo? island);

    void PlayRewardCollected(int rewardPoints, Action onFinish);

    void PlayEnterIslandAnim();

    void ClearSource();
}

/// <summary>A balloon rises along a mast of prizes, and beside it waits the island of the next game.</summary>
public sealed class BetupV2MainController(IBetUpV2Service betupV2, IBetupV2LevelLoader levelLoader, ITimeUtils timeUtils, IRewardClaimCenter rewardClaim,
    IGenericDialogManager dialog, IUiFullScreenManager fullScreenManager, IHardwareEventUtils hardwareEventUtils)
    : BetupV2ScreenController<IBetupV2MainView>(betupV2, levelLoader, timeUtils, rewardClaim, dialog, fullScreenManager, hardwareEventUtils)
{
    protected override bool IsForAnimalSanctuary => false;

    public void OnClickInfoButton(string source)
    {
        BottomHudFtueUIController.LoadAndCall(static guide => guide?.InitializeFtueAndShow(FtueType.FTUE_BETUPV2, true, null), true, true);
        Report("ftue", "entry", source);
    }

    protected override void ShowPoints(int before, int total, bool isOverview)
    {
        _view!.ClearSource();
        if (_betupV2.GetRewardsCfg(EventId) is [.., { pointsRequired: > 0 and var last }] rewards)
            _view.SetRewardsMeter((float)before / last, (float)total / last, rewards, isOverview);
        _view.SetPointsEarned(before, total);
        _view.ShowLocation(HasNextGame
            ? IslandManager.Inst.OrNull()?.GetIslandInfoThroughLevelNum(_betupV2.GetCuratedTrack(EventId), _betupV2.GetCuratedLevel(EventId), true) : null);
    }

    protected override void CelebrateReward(int points, Action onFinish) => _view!.PlayRewardCollected(points, onFinish);

    protected override void LeaveForGame() => _view!.PlayEnterIslandAnim();
}

/*
 * Runs the free spins of the wheel, from the click to the claimed reward. StartWheelSpin draws the
 * reward, stores the new state and starts the view's animation, whose callback ends the spin and
 * leads to the claim. After the claim the wheel either restarts for another free spin or the view
 * goes on to what follows. Each change of state is flushed at once, so that the stored progress
 * keeps up with what the player has seen.
 */
using static WheelV2ProgressionState;

public interface IWheelV2FreeSpinReadyController : IWheelV2SpinReadyBaseController
{
    void OnSpinButtonClicked();
}

public sealed class WheelV2FreeSpinReadyController(IUiFullScreenManager fullScreenManager, IHardwareEventUtils hardwareUtils, IWheelV2Analytics analytics,
    IWheelV2ConfigWrapper configWrapper, IRewardCfgDB rewardCfg, IRewardVisualCfg rewardVisualCfg, IWheelV2SyncDataService syncData)
    : WheelV2SpinReadyBaseController(fullScreenManager, hardwareUtils, analytics, configWrapper, rewardCfg, rewardVisualCfg, syncData),
        IWheelV2FreeSpinReadyController
{
    /// <summary>
    /// Counts the spins started by this object. It isn't stored, so a new controller begins again
    /// at 0.
    /// </summary>
    private int _currentFreeSpinsCount;

    protected override WheelV2WheelContentConfig? Content => ConfigWrapper.TryGetFreeWheelContentConfig(ConfigWrapper.FreeSpinTier);

    public override void OnViewShow()
    {
    }

    public void OnSpinButtonClicked()
    {
        // A second click during a spin is dropped here, since StartWheelSpin itself doesn't check.
        if (!IsWheelSpinning)
            StartWheelSpin();
    }

    public override void StartWheelSpin()
    {
        BeginSpin();
        _currentFreeSpinsCount++;
        GetSpinRewardId(out var rewardId, out var rewardIndex);
        // Stored before the animation starts: if the app is closed during the spin, the state
        // already says that a reward is due. The slice index is kept for the same reason.
        Store(FreeRewardsAvailable, clearsSlice: false);
        WheelV2MainView.Inst?.StartFreeSpin(rewardIndex, () => EndSpin(rewardId, OnRewardClaimed));
        Analytics.SendFreeSpinStartAnalytic(rewardId);
    }

    protected override string GetErrorMsgForWheelSliceIndex() => "WheelV2FreeSpinReadyController=> wheel slice list is null or incorrect index at ";

    protected override void ClaimAndShowRewardSequence(string rewardId, Action onRewardClaimed)
    {
        base.ClaimAndShowRewardSequence(rewardId, onRewardClaimed);
        // Must come before Store. The event reads its phase from the stored state, and
        // PremiumSpinOfferingNotShown would turn "free" into "paid".
        Analytics.SendRewardCollectedAnalytic(rewardId);
        Store(PremiumSpinOfferingNotShown, clearsSlice: true);
    }

    private void OnRewardClaimed()
    {
        // With a maximum of 2, the first claim finds a count of 1, restarts the wheel and stores
        // FreeSpinAvailable; the second finds 2 and ends the free part.
        if (_currentFreeSpinsCount >= ConfigWrapper.MaxFreeSpinCount)
        {
            WheelV2MainView.Inst?.OnFreeSpinRewardClaimed();
            return;
        }
        WheelV2MainView.Inst?.OnFreeSpinRestart();
        Store(FreeSpinAvailable, clearsSlice: true);
    }

    /// <summary>
    /// The slice index is reset before the Flush, so that one write holds both the new state and
    /// the cleared slice.
    /// </summary>
    private void Store(WheelV2ProgressionState state, bool clearsSlice)
    {
        WheelV2SyncDataService.SetWheelV2ProgressionState(state);
        if (clearsSlice)
            WheelV2SyncDataService.ResetWheelV2SpinRewardIndex();
        WheelV2SyncDataService.Flush();
    }
}

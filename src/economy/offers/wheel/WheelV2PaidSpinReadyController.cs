/*
 * Runs one spin of the golden wheel after another until the limit of buys is reached.
 * StartWheelSpin counts the spin, fixes its slice and hands it to the main view. When the wheel
 * stops, EndSpin claims the prize, the stored spin is cleared, and OnRewardClaimed either goes on
 * to the next offer or leaves.
 */
using static WheelV2ProgressionState;

public interface IWheelV2PaidSpinReadyController : IWheelV2SpinReadyBaseController;

/// <summary>Its spins are bought one by one.</summary>
public sealed class WheelV2PaidSpinReadyController(IUiFullScreenManager fullScreenManager, IHardwareEventUtils hardwareUtils, IWheelV2Analytics analytics,
    IWheelV2ConfigWrapper configWrapper, IRewardCfgDB rewardCfg, IRewardVisualCfg rewardVisualCfg, IWheelV2SyncDataService syncData)
    : WheelV2SpinReadyBaseController(fullScreenManager, hardwareUtils, analytics, configWrapper, rewardCfg, rewardVisualCfg, syncData),
        IWheelV2PaidSpinReadyController
{
    private const int _rewardsConfigTier = 1;

    private int _currentBuyCount;

    protected override WheelV2WheelContentConfig? Content => ConfigWrapper.TryGetPaidWheelContentConfig(_rewardsConfigTier);

    /// <summary>
    /// With a limit of 3, spins 1 and 2 leave the count at 1 and 2 and allow another; the third
    /// makes it 3 and ends the offers.
    /// </summary>
    private bool CanBuyAgain => _currentBuyCount < ConfigWrapper.MaxReBuyCount;

    /// <summary>With a stored slice the spin is paid for already.</summary>
    public override void OnViewShow()
    {
        Analytics.SendPaidWheelShowAnalytic();
        if (WheelV2SyncDataService.HasWheelV2SpinRewardIndex())
            return;
        // A spin that is bought but not yet drawn is not lost by this: while its flag is set, the
        // state still reads as PremiumRewardsAvailable.
        WheelV2SyncDataService.SetWheelV2ProgressionState(PremiumSpinOffering);
        WheelV2SyncDataService.Flush();
    }

    public override void StartWheelSpin()
    {
        BeginSpin();
        _currentBuyCount++;
        GetSpinRewardId(out var rewardId, out var rewardIndex);
        WheelV2MainView.Inst?.StartPaidSpin(rewardIndex, () => EndSpin(rewardId, OnRewardClaimed));
        Analytics.SendPaidSpinStartAnalytic(rewardId);
    }

    protected override string GetErrorMsgForWheelSliceIndex() => "WheelV2PremiumSpinReadyController=> wheel slice list is null or incorrect index at ";

    protected override void ClaimAndShowRewardSequence(string rewardId, Action onRewardClaimed)
    {
        base.ClaimAndShowRewardSequence(rewardId, onRewardClaimed);
        Analytics.SendRewardCollectedAnalytic(rewardId);
        // Has to be cleared by itself, as ResetToUnavailable leaves this flag alone; left set, it
        // would grant another spin.
        WheelV2SyncDataService.SetPaidSpin(false);
        if (CanBuyAgain)
        {
            WheelV2SyncDataService.SetWheelV2ProgressionState(PremiumSpinOffering);
            WheelV2SyncDataService.ResetWheelV2SpinRewardIndex();
        }
        else
            WheelV2SyncDataService.ResetToUnavailable();
        WheelV2SyncDataService.Flush();
    }

    private void OnRewardClaimed()
    {
        if (CanBuyAgain)
            WheelV2MainView.Inst?.OnPaidSpinRewardClaimed();
        else
            WheelV2MainView.Inst?.OnExit();
    }
}

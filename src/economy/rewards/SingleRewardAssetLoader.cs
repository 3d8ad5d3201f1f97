/// <summary>Shows one reward on a full screen.</summary>
[NotBuilt]
public static partial class SingleRewardAssetLoader
{
    public static void LoadSingleRewardAsset(IRewardItem rewardItem, Action? didStartHideCallback, Action? didFinishHideCallback,
        Action? didFinishShowCallback, bool showFccBg, bool showBetupV2Day, bool showBetupV2Night)
    {
        new RewardClaimCenterWrapper().ShowClaimResultsInGenericDialog([(RewardItem)rewardItem]);
        didFinishShowCallback?.Invoke();
        didStartHideCallback?.Invoke();
        didFinishHideCallback?.Invoke();
    }
}

/// <summary>The dialog that shows the opening of a gift box.</summary>
[NotBuilt]
public partial class GiftBoxRewardManager : Component
{
    public static void LoadAndCall(Action<GiftBoxRewardManager?>? action, bool callOnFailure, bool activityIndicator) =>
        MissingView.Answer(action, callOnFailure);

    public static void LoadAndCall(Action<GiftBoxRewardManager?>? action, bool callOnFailure, bool activityIndicator, bool deferredShow) =>
        LoadAndCall(action, callOnFailure, activityIndicator);

    public CoroutineHandle? InitializedAndShow(long prevCoins, List<RewardShowCfg>? rewardCfgList, GiftBoxType giftboxType,
        string chestId, string? thankId = null, string? senderId = null, string? iapId = null, ShowCfg? showCfg = null,
        bool isFromLoginStreak = false, bool isFromWinStreak = false, bool isFromBouncyChest = false, Action? onHideStarted = null,
        Action? onShowFinished = null, Action? onHideFinished = null, string source = "", string transactionId = "")
    {
        onHideStarted?.Invoke();
        return null;
    }

    public class ShowCfg
    {
        public bool isBringbackInbox;
        public RewardClaimCenterWrapper.RewardSource source;
    }
}

/// <summary>Asks the server for the daily bonus. Until it is built there is none.</summary>
[NotBuilt]
public partial class DailyBonusNetwork
{
    public int rewardAmt = 3000;

    public static DailyBonusNetwork Inst { get; } = new();

    public bool isBonusCoinsReady { get; protected set; }

    public bool isPerksReady { get; protected set; }

    public bool IsInboxRewardVideoCapped => true;

    public bool IsInboxRewardVideoInWatchCoolDown => true;

    public bool IsInboxRewardVideoInDismissedCooldown => false;

    public void ClaimDailyCoins(Action<ZOZNetworkError?>? handler) => handler?.Invoke(new ZOZNetworkError { code = ZOZNetworkError.NOT_QUALIFIED });

    public void CheckDailyBonus(bool forceCheck, Action<bool, bool, string>? handler) => handler?.Invoke(false, false, "");

    public void ShowDailyBonusDialog(string msg)
    {
    }

    public void SendDailyBonusLocalNotification()
    {
    }
}

using System.Runtime.CompilerServices;

/// <summary>Reports what the player does with a bouncy chest.</summary>
public interface IBouncyChestAnalytics
{
    void SetCampaignId(string campaignId);

    void SetRewardId(string? rewardId);

    void SendHUDShowAnalytic();

    void SendHUDClickAnalytic();

    void SendPurchaseClickAnalytic(int priceInCents, string? localCurrencyCode, string fullProductId);

    void SendExitClickAnalytic();

    void SendExpireAnalytic();
}

/// <inheritdoc/>
public sealed class BouncyChestAnalytics(IBouncyChestSyncDataService syncData, ILorvaneAnalyticsV2Service analytics) : IBouncyChestAnalytics
{
    private const string BOUNCY_CHEST_ACTION = "bouncy_chest";

    private string? campaignId;
    private string? rewardId;

    public void SetCampaignId(string campaignId) => this.campaignId = campaignId;

    public void SetRewardId(string? rewardId) => this.rewardId = rewardId;

    public void SendHUDShowAnalytic() => Send(() => Event("hud_show", campaignId, rewardId));

    public void SendHUDClickAnalytic() => Send(() => Event("hud_click", campaignId, rewardId));

    public void SendPurchaseClickAnalytic(int priceInCents, string? localCurrencyCode, string fullProductId) => Send(() =>
        Event("purchase_click", campaignId, rewardId).value_int(priceInCents).value_varchar5(localCurrencyCode).value_varchar6(fullProductId));

    public void SendExitClickAnalytic() => Send(() => Event("exit_click", campaignId, rewardId));

    public void SendExpireAnalytic() => Send(() => Event("expire", syncData.GetLastEligibleCampaign(), syncData.GetLastRewardId()));

    private static IUIEventBuilder Event(string what, string? campaign, string? reward) =>
        new UIEventBuilder().action(BOUNCY_CHEST_ACTION).value_varchar2(what).value_varchar3(campaign).value_varchar4(reward);

    private void Send(Func<IUIEventBuilder> build, [CallerMemberName] string name = "") =>
        Guard.Run($"{nameof(BouncyChestAnalytics)}.{name} exception", HOKU.Topic.BOUNCY_CHEST, () => analytics.SendUIEvent(build().Build()));
}

using System.Collections;

/// <summary>Sells the chest and opens it. Each event comes once; who wants to hear of the next purchase subscribes again.</summary>
public interface IBouncyChestPurchaseController
{
    /// <summary>Ends with the purchase, whatever comes of it.</summary>
    CoroutineHandle? StartPurchaseFlow();

    event Action? OnPurchaseSuccessEvent;

    event Action? OnRewardPayoutStartedEvent;

    event Action? OnRewardPayoutFinishedEvent;

    event Action? OnPurchaseFailedEvent;

    void CompleteBouncyChestRewardPurchase(PurchaseHandle purchase, SpecialOfferSyncData offerData, long oldCoinAmount, string transactionId);

    void PurchaseFailed(PurchaseHandle purchase);
}

/// <inheritdoc/>
public sealed class BouncyChestPurchaseController(IBouncyChestManager manager, IBouncyChestSyncDataService syncData) : IBouncyChestPurchaseController
{
    private static readonly string Source = BouncyChestManager.BOUNCY_CHEST_SOURCE;

    public event Action? OnPurchaseSuccessEvent;

    public event Action? OnRewardPayoutStartedEvent;

    public event Action? OnRewardPayoutFinishedEvent;

    public event Action? OnPurchaseFailedEvent;

    public CoroutineHandle? StartPurchaseFlow()
    {
        if (manager.BouncyChestAnnouncementCfg is not { } announcement)
            return null;
        var data = DIPSCampaignPlayerData.Inst;
        var instance = data.TryGetByCampaignId<DIPSCampaignInstanceData>(announcement.Id) ?? data.CreateCampaign(announcement.Id);
        return AnnouncementButtonAction.Inst.OrNull()?.Purchase(announcement, instance, manager.SpecialOfferGroupId ?? "", manager.BouncyChestRewardId ?? "", "",
            0, false, Source, -1);
    }

    /// <summary>All that counts comes from the record of the purchase, which may be older than this program's run.</summary>
    public void CompleteBouncyChestRewardPurchase(PurchaseHandle purchase, SpecialOfferSyncData offerData, long oldCoinAmount, string transactionId)
    {
        var (rewardId, campaignId) = (offerData.RewardId ?? "", offerData.AnnouncementId ?? "");
        var rewards = RewardClaimCenter.ClaimRewards(rewardId, Source, campaignId, campaignId, transactionId);
        try
        {
            Raise(ref OnPurchaseSuccessEvent);
            syncData.SetLastBoughtCampaign(campaignId);
            syncData.Flush();
            ThreeOffersPopupPurchase.Inst.OrNull()?.NotifyCampaignPurchased(campaignId);
        }
        finally
        {
            LorvaneIAPManager.ConsumePurchase(purchase, new CustomConsumeInfo { sourceType = Source, sourceId = campaignId, rewardId = rewardId, rewardInfo = rewards });
        }
        UpdateMgr.Inst.StartSequence(DoOpen([.. rewards.Select(static reward => new RewardShowCfg(reward.amount, reward.rewardType, reward.rewardSubtype))],
            oldCoinAmount));
    }

    public void PurchaseFailed(PurchaseHandle purchase) => Raise(ref OnPurchaseFailedEvent);

    private static void Raise(ref Action? listeners)
    {
        var told = listeners;
        listeners = null;
        told?.Invoke();
    }

    /// <summary>What the store delivers at the start waits for the map, which would wait for the chest.</summary>
    private IEnumerator DoOpen(List<RewardShowCfg> rewards, long oldCoinAmount)
    {
        while (!HomeMap.HasCome)
            yield return null;
        Open(rewards, oldCoinAmount);
    }

    private void Open(List<RewardShowCfg> rewards, long oldCoinAmount) => GiftBoxRewardManager.LoadAndCall(dialog =>
    {
        if (!dialog.Exists())
        {
            HOKU.Error("Unable to trigger giftbox opening sequence. GiftBoxRewardManager inst null", HOKU.Topic.BOUNCY_CHEST);
            return;
        }
        dialog.InitializedAndShow(oldCoinAmount, rewards, GiftBoxType.bouncy_chest, "", isFromBouncyChest: true,
            onHideStarted: () => Raise(ref OnRewardPayoutFinishedEvent), source: Source);
        Raise(ref OnRewardPayoutStartedEvent);
    }, callOnFailure: true, activityIndicator: true, deferredShow: false);
}

/// <summary>Gives out what came from outside the game: here, or by a claim at the server.</summary>
public abstract class InboxWebStoreUIControllerBase : InboxListItemChildUi
{
    [OptionalReference]
    public InboxGoods? goods;

    /// <summary>
    /// Follows the message that the row shows now, so work that ends later must use a copy taken at
    /// the click.
    /// </summary>
    protected string msgId = "";

    private IRewardClaimCenter? _rewardClaimCenter;

    protected IRewardClaimCenter RewardClaimCenter => _rewardClaimCenter ??= new RewardClaimCenterWrapper();

    /// <summary>Names this row where fetching the player's goods fails.</summary>
    protected abstract string serverSyncSource { get; }

    protected abstract string SourceType { get; }

    /// <summary>
    /// Init reads it, so a subclass has to set its message before calling the base.
    /// </summary>
    protected abstract InboxWebStoreModelBase Model { get; }

    protected string classForErrorLogging => GetType().Name;

    public override void Init(IInboxMsgModel data)
    {
        msgId = Model.msgId;
        goods.OrNull()?.Show(Model.Rewards());
        GetSpriteByUrlFromMsg(data);
    }

    /// <summary>The callback is called only when the rewards may be shown.</summary>
    protected void OnClickAcceptSubCtrl(bool rewardOnClient, Action callback)
    {
        base.OnClickAcceptSubCtrl();
        // Keeps a second click from starting another claim while the first is under way.
        okBtn.OrNull()?.Interactable = false;
        // Nothing has to be claimed at the server, so the callback runs within the click itself.
        if (rewardOnClient)
        {
            callback();
            return;
        }
        InboxNetwork.Inst?.Claim(msgId, (_, error) =>
        {
            if (error == null)
                callback();
            else
                Refuse(error);
        });
    }

    protected void SyncCoinsFromServer(Action uponServerCoinSync) =>
        Locator.Inst.GetRequiredService<IPlayerNetwork>().GetAndHandleErrorDialog(serverSyncSource, success =>
        {
            if (!success)
                HOKU.Error(classForErrorLogging + " coin sync failed", HOKU.Topic.IAP, msgId);
            // Runs after a failed sync too: the claim has already succeeded, so the message must
            // still be deleted and the rewards shown.
            uponServerCoinSync();
        }, true);

    protected void SyncNonCoinsFromServerAsync() =>
        Locator.Inst.GetRequiredService<IStoreInventory>().SyncInventoryAndHandleErrorDialog(serverSyncSource, success =>
        {
            if (!success)
                HOKU.Error(classForErrorLogging + " inventory sync failed", HOKU.Topic.IAP, msgId);
        });

    /// <summary>Whatever comes of it, the inbox looks again.</summary>
    /// <param name="id">That of the click: by now the row may show another message, which nobody has claimed.</param>
    protected void DeleteMessage(string id)
    {
        InitializeClickActivity();
        InboxNetwork.Inst?.DeleteMsg(PlayerData.GetPlayerData().userId ?? "", id, (_, _) =>
        {
            InboxManager.Inst.Refresh();
            MarkClickActivityFinished();
        });
    }

    /// <summary>A message that has paid already, and only could not be deleted, does not pay again.</summary>
    protected bool MayPay() => ClaimBook.Inst.TryPay(msgId);

    /// <summary>
    /// Rewards that are not a RewardItem are dropped, as the claim center is given this type.
    /// </summary>
    protected static List<RewardItem> Items(List<IRewardItem> rewards) => [.. rewards.OfType<RewardItem>()];

    protected virtual void ShowPurchaseCelebration(List<RewardItem> rewardItems, bool rewardOnClient, List<RewardItem>? bonusRewards)
    {
        if (rewardItems.Count == 0)
            return;
        // What the server has paid is only shown; what the client pays is claimed and shown in one
        // call. A chest on its own takes the second branch, a chest with another item the third.
        if (!rewardOnClient)
            RewardClaimCenter.ShowPurchaseCelebrationWithoutClaim(rewardItems, SourceType, "", bonusRewards: bonusRewards);
        else if (rewardItems is [{ rewardType: RewardType.CHEST }])
            RewardClaimCenter.ClaimAndShowRewardItems(rewardItems, SourceType, "");
        else
            RewardClaimCenter.ClaimAndShowRewardsWithNewPurchaseCelebration(rewardItems, SourceType, "", bonusRewards: bonusRewards);
    }

    private void Refuse(ZOZNetworkError error)
    {
        HOKU.Error(classForErrorLogging + " error claiming purchase", HOKU.Topic.IAP, error.code, error.message);
        Locator.Inst.GetRequiredService<IGenericDialogManager>().Alert("Oops", "There was a problem with your reward");
        // Perhaps only the answer was lost. The list tells.
        InboxManager.Inst.Refresh();
    }
}

/// <summary>A gift: no celebration of a purchase.</summary>
public abstract class InboxWebStoreGiftUIControllerBase : InboxWebStoreUIControllerBase
{
    protected override string SourceType => "InboxWebStoreGift";

    protected override void OnClickAcceptSubCtrl()
    {
        // Taken at the click, because the row may show another message by the time the server
        // answers.
        var (id, rewards) = (msgId, Items(Model.Rewards()));
        if (Model.ShouldRewardOnClient())
        {
            OnClickAcceptSubCtrl(true, () =>
            {
                DeleteMessage(id);
                // An empty gift stops at the first test, so TryPay is not asked for it.
                if (rewards.Count > 0 && MayPay())
                    RewardClaimCenter.ClaimAndShowRewardItems(rewards, SourceType, "");
            });
            return;
        }
        // The order is claim, coins, delete, show, then the other goods. A refused claim ends in
        // Refuse, so the message stays and nothing is shown.
        OnClickAcceptSubCtrl(false, () => SyncCoinsFromServer(() =>
        {
            DeleteMessage(id);
            // No MayPay here: the server has paid with the claim, and this only shows it.
            if (rewards.Count > 0)
                RewardClaimCenter.ShowRewardsSequenceWithoutClaim(rewards, SourceType, "");
            SyncNonCoinsFromServerAsync();
        }));
    }
}

/// <summary>Something bought, perhaps with more on top.</summary>
public abstract class InboxWebStorePurchaseUIControllerBase : InboxWebStoreUIControllerBase
{
    protected override void OnClickAcceptSubCtrl()
    {
        // The extra rewards are null for a model that cannot have them, and an empty list for one
        // whose data names none.
        var (id, rewards, extra) = (msgId, Items(Model.Rewards()), Model is InboxWebStoreExtraRewardsModel more ? Items(more.ExtraRewards()) : null);
        if (Model.ShouldRewardOnClient())
        {
            OnClickAcceptSubCtrl(true, () =>
            {
                DeleteMessage(id);
                // The message is deleted either way; if it was paid before, the celebration is
                // left out, because on this path it also pays.
                if (MayPay())
                    ShowPurchaseCelebration(rewards, true, extra);
            });
            return;
        }
        // The same order as for a gift, with the celebration in place of the reward sequence;
        // false tells it that the server has paid.
        OnClickAcceptSubCtrl(false, () => SyncCoinsFromServer(() =>
        {
            DeleteMessage(id);
            ShowPurchaseCelebration(rewards, false, extra);
            SyncNonCoinsFromServerAsync();
        }));
    }
}

using System.Collections;

/// <summary>The dialog as the gift shop of clubs uses it.</summary>
public partial class LorvaneUpsellBoosterUIController
{
    private const string GemSource = "gem_store";
    private const float MostCoinPause = 10;

    [OptionalReference]
    public Material? powerupMat;

    /// <summary>What a gift box may hold.</summary>
    [OptionalReference]
    public GameObject? chestInfoGrp;

    [OptionalReference]
    public Label? potentialCardsText;

    [OptionalReference]
    public Label? potentialCoinsText;

    [OptionalReference]
    public Label? coinAmntText;

    [OptionalReference]
    public Label? gemAmntText;

    private bool isGemStore;
    private GiftShopGemCfg? gemCfg;
    private GiftShopExchangeListItem? gemListItem;

    public void SetupGemStore(GiftShopGemCfg gemCfg, GiftShopExchangeListItem gemListItem)
    {
        (isGemStore, this.gemCfg, this.gemListItem) = (true, gemCfg, gemListItem);
        ShowPriceIn(gemAmntText);
        newpriceGrp?.SetActive(false);
        powerUpTitle?.Text = Text.Inst.TranslateIfContains(gemCfg.title);
        gemAmntText?.Text = $"{gemCfg.cost:n0}";
        if (RewardCfgDB.Inst.GetRewards(gemCfg.rewardId) is not [var first, ..])
            return;
        if (first.rewardType == RewardType.CHEST)
            UpsellConfig.Current?.CurrentChestId = first.rewardSubtype ?? "";
        var showsBox = first.rewardType == RewardType.CHEST && !gemCfg.forceShowDesc;
        ShowBox(showsBox);
        if (!showsBox)
            powerUpDescription?.Text = Text.Inst.TranslateIfContains(gemCfg.desc);
        else if (GiftBoxDBCfg.Inst?.GetGiftBoxById(first.rewardSubtype) is { } box)
            Describe(box);
        ShowPicture(gemCfg);
    }

    private static string Range(long least, long most, string unit = "") =>
        least == most ? $"{unit}{least:n0}" : $"{unit}{least:n0} - {unit}{most:n0}";

    private void LeaveGemStore()
    {
        (isGemStore, gemCfg) = (false, null);
        ShowBox(false);
        ShowPriceIn(coinAmntText);
        poweUpImg?.Material = powerupMat;
    }

    private void ShowPriceIn(Label? price)
    {
        coinAmntText.OrNull()?.GameObject.SetActive(price == coinAmntText);
        gemAmntText.OrNull()?.GameObject.SetActive(price == gemAmntText);
    }

    private void ShowBox(bool isBox)
    {
        chestInfoGrp.OrNull()?.SetActive(isBox);
        powerUpDescription.OrNull()?.GameObject.SetActive(!isBox);
    }

    private void Describe(GiftBoxCfg box)
    {
        potentialCardsText?.Text = Range(box.TotalAmountMin, box.TotalAmountMax, "x");
        potentialCoinsText?.Text = Range(box.minValue, box.maxValue);
    }

    private void ShowPicture(GiftShopGemCfg item)
    {
        if (string.IsNullOrEmpty(item.iconUrl) || poweUpImg == null)
            ShowOwnPicture();
        else
            poweUpImg.GameObject.GetOrAddComponent<UrlToUIImage>().GetSprite(item.iconUrl, picture =>
            {
                if (this.Exists() && gemCfg == item)
                    poweUpImg.Sprite = picture;
            }, _ => ShowOwnPicture(), this);

        void ShowOwnPicture()
        {
            if (!this.Exists() || gemCfg != item || GiftShopIconData.Inst?.GetGiftShopIconDataById(item.iconId) is not { } icon)
                return;
            poweUpImg?.Sprite = icon.sprite;
            if (icon.iconMat != null)
                poweUpImg?.Material = icon.iconMat;
        }
    }

    /// <summary>Gems go only for what can be given.</summary>
    private void TryToBuyWithGems()
    {
        if (gemCfg is not { } item)
            return;
        var inventory = StoreInventory.Inst;
        if (inventory.gemCount.Data < item.cost)
        {
            Services.Of<IGenericDialogManager>().Alert("title_notEnoughGems", "content_notEnoughGems");
            Hide();
            return;
        }
        if (!RewardCfgDB.Inst.RewardIdExists(item.rewardId))
        {
            HOKU.Error("The gift shop sells an unknown reward", HOKU.Topic.REWARDS, item.rewardId);
            Services.Of<IGenericDialogManager>().Alert("error", "error_unexpected_msg");
            Hide();
            return;
        }
        inventory.ApplyGemDelta(-item.cost, GemSource, true, sourceId: item.id);
        var opensBox = false;
        foreach (var reward in RewardClaimCenter.ClaimRewards(item.rewardId, "giftshop_exchange", item.id))
            opensBox |= Use(reward, item);
        UIAnalyticHelper.SendLegacyUIEvent("club_shop", "buy_gem_item", item.id, "", "", item.cost);
        if (!opensBox)
            Services.Of<IGenericDialogManager>().Alert("", Text.Inst.TranslateIfContains("gem_item_bought", [Text.Inst.TranslateIfContains(item.title)]));
        gemListItem.OrNull()?.Initialize(item.id);
        Hide();
    }

    /// <summary>Timers begin and boxes open at once. Answers whether a box does.</summary>
    private static bool Use(RewardItem reward, GiftShopGemCfg item)
    {
        var (inventory, timers, id) = (StoreInventory.Inst, TimerSyncData.Inst, reward.rewardSubtype ?? "");
        switch (reward.rewardType)
        {
            case RewardType.CHEST:
                UpdateMgr.Inst.StartSequence(GiveAwayGiftboxRewards(id));
                return true;
            case RewardType.FREEPLAY_TIMER:
                inventory.ApplyFreeplayTimerDelta(id, -1, "giftshop_exchange", true, item.id);
                Start(timers.freePlayTimer);
                return false;
            case RewardType.TRIBUTE_TIMER:
                inventory.ApplyTributeTimerDelta(id, -1, "giftshop_exchange", true, item.id);
                Start(timers.tributeTimer);
                return false;
            default:
                return false;
        }

        void Start(SyncTimer timer)
        {
            timers.ActivateTimer(id, timer, false);
            timers.Flush(null);
            UIAnalyticHelper.SendLegacyUIEvent("timed_benefits", "start", reward.rewardType.ToString(), timer.guid.Data, "");
        }
    }

    private static IEnumerator GiveAwayGiftboxRewards(string giftboxId)
    {
        if (GiftBoxDBCfg.Inst?.GetGiftBoxById(giftboxId) is not { } box)
            yield break;
        var player = PlayerData.GetPlayerData();
        var coins = player.GetCoins();
        player.PauseCoinAnim();
        yield return new RunAfterCurrentCoroutine(_ => player.ResumeCoinAnim());
        var rewards = GiftBoxRewardData.Inst.OrNull()?.ApplyRewards(giftboxId, GemSource, null, true);
        GiftBoxRewardManager.LoadAndCall(view =>
        {
            player.ResumeCoinAnim();
            view.OrNull()?.InitializedAndShow(coins, rewards, box.giftboxType, box.giftboxId, showCfg: new GiftBoxRewardManager.ShowCfg { isBringbackInbox = false });
        }, true, true, false);
        yield return MostCoinPause;
    }
}

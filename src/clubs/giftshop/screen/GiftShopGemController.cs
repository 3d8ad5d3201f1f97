using System.Collections;

/// <summary>The page on which gems become goods.</summary>
public class GiftShopGemController : Component
{
    public Transform? content;
    public GameObject? rowTemplate;

    public void Initialize()
    {
        foreach (var old in content!.Children.ToList())
            Destroy(old.GameObject);
        foreach (var gem in GiftShopGemCfgDB.Inst?.gemCfgs ?? [])
            Instantiate(rowTemplate!, content, false).GetComponent<GiftShopExchangeListItem>()!.Initialize(gem.id);
    }
}

/// <summary>One thing that gems buy. A timer that runs can't be bought again before it ends.</summary>
public class GiftShopExchangeListItem : Component
{
    public Label? titleTxt;
    public Label? costTxt;
    public Label? amount;
    public Image? icon;

    /// <summary>Lies over what runs.</summary>
    public GameObject? overlay;
    public Label? timeLeft;
    public BetterButton? button;

    private string gemCfgId = "";
    private CoroutineHandle? counting;

    public void Initialize(string gemCfgId)
    {
        this.gemCfgId = gemCfgId;
        if (GiftShopGemCfgDB.Inst?.GetGemCfgById(gemCfgId) is not { } gem || RewardCfgDB.Inst.GetRewards(gem.rewardId) is not [var reward, ..])
            return;
        titleTxt!.Text = Text.Inst.TranslateIfContains(gem.title != "" ? gem.title : gem.rewardId);
        costTxt!.Text = $"{gem.cost:n0}";
        ShowPicture(gem);
        var timer = reward.rewardType switch
        {
            RewardType.FREEPLAY_TIMER => TimerSyncData.Inst.freePlayTimer,
            RewardType.TRIBUTE_TIMER => TimerSyncData.Inst.tributeTimer,
            _ => null,
        };
        amount!.Text = timer == null ? $"{gem.amount:n0}" : $"{TimerCfgDB.Inst?.GetTimerCfgById(reward.rewardSubtype ?? "")?.duration} min";
        counting?.Stop();
        Lock(false);
        if (timer is { IsExpired: false })
            UpdateMgr.Inst.StartSequence(ref counting, GameObject, DoCount(timer));
    }

    /// <summary>Wired to the price.</summary>
    public void OnClickBuy()
    {
        if (GiftShopGemCfgDB.Inst?.GetGemCfgById(gemCfgId) is not { } gem)
            return;
        UIAnalyticHelper.SendLegacyUIEvent("club_shop", "click_gem_item", gem.id, "", "");
        LorvaneUpsellBoosterUIController.LoadAndCall(dialog =>
        {
            if (!dialog.Exists() || !this.Exists())
                return;
            dialog.SetupGemStore(gem, this);
            dialog.Show();
        }, false, true);
    }

    /// <summary>Days only where there are any.</summary>
    public static string TimeText(TimeSpan left) => left.TotalHours > 24 ? TimeUtils.GetTimeString(left)
        : left.TotalMinutes > 60 ? $"{left.Hours}:{left.Minutes:00}:{left.Seconds:00}" : $"{left.Minutes:00}:{left.Seconds:00}";

    private IEnumerator DoCount(SyncTimer timer)
    {
        Lock(true);
        for (; timer.TimeRemaining is var left && left > TimeSpan.Zero; timeLeft!.Text = TimeText(left))
            yield return 1f;
        Lock(false);
    }

    private void Lock(bool isRunning)
    {
        overlay!.SetActive(isRunning);
        button!.Interactable = !isRunning;
    }

    private void ShowPicture(GiftShopGemCfg gem)
    {
        if (GiftShopIconData.Inst?.GetGiftShopIconDataById(gem.iconId) is { } own)
            (icon!.Sprite, icon.Material) = (own.sprite, own.iconMat);
        if (gem.iconUrl != "")
            icon!.GameObject.GetOrAddComponent<UrlToUIImage>().GetSprite(gem.iconUrl, picture =>
            {
                if (this.Exists() && gemCfgId == gem.id)
                    icon.Sprite = picture;
            }, static _ => { }, this);
    }
}

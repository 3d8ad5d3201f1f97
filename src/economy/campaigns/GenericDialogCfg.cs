using System.Collections;

public interface IGenericDialogCfg
{
    void ShowFinalResultDialogForReward(IEnumerable<IRewardItem> rewards);

    void TriggerCoinAnim();
}

/// <summary>A message of a campaign: an alert or a question, perhaps with a gift for whoever says yes. Texts may be keys.</summary>
public partial class GenericDialogCfg : IGenericDialogCfg
{
    private const string Source = "dips_generic_dialog";
    private const float MapCheck = 0.1f;

    public string popupId = "";
    public GenericDialogType genericDialogType;
    public string title = "";
    public string msg = "";
    public string yesBtnText = "";
    public string noBtnText = "";
    public bool showExitBtn;
    public int coinReward;
    public int wildReward;
    public string rewardId = "";
    public DialogType dialogType;
    public bool allowOutsideOfMap;
    public string confirmCode = "";
    public string cancelCode = "";

    /// <summary>The server pays what players get who come by a link, so that nobody gets it twice.</summary>
    public static bool ServerDeeplinkRewards { get; set; }

    private static IGenericDialogManager Dialogs => Locator.Inst.GetRequiredService<IGenericDialogManager>();

    public bool DoesDialogHaveRewards() => coinReward > 0 || wildReward > 0 || rewardId != "";

    /// <summary>What is on its way doesn't change with the configuration.</summary>
    public CoroutineHandle Trigger(DIPSTriggerType triggerType, DIPSCampaignInstanceData? campaignInstance, TriggerResults? results) =>
        UpdateMgr.Inst.StartSequence(((GenericDialogCfg)MemberwiseClone()).DoShow(triggerType, campaignInstance, results));

    public void ShowFinalResultDialogForReward(IEnumerable<IRewardItem> rewards) => GiftMessage.Show(rewards);

    public void TriggerCoinAnim()
    {
        if (Dialogs.IsViewAvailable)
            Dialogs.ShowTokenFlyOverToBalance(false, false);
    }

    /// <summary>Messages come on the map, but for those that answer a link or a result.</summary>
    private static bool MustWait(DIPSTriggerType triggerType) => triggerType is not (DIPSTriggerType.DEEPLINK or DIPSTriggerType.DEEPLINK_QUEST
        or DIPSTriggerType.AFTER_RESULTS_WIN or DIPSTriggerType.AFTER_RESULTS_LOSE)
        && (Lorvane.Inst.OrNull()?.isPlayingGame == true || !HomeMap.HasGreeted);

    private IEnumerator DoShow(DIPSTriggerType triggerType, DIPSCampaignInstanceData? campaignInstance, TriggerResults? results)
    {
        while (MustWait(triggerType))
            yield return MapCheck;
        Report("show", campaignInstance?.CampaignId);
        yield return genericDialogType == GenericDialogType.Alert
            ? Dialogs.Alert(title, msg, yesBtnText, () => Answer(true), dialogType)
            : Dialogs.Confirm(title, msg, yesBtnText, noBtnText, Answer, showExitBtn, dialogType);

        void Answer(bool isYes)
        {
            results?.clickedCancel = !isYes;
            if (isYes)
                OnConfirm(campaignInstance);
            else
                OnCancel();
        }
    }

    private void OnConfirm(DIPSCampaignInstanceData? campaignInstance)
    {
        Report("yes", campaignInstance?.CampaignId);
        campaignInstance?.IncrementButtonClickCount();
        if (!ShouldClaimRewardsOnServer(campaignInstance))
            GiveDialogRewardsOnClient();
        else if (DoesDialogHaveRewards())
            GiveDialogRewardsOnServer(campaignInstance!.CampaignId);
        if (confirmCode != "")
            ReflectionUtil.Eval(confirmCode);
    }

    private void OnCancel()
    {
        Report("no", "");
        if (cancelCode != "")
            ReflectionUtil.Eval(cancelCode);
    }

    private static bool ShouldClaimRewardsOnServer(DIPSCampaignInstanceData? campaignInstance) => ServerDeeplinkRewards
        && DIPSCfg.Inst?.GetCampaignByID(campaignInstance?.CampaignId)?.HasTriggerType(DIPSTriggerType.DEEPLINK) == true;

    private void GiveDialogRewardsOnServer(string campaignId)
    {
        var analytics = new DeeplinkServerAnalytics();
        analytics.SendCollectClickedEvent(campaignId, popupId);
        new DeeplinkServerRewardClaimProcess(new DeeplinkServerRewardClaimPOST(), Services.Of<IPlayerNetwork>(), StoreInventory.Inst, Services.Of<IRewardCfgDB>(),
            new ActivityIndicatorHelper(), this, analytics, new PlayerDataWrapper()).DoClaimReward(campaignId, rewardId, coinReward, wildReward);
    }

    private void GiveDialogRewardsOnClient()
    {
        if (coinReward > 0)
        {
            PlayerData.GetPlayerData().ChangeCoins(new StandardTokenAdjustment(coinReward, popupId), true, true, true, false, false);
            TriggerCoinAnim();
        }
        if (wildReward > 0)
            StoreInventory.Inst.ApplyWildDelta(wildReward, popupId, true);
        if (rewardId != "" && RewardClaimCenter.ClaimRewards(rewardId, Source, popupId) is { Count: > 1 } rewards)
            ShowFinalResultDialogForReward(rewards);
    }

    private void Report(string what, string? campaignId) => UIAnalyticHelper.SendLegacyUIEvent(Source, what, popupId, campaignId ?? "");

    public class TriggerResults
    {
        public bool clickedCancel;
    }
}

public partial class GenericDialogCfgDb : DataAsset
{
    public GenericDialogCfg[] genericDialogCfgs = [];

    public static GenericDialogCfgDb Inst => LorvaneGlobals.Inst?.genericDialogCfg ?? new();

    public GenericDialogCfg? GetCfg(string popupId) => Array.Find(genericDialogCfgs, dialog => dialog.popupId == popupId);

    public CoroutineHandle? Trigger(string popupId, DIPSTriggerType triggerType, DIPSCampaignInstanceData? campaignInstance,
        GenericDialogCfg.TriggerResults? results) => GetCfg(popupId)?.Trigger(triggerType, campaignInstance, results);
}

using System.Collections;

/// <summary>What the player's club gives each day; for who has none, the way into one.</summary>
public partial class InboxDailyPerksRewardsUIController : InboxPerkCoinsItem
{
    private const string Title = "daily_club_perks";

    public GameObject? volcanoIcon;
    public GameObject? coinTextGrp;
    public Label? dailyClubCoinsTxt;

    private PerksRewardState curState;
    private BenefitEffect[]? benefits;
    private DailyClubCoins coins;

    public enum PerksRewardState
    {
        NONE = 0,
        VOLCANO_ERUPTED = 1,
        NOT_IN_CLUB = 2,
        REWARD_READY = 3,
        REWARD_COLLECTED = 4,
        NO_EVENT = 5,
        EVENT_ONGOING = 6,
        NETWORK_ERROR = 7,
    }

    private static IGenericDialogManager Dialogs => Services.Of<IGenericDialogManager>();

    public static PerksRewardState StateOf(InboxDailyPerkModel daily, bool isVolcanoErupted) => daily switch
    {
        { networkNotReady: true } => PerksRewardState.NETWORK_ERROR,
        { notInAClub: true } => PerksRewardState.NOT_IN_CLUB,
        { isPerkReady: false } => PerksRewardState.REWARD_COLLECTED,
        _ => isVolcanoErupted ? PerksRewardState.VOLCANO_ERUPTED : PerksRewardState.REWARD_READY,
    };

    public override void Init(IInboxMsgModel data)
    {
        var daily = (InboxDailyPerkModel)data;
        benefits = daily.perkBenefits;
        Enter(StateOf(daily, ClubsOperationManager.Inst.GetCurrentPerkWithoutNetworkCall()?.IsVolcanoErupted() == true));
    }

    protected override void OnClickAcceptSubCtrl()
    {
        base.OnClickAcceptSubCtrl();
        switch (curState)
        {
            case PerksRewardState.NOT_IN_CLUB:
                Dialogs.Confirm(Title, "daily_perk_bonus_join_club_msg", ClubsText.BTN_JOIN, "cancel", static isWanted =>
                {
                    if (isWanted)
                        UpdateMgr.Inst.StartSequence(DoGoToClubs());
                }, type_: DialogType.ALERT);
                break;
            case PerksRewardState.NETWORK_ERROR:
                Dialogs.Alert(Title, ClubsText.SERVER_BUSY_MSG);
                InboxManager.Inst.Refresh();
                break;
            case PerksRewardState.REWARD_READY when ClubsOperationManager.Inst.GetCurrentPerkWithoutNetworkCall() == null:
                Dialogs.Alert("restart_title_no_perks", "restart_body_no_perks");
                HOKU.Error("[NO PERKS] Daily club reward failed due to no perks", HOKU.Topic.NONE);
                break;
            case PerksRewardState.REWARD_READY:
                Collect();
                break;
        }
    }

    private static IEnumerator DoGoToClubs()
    {
        InboxUIController.Inst.OrNull()?.OnCloseButtonClick();
        yield return null;
        ClubHudButtonController.Inst.OrNull()?.OnClicked();
    }

    private void Enter(PerksRewardState state)
    {
        curState = state;
        var (isCollected, isErupted) = (state == PerksRewardState.REWARD_COLLECTED, state == PerksRewardState.VOLCANO_ERUPTED);
        SetupDailyClubCoins(!isCollected && !isErupted);
        Switch(okBtn, !isCollected && !isErupted);
        collectedStamp.OrNull()?.SetActive(isCollected);
        volcanoIcon.OrNull()?.SetActive(isErupted);
        title.OrNull()?.Text = Translate(Title);
        if (state == PerksRewardState.NOT_IN_CLUB)
            okBtnText.OrNull()?.Text = Translate(ClubsText.BTN_JOIN);
        Write(text, isErupted ? "daily_perk_bonus_erupted" : "daily_perk_bonus_desc_general");
    }

    private void SetupDailyClubCoins(bool isEnabled)
    {
        coins = DailyClubCoins.Of(benefits);
        isEnabled &= coins.Amount > 0;
        coinTextGrp.OrNull()?.SetActive(isEnabled);
        if (!isEnabled)
            return;
        dailyClubCoinsTxt.OrNull()?.Text = Number(coins.Amount);
        ShowBonus(coins.Multiplier > 0, coins.WithBonus, coins.Multiplier - 1);
    }

    /// <summary>What was promised at the click is paid, though the row may show something else by then.</summary>
    private void Collect()
    {
        if (BenefitsDBCfg.Inst?.IsIntact() != true || benefits is not { Length: > 0 })
            return;
        okBtn.OrNull()?.Interactable = false;
        InitializeClickActivity();
        var (reward, before) = (new DailyClubReward(benefits, coins), PlayerData.GetPlayerData().GetCoins());
        DailyBonusNetwork.Inst.ClaimDailyPerks(error =>
        {
            var isShown = this.Exists() && GameObject.ActiveInHierarchy;
            if (isShown)
                MarkClickActivityFinished();
            if (error == null)
                Pay(reward, before, isShown);
            else if (isShown)
                Refuse(error);
            if (isShown)
                okBtn.OrNull()?.Interactable = true;
        });
    }

    /// <summary>The goods are the player's before anything else is waited for. The server has paid the coins, and tells them.</summary>
    private void Pay(DailyClubReward reward, long prevCoins, bool isShown)
    {
        var shown = reward.CollectRewards();
        Services.Of<IPlayerNetwork>().GetAndHandleErrorDialog("daily_perks", _ =>
        {
            PlayerData.GetPlayerData().RollUpCoinsToCurrentBalance(false, true);
            if (!isShown)
            {
                PlayerData.GetPlayerData().ResumeCoinAnim();
                return;
            }
            Enter(PerksRewardState.REWARD_COLLECTED);
            InboxRewardShow.Start(prevCoins, shown, GiftBoxType.zivo, finished: InboxManager.Inst.Refresh);
        }, false);
    }

    private static void Refuse(ClubsOperationError error)
    {
        var message = error.code switch
        {
            ZOZNetworkError.NOT_QUALIFIED => ClubsText.DAILY_PERK_ERROR_COLLECTED,
            ZOZNetworkError.AUTH_FAIL => ClubsText.DAILY_PERK_ERROR_CLUB,
            ZOZNetworkError.NOT_FOUND => ClubsText.REWARD_NOT_FOUND,
            ZOZNetworkError.CLUB_FULL => "club_mgmt_club_full_error2",
            ZOZNetworkError.INVALID_TARGET => ClubsText.DAILY_PERK_ERROR_VOLCANO,
            _ => ClubsText.UNKNOWN_ERROR_MSG,
        };
        UIAnalyticHelper.SendLegacyUIEvent("club_daily_bonus_error", error.code, message);
        if (message == ClubsText.UNKNOWN_ERROR_MSG)
            HOKU.Error($"Claim Daily Club Bonus Error:{message}, code:{error.code}", HOKU.Topic.CLUBS);
        Dialogs.Alert(error.alertTitle, message);
    }
}

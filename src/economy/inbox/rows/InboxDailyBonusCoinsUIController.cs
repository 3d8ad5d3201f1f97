/// <summary>The coins of the day, with what the club's perks add to them.</summary>
public class InboxDailyBonusCoinsUIController : InboxPerkCoinsItem
{
    private const string Claim = "daily_coin_claim";

    public Label? coinAmountText;
    public Image? rewardImage;
    public Sprite? coinIcon;
    public Sprite? titleIcon;
    public TokenFlyOver? tokens;

    private IBenefitEffect? benefit;
    private long _origCoinAmt;
    private long _newCoinAmt;
    private InboxDailyCoinModel? _dailyCoin;

    public override void Init(IInboxMsgModel data)
    {
        _dailyCoin = (InboxDailyCoinModel)data;
        benefit = _dailyCoin.dailyBonusCoinsBenefit;
        Write(title, InboxText.DAILY_BONUS);
        _origCoinAmt = DailyBonusNetwork.Inst.rewardAmt;
        Switch(rewardImage, _dailyCoin.isReady);
        rewardImage.OrNull()?.Sprite = coinIcon;
        Show(_dailyCoin.isReady);
        image.OrNull()?.Sprite = titleIcon;
        SetCoinAmount();
    }

    public override void ResetListItem()
    {
        base.ResetListItem();
        (_origCoinAmt, _newCoinAmt) = (0, 0);
    }

    protected override void OnClickAcceptSubCtrl()
    {
        base.OnClickAcceptSubCtrl();
        okBtn.OrNull()?.Interactable = false;
        UIAnalyticHelper.SendLegacyUIEvent(Claim, _dailyCoin!.isReady.ToString());
        InitializeClickActivity();
        var (model, amount, gain, perk) = (_dailyCoin, _newCoinAmt, _newCoinAmt - _origCoinAmt, benefit);
        DailyBonusNetwork.Inst.ClaimDailyCoins(error =>
        {
            var isShown = this.Exists() && _dailyCoin == model;
            if (isShown)
                MarkClickActivityFinished();
            if (error != null)
                Refuse(error, isShown);
            else
                Pay(model, amount, gain, perk, isShown);
            InboxManager.Inst.Refresh();
        });
    }

    private static long GetDailyBonusCoins(long amount, IBenefitEffect? benefit) => (long)(amount * (benefit?.percVal ?? 1));

    private void Show(bool isReady)
    {
        Switch(perkCoinAnim, isReady);
        collectedStamp.OrNull()?.SetActive(!isReady);
        Switch(okBtn, isReady);
        Switch(coinAmountText, isReady);
        Write(text, isReady ? InboxText.DAILY_BONUS_READY_DESC : InboxText.DAILY_BONUS_COLLECTED_DESC);
    }

    private void SetCoinAmount()
    {
        _newCoinAmt = GetDailyBonusCoins(_origCoinAmt, benefit);
        coinAmountText.OrNull()?.Text = Number(_origCoinAmt);
        ShowBonus(_dailyCoin!.isReady && _newCoinAmt != _origCoinAmt, _newCoinAmt, _origCoinAmt == 0 ? 0 : (float)(_newCoinAmt - _origCoinAmt) / _origCoinAmt);
    }

    private void Refuse(ZOZNetworkError error, bool isShown)
    {
        var message = error.code switch
        {
            ZOZNetworkError.NO_INTERNET => ClubsText.NO_INTERNET_MSG,
            ZOZNetworkError.NOT_QUALIFIED => ClubsText.REWARD_ALREADY_CLAIMED,
            _ => ClubsText.TIMEOUT_MSG,
        };
        UIAnalyticHelper.SendLegacyUIEvent(Claim + "_result", error.code, message);
        Locator.Inst.GetRequiredService<IGenericDialogManager>().Alert(InboxText.DAILY_BONUS, message);
        if (isShown)
            okBtn.OrNull()?.Interactable = true;
    }

    private void Pay(InboxDailyCoinModel model, long amount, long gain, IBenefitEffect? perk, bool isShown)
    {
        UIAnalyticHelper.SendLegacyUIEvent(Claim + "_result", "success", perk?.BenefitId ?? "", value_int: (int)amount);
        if (perk != null)
            BenefitAnalyticHelper.SendBenefitUIEvents(new BenefitAnalyticParams(BenefitType.MULT_DAILY_LOGIN_COINS, (int)(amount - gain)));
        PlayerData.GetPlayerData().ChangeCoins(new StandardTokenAdjustment(amount, "daily_bonus", "", perk?.BenefitId ?? "", perk == null ? 0 : (int)gain),
            true, false, true, false, false);
        model.isReady = false;
        if (!isShown)
            return;
        InboxCoinFlight.Fly(tokens);
        Switch(perkCoinAmountText, false);
        Jukebox.InstNoCreate?.PlaySFX("SFX_streakCongrats");
    }
}

/// <summary>Tells where the daily coins went.</summary>
public class InboxDailyCoinConsolidationUIController : InboxListItemChildUi
{
    public override void Init(IInboxMsgModel data)
    {
    }

    protected override void OnClickAcceptSubCtrl()
    {
        base.OnClickAcceptSubCtrl();
        UIAnalyticHelper.SendLegacyUIEvent("inbox", "daily_bonus_moved_details_clicked");
        AnnouncementController.Inst.OrNull()?.ShowAnnouncementById("daily_bonus_moved_msg", null, true, null, DIPSTriggerType.INVALID);
    }
}

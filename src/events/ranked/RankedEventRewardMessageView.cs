public class RankedEventRewardMessageView : InboxListItemChildUi, IRankedEventRewardMessageView
{
    public Sprite? wildIcon;
    public Sprite? coinIcon;
    public Sprite? volcanoIcon;
    public Label? rewardCount;
    public Image? rewardImg;

    private RankedEventRewardMessageController? _controller;
    private InboxRankedEventRewardModel? _rankedReward;
    private Sprite? origSprite;

    public override void Init(IInboxMsgModel data)
    {
        _rankedReward = (InboxRankedEventRewardModel)data;
        rewardImg?.Sprite = null;
        if (_rankedReward.eventToReward is { } answer)
        {
            _controller = new RankedEventRewardMessageController(Services.Of<IRankedRewardManager>(), this, RankedEventsConfigDB.Inst, Services.Of<ITextWrapper>(),
                new RankedEventClaimReward(), Services.Of<IPlayerNetwork>(), StoreInventory.Inst, new RankedEventAnalytics(), answer.finalRank, answer.eventId);
            _controller.Init();
        }
        Switch(okBtn, true);
    }

    public override void ResetListItem()
    {
        base.ResetListItem();
        rewardImg?.Sprite = origSprite;
    }

    public void SetText(string titleText, string body, string button)
    {
        title.OrNull()?.Text = titleText;
        text.OrNull()?.Text = body;
        okBtnText.OrNull()?.Text = button;
    }

    public void SetReward(IRewardItem reward)
    {
        rewardCount?.Text = reward.GetAmount().Grouped();
        rewardImg?.Sprite = reward.GetRewardType() switch
        {
            RewardType.WILD => wildIcon,
            RewardType.COIN => coinIcon,
            RewardType.VOLCANO_CARD => volcanoIcon,
            _ => null,
        };
    }

    /// <summary>The row goes with the next refresh.</summary>
    public void RemoveMessage()
    {
    }

    public void FinishedActivity() => MarkClickActivityFinished();

    public void ShowErrorDialog(string titleKey, string body) => Services.Of<IGenericDialogManager>().Alert(titleKey, body, "ok");

    protected override void OnCreated()
    {
        base.OnCreated();
        origSprite = rewardImg.OrNull()?.Sprite;
    }

    protected override void OnClickAcceptSubCtrl()
    {
        base.OnClickAcceptSubCtrl();
        if (isWaiting)
            return;
        InitializeClickActivity();
        _controller?.Claim(static () => InboxManager.Inst.Refresh());
    }
}

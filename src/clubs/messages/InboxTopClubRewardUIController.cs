using System.Globalization;

/// <summary>The club came far: its place, and the coins that the server pays for it.</summary>
public class InboxTopClubRewardUIController : InboxListItemChildUi
{
    private const string Source = "InboxTopClubReward";
    private const string TakenTitle = "title_gemsCollectedAlready", TakenMessage = "content_gemsCollectedAlready";

    public Label? rewardCount;
    public Image? rewardImg;
    public Sprite? coinIcon;
    public Sprite? gemIcon;

    private InboxTopClubRewardModel? model;
    private RewardType rewardType;
    private int rewardAmount;

    private static IGenericDialogManager Dialogs => Services.Of<IGenericDialogManager>();

    /// <summary>Where leagues count, the place in the league is told.</summary>
    private bool IsInLeague => ClubLeaguesFeatureConfig.AreLeaguesOn && model!.clubRankRewardVersion == TopClubRewardTier.CLUB_LEAGUES_RANK_REWARD_VERSION_0;

    private int Rank => IsInLeague ? model!.bucketRank : model!.clubRank;

    public override void Init(IInboxMsgModel data)
    {
        model = (InboxTopClubRewardModel)data;
        var won = ClubLeaderboardManager.GetTopClubReward(
            ClubLeaderboardManager.GetTopClubRewardId(model.eventId, model.clubRank, model.leagueId, model.bucketRank, model.clubRankRewardVersion));
        var rewards = won == null ? [] : RewardCfgDB.Inst.GetRewards(won.rewardId).Where(static one => one.rewardType is RewardType.COIN or RewardType.GEM).ToList();
        (rewardType, rewardAmount) = (rewards.LastOrDefault()?.rewardType ?? RewardType.COIN, rewards.Sum(static one => one.GetAmount()));
        rewardImg!.Sprite = rewardType == RewardType.GEM ? gemIcon : coinIcon;
        rewardCount!.Text = rewardAmount.Grouped();
        var paid = ClubPerksEventsCfg.Inst.GetEvent(model.eventId)?.topMembers is > 0 and var some ? some : ClubModel.MAX_NUM_CLUB_MEMBER;
        Switch(rewardImg, model.isTopMember);
        Switch(rewardCount, model.isTopMember);
        Write(okBtnText, model.isTopMember ? "collect_text" : "ok");
        Write(title, !model.isTopMember ? "label_cpl_inbox_lose_title" : IsInLeague ? "club_leagues_inbox_reward_title" : "label_cpl_inbox_win_title");
        InlinePicText.DrawLocalizedText(text, !model.isTopMember ? Fill("label_cpl_inbox_lose_subtitle", paid, rewardCount.Text)
            : IsInLeague ? Fill("club_leagues_inbox_reward_message_league", Translate($"club_league_name_{model.leagueId}_lower"))
            : paid == ClubModel.MAX_NUM_CLUB_MEMBER ? Fill("label_cpl_inbox_win_subtitle_all", rewardCount.Text)
            : Fill("label_cpl_inbox_win_subtitle", paid, rewardCount.Text));
    }

    protected override void OnClickAcceptSubCtrl()
    {
        base.OnClickAcceptSubCtrl();
        if (model is not { } shown || isWaiting)
            return;
        var type = rewardType;
        InitializeClickActivity();
        ClubLeaderboardManager.ClaimClubLeaderboardV2(new MyClubLBRewardInfo
        {
            clubId = shown.clubId ?? "", eventId = shown.eventId ?? "", clubRank = shown.clubRank, leagueId = shown.leagueId, bucketRank = shown.bucketRank,
            clubRankRewardVersion = shown.clubRankRewardVersion,
        }, error =>
        {
            if (error != null)
                Refuse(shown, error);
            else if (type == RewardType.COIN)
                PlayerNetwork.Inst.GetAndHandleErrorDialog(Source, _ => Finish(shown), true);
            else
                StoreInventory.Inst.SyncInventoryAndHandleErrorDialog(Source, _ =>
                {
                    StoreInventory.Inst.SendGemCountUpdate();
                    Finish(shown);
                });
        });
    }

    /// <summary>The club's place comes first.</summary>
    private string Fill(string key, params object[] values) => string.Format(CultureInfo.CurrentCulture, Translate(key), [Rank, .. values]);

    /// <summary>What was only lost on its way can be asked for again.</summary>
    private void Refuse(InboxTopClubRewardModel shown, ClubsOperationError error)
    {
        MarkClickActivityFinished();
        if (error.code is not (ZOZNetworkError.INVALID_TARGET or ZOZNetworkError.NOT_FOUND))
            Dialogs.Alert(ClubsText.GENERAL_CLUB_ERROR_TITLE, ClubsText.UNKNOWN_ERROR_MSG);
        else
        {
            if (error.code == ZOZNetworkError.INVALID_TARGET)
            {
                // Maybe by a claim whose answer was lost, so that the game doesn't know of the coins.
                PlayerNetwork.Inst.GetAndHandleErrorDialog(Source, null, true);
                Dialogs.Alert(TakenTitle, TakenMessage);
            }
            else
                Dialogs.Alert(error.alertTitle, error.alertMessage);
            ClubLeaderboardSyncData.Inst.Settle(shown.eventId);
        }
        InboxManager.Inst.Refresh();
    }

    /// <summary>The server has paid, whether or not the new balance has come.</summary>
    private void Finish(InboxTopClubRewardModel shown)
    {
        MarkClickActivityFinished();
        ClubLeaderboardSyncData.Inst.Settle(shown.eventId);
        Jukebox.InstNoCreate?.PlaySFX("SFX_magicExplosion");
        UIAnalyticHelper.SendLegacyUIEvent("club_perk_lb_rewards", "reward_claim", shown.eventId, rewardType.ToString(),
            shown.leagueId.ToString(CultureInfo.InvariantCulture), Rank, rewardAmount);
        if (InboxUIController.Inst.OrNull()?.RewardTabCtrl is { } tab)
            tab.RemoveCellWithAnim(tab.GetItemIndex(shown), Drop);
        else
            Drop();

        void Drop()
        {
            InboxManager.Inst.ClubLbMgr.RemoveClubLbReward(shown);
            InboxManager.Inst.Refresh();
        }
    }
}

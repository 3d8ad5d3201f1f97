/*
 * Shows which prize a bingo pays next, which comes last and how many are left, and pays out the
 * next one. NextRewardIndex in the saved data is the place in the prize list that claiming and
 * showing share. ClaimNextReward changes and flushes that data first and then starts the
 * celebration, whose callback either redraws this view and sets up a new card or dismisses the
 * event card. Subclasses name the services of their bingo and can add to the display through
 * ShowNext.
 */
using System.Globalization;

/// <summary>The prizes of a bingo: the next one, the last one, and how many are still to win.</summary>
public abstract class BaseBingoProgressionRewardView : Component
{
    private const string BINGO_EVENT_EXPIRED = "bingo_event_expired";
    private const string ANALYTIC_SOURCE_TYPE = "bingo";

    public BaseBingoEventCardView? bingoEventCardView;
    public SingleRewardView? nextReward;
    public SingleRewardView? finalReward;
    public GameObject? challengesToGo;
    public Label? challengesToGoCountText;
    public GameObject? eventEnd;
    public Label? eventEndText;

    protected abstract IBaseBingoProgressionController Progression { get; }

    protected abstract IBaseBingoEventManager Manager { get; }

    protected abstract IBaseBingoSyncDataService SyncData { get; }

    protected abstract IBaseBingoEventAnalytics Analytics { get; }

    /// <summary>
    /// Empty while there is no config: a claim then finds no prize, and a refresh dismisses the
    /// event card.
    /// </summary>
    private string[] Rewards => Manager.CurrentConfig?.GetAllBingoRewards() ?? [];

    public void InitializeExpiredView()
    {
        // RefreshRewardView is the way back: it turns the prizes on again and the end text off.
        foreach (var part in (GameObject[])[nextReward!.GameObject, finalReward!.GameObject, challengesToGo!])
            part.SetActive(false);
        eventEnd!.SetActive(true);
        eventEndText!.Text = Text.Inst.TranslateIfContains(BINGO_EVENT_EXPIRED);
    }

    /// <summary>The prize is paid and the card put away at once; what follows is show.</summary>
    public void ClaimNextReward(Action onMarked)
    {
        // ElementAtOrDefault gives null past the end of the list, so a claim after the last prize
        // does nothing.
        if (!Progression.IsRewardReadyToCollect() || Rewards.ElementAtOrDefault(SyncData.NextRewardIndex) is not { } reward)
            return;
        var hub = Services.Of<IEventHubMessenger>();
        // The counterpart, true, is sent in the callback below, even if this view is gone by then.
        hub.SendAboutToChangeHubVisibilityMessage(false);
        // Taken now, because the event data may be reset below, before the prize is claimed under
        // this id.
        var eventId = SyncData.GetCurrentEvent();
        Analytics.SendRewardCollectedAnalytic(reward);
        Progression.MarkRewardAsCollected();
        // Moved on and flushed before the show starts. If the game closes during the celebration,
        // the saved index already points past this prize.
        SyncData.NextRewardIndex++;
        SyncData.EncodedBingoBoard = "";
        SyncData.Flush();
        onMarked();
        // Asked after the index has moved, so the answer can take this claim into account. It is
        // kept for the callback, which runs when the data may already be reset.
        var isOver = Manager.ShouldResetEventOnSyncAfterRewardClaim();
        if (isOver)
            SyncData.ResetEventData();
        new RewardClaimCenterWrapper().ClaimAndShowRewardSequence(reward, ANALYTIC_SOURCE_TYPE, eventId, () =>
        {
            // The view can be destroyed while the celebration plays; the messages to the hub go
            // out all the same.
            if (this.Exists())
                RefreshBingoEventCardPostRewardClaim(isOver);
            hub.SendAboutToChangeHubVisibilityMessage(true);
            hub.SendRefreshInventoryEvent();
        });
    }

    public void RefreshRewardView()
    {
        var rewards = Rewards;
        // With 5 prizes and index 3, 2 are left: both places show and the count reads 2, as it
        // includes the next prize. At index 4 the next prize is also the last and stands alone. At
        // index 5 nothing is left and the event card is dismissed.
        var left = rewards.Length - SyncData.NextRewardIndex;
        if (left < 1)
        {
            bingoEventCardView!.Dismiss();
            return;
        }
        Show(nextReward!, rewards[SyncData.NextRewardIndex]);
        Show(finalReward!, rewards[^1]);
        // The last prize stands alone when it is the next.
        finalReward!.GameObject.SetActive(left > 1);
        challengesToGo!.SetActive(left > 1);
        challengesToGoCountText!.Text = left.ToString(CultureInfo.InvariantCulture);
        eventEnd!.SetActive(false);
        ShowNext();
    }

    /// <summary>
    /// Called at the end of a refresh that has a prize to show, and not when the event card is
    /// dismissed.
    /// </summary>
    protected virtual void ShowNext()
    {
    }

    private void RefreshBingoEventCardPostRewardClaim(bool isOver)
    {
        if (isOver)
        {
            bingoEventCardView!.Dismiss();
            return;
        }
        RefreshRewardView();
        // The swap is started before the new card is set up, and only if the event goes on.
        Progression.PlayBingoCardSwapResetAnim();
        Progression.InitializeBingoGridCard();
    }

    private static void Show(SingleRewardView place, string rewardId)
    {
        place.GameObject.SetActive(true);
        place.SetReward(Services.Of<IRewardCfgDB>().GetSingleReward(rewardId), RewardMaterialSetting.Normal);
    }
}

public class BingoProgressionRewardView : BaseBingoProgressionRewardView
{
    protected override IBaseBingoProgressionController Progression => Services.Of<IBingoProgressionController>();

    protected override IBaseBingoEventManager Manager => Services.Of<IBingoEventManager>();

    protected override IBaseBingoSyncDataService SyncData => BingoSyncDataService.Inst;

    protected override IBaseBingoEventAnalytics Analytics => Services.Of<IBingoEventAnalytics>();
}

/// <summary>Says how the next prize is won, too: by any line, or by a pattern.</summary>
public class BingoV2ProgressionRewardView : BaseBingoProgressionRewardView
{
    private const string NORMAL_BINGO_HOW_TO_GET_NEXT_REWARD_TEXT = "bingov2_reward";
    private const string CUSTOM_BINGO_HOW_TO_GET_NEXT_REWARD_TEXT = "bingov2_pattern";

    public Label? nextRewardHowToText;

    protected override IBaseBingoProgressionController Progression => Services.Of<IBingoV2ProgressionController>();

    protected override IBaseBingoEventManager Manager => Services.Of<IBingoV2EventManager>();

    protected override IBaseBingoSyncDataService SyncData => BingoV2SyncDataService.Inst;

    protected override IBaseBingoEventAnalytics Analytics => Services.Of<IBingoV2EventAnalytics>();

    /// <summary>
    /// Read at each refresh, so the text follows the formation in force for the prize now shown.
    /// </summary>
    protected override void ShowNext() => nextRewardHowToText!.Text = Text.Inst.TranslateIfContains(
        Services.Of<IBingoV2ProgressionController>().IsUsingClassicBingoFormation() ? NORMAL_BINGO_HOW_TO_GET_NEXT_REWARD_TEXT : CUSTOM_BINGO_HOW_TO_GET_NEXT_REWARD_TEXT);
}

/*
 * Runs the row that offers a video for coins. Init draws it as an offer, as cooling down or as
 * used up. OnEnabled and OnDisabled report whether an offer was shown and whether it lapsed
 * unwatched, and share hasShownCTA and didWatchAd for this. Accepting plays the video and then
 * pays through StartRewardSequence; rejecting marks the offer as dismissed and slides the row out.
 */
using System.Collections;
using System.Globalization;
using Ads;

/// <summary>A video that pays coins, or the time until the next one.</summary>
public class InboxRewardVideoUIController : InboxListItemChildUi
{
    private const string Inbox = "inbox";
    private const string Ad = "daily_ad";
    private const string RowInTheMaking = "InboxListItem(Clone)";
    private const float PauseBeforeCoins = 0.12f;
    private const float WidthWithButtons = 890;
    private const float WidthAlone = 1090;

    public Label? coinAmountText;
    public GameObject? collectedStamp;
    public GameObject? coinImgObj;
    public TokenFlyOver? tokens;

    private InboxRewardVideoModel? _video;
    private int _rewardAmount;
    /// <summary>
    /// Keeps the offer from being reported twice while the row stays enabled. OnDisabled clears it,
    /// so the next showing counts anew.
    /// </summary>
    private bool hasShownCTA;
    private bool didWatchAd;

    private static AdRewardVideoController? Ads => AdRewardVideoController.Inst;

    /// <summary>Rows wake once before they come to the list.</summary>
    private bool isConstructingInboxList => Transform.Root.GameObject.Name == RowInTheMaking;

    /// <summary>
    /// False also while no entry has been set, because a null model does not match the pattern.
    /// </summary>
    private bool IsOffer => _video is { isInCoolDown: false, isCapped: false };

    public override void Init(IInboxMsgModel data)
    {
        _video = (InboxRewardVideoModel)data;
        _rewardAmount = _video.rewardAmount;
        ShowOffer(IsOffer);
        SetText(_video.isInCoolDown, _video.isCapped);
    }

    protected override void OnEnabled()
    {
        if (_video == null || isConstructingInboxList)
            return;
        if (IsOffer && !hasShownCTA)
        {
            UIAnalyticHelper.SendLegacyUIEvent(Inbox, Ad, "show");
            Ads?.BrontalAdsDisplayRewardedButtonShown(Inbox);
            (hasShownCTA, didWatchAd) = (true, false);
        }
        else if (_video.isInCoolDown)
            Ads?.BrontalAdsSkipShowRewardedOpportunity(Inbox, $"isInCoolDown={_video.isInCoolDown}, isDismissed={_video.isDismissed}");
        else if (_video.isCapped)
            Ads?.BrontalAdsSkipShowRewardedOpportunity(Inbox, $"isCapped={_video.isCapped}, isDismissed={_video.isDismissed}");
    }

    protected override void OnDisabled()
    {
        // Only an offer that was reported as shown can lapse, and not one whose video was watched.
        if (IsOffer && hasShownCTA && !didWatchAd)
            Ads?.BrontalAdsShowRewardedOpportunityExpired(Inbox);
        hasShownCTA = false;
    }

    protected override void OnClickAcceptSubCtrl()
    {
        base.OnClickAcceptSubCtrl();
        okBtn.OrNull()?.Interactable = false;
        UIAnalyticHelper.SendLegacyUIEvent(Inbox, Ad, "click");
        Ads?.ShowInboxRewardVideo(watchedCount =>
        {
            okBtn.OrNull()?.Interactable = true;
            // A count of 0 pays nothing, but the button opens again and the inbox is refreshed all
            // the same.
            if (watchedCount > 0)
            {
                didWatchAd = true;
                UpdateMgr.Inst.StartSequence(StartRewardSequence(watchedCount));
            }
            InboxManager.Inst.Refresh();
        });
    }

    protected override void OnClickRejectSubCtrl()
    {
        base.OnClickRejectSubCtrl();
        UIAnalyticHelper.SendLegacyUIEvent(Inbox, Ad, "dismiss");
        InboxSyncData.Inst.MarkDailyVideoDismissed();
        // Held in a local, because the row may have another entry by the time the animation ends.
        var video = _video!;
        if (InboxUIController.Inst.OrNull()?.RewardTabCtrl is { } tab)
            tab.RemoveCellWithAnim(tab.GetItemIndex(video), () =>
            {
                // The model is marked only after the row has slid out, and before the refresh.
                video.isDismissed = true;
                InboxManager.Inst.Refresh();
            });
    }

    private void ShowOffer(bool on)
    {
        // The stamp is the reverse of the offer, so it shows during a cool-down as well as when
        // the limit is reached.
        collectedStamp.OrNull()?.SetActive(!on);
        coinImgObj.OrNull()?.SetActive(on);
        Switch(coinAmountText, on);
        Switch(okBtn, on);
        Switch(cancelBtn, on);
    }

    private void SetText(bool isInCoolDown, bool isCapped)
    {
        Write(title, "daily_video_bonus");
        coinAmountText.OrNull()?.Text = string.Format(CultureInfo.CurrentCulture, "{0:n0}", _rewardAmount);
        // The limit wins over the cool-down: with both set, the ordinary text is shown and no
        // remaining time. The text is wide in either case, since ShowOffer has hidden the buttons
        // beside it.
        var isWaiting = isInCoolDown && !isCapped;
        text.OrNull()?.GetComponent<LayoutElement>()?.PreferredWidth = isWaiting || isCapped ? WidthAlone : WidthWithButtons;
        var description = Translate(isWaiting ? "inbox_reward_video_cooldown" : "inbox_reward_video");
        if (isWaiting && Ads != null)
            description = description.Replace("{0}", Ads.GetInboxRewardVideoWatchCoolDownTimeLeft().ToString(CultureInfo.InvariantCulture), StringComparison.Ordinal);
        text.OrNull()?.Text = description;
    }

    private IEnumerator StartRewardSequence(int watchedCount)
    {
        // Each video watched pays the full reward: 2 videos at 50 give 100 coins.
        var amount = watchedCount * _rewardAmount;
        okBtn.OrNull()?.Interactable = false;
        AwardManager.SetAdRecoveryFlag(false);
        // The coins are credited before the pause and before the check that the row exists, so a
        // player who closes the inbox at once misses only the flight of the coins.
        PlayerData.GetPlayerData().ChangeCoins(new PlacementRewardTokenAdjustment(amount, "ad_video_rewards", Inbox), true, false, true, false, false);
        yield return PauseBeforeCoins;
        if (!this.Exists())
            yield break;
        InboxCoinFlight.Fly(tokens);
        // After the last video allowed, the row turns to the stamp here and need not wait for
        // another Init.
        if (Ads?.IsInboxRewardVideoCapped() == true)
            ShowOffer(false);
    }
}

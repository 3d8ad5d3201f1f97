/*
 * Offers a video on the pre-game screen and takes the offer away again. The offer's kind is held
 * as a string in the shared config, adsPreGameOfferActive, which ShowAdsPreGameRewardVideoOffer
 * sets and the button click reads. Both a tap and a hide go through WithdrawOffer, which plays the
 * leaving animation and starts a delayed clean-up. That clean-up sets the kind back to "none" and
 * reports an offer that nobody watched as expired.
 */
using System.Collections;
using static LorvaneActiveGameInfo;

/// <summary>A video to watch for a free entry, or for more points of the club.</summary>
public partial class LorvanePreGame
{
    private const string FreePlayOffer = "freeplay";
    private const string ClubPointsOffer = "clubpoints";
    private const string NoOffer = "none";
    private const float OfferHideTime = 3;

    [OptionalReference]
    public GameObject? adsPreGameRewardVideoOffer;

    [OptionalReference]
    public GameObject? adsPreGameRewardVideoButton;

    [OptionalReference]
    public Canvas? adsPreGameRewardVideoButtonCanvas;

    [OptionalReference]
    public Animator? adsPreGameRewardVideoAnimator;

    [OptionalReference]
    public Label? adsPreGameRewardVideoButtonText;

    [OptionalReference]
    public GameObject? adsPreGameRewardVideoIconFreePlay;

    [OptionalReference]
    public GameObject? adsPreGameRewardVideoIconClubPoints;

    [OptionalReference]
    public Label? adsPreGameRewardVideoIconText;

    /// <summary>
    /// Keeps the last clean-up, running or done, so that a new offer can stop it and a second
    /// withdrawal can see it.
    /// </summary>
    private CoroutineHandle? offerWithdrawal;

    /// <summary>
    /// Shared or competitive games get no offer, nor does a player whose free time still runs. One
    /// of the two kinds of video must also be switched on.
    /// </summary>
    public bool AdsPreGameRewardVideoOfferIsAllowedToShow() =>
        gameType is not (LorvaneGameType.ClubCompetition or LorvaneGameType.FriendChallenge or LorvaneGameType.ClubRace)
        && TimerSyncData.Inst.GetFreeplayTimer.IsExpired
        && LorvaneGlobals.Inst?.adsCfg is { } ads && (ads.rewardVideoClubPointsOn || ads.rewardVideoFreePlayOn);

    public void ShowAdsPreGameRewardVideoOffer(string placement)
    {
        if (LorvaneGlobals.Inst?.adsCfg?.pregameRVConfig is not { } config)
            return;
        // An earlier offer that is still leaving would take this one along.
        offerWithdrawal?.Stop();
        // Off while text and icons are changed, and on again at the end.
        adsPreGameRewardVideoOffer?.SetActive(false);
        config.adsPreGameOfferActive = placement;
        adsPreGameRewardVideoButtonCanvas?.Enabled = true;
        adsPreGameRewardVideoButton?.SetActive(true);
        adsPreGameRewardVideoButtonText?.Text = Text.Inst.TranslateIfContains("watch_text");
        // Another placement leaves the icons as they were. For club points a multiplier of 2 reads
        // "2x".
        if (placement is FreePlayOffer or ClubPointsOffer)
        {
            adsPreGameRewardVideoIconFreePlay?.SetActive(placement == FreePlayOffer);
            adsPreGameRewardVideoIconClubPoints?.SetActive(placement == ClubPointsOffer);
            adsPreGameRewardVideoIconText?.Text = placement == FreePlayOffer ? "+1" : $"{config.clubPointsMultiplier}x";
        }
        adsPreGameRewardVideoOffer?.SetActive(true);
    }

    public void OnAdsPreGameRewardVideoButtonClick()
    {
        var videos = AdRewardVideoController.Inst;
        // The kind is read before the withdrawal, which clears it only after its delay. "none" or
        // a missing config does nothing. Once the video is done, the refresh shows what it
        // changed.
        switch (LorvaneGlobals.Inst?.adsCfg?.pregameRVConfig.adsPreGameOfferActive)
        {
            case FreePlayOffer:
                WithdrawOffer(true);
                videos.ShowFreePlayRewardVideo(UpdatePreGameScreen);
                break;
            case ClubPointsOffer:
                WithdrawOffer(true);
                videos.ShowClubPointsRewardVideo(UpdatePreGameScreen);
                break;
        }
    }

    public void HideAdsPreGameRewardVideoOffer(string source) => WithdrawOffer(false);

    private void WithdrawOffer(bool isWatched)
    {
        // Entering the game and hiding the screen may both ask for this. An offer that is out of
        // sight or already leaving is not withdrawn twice, so it is reported once at most.
        if (adsPreGameRewardVideoOffer is not { ActiveInHierarchy: true } || offerWithdrawal is { IsDone: false })
            return;
        adsPreGameRewardVideoButton?.SetActive(false);
        AnimatorHelper.PlayAnimation(adsPreGameRewardVideoAnimator, "rewarded_video_pregame_hide");
        // Started without the screen's GameObject, unlike the finger and play sequences. The offer
        // may be gone when the delay is over, hence the check on it below.
        offerWithdrawal = UpdateMgr.Inst.StartSequence(AdsPreGameRewardVideoOfferHide(isWatched));
    }

    /// <summary>A video that was watched has not expired.</summary>
    private IEnumerator AdsPreGameRewardVideoOfferHide(bool isWatched)
    {
        yield return OfferHideTime;
        if (LorvaneGlobals.Inst?.adsCfg?.pregameRVConfig is not { } config)
            yield break;
        // Looks at the offer's own switch and not at the hierarchy, because the screen around it
        // may be hidden by now. The report needs the kind, so it comes before the reset to "none".
        if (!isWatched && adsPreGameRewardVideoOffer is { ActiveSelf: true } && config.adsPreGameOfferActive != NoOffer)
            AdRewardVideoController.Inst.BrontalAdsShowRewardedOpportunityExpired(config.adsPreGameOfferActive);
        adsPreGameRewardVideoOffer.OrNull()?.SetActive(false);
        config.adsPreGameOfferActive = NoOffer;
    }
}

using System.Collections;
using System.Globalization;

namespace Ads;

/// <summary>
/// The films on the panel of the free coins. The first ones of the day lie on a way with a prize at its end; each of them, and those that follow, is
/// paid by a card that the player picks.
/// </summary>
public sealed class FreeCoinsAdController : Component
{
    private const string Placement = "free_coins_gamification";
    private const int Cards = 3;

    public FreeCoinsAdView? adView;
    public AdViewMeterGroupView? meterView;

    private GamificationMeter? meter;

    /// <summary>A film or the wall of offers is on its way, or its reward.</summary>
    private bool adInPlayingState;

    /// <summary>The way could be seen before.</summary>
    private bool wasOnMeter;

    public static FreeCoinsAdController? Inst => Sole<FreeCoinsAdController>.Inst;

    private static AdsCfg Config => LorvaneGlobals.Inst!.adsCfg!;

    private static AdRewardVideoController Films => AdRewardVideoController.Inst;

    private static FreeCoinsUIController? Panel => FreeCoinsUIController.Inst;

    private GamificationMeter Meter => meter ??= new(Config.freeCoinsGamificationConfig);

    private bool IsOnMeter => Config.freeCoinsGamificationConfig is { liveOpsSet: true, enabled: true } && Films.IsUserAllowedToWatchAd(false) && !Meter.IsInCoolDown;

    /// <summary>Shows what the next film may bring.</summary>
    public void UpdateViewState()
    {
        adInPlayingState = false;
        Panel.OrNull()?.EnableAllButtonInteractions();
        var isOnMeter = IsOnMeter;
        meterView.OrNull()?.Show(isOnMeter ? Meter : null);
        if (isOnMeter && !wasOnMeter)
            Report("show");
        wasOnMeter = isOnMeter;
        // A film beyond the day's limit can still be asked for; then the game says that there is none.
        var canWatch = isOnMeter || Films.IsUserAllowedToWatchAd(true);
        adView.OrNull()?.ShowCanWatch(canWatch);
        if (!canWatch)
            adView.OrNull()?.ShowNoReward();
        else if (isOnMeter && Meter.IsAtFinalReward)
            adView.OrNull()?.ShowReward(Meter.FinalRewardType, Meter.FinalRewardMaxAmount, true);
        else if (FreeCoinsAwardAmountService.FeatureEnabled)
            adView.OrNull()?.ShowReward(GamificationMeter.Coins, FreeCoinsAwardAmountService.NextAdAwardUpToAmount(), true);
        else
            adView.OrNull()?.ShowReward(GamificationMeter.Coins, isOnMeter ? Meter.InterimRewardAmount : FreeCoinsAwardAmountService.DefaultAmount, false);
    }

    public void PlayVideo()
    {
        if (!TryBegin())
            return;
        if (IsOnMeter)
            Films.ShowGamificationV1MeteredAdVideo(Meter.NextRewardType, RecoveryOnMeter(), isSeen => UpdateMgr.Inst.StartSequence(DoRewardOnMeter(isSeen)));
        else if (FreeCoinsAwardAmountService.FeatureEnabled)
            Films.ShowGamificationV2AdVideo(FreeCoinsAwardAmountService.AdRecoveryAmount, isSeen =>
            {
                if (isSeen)
                    ShowCards();
                else
                    Continue();
            });
        else
            Films.ShowFreeCoinsVideo(Continue);
    }

    public bool IsOfferWallFeatureVisible() => AdsOfferWallController.Inst.IsUserEligibleAndIsOfferWallAdAvailable(FreeCoinsUIController.AnalyticsAction, false);

    public void ShowOfferwall()
    {
        if (!TryBegin())
            return;
        AdBannerController.Inst.DestroyBannerAd("banner", "ShowOfferwall");
        if (AdsOfferWallController.Inst.IsUserEligibleAndIsOfferWallAdAvailable(FreeCoinsUIController.AnalyticsAction, true))
            AdsOfferWallService.ShowOfferWall();
        else
            HOKU.Warn("ShowOfferwall called but player not eligible or offerwall not available", HOKU.Topic.ADS);
        Continue();
    }

    protected override void OnCreated() => Sole<FreeCoinsAdController>.Claim(this);

    protected override void OnDestroyed() => Sole<FreeCoinsAdController>.Leave(this);

    private static void Report(string what) => UIAnalyticHelper.SendLegacyUIEvent("gamification", what);

    private static void ReportStep(string what, int allowed = 0) => UIAnalyticHelper.SendLegacyUIEvent("gamification", what,
        CurrentTime.Now().ToLocalTime().ToString(CultureInfo.InvariantCulture), value_int: GamificationMeter.AdsConsumed, value_int2: allowed);

    /// <summary>The panel may have gone while the film ran.</summary>
    private static void Continue() => Inst?.UpdateViewState();

    /// <summary>What was won is paid even if the cards can't be shown.</summary>
    private static void ShowCards()
    {
        var (range, won) = (FreeCoinsAwardAmountService.AwardRangeForLastAdWatched(), FreeCoinsAwardAmountService.RandomWinningAwardForLastAdWatched());
        var others = FreeCoinsAwardAmountService.RandomLosingAwardsForLastAdWatched(Cards - 1);
        // Whoever leaves before he picks a card finds at the next start what it would have brought.
        AwardManager.StoreAdDetailsIncaseOfRecovery(won, AdAwardType.Coins, Placement);
        AwardManager.NoteSeen();
        Sole<PickAPrizeUIController>.Use(cards =>
        {
            if (cards.Exists())
                cards.ShowCardsAndStartFlow(Placement, range, won, others, Continue);
            else
                AwardCoins(won);
        }, true);
    }

    private static void AwardCoins(int amount)
    {
        if (amount > 0)
        {
            AwardManager.AwardCoinsWithDialogUX(Placement, amount, callback: static _ => Continue());
            return;
        }
        HOKU.Error($"AwardCoins was called with amount:{amount}, placementName:{Placement}.  Ingoring", HOKU.Topic.ADS);
        AwardManager.SetAdRecoveryFlag(false);
        Continue();
    }

    private bool TryBegin()
    {
        if (adInPlayingState)
            return false;
        Panel.OrNull()?.DisableAllButtonInteractions();
        return adInPlayingState = true;
    }

    private int RecoveryOnMeter() => !Meter.IsAtFinalReward ? Meter.AdRecoveryAmount : Meter.NextRewardType == AdAwardType.Coins ? Meter.FinalRewardAmount() : 1;

    /// <summary>The step is taken first, then it is paid. Neither needs the panel.</summary>
    private IEnumerator DoRewardOnMeter(bool isSeen)
    {
        // The cards would lie under whatever was opened while the meter moves, and nothing could be touched any more.
        yield return InputBlocker.Hold();
        yield return new CoroutineExceptionHandler(static exception =>
        {
            HOKU.Error("AdWatchCompleted_GamificationV1MeterMode Exception", HOKU.Topic.ADS, exception);
            Continue();
        });
        if (!isSeen)
        {
            Continue();
            yield break;
        }
        ReportStep("ad_counted", Meter.AdsAllowedWithinFlow);
        yield return meterView.OrNull()?.DoMove(Meter);
        if (Meter.NumOfAdsRemaining == 0)
        {
            PayFinalReward();
            Report("cool_down");
        }
        else if (FreeCoinsAwardAmountService.FeatureEnabled)
            ShowCards();
        else
            AwardCoins(Meter.InterimRewardAmount);
    }

    private void PayFinalReward()
    {
        switch (Meter.FinalRewardType)
        {
            case GamificationMeter.FreePlay:
                AwardManager.Thank("watch_message_free_play", 1, static () =>
                {
                    AwardManager.AwardOneFreePlay();
                    Continue();
                });
                break;
            case GamificationMeter.Wild:
                AwardManager.Thank("watch_message_wild", 1, static () =>
                {
                    AwardManager.AwardWild(1);
                    ReportStep("award_one_wild");
                    Continue();
                });
                break;
            default:
                AwardCoins(Meter.FinalRewardAmount());
                break;
        }
    }
}

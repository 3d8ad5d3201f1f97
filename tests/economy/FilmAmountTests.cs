using Ads;
using Tests.Data;
using Place = AdVideo.GamePlacement;

namespace Tests.Rewards;

/// <summary>How many films a day has, and what they pay.</summary>
public sealed class FilmAmountTests : IDisposable
{
    private readonly DataHost host = new();
    private readonly AdsCfg config = new()
    {
        rewardVideoOn = true, rewardVideoAdLimit = 3, rewardVideoInboxOn = true, inboxRVAdLimit = 2, rewardVideoInboxWatchCooldown = 3600,
        freeCoinsAwardingMathModelConfig = new()
        {
            enabled = true, liveOpsSet = true,
            dailyAdConsumptionRanges =
            [
                new() { start = 0, end = 1, weights = [new() { low = 500, high = 1500, percentRangeStart = 1, percentRangeEnd = 100 }] },
                new() { start = 2, end = 3, weights = [new() { low = 5000, high = 5000, percentRangeStart = 1, percentRangeEnd = 100 }, new() { low = 250, high = 250, percentRangeStart = 1, percentRangeEnd = 100 }] },
            ],
        },
        freeCoinsGamificationConfig = new() { enabled = true, numAdsAllowedWithinFlow = 3, finalRewardType = GamificationMeter.Wild, rewardAmountFinalAdBottomOfRange = 1000, rewardAmountFinalAdTopOfRange = 1100 },
    };

    public FilmAmountTests()
    {
        var owner = new GameObject();
        owner.SetActive(false);
        LorvaneGlobals.Inst = owner.AddComponent<LorvaneGlobals>();
        LorvaneGlobals.Inst.adsCfg = config;
    }

    public void Dispose()
    {
        LorvaneGlobals.Inst = null;
        host.Dispose();
    }

    /// <summary>The film that was just seen decides; beyond the table its last line holds, and there the band that fits last.</summary>
    [Theory]
    [InlineData(0, 500, 1500, 1500)]
    [InlineData(1, 500, 1500, 250)]
    [InlineData(2, 200, 200, 250)]
    [InlineData(9, 200, 200, 250)]
    public void TheTablePaysByTheDaysFilms(int seen, int least, int most, int nextUpTo)
    {
        Count("ad_watched_free_coins_gamification", seen);
        for (var draw = 0; draw < 50; draw++)
        {
            var won = FreeCoinsAwardAmountService.RandomWinningAwardForLastAdWatched();
            Assert.InRange(won, least, most);
            Assert.Equal(0, won % 100);
        }
        Assert.Equal(nextUpTo, FreeCoinsAwardAmountService.NextAdAwardUpToAmount());
    }

    [Fact]
    public void TheOtherCardsHoldALowAndAHighAmount()
    {
        for (var draw = 0; draw < 50; draw++)
        {
            var others = FreeCoinsAwardAmountService.RandomLosingAwardsForLastAdWatched(2);
            Assert.InRange(others.Min(), 500, 1000);
            Assert.InRange(others.Max(), 1000, 1500);
        }
        config.freeCoinsAwardingMathModelConfig.dailyAdConsumptionRanges = null;
        Assert.Equal([1000, 1000], FreeCoinsAwardAmountService.RandomLosingAwardsForLastAdWatched(2));
    }

    [Theory]
    [InlineData(0, 3, AdAwardType.Coins, false)]
    [InlineData(2, 1, AdAwardType.Wild, false)]
    [InlineData(3, 0, AdAwardType.Wild, true)]
    [InlineData(5, 0, AdAwardType.Wild, true)]
    public void TheWayOfTheDayEndsWithItsPrize(int seen, int remaining, AdAwardType next, bool isOver)
    {
        Count("ad_watched_free_coins_gamification", seen);
        var way = new GamificationMeter(config.freeCoinsGamificationConfig);
        Assert.Equal((remaining, next, isOver), (way.NumOfAdsRemaining, way.NextRewardType, way.IsInCoolDown));
        Assert.Equal((1000, 1000), (way.FinalRewardAmount(), way.FinalRewardMaxAmount));
    }

    [Theory]
    [InlineData("FREE_coins", true)]
    [InlineData("inbox", false)]
    public void ACapHoldsWhereverItsPatternFits(string pattern, bool isCapped)
    {
        config.cappingConfig = new() { enabled = true, capConfigs = [new() { adType = AdType.RewardVideo, placement = pattern, enabled = true, cap = 1 }] };
        AdCapping.ApplyAdConsumptionToCaps(AdType.RewardVideo, "free_coins");
        Assert.Equal(isCapped, AdCapping.IsAdConsumptionCapped(AdType.RewardVideo, "free_coins_gamification"));
        Assert.False(AdCapping.IsAdConsumptionCapped(AdType.Interstitial, "free_coins"));
    }

    /// <summary>Who sets his clock back has seen the films of tomorrow.</summary>
    [Fact]
    public void EachDayIsHadOnce()
    {
        Count("ad_watched,ad_watched_inbox", 2);
        Assert.True(AdVideo.Inst.IsUserUnderAdLimitFor(Place.QUEST));
        Assert.False(AdVideo.Inst.IsUserUnderAdLimitFor(Place.INBOX));
        host.Settle();
        host.KillAndRestart();
        host.Clock.Now = host.Clock.Now.AddDays(-3);
        Assert.Equal(2, AdVideo.Inst.GetWatchCount());
        host.Clock.Now = host.Clock.Now.AddDays(4);
        Assert.Equal(0, AdVideo.Inst.GetWatchCount());
    }

    [Theory]
    [InlineData(3600 - 3599, 59)]
    [InlineData(3600 - 121, 2)]
    [InlineData(3600 - 61, 2)]
    [InlineData(3600 - 59, 0)]
    [InlineData(-600, 60)]
    public void TheInboxSaysHowManyMinutesAreLeft(int secondsAgo, int minutes)
    {
        InboxSyncData.Inst.MarkDailyVideoWatched();
        host.Clock.Now = host.Clock.Now.AddSeconds(secondsAgo);
        Assert.Equal(minutes, AdRewardVideoController.Inst.GetInboxRewardVideoWatchCoolDownTimeLeft());
    }

    private static void Count(string counters, int times)
    {
        if (times > 0)
            FlagInventory.Inst.RecordDailyAnalytics(counters, false, times, false);
    }
}

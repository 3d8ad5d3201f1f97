/*
 * Checks club tributes from the price of new ones, through finding them in a level, to the volcano
 * they feed and the count on the results screen. The constructor fills the global tables and makes
 * "palms" the player's club, on top of the services that ClubHost has set up. Perks builds the
 * state of that club for the theories on benefits and results, and Hidden offers the level one
 * chosen reward type. The event in current is shared: it sits in the global table and is also
 * handed to the results counter.
 */
namespace Tests.Clubs;

public sealed class TributeTests : IDisposable
{
    private readonly ClubHost server = new();
    private readonly ClubPerksEventsCfg.EventData current = new()
    {
        eventId = "now",
        startTime = "2024-03-01 00:00 UTC",
        endTime = "2024-03-30 00:00 UTC",
        volcanoVersion = 4,
        volcanoCoolDownMax = 12,
        winLevelTributeTimes = 3,
        tributeCfg = new() { completeReplenishTimerInMinutes = 60, tributeRefreshCoinCost = 2000 },
    };

    /// <summary>
    /// Field initializers run before this body, so the host already exists when LorvaneGlobals.Inst
    /// is read. The ids have to agree: perk01 leads to the benefit "cheap", and Perks names the
    /// same perk, club and event.
    /// </summary>
    public TributeTests()
    {
        var globals = LorvaneGlobals.Inst!;
        globals.clubsCfg = new ClubsCfg();
        globals.clubPerksDBCfg = new ClubPerksDBCfg { perks = [new() { perkId = "perk01", max = 100, benefitIds = ["cheap"] }] };
        globals.benefitsDBCfg = new BenefitsDBCfg { benefits = [new() { benefitId = "cheap", benefitType = BenefitType.MULT_UNDO_COST, percVal = 0.8f }] };
        globals.clubEventsCfg = new ClubPerksEventsCfg { events = [current] };
        ClubsCachedDataCenter.Inst.AddOrUpdateClub(new ClubModel { clubId = "palms" });
        ClubsCachedDataCenter.Inst.MyClubId = "palms";
    }

    public void Dispose() => server.Dispose();

    /// <summary>
    /// The price doesn't fall in a straight line over the 60 minutes: that would still ask 1500
    /// after 15 minutes, where 1000 is expected. It starts at tributeRefreshCoinCost and reaches 0
    /// when completeReplenishTimerInMinutes is over.
    /// </summary>
    [Theory]
    [InlineData(0, 2000)]
    [InlineData(5, 1600)]
    [InlineData(10, 1200)]
    [InlineData(15, 1000)]
    [InlineData(60, 0)]
    public void WhoWaitsPaysLessForNewTributes(int minutes, int price)
    {
        // Has to come before the clock is moved, because the wait is measured from this moment.
        ClubPerksTributeData.Inst.SetCompleteTimeToNow();
        server.Clock.Now = server.Clock.Now.AddMinutes(minutes);
        Assert.Equal(price, ClubPerkTributeManager.Inst.GetTributeRefreshPrice());
    }

    /// <summary>One under an early card, all others under the last; and none again for who takes that card back.</summary>
    [Fact]
    public void ALevelGivesAllItsTributes()
    {
        var tribute = new ClubTributeHiddenReward(Neutral.Of<IInGameProgressCounterController>());
        for (var seed = 0; seed < 20; seed++)
        {
            // Seeds chance anew for each round, so a failing deal can be repeated, while 20 seeds
            // try different places for the early tribute.
            Chance.Seed(seed);
            var rewards = new HiddenRewardManager();
            rewards.LevelStarted(new Hidden(tribute), 4, new PlayfieldData { cardData = [new(), new(), new(), new()] });
            // ToArray clears all four cards here, one after the other, before the undo below.
            // found[2] is the count after three cards, found[3] after the last one, when all 3 of
            // winLevelTributeTimes are there.
            var found = Enumerable.Range(0, 4).Select(_ =>
            {
                rewards.CardCleared(Neutral.Of<IInGameCard>());
                return rewards.GetRewardCount(HiddenRewardTypes.ClubTribute);
            }).ToArray();
            rewards.CardUndone(Neutral.Of<IInGameCard>());
            rewards.CardCleared(Neutral.Of<IInGameCard>());
            Assert.Equal((1, 3, 3), (found[2], found[3], rewards.GetRewardCount(HiddenRewardTypes.ClubTribute)));
        }
    }

    /// <summary>
    /// The perk has a max of 100, so 99 gives nothing yet. In the last row the perk is full, but
    /// the volcano has an id and a full meter, and the benefit is gone. Two types are asked for,
    /// yet only MULT_UNDO_COST is configured, so one entry is the highest count.
    /// </summary>
    [Theory]
    [InlineData(100, 40, null, 1)]
    [InlineData(99, 40, null, 0)]
    [InlineData(100, 100, "volcano1", 0)]
    public void AFullPerkHelpsUntilTheVolcanoErupts(float progress, float meter, string? volcano, int benefits)
    {
        ClubsCachedDataCenter.Inst.AddOrUpdateCurrentClubPerkInfo(Perks(meter, volcano, 0, progress));
        var found = new Dictionary<BenefitType, BenefitDictionary>();
        new ClubPerkBenefitProvider(ClubsOperationManager.Inst).AddBenefits([BenefitType.MULT_UNDO_COST, BenefitType.WILD_STOCK], found);
        Assert.Equal(benefits, found.Count);
    }

    /// <summary>
    /// Tributes count if the volcano was erupting before or is now. If the eruption ended in
    /// between, the new counter is back at 0, so the end is taken from volcanoCoolDownMax: from 10
    /// the count runs to 12. If it goes on, both counters are used as they are, 4 and 7.
    /// </summary>
    [Theory]
    [InlineData(false, 0, false, 0, 0, 0)]
    [InlineData(false, 0, true, 0, 0, 0)]
    [InlineData(true, 4, true, 7, 4, 7)]
    [InlineData(true, 10, false, 0, 10, 12)]
    public void TheResultsCountWhatTheVolcanoWasGiven(bool was, int before, bool isNow, int after, int from, int to)
    {
        var counter = new SolitaireResultsTributeCounter(Perks(was ? 100 : 50, was ? "volcano1" : null, before), Perks(isNow ? 100 : 5, isNow ? "volcano1" : null, after), 3, current);
        Assert.Equal((was || isNow, from, to), (counter.CountsTributes, counter.GetTributeCountStart(), counter.GetTributeCountEnd()));
    }

    private static ClubPerksModel Perks(float meter, string? volcano, int fed, float progress = 100) => new()
    {
        clubId = "palms",
        eventId = "now",
        volcanoMeter = meter,
        volcanoId = volcano,
        volcanoCoolDownCounter = fed,
        volcanoSetting = new() { volcanoMax = 100 },
        perksInfo = [new() { perkId = "perk01", progress = progress, max = 100 }],
    };

    private sealed class Hidden(IHiddenRewardType reward) : IAvailableHiddenRewardTypes
    {
        public List<IHiddenRewardType> HiddenRewardsAvailable => [reward];

        /// <summary>
        /// Does nothing, so the reward given to the constructor stays available whatever level
        /// starts.
        /// </summary>
        public void SetHiddenRewardsAvailableForLevel(int trackId, int currentLevelId)
        {
        }
    }
}

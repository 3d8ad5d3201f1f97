using Tests.Data;

namespace Tests.Rewards;

/// <summary>Gold stars fill a chest: none is counted twice, and those too many stay for the next one.</summary>
public sealed class StarChestTests : IDisposable
{
    private readonly DataHost host = new();
    private readonly StarRewardsDBCfg rewards = new()
    {
        starRewardFeatureEnabled = true,
        starRewards =
        [
            new() { starRewardId = "later", targetStarCount = 30, priorityOrder = 5 },
            new() { starRewardId = "ordinary", targetStarCount = 10, priorityOrder = 3 },
            new() { starRewardId = "high", targetStarCount = 5, minLevelNum = 1000 },
        ],
    };

    public StarChestTests()
    {
        var owner = new GameObject();
        owner.SetActive(false);
        LorvaneGlobals.Inst = owner.AddComponent<LorvaneGlobals>();
        LorvaneGlobals.Inst.starRewardsDBCfg = rewards;
    }

    private static StarBonusStatsSyncData Stars => StarBonusStatsSyncData.Inst;

    [Theory]
    [InlineData(9, 3, 12, false)]
    [InlineData(10, 2, 10, true)]
    [InlineData(0, 0, 0, null)]
    public void A_full_chest_takes_no_more_stars(int before, int won, int after, bool? wasFull)
    {
        bool? told = null;
        Stars.goldStarCount.ApplyDelta(before);
        StarBonusStatsSyncData.OnGoldStarCountUpdated += Listen;
        Stars.CollectGoldStarCount(won, 20, true);
        StarBonusStatsSyncData.OnGoldStarCountUpdated -= Listen;
        Assert.Equal((after, wasFull), (Stars.GoldStarCount, told));

        void Listen(int delta, int level, bool isFull) => told = isFull;
    }

    [Fact]
    public void A_claimed_chest_costs_its_stars_once_also_after_a_restart()
    {
        Stars.CollectGoldStarCount(12, 20, true);
        Assert.True(Stars.ConsumeGoldStarCount(10, true));
        Assert.False(Stars.ConsumeGoldStarCount(10, true));
        host.Settle();
        host.KillAndRestart();
        Assert.Equal((2, 1), (Stars.GoldStarCount, Stars.nonEventChestConsumeCount.Data));
    }

    [Fact]
    public void A_full_chest_stays_full_when_others_ask_for_more()
    {
        Stars.CollectGoldStarCount(10, 20, true);
        rewards.starRewards[1].minLevelNum = 1000;
        Assert.Equal("ordinary", rewards.GetCurrentStarReward(true)?.starRewardId);
        Assert.True(Stars.ConsumeGoldStarCount(10, true));
        Stars.CollectGoldStarCount(10, 20, true);
        Assert.Equal("later", rewards.GetCurrentStarReward(true)?.starRewardId);
    }

    [Fact]
    public void Chests_of_another_event_do_not_count()
    {
        var bash = Stars.bashEventData;
        Assert.True(bash.ResetDataForNonMatchingEvent("first"));
        for (var i = 0; i < 4; i++)
            bash.IncrementChestCount();
        Assert.False(bash.ResetDataForNonMatchingEvent("first"));
        Assert.True(Stars.ConsumeEventChestCount());
        Assert.False(Stars.ConsumeEventChestCount());
        Assert.Equal((0, 1), (bash.ChestCount, bash.ConsumedEventChests));
        Assert.True(bash.ResetDataForNonMatchingEvent("second"));
        Assert.Equal(0, bash.ConsumedEventChests);
        // By a clock that is right again the first one still runs.
        Assert.True(bash.ResetDataForNonMatchingEvent("first"));
        Assert.Equal(1, bash.ConsumedEventChests);
    }

    public void Dispose()
    {
        LorvaneGlobals.Inst = null;
        host.Dispose();
    }
}

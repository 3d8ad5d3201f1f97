/*
 * Checks that campaign conditions written as text lead to compiled ones, and that what waits for
 * the game to be ready runs after a restart, too. CampaignConditions.Find takes the exact text and
 * returns a function, or null for a text it doesn't know. The function reads its values from
 * ReflectionUtil.Globals when it is called.
 */
using Tests.Framework;
using Vexo.Api;

namespace Tests.Rewards;

public sealed class CampaignConditionTests : IDisposable
{
    private readonly GameHost host = new(static services => services.Add<IEventService, EventService>());

    public void Dispose() => host.Dispose();

    /// <param name="cents">What the player has paid at most; null while nothing tells.</param>
    [Theory]
    [InlineData("0>=dips_max_cents", null, true)]
    [InlineData("dips_max_cents>=1", null, false)]
    [InlineData("dips_max_cents>=1 && 499>=dips_max_cents", 499, true)]
    [InlineData("dips_max_cents>=1 && 499>=dips_max_cents", 500, false)]
    public void KnownConditionsAreCompiled(string condition, int? cents, bool holds)
    {
        // The globals are static, so a value left by an earlier row has to go first. Without one,
        // the conditions come out as they would for 0 cents.
        ReflectionUtil.Globals.Remove("dips_max_cents");
        if (cents is { } known)
            ReflectionUtil.Globals["dips_max_cents"] = known;
        Assert.Equal(holds, CampaignConditions.Find(condition)());
        Assert.Same(CampaignConditions.Find(condition), CampaignConditions.Find(condition));
    }

    /// <summary>The campaigns outlive a restart of the game, and its services don't.</summary>
    [Fact]
    public void WhatWaitsForTheGameComesAfterARestartToo()
    {
        var (campaigns, came) = (DataAsset.Create<DIPSCfg>(), 0);
        for (var start = 1; start <= 2; start++)
        {
            campaigns.PendingTriggers.Add(() => came++);
            Services.Of<IEventService>().Publish(IBarrierService.EventAfterBarrier, EventArgs.Empty);
            // Each trigger may run once: the count is 1 after the first start and 2 after the
            // second. If the first trigger had stayed in the list, it would be 3.
            Assert.Equal(start, came);
            Locator.TearDown();
        }
    }

    [Fact]
    public void WhatDiffersByABlankIsAScript()
    {
        // The same condition without the blank is found in the test above.
        Assert.Null(CampaignConditions.Find("dips_max_cents >=1"));
        Assert.Null(CampaignConditions.Find(""));
        // Long ones are known, too, with their line feeds.
        Assert.NotNull(CampaignConditions.Find("if(SegmentDB.Inst.GetSegmentValueByType(\"club\") == \"new\" || \n   SegmentDB.Inst.GetSegmentValueByType(\"club\") == \"evaluating\" || \n"
            + "   SegmentDB.Inst.GetSegmentValueByType(\"club\") == \"lapsing\") \n   return true;\nelse \n   return false;"));
    }
}

using Tests.Framework;

namespace Tests.Rewards;

public sealed class CampaignConditionTests : IDisposable
{
    private readonly GameHost host = new();

    public void Dispose() => host.Dispose();

    /// <param name="cents">What the player has paid at most; null while nothing tells.</param>
    [Theory]
    [InlineData("0>=dips_max_cents", null, true)]
    [InlineData("dips_max_cents>=1", null, false)]
    [InlineData("dips_max_cents>=1 && 499>=dips_max_cents", 499, true)]
    [InlineData("dips_max_cents>=1 && 499>=dips_max_cents", 500, false)]
    public void KnownConditionsAreCompiled(string condition, int? cents, bool holds)
    {
        ReflectionUtil.Globals.Remove("dips_max_cents");
        if (cents is { } known)
            ReflectionUtil.Globals["dips_max_cents"] = known;
        Assert.Equal(holds, CampaignConditions.Find(condition)());
        Assert.Same(CampaignConditions.Find(condition), CampaignConditions.Find(condition));
    }

    [Fact]
    public void WhatDiffersByABlankIsAScript()
    {
        Assert.Null(CampaignConditions.Find("dips_max_cents >=1"));
        Assert.Null(CampaignConditions.Find(""));
        // Long ones are known, too, with their line feeds.
        Assert.NotNull(CampaignConditions.Find("if(SegmentDB.Inst.GetSegmentValueByType(\"club\") == \"new\" || \n   SegmentDB.Inst.GetSegmentValueByType(\"club\") == \"evaluating\" || \n"
            + "   SegmentDB.Inst.GetSegmentValueByType(\"club\") == \"lapsing\") \n   return true;\nelse \n   return false;"));
    }
}

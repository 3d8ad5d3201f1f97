/*
 * Tests how a reward id turns into items and how items are claimed and written out. Most id tests
 * use a small table made here, with plain rewards, quantities, collections and random choices that
 * point to one another by child id. Claims are checked against the player's inventory, and the
 * icon test reads the game's real table.
 */
using Tests.Data;

namespace Tests.Rewards;

/// <summary>What reward ids stand for, and that each kind of reward reaches the player.</summary>
public sealed class RewardTests : IDisposable
{
    private readonly DataHost host = new();
    /// <summary>
    /// Each odd entry serves a case: "wild" is there twice, a quantity has the same id in capitals,
    /// "circle" is its own child, and the one choice of "never" has weight 0.
    /// </summary>
    private readonly RewardCfgDB rewards = new()
    {
        rewardBases = [Plain("coin", RewardType.COIN), Plain("wild", RewardType.GEM), Plain("wild", RewardType.WILD), Plain("gem", RewardType.GEM)],
        rewardQuantities =
        [
            new() { id = "WILD", childId = "gem", min = 9, max = 9 },
            new() { id = "pair", childId = "both", min = 3, max = 3 },
            new() { id = "pair at once", childId = "both", min = 3, max = 3, consolidate = true },
            new() { id = "drawn", childId = "either", min = 20, max = 20, recursive = true },
            new() { id = "wrapped", childId = "either", min = 2, max = 2 },
            new() { id = "circle", childId = "circle", min = 1, max = 1 },
        ],
        rewardCollections = [new() { id = "both", childIds = ["wild", "gem"] }, new() { id = "only", childIds = ["wild"] }],
        rewardRandoms =
        [
            new() { id = "either", randomItems = [new() { weight = 1, childId = "wild" }, new() { weight = 1, childId = "gem" }] },
            new() { id = "never", randomItems = [new() { weight = 0, childId = "wild" }] },
        ],
    };

    public void Dispose() => host.Dispose();

    /// <summary>
    /// "pair" takes wild and gem three times and gives six items of 1; with consolidate, equal
    /// kinds are added up into two items of 3. An unknown id, a circle and a choice without weight
    /// give an empty list, neither an exception nor an endless search.
    /// </summary>
    [Theory]
    [InlineData("wild", "WILD 1")] // the later of two equal ids, and a plain reward before a quantity
    [InlineData("pair", "WILD 1, WILD 1, WILD 1, GEM 1, GEM 1, GEM 1")]
    [InlineData("pair at once", "WILD 3, GEM 3")]
    [InlineData("never", "")]
    [InlineData("unknown", "")]
    [InlineData("circle", "")]
    public void AnIdGivesItsItems(string id, string items) =>
        Assert.Equal(items, string.Join(", ", rewards.GetRewards(id).Select(static item => $"{item.rewardType} {item.amount}")));

    [Fact]
    public void RandomRewardsAreDrawnEachTimeAndAddedUp()
    {
        // Twenty draws of one item each, added up by kind: the sum is fixed at 20, but there may
        // be one entry or two, as the draws could all fall on the same kind.
        var drawn = rewards.GetRewards("drawn");
        Assert.Equal(20, drawn.Sum(static item => item.amount));
        Assert.InRange(drawn.Count, 1, 2);
        // Left wrapped, the two draws stay one marked item of type BOOSTER with amount 2, and
        // neither wild nor gem is chosen yet.
        Assert.True(rewards.GetRewards("wrapped", unwrapRandomItems: false) is [{ isWrappedRandom: true, rewardType: RewardType.BOOSTER, amount: 2 }]);
    }

    /// <summary>
    /// 125 lies halfway between 100 and 150 and goes to 100, while 26 is past the half and goes up
    /// to 30. Rounding by 0 leaves the amount as it is.
    /// </summary>
    [Theory]
    [InlineData(125, 50, 100)]
    [InlineData(25, 10, 20)]
    [InlineData(26, 10, 30)]
    [InlineData(7, 0, 7)]
    public void AmountsAreRoundedAndAHalfGoesDown(int drawn, int roundBy, int amount) => Assert.Equal(amount, RewardQuantityCfg.Round(drawn, roundBy));

    /// <summary>
    /// "either" counts as single although it may give a wild or a gem, since one draw gives one
    /// thing. "pair" gives both and does not.
    /// </summary>
    [Theory]
    [InlineData("pair", false)]
    [InlineData("only", true)]
    [InlineData("either", true)]
    public void OneKindOfThingIsASingleReward(string id, bool isSingle) => Assert.Equal(isSingle, rewards.IsSingleReward(id));

    [Theory]
    [InlineData(RewardType.WILD, null)]
    [InlineData(RewardType.RSB, null)]
    [InlineData(RewardType.GEM, null)]
    [InlineData(RewardType.MEDALLION, null)]
    [InlineData(RewardType.VOLCANO_CARD, null)]
    [InlineData(RewardType.ENTRY_TICKET, null)]
    [InlineData(RewardType.MORE_CARDS, null)]
    [InlineData(RewardType.UNDO, null)]
    [InlineData(RewardType.TRIBUTE_DOUBLE, null)]
    [InlineData(RewardType.BOOSTER, "Hook")]
    [InlineData(RewardType.CHEST, "GoldBox")]
    [InlineData(RewardType.BOOSTER_CARD, "ClubPointBooster")]
    public void AClaimedItemIsCounted(RewardType type, string? subtype)
    {
        var item = new RewardItem { rewardType = type, rewardSubtype = subtype, amount = 3 };
        // The inventory need not be empty at the start, so the gain of 3 is what counts.
        var before = Count();
        Assert.True(RewardClaimCenter.ClaimRewardItem(item, "test", "", flushStoreImmediately: false));
        Assert.Equal(before + 3, Count());

        // Chests have a counter of their own, by subtype; the other types share the general one,
        // which gets an empty string where there is no subtype.
        int Count() => type == RewardType.CHEST ? StoreInventory.Inst.GetGiftboxCount(subtype!) : StoreInventory.Inst.GetInventoryCount(type, subtype ?? "");
    }

    /// <summary>
    /// Coins have a thousands separator and no x, and an amount of 1 is hidden. The subtype
    /// "GoldBox_event" still gets the icon of the gold chest.
    /// </summary>
    [Theory]
    [InlineData(RewardType.COIN, null, 1500, "[[token]] 1,500")]
    [InlineData(RewardType.WILD, null, 3, "[[wild]] x3")]
    [InlineData(RewardType.WILD, null, 1, "[[wild]]")]
    [InlineData(RewardType.CHEST, "GoldBox_event", 2, "[[gold_chest]]  x2")]
    public void ARewardReadsAsAnIconAndItsAmount(RewardType type, string? subtype, int amount, string text)
    {
        var item = new RewardItem { rewardType = type, rewardSubtype = subtype, amount = amount };
        Assert.Equal(text, item.DisplayText(useIcon: true, useItemName: false, hideAmountIf1: true));
    }

    [Fact]
    public void EachRewardHasItsPictureInTexts()
    {
        // Opens the game's content before the icon chart and the real table are loaded from it.
        GameContent.Open();
        var pictures = Resources.Load<GameObject>("texts/IconChart").GetComponent<IconChart>()!.icons!.Select(static icon => icon.nameOverride).ToHashSet();
        // Writes each reward in both notations, the bracketed one and the one for TMPro texts, as
        // either could name an icon that the chart lacks.
        var texts = Resources.Load<RewardCfgDB>("tables/rewardCfg").rewardBases
            .Select(static one => new RewardItem { rewardType = one.rewardType, rewardSubtype = one.rewardSubtype, amount = 2 })
            .SelectMany(static one => new[] { one.DisplayText(true, false), one.DisplayText(true, false, isTMProText: true) });
        // Takes the name after [[ or after sprite name=" and drops the rest. A text without an
        // icon yields no name and so passes.
        var named = texts.SelectMany(static text => System.Text.RegularExpressions.Regex.Matches(text, @"(?:\[\[|sprite name="")(\w+)")).Select(static match => match.Groups[1].Value);
        Assert.Empty(named.Except(pictures));
    }

    private static RewardBaseCfg Plain(string id, RewardType type) => new() { id = id, rewardType = type };
}

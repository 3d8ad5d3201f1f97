/*
 * Deals a real level with one club perk switched on and checks what the game looks like before the
 * first move. The constructor registers a provider of perks with the table, each test names its
 * perk through Deal, and Deal starts the islands, lays out the cards and lets five seconds pass
 * before the test looks. Plain supplies a level stripped of its own specials, so that a difference
 * comes from the perk.
 */
using static Card;

namespace Tests.Game;

/// <summary>What the full perks of a club do for a game, from its deal on.</summary>
public sealed class BenefitTests : IDisposable
{
    /// <summary>On an island without a power of its own.</summary>
    private const int Level = 40;

    private readonly Perks perks = new();
    private readonly DealtTable table;

    /// <summary>
    /// The provider has to be registered while the table is built, but it is read later, so a test
    /// can still choose the perk in Deal.
    /// </summary>
    public BenefitTests() => table = new DealtTable(services => services.AddService<IClubPerkBenefitProvider>(perks), hasStars: true);

    private Lorvane Game => table.Game;

    public void Dispose() => table.Dispose();

    [Fact]
    public void TheStreakHasAHeadStart()
    {
        Deal("perk_head_start");
        Assert.Equal(2, Game.meterCardStreak);
    }

    [Fact]
    public void ThreeCardsMorePayABonus()
    {
        Deal("perk_bonus_cards");
        // Plain has set the level's own chance of bonus cards to zero, so all three belong to the
        // perk.
        Assert.Equal(3, Game.PlayfieldCards().GetAllCards().Count(static card => card.bonusCard));
    }

    /// <summary>A card without its trap stays.</summary>
    [Theory]
    [InlineData("", 7, 1)]
    [InlineData("perk_clear", 6, 1)]
    [InlineData("perk_calm", 7, 0)]
    public void TheTableIsEasierBeforeTheFirstMove(string perk, int cards, int traps)
    {
        Deal(perk, HazardLayout.Level(CardType.HazardTrap));
        var left = Game.PlayfieldCards().GetAllCards();
        // The layout has seven cards, one of them trapped. Clearing takes a card and leaves the
        // trap (6, 1); calming takes only the trap and leaves its card (7, 0).
        Assert.Equal((cards, traps), (left.Count, left.Count(static card => card.cardType == CardType.HazardTrap)));
    }

    [Fact]
    public void ACardOfThePerkComesBesideThatOfTheLevel()
    {
        var level = Plain();
        // The level asks for one wild moku itself, so a perk that replaced it instead of adding
        // its own would give 1, not 2.
        level.mokuWildMin = 1;
        Deal("perk_wild", level);
        Assert.Equal(2, Game.StockCards().GetCards().Count(static card => card.cardType == CardType.MokuWild));
    }

    /// <summary>There is one place for it beside the waste pile.</summary>
    [Theory]
    [InlineData("", false, false, false)]
    [InlineData("perk_two_cards", true, false, false)]
    [InlineData("perk_hold", false, true, false)]
    [InlineData("perk_boomerang", false, false, true)]
    public void AnIslandGetsAPowerOfAnother(string perk, bool hasTwoPiles, bool hasSlot, bool hasBoomerang)
    {
        Deal(perk);
        Assert.Equal((hasTwoPiles, hasSlot, hasBoomerang), (Game.IsDoubleWasteEnabled() && Game.WastePileTwoCards().AreNotEmpty(), Game.IsHoldCardEnabled(),
            Locator.Inst.GetRequiredService<BoomerangCardCtrl>().IsInited()));
    }

    private void Deal(string perk, PlayfieldData? level = null)
    {
        // Set before the islands and the deal, since the provider looks at this id whenever it is
        // asked for benefits.
        perks.Full = perk;
        new GameObject("Islands").AddComponent<IslandManager>();
        Lorvane.currentLevelText = Level;
        LorvaneAnalyticsV2.SetLevelNewLevelSessionId();
        table.Deal(level ?? Plain());
        table.StepFor(5);
        table.AssertGoesOn();
    }

    private static PlayfieldData Plain()
    {
        var level = LevelFiles.Load($"main/PlayV{Level:0000}")!;
        for (var i = 0; i < level.cardData.Length; i++)
            level.cardData[i].cardType = CardType.Normal;
        // A moku from the stock would play a show of its own.
        (level.mokuBlackMax, level.mokuWildMax, level.bonusCardChance) = (0, 0, 0);
        return level;
    }

    private sealed class Perks : IClubPerkBenefitProvider
    {
        public string Full { get; set; } = "";

        /// <summary>
        /// Ignores the requested types and offers the one benefit whose id is in Full; an id
        /// without a configuration adds nothing.
        /// </summary>
        public void AddBenefits(IReadOnlyList<BenefitType> types, Dictionary<BenefitType, BenefitDictionary> benefits)
        {
            if (BenefitsDBCfg.Inst!.GetBenefitCfgById(Full) is not { } benefit)
                return;
            // Replaces whatever was listed for this type, so benefits from other sources under the
            // same type are dropped.
            benefits[benefit.benefitType] = new BenefitDictionary();
            benefits[benefit.benefitType].Add(new BenefitCfgInstance(benefit, null), BenefitSourceType.ClubPerk);
        }

        public BenefitEffect[]? CheckDailyClubAlwaysOnBenefits() => null;
    }
}

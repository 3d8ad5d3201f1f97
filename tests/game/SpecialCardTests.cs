/*
 * Plays special cards on a dealt table of level 2 and compares the table, the stock and the
 * inventory before and after. The constructor sets up the barrier and the volcano configuration
 * before it deals. Moku cards go through Turn, which lays one on the stock, flips it and waits
 * until its show is over; wild and volcano cards are started through the game's own calls. Wild
 * cards are counted in the StoreInventory, so Dispose takes back what is left of them.
 */
namespace Tests.Game;

/// <summary>Wild and volcano cards, and the shows of moku cards.</summary>
public sealed class SpecialCardTests : IDisposable
{
    private readonly DealtTable table = new();

    public SpecialCardTests()
    {
        Services.Of<IBarrierService>().AfterBarrier = true;
        LorvaneGlobals.Inst!.volcanoCardCfg = new VolcanoCardCfg { volcanoCardFeatureEnabled = true, availableLevelId = 0 };
        table.Deal(DealtTable.Level(2));
        table.StepFor(1);
    }

    private static int Wilds => StoreInventory.Inst.GetInventoryCountForRewardType(RewardType.WILD);

    public void Dispose()
    {
        // Takes off exactly the present count, so none is left whether a test used some or failed
        // halfway.
        StoreInventory.Inst.ApplyWildDelta(-Wilds, "test", false);
        table.Dispose();
    }

    /// <summary>It takes any card, one can't lie on another, and it is paid when it is used.</summary>
    [Fact]
    public void AWildCardIsPaidByTheCardPlayedOntoIt()
    {
        StoreInventory.Inst.ApplyWildDelta(2, "test", false);
        var used = LorvaneAnalyticsV2.savedData.totalTimesWildCardUsed;
        Assert.True(table.Game.UserCanUseWild());
        table.Game.StartBuyWild();
        table.StepFor(1);
        // The wild card lies on the waste, but the count is still 2: laying it down costs nothing
        // yet.
        Assert.Equal((Card.CardType.Wild, 2), (table.Game.WastePileCards().TopWasteCard()!.cardType, Wilds));
        Assert.False(table.Game.UserCanUseWild() || table.Game.CanFlipWildCard());
        // The statistics count the use when the card is laid down, earlier than the inventory
        // does.
        Assert.Equal(used + 1, LorvaneAnalyticsV2.savedData.totalTimesWildCardUsed);

        // With true as its second argument the check also plays the card, and this takes the count
        // from 2 to 1. Any open card will do, as a wild card takes them all.
        Assert.True(table.Game.CheckCardClearable(table.Game.PlayfieldCards().GetPlayableCards()[0], true, false, false));
        table.StepFor(1);
        Assert.Equal(1, Wilds);
        table.Game.StartBuyWild();
        table.StepFor(1);
        Assert.True(table.Game.IsWildCardAtTopOfWaste());
        table.AssertNoErrors();
    }

    [Theory]
    [InlineData(Card.CardType.MokuRed)]
    [InlineData(Card.CardType.MokuBlack)]
    public void AColorLeavesTheTable(Card.CardType type)
    {
        var color = type == Card.CardType.MokuRed ? Card.ColorType.Red : Card.ColorType.Black;
        var open = table.Game.PlayfieldCards().GetPlayableCards().ToArray();
        // Both lists are copied before the turn, since the show changes the cards on the table.
        var fitting = open.Where(card => card.GetCardColorType() == color).ToArray();

        Turn(type);

        var left = table.Game.PlayfieldCards().GetAllCards();
        // Works both ways: each open card of the color has to be gone, and each open card of the
        // other color has to be there still. Cards that were covered are not compared.
        Assert.All(open, card => Assert.Equal(!fitting.Contains(card), left.Contains(card)));
        table.AssertNoErrors();
    }

    /// <summary>
    /// Turn adds one card to the stock and flips it off again, so it doesn't change the count
    /// itself: 20 cards would become 21, then 20, and 25 after the show.
    /// </summary>
    [Fact]
    public void ABlossomBringsCardsIntoTheStock()
    {
        var before = table.Game.StockCards().NumberOfCardsLeft();
        Turn(Card.CardType.MokuPlus5);
        Assert.Equal(before + 5, table.Game.StockCards().NumberOfCardsLeft());
        table.AssertNoErrors();
    }

    /// <summary>It stays on the pile as a wild card, and is seen as such when what came upon it has gone.</summary>
    [Fact]
    public void AGoldenMokuComesBackIntoSight()
    {
        Turn(Card.CardType.MokuGolden);
        // The fire card covers the golden one and leaves the pile after its show, which brings the
        // golden one back to the top.
        Turn(Card.CardType.MokuFire);
        var top = table.Game.WastePileCards().TopWasteCard()!;
        Assert.Equal((Card.CardType.MokuGolden, true), (top.cardType, top.mokuGoldenGO!.ActiveInHierarchy));
        // False as the second argument only asks, so no card is played and each is tested against
        // the same golden card.
        Assert.All(table.Game.PlayfieldCards().GetPlayableCards().ToArray(), card => Assert.True(table.Game.CheckCardClearable(card, false, false, false)));
        table.AssertNoErrors();
    }

    [Fact]
    public void AVolcanoThrowsFiveCardsOffTheTable()
    {
        // Other tests may have used more than they had.
        StoreInventory.Inst.ApplyVolcanoDelta(5, "test", false);
        // Read after the five were added, so that the one volcano used shows as exactly one less.
        var (before, owned) = (table.Game.PlayfieldCards().NumberOfCardsLeft(), StoreInventory.Inst.volcanoCount.Data);
        table.Game.FlipNextVolcanoCard();
        table.StepFor(8);
        Assert.Equal(before - 5, table.Game.PlayfieldCards().NumberOfCardsLeft());
        Assert.Equal(owned - 1, StoreInventory.Inst.volcanoCount.Data);
        Assert.True(table.Game.ShouldCheckInput());
        table.AssertNoErrors();
    }

    [Fact]
    public void TheMagicEyeFramesWhatFits()
    {
        EngineObject.Instantiate(Resources.Load<GameObject>("hud/table"));
        Lorvane.myActivePowerUps = PowerUp.PowerUpType.MagicEye;
        UpdateMgr.Inst.StartSequence(table.Game.DoMagicEye(false), SequenceType.RealTime);
        table.StepFor(3);
        for (var turns = 0; turns < 3; turns++)
        {
            // A card with a frame has more than one Anim2dPlayer below its root, inactive ones
            // included. The comparison also fails when a card that doesn't fit has a frame.
            Assert.All(table.Game.PlayfieldCards().GetPlayableCards().ToArray(), card => Assert.Equal(
                table.Game.CheckCardClearable(card, false, false, false), card.root.GetComponentsInChildren<Anim2dPlayer>(true).Length > 1));
            // A new waste card changes what fits, so the frames have to follow it before the next
            // round compares them.
            table.Game.FlipNextStockCard(false, true);
            table.StepFor(3);
        }
        table.AssertNoErrors();
    }

    /// <summary>
    /// Makes a moku card of the given type the next one of the stock and turns it. The last check
    /// makes sure that the game takes input again, so callers read the table after the show and not
    /// during it.
    /// </summary>
    private void Turn(Card.CardType type)
    {
        var card = table.Game.PullMokuCardFromMokuDeckForMoreCards(type)!;
        card.TagAsStockOrWaste();
        card.SetVisible(true);
        table.Game.StockCards().AddCardToTop(card);
        table.Game.FlipNextStockCard(false, true);
        table.StepFor(8);
        Assert.True(table.Game.ShouldCheckInput());
    }
}

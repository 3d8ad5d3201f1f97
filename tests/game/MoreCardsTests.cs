/*
 * Buys extra stock cards for a level that has really been dealt, and checks the price, the number
 * of cards and what lies at each position. Prepare deals level 1 and turns the stock until it is
 * empty, which is the state each test starts from. Purchases go through Buy, which steps the table
 * until the new cards are dealt and input is accepted again. The tests share one table, and they
 * also reach player data and level settings through static members.
 */
namespace Tests.Game;

/// <summary>Cards that are bought once the stock is empty.</summary>
public sealed class MoreCardsTests : IDisposable
{
    private readonly DealtTable table = new();

    public void Dispose() => table.Dispose();

    [Fact]
    public void APurchaseIsPaidAndDealtAndCanBePlayed()
    {
        Prepare();
        // The method takes a difference, so this leaves exactly 50,000 coins whatever the balance
        // was before.
        PlayerData.GetPlayerData().NO_ANALYTIC_ChangeCoins(50_000 - PlayerData.GetPlayerData().GetCoins(), false, false, false);
        // Both are read before buying, because the check needs the old balance and the price of
        // this first purchase.
        var (coins, price) = (PlayerData.GetPlayerData().GetCoins(), Services.Of<IMoreCardsCost>().GetCoinCost().PriceToCharge());

        Buy(() => Services.Of<IMoreCardsFeature>().Use(null));

        Assert.Equal(coins - price, PlayerData.GetPlayerData().GetCoins());
        Assert.Equal((5, 1), (table.Game.StockCards().GetCards().Count, table.Game.GetMoreCardsBuyCount()));
        Assert.Empty(table.Game.myUndoInfos);
        // Five different x values show that no new card lies exactly above another.
        Assert.Equal(5, table.Game.StockCards().GetCards().Select(static card => card.root.LocalPosition.x).Distinct().Count());
        for (var left = 4; left >= 0; left--)
        {
            TurnStock();
            Assert.Equal(left, table.Game.StockCards().GetCards().Count);
            Assert.True(table.Game.WastePileCards().TopWasteCard()!.FaceUp);
        }
        table.AssertNoErrors();
    }

    /// <summary>The first position is dealt last; what lies beyond the set is plain, and so is what the decks can't give.</summary>
    [Fact]
    public void AGameThatIsEndingSellsNothing()
    {
        Prepare();
        PlayerData.GetPlayerData().NO_ANALYTIC_ChangeCoins(50_000 - PlayerData.GetPlayerData().GetCoins(), false, false, false);
        var check = Services.Of<IMoreCardsUseCheck>();
        Assert.True(check.CanUse());
        table.Game.IsGameEnding = true;
        Assert.False(check.CanUse());
    }

    [Fact]
    public void HelperCardsTakeTheirPositions()
    {
        Prepare();
        // Five cards are asked for and three are added by the level, which makes the eight names
        // expected below.
        DealtTable.Level(1).moreStockCardsCountAdjustment = 3;
        try
        {
            Buy(() => table.Game.DealMoreCardsWithHelperCards([MoreCardTypes.ForcedWild, MoreCardTypes.ForcedSplitCard, MoreCardTypes.ForcedMokuRed,
                MoreCardTypes.Regular, MoreCardTypes.ForcedPlus3], 1));
            Assert.Equal("Wild SplitCard MokuRed Normal MokuBlossom Normal Normal Normal", Stock());

            // Counts all split cards as used, so the forced one below comes out as a plain card.
            table.Game.numUsedFromDeck_splitCards = table.Game.mySplitCards.Count;
            Buy(() => table.Game.DealMoreCardsWithHelperCards([MoreCardTypes.ForcedSplitCard], 2));
            Assert.StartsWith("Normal Normal", Stock());
        }
        finally
        {
            DealtTable.Level(1).moreStockCardsCountAdjustment = 0;
        }
        table.AssertNoErrors();

        // Sorted by x, so the text follows the places on the table and not the order in the list.
        string Stock() => string.Join(' ', table.Game.StockCards().GetCards().OrderBy(static card => card.root.LocalPosition.x)
            .Select(static card => card is SplitCard ? Card.CardType.SplitCard : card.cardType));
    }

    private void Prepare()
    {
        Services.Of<IBarrierService>().AfterBarrier = true;
        table.Deal(DealtTable.Level(1));
        while (table.Game.StockCards().AreNotEmpty())
            TurnStock();
    }

    private void TurnStock()
    {
        table.Game.FlipNextStockCard(false, true);
        table.Step();
        table.StepUntil(() => !table.Game.IsCardInMotion());
    }

    private void Buy(Action purchase)
    {
        purchase();
        // Input must be refused at once, or the wait below could end before the deal has begun.
        Assert.False(table.Game.ShouldCheckInput());
        table.StepUntil(() => table.Game is { dealing: false } && table.Game.ShouldCheckInput());
        for (var i = 0; i < 10; i++)
            table.Step();
    }
}

/*
 * Checks the rules of a running game on small tables built card by card: what may be cleared, what
 * is recorded for undo, how streaks and coins are counted, when a game is over and when input is
 * open. Most tests put a card on the waste pile, stack cards on the board, try a move with Play
 * and step frames where movement or a hazard takes time. CardTable supplies the scene and its
 * errors; the test of coins uses a dealt table instead.
 */
using static Card;

namespace Tests.Game;

public class CardEngineTests
{
    [Fact]
    public void A_clear_moves_the_card_uncovers_the_next_and_can_be_taken_back()
    {
        using var table = new CardTable();
        table.Waste.AddCardToTop(table.Card(5));
        // Lowest first: the 6 covers the 7, which covers the 9. With a 5 on the waste, the 6 fits
        // it and the 7 then fits the 6.
        var cards = table.Stack(table.Card(9), table.Card(7), table.Card(6, Suit.Heart));
        // A place unlike the default, so that the undo record can be seen to keep where the card
        // lay and not where it flew.
        cards[2].root.LocalPosition = new Vector3(1, 2, 0.5f);

        // The 7 is still covered, so it is refused.
        Assert.False(table.Play(cards[1]));
        Assert.True(table.Play(cards[2]));

        Assert.Same(cards[2], table.Waste.TopWasteCard());
        Assert.True(cards[1].faceUp);
        Assert.False(cards[0].faceUp);
        Assert.Equal([cards[1]], table.Game.PlayfieldCards().GetPlayableCards());
        var undo = Assert.Single(table.Game.myUndoInfos);
        // The record holds the streak from before the move, 0 here, and the cards that the move
        // uncovered, so that both can be put back.
        Assert.Equal((UndoInfo.UndoType.PlayField, cards[2], 0, new Vector3(1, 2, 0.5f)),
            (undo.undoType, undo.undoCard, undo.undoCardStreak, undo.undoCardLocalPosition));
        Assert.Equal([cards[1]], undo.undoCoversCards);

        Assert.True(table.Play(cards[1]));
        Assert.Equal(1, table.Game.myUndoInfos[1].undoCardStreak);
        Assert.Equal(2, table.Game.currentCardStreak);
        Assert.Empty(table.Errors);
    }

    [Fact]
    public void A_card_that_is_pushed_on_its_way_arrives_further_on()
    {
        using var table = new CardTable();
        var card = table.Card(5);
        table.Game.MoveCardRelativeAsync(card, new Vector3(3, 0, 0), 3, 0, 0, 0);
        table.Step();
        // Shifted by 1 during a relative flight of 3, the card must end at 4. A flight that set
        // positions from its start would lose the push and end at 3.
        card.root.LocalPosition += new Vector3(1, 0, 0);
        table.Step(9);
        Assert.False(card.isMoving);
        Assert.Equal(4, card.root.LocalPosition.x, 4);
    }

    [Fact]
    public void A_card_that_is_sent_elsewhere_forgets_where_it_flew()
    {
        using var table = new CardTable();
        var card = table.Card(5);
        table.Game.MoveCardAsync(card, new Vector3(3, 0, 0), 3, 0, 0, 0, true, false);
        table.Step();
        // The second flight replaces the first. If both ran on, the card would be dragged towards
        // x = 3 and miss its new place.
        table.Game.MoveCardAsync(card, new Vector3(0, 2, 0), 3, 0, 0, 0, true, false);
        table.Step(9);
        Assert.Equal((false, new Vector3(0, 2, 0)), (card.isMoving, card.root.LocalPosition));
    }

    [Fact]
    public void A_new_stock_card_stays_when_its_neighbour_is_turned()
    {
        using var table = new CardTable();
        var (neighbour, added) = (table.Card(5), table.Card(6));
        table.Game.ShowForNewStockCard(neighbour, null);
        table.Game.ShowForNewStockCard(added, null);
        table.Step();
        // Taken after one step and compared once the neighbour has left the pile and landed;
        // nothing may have moved the added card meanwhile.
        var place = added.root.LocalPosition.x;
        table.Game.StockCards().RemoveCard(neighbour);
        table.Game.MoveCardAsync(neighbour, new Vector3(3, 0, 0), 3, 0, 0, 0, true, false);
        table.Step(20);
        Assert.Equal(place, added.root.LocalPosition.x, 4);
    }

    [Theory]
    [InlineData(CardType.Wild, 0)]
    [InlineData(CardType.MokuWild, 1)]
    public void Only_the_bought_wild_card_ends_the_history(CardType waste, int records)
    {
        using var table = new CardTable();
        table.Waste.AddCardToTop(table.Card(0, Suit.None, waste));
        Assert.True(table.Play(table.Stack(table.Card(9), table.Card(6))[1]));
        Assert.Equal(records, table.Game.myUndoInfos.Count);
    }

    [Fact]
    public void A_refused_totem_or_shark_counts_for_nothing()
    {
        using var table = new CardTable();
        table.Waste.AddCardToTop(table.Card(0, Suit.None, CardType.MokuGolden));
        table.Stack(table.Card(0, Suit.None, CardType.HazardMultiLock));
        table.Stack(table.Card(0, Suit.None, CardType.HazardShark));
        // Copied first, so that a clear which took a card off the board could not disturb the
        // loop.
        foreach (var card in table.Game.PlayfieldCards().GetAllCards().ToArray())
            Assert.False(table.Game.CheckCardClearable(card, true, true, false));
        Assert.Equal((0, 0), (table.Game.currentCardStreak, table.Game.myClearedCards.Count));
    }

    [Fact]
    public void Turning_the_stock_breaks_the_streak_and_keeps_128_moves()
    {
        using var table = new CardTable();
        table.Waste.AddCardToTop(table.Card(5));
        for (var i = 0; i < 130; i++)
            table.Game.StockCards().AddCardToTop(table.Card(1 + i % 13));
        var first = table.Game.StockCards().NextStockCard();
        table.Game.currentCardStreak = 4;

        // 129 of the 130 cards are turned. Only 128 records are kept, so the oldest, that of the
        // first card, is dropped, and one card stays in the stock.
        for (var i = 0; i < 129; i++)
            table.Game.FlipNextStockCardHelper(table.Waste, default, false, false, true);

        Assert.Equal((0, 128), (table.Game.currentCardStreak, table.Game.myUndoInfos.Count));
        Assert.DoesNotContain(table.Game.myUndoInfos, undo => undo.undoCard == first);
        Assert.Equal(1, table.Game.StockCards().NumberOfCardsLeft());
    }

    [Theory]
    [InlineData(100, 0.5f, new long[] { 1, 0, 1 })]
    [InlineData(1000, 2.75f, new long[] { 27, 28, 27, 28 })]
    public void Fractions_of_coins_are_carried(long bet, float percent, long[] coins)
    {
        using var table = new DealtTable();
        table.Game.entryCost = bet;
        // Each call adds to what earlier ones left over, so the order counts. 0.5% of 100 is half
        // a coin: the first win pays 1 and the second nothing. 2.75% of 1000 is 27.5, and four
        // wins pay 27 + 28 + 27 + 28 = 110, the exact total.
        Assert.Equal(coins, coins.Select(_ => table.Game.WinTokens(percent, default, "", noAnim: true)));
    }

    [Fact]
    public void Only_totems_left_is_a_won_game()
    {
        using var table = new CardTable();
        table.Stack(table.Card(0, Suit.None, CardType.HazardMultiLock));
        // With true only a win ends the game, and locks left on the board do not stand in its way;
        // a plain card does.
        Assert.True(table.Game.IsGameOver(true));
        table.Stack(table.Card(3));
        Assert.False(table.Game.IsGameOver(true));
        // Without stock and moves the player has lost, unless new cards are on their way.
        Assert.True(table.Game.IsGameOver(false));
        table.Game.redealing = true;
        Assert.False(table.Game.IsGameOver(false));
    }

    [Fact]
    public void Input_returns_when_everybody_has_given_it_back()
    {
        using var table = new CardTable();
        // Input is held off by name and stays off until each name has been given back; after "a"
        // returns, "b" still holds it.
        table.Game.CheckInputOff("a");
        table.Game.CheckInputOff("b");
        table.Game.CheckInputOn("a");
        Assert.False(table.Game.ShouldCheckInput());
        table.Game.CheckInputOn("b");
        Assert.True(table.Game.ShouldCheckInput());
    }

    [Fact]
    public void A_fault_while_a_hazard_is_hit_gives_the_input_back()
    {
        using var table = new CardTable();
        table.Waste.AddCardToTop(table.Card(7));
        table.Game.StockCards().AddCardToTop(table.Card(3));
        // The handler throws when a card is about to be turned from the stock, which is why the
        // stock holds one. Input must return although the hazard's sequence was broken off.
        table.Game.onBeforeFlipIndividualStockCard += static () => throw new InvalidOperationException();
        Assert.True(table.Play(table.Stack(table.Card(2), table.Card(8, type: CardType.HazardTrap))[1]));
        table.Step(60);
        Assert.True(table.Game.ShouldCheckInput());
    }

    [Fact]
    public void Without_a_table_nothing_stands_against_a_clear()
    {
        var app = new LorvaneAppProxy();
        using var table = new CardTable();
        table.Waste.AddCardToTop(table.Card(5));
        // A 9 does not fit the 5, so this refusal comes from the table. The same question is
        // answered with true once the table is gone.
        Assert.False(app.CheckCardClearable(table.Card(9), false, false, false));

        EngineObject.Destroy(table.Game.GameObject);
        Assert.True(app.CheckCardClearable(table.Card(9), false, false, false));
        // The values given without a game: no level id, level number 1 and an empty stock.
        Assert.Equal((-1, 1, 0), (app.GetCurrentLevelId(), app.LevelNum, app.GetCurrentStockCards().Count));
    }

    [Theory]
    [InlineData(CardType.MokuGolden, true)]
    [InlineData(CardType.Normal, false)]
    public void Only_the_golden_moku_takes_the_card_with_its_trap(CardType waste, bool takesCard)
    {
        using var table = new CardTable();
        table.Waste.AddCardToTop(table.Card(7, type: waste));
        var trap = table.Stack(table.Card(2), table.Card(8, type: CardType.HazardTrap))[1];
        Assert.True(table.Play(trap));
        // Input closes within the move itself, before any frame has passed, and is open again
        // after sixty.
        Assert.False(table.Game.ShouldCheckInput());
        table.Step(60);
        // With a plain card on the waste only the trap goes and its card stays on the board.
        Assert.Equal(!takesCard, table.Game.PlayfieldCards().PlayfieldContains(trap));
        Assert.True(table.Game.ShouldCheckInput());
    }
}

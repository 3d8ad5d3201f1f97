/*
 * Tests undo on a dealt table and the prices of undo and extra cards. The undo tests compare the
 * table before a move with the table after taking that move back, and step it in between so that
 * movements come to rest. The price test only sets an entry cost and works with the cost services
 * and the player's coins. Each case gets its own table.
 */
namespace Tests.Game;

/// <summary>Moves that are taken back, and what help costs in a game.</summary>
public sealed class UndoTests : IDisposable
{
    private readonly DealtTable table = new();

    public void Dispose() => table.Dispose();

    [Fact]
    public void EachUndoBringsBackTheTableAndTheCoins()
    {
        table.Deal(DealtTable.Level(1));
        // Holds the table at the start and after each of the three runs. The stock card flipped
        // later is not noted, since the first undo must lead back to the last entry.
        List<string> before = [Describe()];
        for (var i = 0; i < 3; i++)
        {
            table.PlayRun(1);
            table.StepFor(4);
            before.Add(Describe());
        }
        table.Game.FlipNextStockCard(false, false);
        table.StepFor(4);

        // Four moves are undone against four entries, from the newest to the oldest. Afterwards no
        // undo information may be left.
        for (var i = before.Count - 1; i >= 0; i--)
        {
            Services.Of<IUndoAction>().Execute();
            table.StepUntil(static () => !Services.Of<IUndoAction>().IsUndoing);
            table.StepFor(4);
            Assert.Equal(before[i], Describe());
        }
        Assert.Empty(table.Game.myUndoInfos);
        table.AssertNoErrors();
    }

    /// <summary>As what lies below the cards of the beach bar.</summary>
    [Fact]
    public void WhatHasNoFaceIsCoveredAgainWithoutAComplaint()
    {
        table.Deal(DealtTable.Level(1));
        var top = table.Game.PlayfieldCards().GetPlayableCards().ToArray().First(static card => card.cardsCoveredByThisCard.Count > 0);
        var below = top.cardsCoveredByThisCard[0];
        // Leaves the chosen card as the only cover, so that clearing it uncovers the one below and
        // the undo has to cover it again.
        below.cardsCoveringThisCard.Clear();
        below.cardsCoveringThisCard.Add(top);
        (below.cardType, below.animPlayer) = (Card.CardType.MokuBarFruit, null);
        // One above the top of the waste pile makes the card a legal move, whatever was dealt.
        top.faceValue = Card.IncreaseFaceValue(table.Game.WastePileCards().TopWasteCard()!.faceValue);
        Assert.True(table.Game.CheckCardClearable(top, true, false, false));
        table.StepFor(4);

        Services.Of<IUndoAction>().Execute();
        table.StepFor(4);
        Assert.Equal([top], below.cardsCoveringThisCard);
        table.AssertNoErrors();
    }

    /// <summary>Prices grow with each purchase for coins, and not with those paid by an item.</summary>
    [Fact]
    public void HelpGetsDearerWithEachPurchase()
    {
        table.Game.entryCost = 1000;
        var (undo, cards, uses) = (Services.Of<IUndoCost>(), Services.Of<IMoreCardsCost>(), Services.Of<ISolitaireFeatureCounter>());
        // Adds the difference to the present balance, so the test starts with exactly 20,000
        // coins.
        PlayerData.GetPlayerData().NO_ANALYTIC_ChangeCoins(20_000 - PlayerData.GetPlayerData().GetCoins(), false, false, false);
        List<(long, long)> prices = [];
        for (var i = 0; i < 3; i++)
        {
            // Prices are read before paying, because each payment raises the next one: undo by 250
            // and cards by 1000. Together the three rounds cost 1500 + 7500 = 9000.
            prices.Add((undo.GetCoinCost(true), cards.GetCoinCost().PriceToCharge()));
            undo.PayCost();
            cards.PayCost();
        }
        Assert.Equal([(250, 1500), (500, 2500), (750, 3500)], prices);
        Assert.Equal(20_000 - 9_000, PlayerData.GetPlayerData().GetCoins());

        StoreInventory.Inst.ApplyUndoItemDelta(1, "test", false);
        undo.PayCost();
        // The undo paid by an item leaves the price at 1000, the fourth step of the row, and is
        // counted apart.
        Assert.Equal((1000, 1), (undo.GetCoinCost(true), uses.GetCount(CountableSolitaireFeature.UNDO_FROM_ITEM)));
        Assert.Equal(11_000, PlayerData.GetPlayerData().GetCoins());
    }

    /// <summary>
    /// Playfield cards are sorted by name, so their order in the collection does not matter. Stock
    /// and waste keep their order, because there it is part of what an undo must restore.
    /// </summary>
    private string Describe()
    {
        var game = table.Game;
        var board = game.PlayfieldCards();
        return string.Join('\n', Names(board.GetAllCards().OrderBy(static card => card.GameObject.Name, StringComparer.Ordinal)),
            Names(board.GetPlayableCards().OrderBy(static card => card.GameObject.Name, StringComparer.Ordinal)), Names(game.StockCards().GetCards()),
            Names(game.WastePileCards().GetCards()), game.currentCardStreak, game.meterCardStreak, game.streakBonus, PlayerData.GetPlayerData().GetCoins());
    }

    private static string Names(IEnumerable<Card> cards) => string.Join(' ', cards.Select(static card => card.GameObject.Name));
}

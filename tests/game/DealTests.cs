/*
 * Plays the game on a DealtTable, from the deal through touches and held cards to a second game on
 * the same table. Game time goes on only when a test steps the table, so whatever takes time is
 * awaited with StepUntil, StepFor or TimeUntil. Each test has its own table and must dispose of
 * it, because the table changes static state and shared configuration that the next test reads.
 */
namespace Tests.Game;

/// <summary>From a level to a table that can be played.</summary>
public class DealTests
{
    [Fact]
    public void AStockOfTwelveGivesElevenTurns()
    {
        using var table = new DealtTable();
        var level = LevelFiles.Load("main/PlayV0001")!;
        level.stockCardCount = 12;
        table.Deal(level);

        table.AssertNoErrors();
        // One of the twelve stock cards opens the waste, which leaves eleven to turn.
        Assert.Equal((1, 11), (table.Game.WastePileCards().NumberOfCardsLeft(), table.Game.StockCards().NumberOfCardsLeft()));
        Assert.True(table.Game.ShouldCheckInput());
    }

    /// <summary>Thirty cards come at ease and ten fast; the first is turned up a little after the last has come.</summary>
    [Fact]
    public void AFullTableIsLaidInTwoSeconds()
    {
        using var table = new DealtTable();
        var level = LevelFiles.Load("main/PlayV0001")!;
        // Ten columns and four rows: the division i / 10 drops the remainder, so card 39 lies at x
        // 5.4 and y 3.
        level.cardData = [.. Enumerable.Range(0, 40).Select(static i => new PlayfieldData.CardData { cardPos = new Vector3(i % 10 * 0.6f, i / 10, 0.1f) })];
        // Deal would return only when dealing is over, too late to measure it, so its steps are
        // made here without the wait.
        table.MakeCards();
        table.Game.PrepareDealThenDeal(level);
        var cards = table.Game.PlayfieldCards().GetAllCards();

        // The second time starts where the first ends, so card 0 turns up about 2.4 seconds after
        // the start. TimeUntil steps by 0.01 seconds, which makes the tolerance three frames.
        Assert.Equal(1.8f, table.TimeUntil(() => cards[39].visible), 0.03f);
        Assert.Equal(0.6f, table.TimeUntil(() => cards[0].faceUp), 0.03f);
    }

    [Fact]
    public void TouchesCountOnlyWhenNobodyHasSwitchedThemOff()
    {
        using var table = new DealtTable();
        table.Deal(DealtTable.Level(1));
        var stock = table.Game.StockCards().NumberOfCardsLeft();
        // The screen point is worked out once and used for later stock cards too, so they have to
        // lie under the same point.
        var touch = table.TouchOn(table.Game.StockCards().NextStockCard()!);

        table.Game.CheckInputOff("test");
        Assert.False(table.Game.CheckInput(touch));
        Assert.Equal(stock, table.Game.StockCards().NumberOfCardsLeft());

        table.Game.CheckInputOn("test");
        // No step lies between these two touches, so only one of them may draw a card.
        table.Game.CheckInput(touch);
        table.Game.CheckInput(touch);
        Assert.Equal(stock - 1, table.Game.StockCards().NumberOfCardsLeft());
        table.Step(1);
        table.Step(1);
        table.Game.CheckInput(touch);
        Assert.Equal(stock - 2, table.Game.StockCards().NumberOfCardsLeft());

        // Only the return value is checked during the pause, which ends with this statement.
        using (PauseManager.Inst.Pause())
            Assert.True(table.Game.CheckInput(touch));
    }

    /// <summary>The last card still flies, and the end waits for what tells of it.</summary>
    [Fact]
    public void AGameThatIsCountedTakesNoTouches()
    {
        using var table = new DealtTable();
        table.Deal(DealtTable.Level(1));
        var (stock, touch) = (table.Game.StockCards().NumberOfCardsLeft(), table.TouchOn(table.Game.StockCards().NextStockCard()!));
        // PlayRun clears a card without stepping the table, so the card is still on its way when
        // the game is marked as over.
        table.PlayRun(1);
        Assert.True(table.Game.IsCardInMotion());
        table.Game.isInGame = false;
        table.Game.CheckInput(touch);
        // A draw could also come late, so the stock is counted only after two more seconds.
        table.StepFor(2);
        Assert.Equal(stock, table.Game.StockCards().NumberOfCardsLeft());
        table.AssertNoErrors();
    }

    /// <summary>The player may ask for the way out before the last of the deal is done.</summary>
    [Fact]
    public void WhatIsOpenedEarlyHoldsTheTableUntilItCloses()
    {
        using var table = new DealtTable();
        new GameObject("Dialogs").AddComponent<UIEventModalStack>();
        table.MakeCards();
        table.Game.isInGame = true;
        table.Game.PrepareDealThenDeal(DealtTable.Level(40));
        // The dialog has to open between the start of play and the end of dealing. Deal waits for
        // both and would miss that gap.
        table.StepUntil(() => table.Game.isPlayingGame);
        var dialog = new ModalHold(new GameObject("Dialog").Transform, "");
        table.StepUntil(() => !table.Game.dealing);
        Assert.False(table.Game.ShouldCheckInput());
        // No step follows the release, so input has to be open again at once.
        dialog.Release();
        table.AssertGoesOn();
    }

    /// <summary>The held card and the top of the waste change places; an empty waste gets a card at once.</summary>
    [Fact]
    public void AHeldCardComesBack()
    {
        using var table = new DealtTable();
        table.Deal(DealtTable.Level(1));
        var first = table.Game.WastePileCards().TopWasteCard();

        // The first hold moves the waste card away and a new card takes its place; only the second
        // hold is an exchange.
        var holding = table.Game.HoldCard()!;
        table.StepUntil(() => holding.IsDone);
        Assert.Same(first, table.Game.myHoldCard);
        Assert.Equal(1, table.Game.WastePileCards().NumberOfCardsLeft());
        var second = table.Game.WastePileCards().TopWasteCard();

        holding = table.Game.HoldCard()!;
        table.StepUntil(() => holding.IsDone);
        Assert.Same(first, table.Game.WastePileCards().TopWasteCard());
        Assert.Same(second, table.Game.myHoldCard);
        table.AssertNoErrors();
    }

    [Fact]
    public void TheNextGameKnowsNothingOfTheLast()
    {
        using var table = new DealtTable();
        // A whole game is played first, so that streak, undo steps and changed cards are there to
        // be left behind.
        new Robot(table).Play(DealtTable.Level(3));
        table.Deal(DealtTable.Level(1));

        var game = table.Game;
        Assert.Equal((0L, 0, 0, 1), (game.streakBonus, game.currentCardStreak, game.myUndoInfos.Count, game.WastePileCards().NumberOfCardsLeft()));
        // A card may have been turned, hidden or made a bonus card in the first game; its number
        // and the size of its shadow must be back as well.
        Assert.All(game.PlayfieldCards().GetPlayableCards().ToArray(), static card =>
            Assert.True(card is { faceUp: true, visible: true, bonusCard: false, numberRendererGO.ActiveSelf: true, shadowGO.Transform.LocalScale.x: 1 }));
        table.AssertNoErrors();
    }
}

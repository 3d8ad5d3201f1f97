public sealed class UndoStockCard : UndoCard
{
    /// <summary>Keeps the returning card in front of the stock.</summary>
    private static readonly Vector3 InFront = new(0, 0, -0.004f);

    /// <param name="doubleWastePile">The turn gave a card to each of two piles; the second one has gone back already.</param>
    public void Undo(Card currentUndoCard, int currentUndoIndex, ref CoroutineHandle? undoCardMovingCoro, bool doubleWastePile)
    {
        UndoStockCardHelper(Game.GetMyUndoInfos()[currentUndoIndex], currentUndoCard, Game.WastePileCards(), false, ref undoCardMovingCoro);
        GoOnWithStock(doubleWastePile ? 2 : 1);
    }

    /// <summary>The pile had got its only card from the stock.</summary>
    public static void UndoRefill(UndoInfo undoInfo, WastePileCards pile, bool isSecondPile)
    {
        CoroutineHandle? moving = null;
        UndoStockCardHelper(undoInfo, undoInfo.turnedCard!, pile, isSecondPile, ref moving);
        GoOnWithStock(1);
    }

    public void UndoDoubleWaste(Card currentUndoCard, int currentUndoIndex, ref CoroutineHandle? undoCardMovingCoro)
    {
        var records = Game.GetMyUndoInfos();
        UndoStockCardHelper(records[currentUndoIndex], currentUndoCard, Game.WastePileTwoCards(), true, ref undoCardMovingCoro);
        records.RemoveAt(currentUndoIndex);
        Game.SortWastePile(Game.WastePileTwoCards(), Game.GetPlayField().wastePileTwoPosition);
    }

    private static void GoOnWithStock(int cardsOfOneTurn)
    {
        if (Game.StockCards().NumberOfCardsLeft() == cardsOfOneTurn && LorvaneHUD.Inst is { } hud && hud.Exists())
            hud.HideEndGameButton();
        Game.UpdateLastStockFlickTime();
    }

    private static void UndoStockCardHelper(UndoInfo undoInfo, Card card, WastePileCards wastePileCards, bool doubleWastePile,
        ref CoroutineHandle? undoCardMovingCoro)
    {
        var (game, stock) = (Game, Game.StockCards());
        wastePileCards.RemoveCard(card);
        game.moveCardCoro = game.MoveCardAsync(card, undoInfo.undoCardLocalPosition + InFront, 3, -0.75f, 0, 0, true, false);
        card.FlipFromStockReverse();
        Lorvane.SortBy(card, card.root);
        DisplayTopCardUndo(doubleWastePile);
        RestoreStreak(undoInfo);

        undoCardMovingCoro = null;
        foreach (var waiting in stock.GetCards())
            undoCardMovingCoro = game.MoveCardRelativeAsync(waiting, new Vector3(-game.GetPlayField().stockStaggerX, 0, 0), 20, 0, 0, 0);
        stock.Add(card);
        game.TellOfUndoneStockCard();
    }
}

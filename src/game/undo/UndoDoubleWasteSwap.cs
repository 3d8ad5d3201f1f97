public sealed class UndoDoubleWasteSwap : UndoCard
{
    public void Undo(Card currentUndoCard, int currentUndoIndex, ref CoroutineHandle? undoCardMovingCoro)
    {
        var (game, table) = (Game, Game.GetPlayField());
        var main = (Pile: game.WastePileCards(), Position: table.wastePilePosition);
        var second = (Pile: game.WastePileTwoCards(), Position: table.wastePileTwoPosition);
        var record = game.GetMyUndoInfos()[currentUndoIndex];
        var (to, from) = record.doubleWastePile ? (main, second) : (second, main);

        if (record.turnedCard.Exists() && to.Pile.AreNotEmpty() && to.Pile.TopWasteCard() == record.turnedCard)
            UndoStockCard.UndoRefill(record, to.Pile, !record.doubleWastePile);
        else if (to.Pile.AreNotEmpty() && to.Pile.TopWasteCard() is { } top)
        {
            if (top.cardType == Card.CardType.MokuGolden)
                top.PlayMokuGoldenDisplay(null, null);
            top.FaceUpSlideBackThenHide();
        }
        to.Pile.AddCardToTop(currentUndoCard);
        from.Pile.RemoveCard(currentUndoCard);
        if (from.Pile.AreNotEmpty())
            from.Pile.TopWasteCard()?.FaceUpSlideBackThenHideReverse();

        undoCardMovingCoro = game.MoveCardAsync(currentUndoCard, to.Position, 3, -0.5f, 0, 0, true, false);
        game.SortWastePile(to.Pile, to.Position);
        // Both piles are laid out, and the game remembers one layout at a time.
        UpdateMgr.Inst.StartSequence(game.DoSortWastePile(from.Pile, from.Position));
    }
}

public sealed class UndoPlayFieldCard : UndoCard
{
    public void Undo(Card currentUndoCard, int currentUndoIndex, ref CoroutineHandle? undoCardMovingCoro)
    {
        var (game, card) = (Game, currentUndoCard);
        var record = game.GetMyUndoInfos()[currentUndoIndex];
        game.hazardFlyingService.UndoPlayFieldCard(card);
        game.AddCardToMyPlayField(card, true);
        (record.doubleWastePile ? game.WastePileTwoCards() : game.WastePileCards()).RemoveCard(card);

        undoCardMovingCoro = game.MoveCardAsync(card, record.undoCardLocalPosition, 3, -0.75f, 1.5f, record.undoCardLocalRotationZ, true, false);
        card.PlayPeakToWasteAnim(-record.undoXDiff, true);
        DisplayTopCardUndo(record.doubleWastePile);
        CoverAgain(card);
        Services.Of<IHiddenRewardManager>().CardUndone(card);

        // The bar's cards bring none.
        if (record.undoTokensAdded != 0)
            PlayerData.GetPlayerData().NO_ANALYTIC_ChangeCoins(-record.undoTokensAdded, false, true, true);
        game.ModifyStreakBonus(-record.undoTokensAdded);
        RestoreStreak(record);
    }

    private static void CoverAgain(Card card)
    {
        var covered = card.cardsCoveredByThisCard;
        for (var i = 0; i < covered.Count; i++)
        {
            // What lies below the cards of the bar has no face to turn.
            if (covered[i].cardType.IsNonInterative())
                covered[i].faceUp = false;
            else if (covered[i].cardsCoveringThisCard.Count == 0 && covered[i].faceUp)
                covered[i].FlipToFaceDown();
            covered[i].cardsCoveringThisCard.Add(card);
            Game.PlayfieldCards().GetPlayableCards().Remove(covered[i]);
        }
    }
}

/// <summary>Puts cards, piles, streaks and coins back as they were before one kind of move.</summary>
public abstract class UndoCard
{
    protected static Lorvane Game => Lorvane.Inst!;

    /// <summary>The card that the move had covered shows again.</summary>
    protected static void DisplayTopCardUndo(bool doubleWastePile)
    {
        var pile = doubleWastePile ? Game.WastePileTwoCards() : Game.WastePileCards();
        if (Game.WastePileCards().AreEmpty() || pile.AreEmpty() || pile.TopWasteCard() is not { } top)
            return;
        if (top.cardType == Card.CardType.MokuGolden)
            top.PlayMokuGoldenDisplay(null, null);
        else
            top.FaceUpSlideBackThenHideReverse();
    }

    protected static void RestoreStreak(UndoInfo record)
    {
        Game.currentCardStreak = record.undoCardStreak;
        Game.SetMeterCardStreak(record.undoCardStreakMeter);
    }
}

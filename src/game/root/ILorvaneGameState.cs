/// <summary>The board as dealers, simulations and boosters read it.</summary>
public interface ILorvaneGameState
{
    IReadOnlyList<ICard> GetCurrentLevelPlayFieldCards();

    IReadOnlyList<ICard> GetCurrentFaceUpPlayfieldCards();

    /// <summary>The cards that a board card may now be played on. Entries may be empty.</summary>
    IReadOnlyList<ICard?> GetCurrentFaceUpWasteOrHoldCards();

    /// <summary>The next card to be turned comes last.</summary>
    IReadOnlyList<ICard> GetCurrentStockCards();

    /// <summary>Each from the bottom up.</summary>
    IReadOnlyList<ICard>[] GetCurrentWastePiles(bool countHoldCardAsAdditionalWasteSpotForSimulation);

    int CurrentStreakCardCount();

    bool IsMatchableNumberedCardFaceUpOnWasteOrHold();

    bool IsBoomerangActiveForCurrentLorvaneLevel { get; }
}

public static class ILorvaneGameStateExtensions
{
    public static int GetStockCardsCount(this ILorvaneGameState game) => game.GetCurrentStockCards().Count;

    public static int MyPFCardsCount(this ILorvaneGameState game) => game.GetCurrentLevelPlayFieldCards().Count;

    public static int GetStockAndWasteTopCardCount(this ILorvaneGameState game) =>
        game.GetStockCardsCount() + game.GetCurrentFaceUpWasteOrHoldCards().Count(card => card is not null);
}

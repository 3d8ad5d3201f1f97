/*
 * Answers questions about the end of a game and keeps two flags for it. The questions about
 * winning, game type and score return fixed values, and the methods that return a handle give
 * null. The flags for the entry cost and the seasonal doubler hold state: their setters store a
 * value and their getters read it back.
 */
using System.Collections;

/// <summary>The end of a game: clearing the table, reports and results.</summary>
[NotBuilt("end of the game")]
public partial class Lorvane
{
    public CoroutineHandle? ClearPlayfield() => null;

    public void ClearPlayfieldNoAnim()
    {
    }

    public bool ShouldSkipWinSequence() => false;

    public bool AllowToSkipWinSequence() => false;

    /// <summary>
    /// An iterator that ends at its first step, so a sequence can wait for it and carries on at
    /// once.
    /// </summary>
    public IEnumerator DoGameEnded(bool isLastCardClearedFromBoomerang, bool isOutOfTime)
    {
        yield break;
    }

    public bool WonGame() => false;

    public bool IsAtEndOfGame() => false;

    public bool IsEndOfGameNewWin() => false;

    public int GetClubSeasonalEventScore() => 0;

    public int GetClubSeasonalEventClubPointsEarned() => 0;

    public bool IsBingoInfoBubbleShowing() => false;

    public bool IsActiveGameTypeEndOfWorld() => false;

    public bool IsActiveGameTypeDadideZevuz() => false;

    public bool IsActiveGameTypeMokuBar() => false;

    public void SetLevelTimer(PlayfieldData pfData)
    {
    }

    /// <summary>
    /// Returns 0 whatever the delta and leaves currentResultsTime alone.
    /// </summary>
    public float AddGameTime(float delta) => 0;

    public CoroutineHandle? AskPlayerToRateTheGame(int currentLevelId) => null;

    public void HideGameOverHudIfShowing()
    {
    }

    public void EnableMoreCardsGroupIfShowing()
    {
    }

    /// <summary>
    /// May be null. The level timer reaches its display through GetGameHud instead.
    /// </summary>
    public IGameHUD? GetGameHUD() => null;

    public bool ClubCompetitionMode() => false;

    public Card? LastCardClearedClicked() => null;

    public bool IsGameEntryCostPaid() => isGameEntryCostPaid;

    /// <summary>
    /// Stores what the caller says and checks no payment itself.
    /// </summary>
    public void SetGameEntryCostPaidState(bool isPaid) => isGameEntryCostPaid = isPaid;

    public void SetClubSeasonalEventDoublerState(bool isActive) => isClubSeasonalEventDoublerActive = isActive;

    public bool IsClubSeasonalEventDoubleActive() => isClubSeasonalEventDoublerActive;

    public IStockCardsAnalyticHelper StockCardsAnalyticHelper() => Neutral.Of<IStockCardsAnalyticHelper>();

    public ICardAnalyticHelper CardAnalyticHelper() => Neutral.Of<ICardAnalyticHelper>();
}

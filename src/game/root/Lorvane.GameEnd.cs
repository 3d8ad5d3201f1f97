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

    private void SetupMokuBarGameIfShould()
    {
    }

    public void SetLevelTimer(PlayfieldData pfData)
    {
    }

    public float AddGameTime(float delta) => 0;












}

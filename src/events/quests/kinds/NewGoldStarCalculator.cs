/// <summary>Counts the gold stars of a game that the level's record doesn't hold yet.</summary>
public static partial class NewGoldStarCalculator
{
    public static int GetNewGoldStarsEarned(LevelStatusData levelStatus, bool didWin, bool didWinNewLevel, bool wasStreakStarAcheived,
        bool wasSpeedStarAcheived)
    {
        if (!didWin)
            return 0;
        return (didWinNewLevel ? 1 : 0) + (wasStreakStarAcheived && !levelStatus.streaked ? 1 : 0) +
            (wasSpeedStarAcheived && !levelStatus.speeded ? 1 : 0);
    }
}

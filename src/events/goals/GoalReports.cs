[NotBuilt]
public partial class GoalPlayGamesData
{
    /// <summary>
    /// The body is empty, so a call returns at once and leaves goals as they are.
    /// </summary>
    public static void ReportProgress()
    {
    }
}

[NotBuilt]
public partial class GoalWinGamesData
{
    public static void ReportProgress()
    {
    }
}

[NotBuilt]
public partial class GoalCompleteGamesData
{
    public static void ReportProgress()
    {
    }
}

[NotBuilt]
public partial class GoalStreakStarData
{
    public static void ReportProgress()
    {
    }
}

[NotBuilt]
public partial class GoalSanctuaryStreakStarData
{
    public static void ReportProgress()
    {
    }
}

[NotBuilt]
public partial class GoalTimeStarData
{
    public static void ReportProgress()
    {
    }
}

[NotBuilt]
public partial class GoalSanctuaryTimeStarData
{
    public static void ReportProgress()
    {
    }
}

[NotBuilt]
public partial class GoalWinStreakData
{
    /// <summary>
    /// Neither argument is read, so a won and a lost game come to the same: nothing is recorded.
    /// </summary>
    public static void ReportProgress(bool won, bool didWinNewLevel)
    {
    }
}

[NotBuilt]
public partial class GoalSurplusStockCardsData
{
    public static void ReportProgress(int surplusCards)
    {
    }
}

[NotBuilt]
public partial class GoalCollectCoinsData
{
    /// <summary>
    /// Takes a long where the red star, tribute and club point reports take an int. An int passed
    /// here widens by itself, and the amount is not read.
    /// </summary>
    public static void ReportProgress(long coins)
    {
    }
}

[NotBuilt]
public partial class GoalCollectRedStarsData
{
    public static void ReportProgress(int redStars)
    {
    }
}

[NotBuilt]
public partial class GoalCollectTributeData
{
    public static void ReportProgress(int tributesCollected)
    {
    }
}

[NotBuilt]
public partial class GoalCollectClubPointsData
{
    public static void ReportProgress(int pointsCollected)
    {
    }
}

[NotBuilt]
public partial class GoalAllStarData
{
    /// <summary>
    /// Called CheckProgress and without an amount, unlike the reports above that are handed a
    /// number; a call has no effect.
    /// </summary>
    public static void CheckProgress()
    {
    }
}

[NotBuilt]
public partial class GoalClearCardNumberData
{
    /// <summary>
    /// Is told neither a card nor a result, and a call has no effect.
    /// </summary>
    public static void GameEnded()
    {
    }
}

[NotBuilt]
public partial class GoalClearSuitData
{
    public static void GameEnded()
    {
    }
}

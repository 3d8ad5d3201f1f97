public interface IGenericLeaderboardProgressManager
{
    void SpecialEventProgressReported(GoalSpecialEventData.ProgressType pType, int progressDelta);
}

/// <summary>Hears of all that the player achieves, and sends what counts on the season's board.</summary>
public sealed class GenericLeaderboardProgressManager(ILorvaneApp app, IEndOfWorldLeaderboardManager boards, ILocalGenericLeaderboardDataManager localData,
    IAddScoreToGenericLeaderboard addScore) : IGenericLeaderboardProgressManager
{
    public void SpecialEventProgressReported(GoalSpecialEventData.ProgressType pType, int progressDelta)
    {
        if (boards.GetRunningBoard() is not { } board || !boards.DoesCount(pType, app.ActiveGameType))
            return;
        localData.AddScoreAndRemoveOldScores(Guid.NewGuid().ToString(), board, progressDelta);
        addScore.SendPlayerRequestWithLocalData(board, null);
    }
}

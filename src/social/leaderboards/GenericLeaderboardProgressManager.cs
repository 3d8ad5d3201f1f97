public interface IGenericLeaderboardProgressManager
{
    void SpecialEventProgressReported(GoalSpecialEventData.ProgressType pType, int progressDelta);

    /// <summary>Points that an earlier run couldn't send: the season may end before the player wins again.</summary>
    void SendWhatWaits();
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

    public void SendWhatWaits() => SendRest(int.MaxValue);

    /// <summary>One request after another, for as long as they leave less to send.</summary>
    private void SendRest(int before)
    {
        if (boards.GetRunningBoard() is { } board && localData.GetScores(board.LeaderboardId, board.EventId, before).Count is > 0 and var waiting && waiting < before)
            addScore.SendPlayerRequestWithLocalData(board, _ => SendRest(waiting));
    }
}

public interface IClubCompetitionGameScoreService
{
    void SaveShovels(bool wasCompletionStarEarned, bool wasStreakStarEarned, bool wasSpeedStarEarned);

    /// <param name="callback">Hears whether the player plays on.</param>
    void ShowGameEndWarningMessage(Action<bool>? callback);
}

/// <summary>Each star of a game is a shovel.</summary>
public sealed class ClubCompetitionGameScoreService(IClubCompetitionUIManager competition, IClubCompetitonAnalytics analytics) : IClubCompetitionGameScoreService
{
    public void SaveShovels(bool wasCompletionStarEarned, bool wasStreakStarEarned, bool wasSpeedStarEarned)
    {
        var shovels = new[] { wasCompletionStarEarned, wasStreakStarEarned, wasSpeedStarEarned }.Count(static isEarned => isEarned);
        if (competition.EventInQualificationState())
            competition.PostQualificationResult(shovels);
        else
            competition.PostPlayResult(shovels);
    }

    public void ShowGameEndWarningMessage(Action<bool>? callback)
    {
        var (eventId, groupId) = (competition.GetClubCompetition()?.EventId(), competition.GetClubModel()?.groupId);
        ClubCompetitionLossAversionView.Load(new LossAversionView.LossAversionCfg { desc = Text.Inst.TranslateIfContains("cc_game_end_warning") }, playsOn =>
        {
            if (playsOn)
                analytics.GameEndPromptContinueGame(eventId, groupId);
            else
                analytics.GameEndPromptLoseGame(eventId, groupId);
            callback?.Invoke(playsOn);
        });
        analytics.GameEndPrompt(eventId, groupId);
    }
}

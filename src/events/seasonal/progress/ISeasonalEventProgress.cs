/// <summary>How far the player is in the seasonal event, and what he may do next. "Current" is the event on the screen, or else the active one.</summary>
public interface ISeasonalEventProgress
{
    event Action LastTierClaimedChanged;

    int Progress { get; }

    int LevelsPlayed { get; }

    /// <summary>-1 for none.</summary>
    int LastTierClaimed { get; }

    int PointsThisSessionForAnalytics { get; }

    ISeasonalEventCalendaryEntryConfig? EventCurrentlyPlaying { get; set; }

    void IncrementLevelsPlayed();

    void IncrementLastTierClaimedLocally();

    void AddToProgress(int points);

    void SyncStatusModelFromServerOnEventMismatch(string eventId);

    void ResetProgressForNewEvent();

    void SyncStatusModelFromServer();

    bool CanClaimNextReward();

    bool CanEnterGameplay();

    ISeasonalEventProgressingMilestone GetProgressingMilestoneWithIndex(string eventId);

    int GetTotalPointsToLevel(int targetLevel);

    /// <param name="stopAtMax">Whether a milestone that is just reached shows as full, rather than the next one as empty.</param>
    float GetPercentToNextLevelForProgressAmount(int total, bool stopAtMax);

    /// <inheritdoc cref="GetPercentToNextLevelForProgressAmount"/>
    string GetDescriptionForProgressAmount(int total, bool stopAtMax);

    string GetEventIdCurrentlyPlaying();

    bool IsEventComplete();

    bool IsNextMilestoneDifficultyFree();
}

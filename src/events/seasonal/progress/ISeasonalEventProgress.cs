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

    /// <summary>The one that runs, or else the last one: what was reached in it can be collected until the next begins.</summary>
    ISeasonalEventCalendaryEntryConfig? LatestEvent { get; }

    void IncrementLevelsPlayed();

    void IncrementLastTierClaimedLocally();

    void AddToProgress(int points);

    void SyncStatusModelFromServerOnEventMismatch(string eventId);

    void ResetProgressForNewEvent();

    void SyncStatusModelFromServer();

    bool CanClaimNextReward();

    /// <summary>Whether the event is over and something that was reached in it has not been collected.</summary>
    bool HasPrizeOfPastEvent();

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

public interface IClubSeasonalEventSeasonCreator
{
    IClubSeasonalEventSeason? TryCreateSeason(IClubSeasonalEventManager manager, IClubSeasonalEventDB db);

    /// <summary>The season before, as long as it may still owe the player something; else the empty text.</summary>
    string GetEventIdForRewardPendingSeasonCheck(IClubSeasonalEventManager manager, IClubSeasonalEventDB db);
}

/// <summary>Chooses the season that counts: one that has ended comes first until its rewards are collected.</summary>
public sealed class ClubSeasonalEventSeasonCreator(IClubSeasonalEventClubStatus eventStatus, IClubsCachedDataCenter clubsCachedDataCenter)
    : IClubSeasonalEventSeasonCreator
{
    public IClubSeasonalEventSeason? TryCreateSeason(IClubSeasonalEventManager manager, IClubSeasonalEventDB db)
    {
        // A new season wipes the finds of the one before, and only a member has some to collect.
        if (!clubsCachedDataCenter.IsMyClubTold && GetEndedEventId(manager, db).Length > 0)
            return null;
        var ended = GetEventIdForRewardPendingSeasonCheck(manager, db);
        if (ended.Length > 0)
        {
            if (!eventStatus.HasGottenFinalScoreForExpiredEvent())
            {
                eventStatus.GetClubScoreForExpiredEvent(ended);
                return null;
            }
            if (db.GetMainEventConfig(ended, false) is { } config && db.CreateSeasonFromEventConfig(config) is var season && manager.IsRewardPending(season))
                return season;
        }
        return db.GetActiveEvent() is { } active ? db.CreateSeasonFromEventConfig(active) : null;
    }

    public string GetEventIdForRewardPendingSeasonCheck(IClubSeasonalEventManager manager, IClubSeasonalEventDB db) =>
        clubsCachedDataCenter.IsInClub() ? GetEndedEventId(manager, db) : "";

    private static string GetEndedEventId(IClubSeasonalEventManager manager, IClubSeasonalEventDB db) =>
        manager.TryGetLastKnownEventId() is { Length: > 0 } last && db.GetActiveEvent()?.Id != last ? last : "";
}

public interface IClubSeasonalEventStartupService
{
    void CheckToGetFinalEventScore();
}

/// <summary>Asks early how a season has ended, so that its last rewards can be offered.</summary>
public sealed class ClubSeasonalEventStartupService(IClubSeasonalEventDB eventDb, IClubSeasonalEventManager eventManager,
    IClubSeasonalEventSeasonCreator seasonCreator, IClubSeasonalEventClubStatus eventStatus) : IClubSeasonalEventStartupService
{
    public void CheckToGetFinalEventScore()
    {
        if (eventDb.IsFeatureEnabled() && seasonCreator.GetEventIdForRewardPendingSeasonCheck(eventManager, eventDb) is { Length: > 0 } ended)
            eventStatus.GetClubScoreForExpiredEvent(ended);
    }
}

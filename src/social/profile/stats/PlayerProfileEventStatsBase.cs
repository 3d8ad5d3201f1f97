/// <summary>The numbers of one kind of club event.</summary>
public interface IPlayerProfileEventStats
{
    void MostRecentlyCompleted(string tuid, Action<long?>? callback);

    void LifeTime(string tuid, Action<long?>? callback);

    void SingleEventHighScore(string tuid, Action<long?>? callback);
}

/// <summary>
/// The three numbers differ only in the selector they give to Find; a subclass adds just the kind
/// it stands for.
/// </summary>
public abstract class PlayerProfileEventStatsBase(IPlayerProfileEventDataService dataService, PlayerProfileEventStatsTypesEnum type) : IPlayerProfileEventStats
{
    /// <summary>
    /// A null callback still starts the load, because Find passes on a lambda of its own.
    /// </summary>
    public virtual void MostRecentlyCompleted(string tuid, Action<long?>? callback) => Find(tuid, callback, static stat => stat.mostRecentlyCompleted);

    public virtual void SingleEventHighScore(string tuid, Action<long?>? callback) => Find(tuid, callback, static stat => stat.singleEventHighScore);

    public virtual void LifeTime(string tuid, Action<long?>? callback) => Find(tuid, callback, static stat => stat.lifeTime);

    /// <summary>
    /// Takes the first entry of this kind. Without one the answer is null, while an entry that
    /// holds 0 gives 0: if the list has only a ClubRace entry, ClubCompetition answers null. The
    /// callback runs at once if the stats are cached, otherwise when a load succeeds; a failed load
    /// leaves it waiting.
    /// </summary>
    private void Find(string tuid, Action<long?>? callback, Func<PlayerProfileEventStat, long> number) => dataService.GetEventStats(tuid, stats =>
        callback?.Invoke(stats.Find(stat => stat.type == type) is { } found ? number(found) : null));
}

public sealed class PlayerProfileEventStatsClubCompetition(IPlayerProfileEventDataService dataService)
    : PlayerProfileEventStatsBase(dataService, PlayerProfileEventStatsTypesEnum.ClubCompetition);

public sealed class PlayerProfileEventStatsClubRace(IPlayerProfileEventDataService dataService)
    : PlayerProfileEventStatsBase(dataService, PlayerProfileEventStatsTypesEnum.ClubRace);

public sealed class PlayerProfileEventStatsClubSeasonalEvent(IPlayerProfileEventDataService dataService)
    : PlayerProfileEventStatsBase(dataService, PlayerProfileEventStatsTypesEnum.ClubSeasonalEvent);

public sealed class PlayerProfileEventStatsPerksTributes(IPlayerProfileEventDataService dataService)
    : PlayerProfileEventStatsBase(dataService, PlayerProfileEventStatsTypesEnum.PerksTributes);

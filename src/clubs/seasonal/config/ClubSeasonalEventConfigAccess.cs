/// <summary>
/// Finds the rows that a season names by id in the season's tables. The general, points and level
/// lookups share one helper, which takes the first valid row with the wanted id and logs an error
/// if there is none. The leaderboard lookup walks its table itself, since a season may go without
/// one and bad rows are reported by their place. Milestones are gathered by their track and aren't
/// validated here.
/// </summary>
public interface IClubSeasonalEventGeneralConfigAccess
{
    IClubSeasonalEventGeneralConfig? GetGeneralConfig(IClubSeasonalEventConfigDBSO db, string? id);
}

public interface IClubSeasonalEventPointsConfigAccess
{
    IClubSeasonalEventPointsConfig? GetPointsConfig(IClubSeasonalEventConfigDBSO db, string? id);
}

public interface IClubSeasonalEventLevelConfigAccess
{
    IClubSeasonalEventLevelConfig? GetLevelConfig(IClubSeasonalEventConfigDBSO db, string? id);
}

public interface IClubSeasonalEventLeaderboardConfigAccess
{
    IClubSeasonalEventLeaderboardConfig? GetLeaderboardConfig(IClubSeasonalEventConfigDBSO db, string? id);
}

public interface IClubSeasonalEventMilestoneConfigAccess
{
    /// <summary>The finds of a way, from its beginning.</summary>
    List<IClubSeasonalEventMilestoneConfig> GetOrderedMilestoneConfigs(IClubSeasonalEventConfigDBSO db, string? trackId);
}

public sealed class ClubSeasonalEventGeneralConfigAccess(ICustomLogger logger, IClubSeasonalEventConfigValidator validator)
    : IClubSeasonalEventGeneralConfigAccess
{
    /// <summary>
    /// The validator must come first: it turns null rows away before Id is read. Bad rows that
    /// stand before the wanted one are logged on the way, while those behind it aren't looked at.
    /// </summary>
    public IClubSeasonalEventGeneralConfig? GetGeneralConfig(IClubSeasonalEventConfigDBSO db, string? id) => logger.Find(
        db.GeneralConfigs, row => validator.IsValid(row) && row.Id.IsId(id),
        "ClubSeasonalEventGeneralConfigAccess.GetGeneralConfig() could not find general config for event with id " + id);
}

public sealed class ClubSeasonalEventPointsConfigAccess(ICustomLogger logger, IClubSeasonalEventConfigValidator validator)
    : IClubSeasonalEventPointsConfigAccess
{
    public IClubSeasonalEventPointsConfig? GetPointsConfig(IClubSeasonalEventConfigDBSO db, string? id) => logger.Find(
        db.PointConfigs, row => validator.IsValid(row) && row.Id.IsId(id),
        "ClubSeasonalEventPointConfigAccess.GetPointsConfig() could not find points config for event with id " + id);
}

public sealed class ClubSeasonalEventLevelConfigAccess(ICustomLogger logger, IClubSeasonalEventConfigValidator validator)
    : IClubSeasonalEventLevelConfigAccess
{
    public IClubSeasonalEventLevelConfig? GetLevelConfig(IClubSeasonalEventConfigDBSO db, string? id) => logger.Find(
        db.LevelConfigs, row => validator.IsValid(row) && row.Id.IsId(id),
        "ClubSeasonalEventLevelConfigAccess.GetLevelConfig() could not find level config for event with id " + id);
}

public sealed class ClubSeasonalEventLeaderboardConfigAccess(ICustomLogger logger, IClubSeasonalEventConfigValidator validator)
    : IClubSeasonalEventLeaderboardConfigAccess
{
    private const string Name = "ClubSeasonalEventLeaderboardConfigAccess.GetLeaderboardConfig() ";

    public IClubSeasonalEventLeaderboardConfig? GetLeaderboardConfig(IClubSeasonalEventConfigDBSO db, string? id)
    {
        // No id means a season without a leaderboard, which is no error and so isn't logged.
        if (string.IsNullOrEmpty(id))
            return null;
        // The place counts from 0 and includes null rows. With the rows null, "a", "B" and the id
        // "b", place 0 is logged as null, "a" is passed over and "B" is returned. The validator
        // says nothing of a null row, so this line is its only trace.
        foreach (var (place, row) in (db.LeaderboardConfigs ?? []).Index())
            if (!validator.IsValid(row))
                logger.ErrorLog($"{Name}config is {(row == null ? "null" : "invalid")}! config index = {place}");
            else if (row.Id.IsId(id))
                return row;
        logger.ErrorLog($"{Name}could not find leaderboard config with id = {id}");
        return null;
    }
}

public sealed class ClubSeasonalEventMilestoneConfigAccess : IClubSeasonalEventMilestoneConfigAccess
{
    /// <summary>
    /// Where keeps the order of the table and nothing is sorted, so a track's rows must already
    /// stand there from first to last. Track ids are compared with regard to case, unlike row ids.
    /// A missing table or an unknown track gives an empty list, not null.
    /// </summary>
    public List<IClubSeasonalEventMilestoneConfig> GetOrderedMilestoneConfigs(IClubSeasonalEventConfigDBSO db, string? trackId) =>
        [.. (db.MilestoneConfigs ?? []).Where(row => row != null && row.TrackId == trackId)];
}

internal static class ClubSeasonalEventRows
{
    /// <summary>
    /// Two nulls count as equal, but lookups validate first and a row without an id fails there, so
    /// a null id finds nothing.
    /// </summary>
    public static bool IsId(this string? id, string? wanted) => string.Equals(id, wanted, StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// A null table is searched like an empty one and ends in the same complaint.
    /// </summary>
    public static T? Find<T>(this ICustomLogger logger, T[]? rows, Predicate<T> isWanted, string complaint) where T : class
    {
        var found = Array.Find(rows ?? [], isWanted);
        if (found == null)
            logger.ErrorLog(complaint);
        return found;
    }
}

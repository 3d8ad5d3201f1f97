/// <summary>
/// Leads from dated calendar entries down to the drops buried in one track. An entry names a reward
/// config, that config names track configs and those name drops, all by id, so each step looks its
/// ids up in the IZuvsTreasureRewardDB that is passed in. IsValid follows the same chain from the
/// top down to the drops and reports what fails through Demand. IsActive is a separate question and
/// only compares the entry's dates with the current time.
/// </summary>
public interface IZuvsTreasureCalendarEntryConfig
{
    string RewardConfigId { get; }

    bool IsActive(ITimeUtils timeUtils);

    bool IsValid(IZuvsTreasureRewardDB db, IPlayfieldDataDB playfieldDataDB, IRewardCfgDB rewardsDB, ICustomLogger? logger);

    IZuvsTreasureCalendarRewardConfig? GetCalendarRewardConfig(IZuvsTreasureRewardDB db);
}

public interface IZuvsTreasureCalendarRewardConfig
{
    string Id { get; }

    IEnumerable<string> TrackRewardConfigIds { get; }

    IZuvsTreasureTrackRewardConfig? GetTrackRewardConfigForTrack(IZuvsTreasureRewardDB db, int track);

    bool IsValid(IZuvsTreasureRewardDB db, IPlayfieldDataDB playfieldDataDB, IRewardCfgDB rewardsDB, ICustomLogger? logger);
}

public interface IZuvsTreasureTrackRewardConfig
{
    string Id { get; }

    int Track { get; }

    int TotalValueTarget { get; }

    IEnumerable<string> DropIds { get; }

    List<IZuvsTreasureRewardDropConfig> GetDropConfigs(IZuvsTreasureRewardDB db);

    bool IsValid(IZuvsTreasureRewardDB db, IPlayfieldDataDB playfieldDataDB, IRewardCfgDB rewardsDB, ICustomLogger? logger);
}

public interface IZuvsTreasureRewardDropConfig : IWeightedElement
{
    string Id { get; }

    string RewardId { get; }

    int Value { get; }

    bool IsValid(IRewardCfgDB rewardsDB, ICustomLogger? logger);
}

/// <summary>From when to when which rewards lie buried.</summary>
public class ZuvsTreasureCalendarEntryConfig : IZuvsTreasureCalendarEntryConfig
{
    public string id = "";
    public string rewardConfigId = "";

    /// <summary>In Pacific time; empty is open, at either end.</summary>
    public string startTimePST = "";
    public string endTimePST = "";

    public string RewardConfigId => rewardConfigId;

    /// <summary>
    /// Both ends are inclusive. An empty string is caught before GetDateTimeFromString, so it is
    /// never parsed, and an entry with both ends empty is active at any time.
    /// </summary>
    public bool IsActive(ITimeUtils timeUtils) => (string.IsNullOrEmpty(startTimePST) || timeUtils.GetDateTimeFromString(startTimePST) <= timeUtils.Now)
        && (string.IsNullOrEmpty(endTimePST) || timeUtils.Now <= timeUtils.GetDateTimeFromString(endTimePST));

    /// <summary>
    /// A failure far down is reported at each level on the way back up. With unique ids, a drop of
    /// weight 0 logs its own complaint, then the track config complains of the drop id, the
    /// calendar reward config of the track config id, and this entry of its reward config id.
    /// </summary>
    public bool IsValid(IZuvsTreasureRewardDB db, IPlayfieldDataDB playfieldDataDB, IRewardCfgDB rewardsDB, ICustomLogger? logger) =>
        logger.Demand(id.Length > 0, "Missing id for ZuvsTreasureCalendarEntryConfig")
        && logger.Demand(db.CalendarRewardConfigs.Any(one => one.Id == rewardConfigId && one.IsValid(db, playfieldDataDB, rewardsDB, logger)),
            $"ZuvsTreasureCalendarEntryConfig {id} has invalid calendar reward config id {rewardConfigId}");

    /// <summary>
    /// Takes the first match, so ids should be unique; null if there is none.
    /// </summary>
    public IZuvsTreasureCalendarRewardConfig? GetCalendarRewardConfig(IZuvsTreasureRewardDB db) =>
        db.CalendarRewardConfigs.FirstOrDefault(one => one.Id == rewardConfigId);
}

/// <summary>A set of rewards for all worlds.</summary>
public class ZuvsTreasureCalendarRewardConfig : IZuvsTreasureCalendarRewardConfig
{
    public string id = "";
    public string[] trackRewardConfigIds = [];

    public string Id => id;

    public IEnumerable<string> TrackRewardConfigIds => trackRewardConfigIds;

    /// <summary>
    /// Needs both the right track and an id listed here. The search follows the database's order,
    /// not that of trackRewardConfigIds, so of two listed configs for one track the earlier in the
    /// database wins. Null means this set has nothing for the track.
    /// </summary>
    public IZuvsTreasureTrackRewardConfig? GetTrackRewardConfigForTrack(IZuvsTreasureRewardDB db, int track) =>
        db.TrackRewardConfigs.FirstOrDefault(one => one.Track == track && trackRewardConfigIds.Contains(one.Id));

    public bool IsValid(IZuvsTreasureRewardDB db, IPlayfieldDataDB playfieldDataDB, IRewardCfgDB rewardsDB, ICustomLogger? logger)
    {
        if (!logger.Demand(id.Length > 0, "Missing id for ZuvsTreasureCalendarRewardConfig"))
            return false;
        // An empty list passes this loop; it is the next one that notices treasure tracks left
        // without rewards.
        foreach (var wanted in trackRewardConfigIds)
            if (!logger.Demand(db.TrackRewardConfigs.Any(one => one.Id == wanted && one.IsValid(db, playfieldDataDB, rewardsDB, logger)),
                $"ZuvsTreasureCalendarRewardConfig {id} has invalid track reward config id {wanted}"))
                return false;
        // Runs from track 0 up to and including the final normal track. Tracks without treasures
        // may lack a config, the others may not.
        for (var track = 0; track <= playfieldDataDB.GetFinalNormalMapTrackId(); track++)
            if (playfieldDataDB.IsZuvsTreasureTrack(track) && !logger.Demand(GetTrackRewardConfigForTrack(db, track) != null,
                $"ZuvsTreasureCalendarRewardConfig {id} is missing track rewards for {track}"))
                return false;
        return true;
    }
}

/// <summary>What lies buried in one world, and what it is worth in coins.</summary>
public class ZuvsTreasureTrackRewardConfig : IZuvsTreasureTrackRewardConfig
{
    public string id = "";
    public int track;
    public int totalValueTarget;
    /// <summary>
    /// GetDropConfigs gives a drop once per mention, in the database's order: with a before b
    /// there, the ids b, a, a yield a, a, b. An id that no drop carries is skipped there without a
    /// word; IsValid is what reports it.
    /// </summary>
    public string[] rewardDropIds = [];

    public string Id => id;

    public int Track => track;

    public int TotalValueTarget => totalValueTarget;

    public IEnumerable<string> DropIds => rewardDropIds;

    /// <summary>A drop that is named twice is twice as likely.</summary>
    public List<IZuvsTreasureRewardDropConfig> GetDropConfigs(IZuvsTreasureRewardDB db) =>
        [.. db.RewardDropConfigs.SelectMany(drop => rewardDropIds.Where(wanted => wanted == drop.Id).Select(_ => drop))];

    /// <summary>
    /// An empty drop list passes, since TrueForAll holds when there is nothing to test.
    /// GetDropConfigs then returns an empty list, and the V2 generator answers null.
    /// </summary>
    public bool IsValid(IZuvsTreasureRewardDB db, IPlayfieldDataDB playfieldDataDB, IRewardCfgDB rewardsDB, ICustomLogger? logger) =>
        logger.Demand(id.Length > 0, "Missing id for ZuvsTreasureTrackRewardConfig")
        && logger.Demand(playfieldDataDB.IsMapTrack(track), $"ZuvsTreasureTrackRewardConfig {id} has invalid track {track}")
        && logger.Demand(totalValueTarget > 0, $"ZuvsTreasureTrackRewardConfig {id} has invalid total value target {totalValueTarget}")
        && Array.TrueForAll(rewardDropIds, wanted => logger.Demand(db.RewardDropConfigs.Any(drop => drop.Id == wanted && drop.IsValid(rewardsDB, logger)),
            $"ZuvsTreasureTrackRewardConfig {id} has invalid drop id {wanted}"));
}

public class ZuvsTreasureRewardDropConfig : IZuvsTreasureRewardDropConfig
{
    public string id = "";

    /// <summary>Without the "rw_" before it.</summary>
    public string rewardId = "";
    public int weight;

    /// <summary>In coins.</summary>
    public int value;

    public string Id => id;

    /// <summary>
    /// The prefix is added here, so "x" in the data becomes "rw_x". This property is therefore
    /// never empty, which is why IsValid tests the length of the raw field.
    /// </summary>
    public string RewardId => "rw_" + rewardId;

    public int Value => value;

    public int Weight => weight;

    /// <summary>
    /// The lower bound on value matters beyond tidy data: GetListOfRandomIdsWithinTotalValue
    /// subtracts it from the budget after each draw, and a drop worth 0 would bring that loop no
    /// nearer to its end.
    /// </summary>
    public bool IsValid(IRewardCfgDB rewardsDB, ICustomLogger? logger) =>
        logger.Demand(id.Length > 0, "Missing id for ZuvsTreasureRewardDropConfig")
        && logger.Demand(weight >= 1, $"ZuvsTreasureRewardDropConfig {id} has invalid weight {weight}")
        && logger.Demand(value >= 1, $"ZuvsTreasureRewardDropConfig {id} has invalid value {value}")
        && logger.Demand(rewardId.Length > 0 && rewardsDB.GetIRewards(RewardId).Count > 0, $"ZuvsTreasureRewardDropConfig {id} has invalid reward id {rewardId}");
}

internal static class TreasureComplaints
{
    /// <summary>
    /// Returns the condition unchanged, so it can stand inside &amp;&amp; chains and ifs. With a
    /// null logger the answer is the same and only the message is lost. Callers build the complaint
    /// text even when the condition holds.
    /// </summary>
    public static bool Demand(this ICustomLogger? logger, bool holds, string complaint)
    {
        if (!holds)
            logger?.ErrorLog(complaint);
        return holds;
    }
}

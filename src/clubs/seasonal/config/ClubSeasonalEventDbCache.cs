/// <summary>The tables as they were when somebody first asked, so that a season doesn't change below an open screen.</summary>
public sealed class ClubSeasonalEventDbCache : IClubSeasonalEventConfigDBSO
{
    /// <summary>
    /// Nullable, so that a remembered false differs from not having asked yet.
    /// </summary>
    private bool? _isEnabled;
    private string[]? _clubExperiments;
    private IClubSeasonalEventConfig[]? _events;
    private IClubSeasonalEventGeneralConfig[]? _generalConfigs;
    private IClubSeasonalEventPointsConfig[]? _pointConfigs;
    private IClubSeasonalEventMilestoneConfig[]? _milestoneConfigs;
    private IClubSeasonalEventLevelConfig[]? _levelConfigs;
    private IClubSeasonalEventLeaderboardConfig[]? _leaderboardConfigs;

    /// <summary>
    /// Without a table this is false, and that false is kept until ClearCache. The arrays below
    /// stay null in that case and are asked for again at the next read.
    /// </summary>
    public bool IsEnabled => _isEnabled ??= Table?.IsEnabled == true;

    public string[]? ClubExperiments => _clubExperiments ??= Copy(Table?.ClubExperiments, static name => name);

    /// <summary>
    /// Cloning the rows, and not only the array, keeps later changes to the asset's rows out of the
    /// cache. Each table is copied at its own first read.
    /// </summary>
    public IClubSeasonalEventConfig[]? Events => _events ??= Copy(Table?.Events, static row => row.Clone());

    public IClubSeasonalEventGeneralConfig[]? GeneralConfigs => _generalConfigs ??= Copy(Table?.GeneralConfigs, static row => row.Clone());

    public IClubSeasonalEventPointsConfig[]? PointConfigs => _pointConfigs ??= Copy(Table?.PointConfigs, static row => row.Clone());

    public IClubSeasonalEventMilestoneConfig[]? MilestoneConfigs => _milestoneConfigs ??= Copy(Table?.MilestoneConfigs, static row => row.Clone());

    public IClubSeasonalEventLevelConfig[]? LevelConfigs => _levelConfigs ??= Copy(Table?.LevelConfigs, static row => row.Clone());

    public IClubSeasonalEventLeaderboardConfig[]? LeaderboardConfigs =>
        _leaderboardConfigs ??= Copy(Table?.LeaderboardConfigs, static row => row.Clone());

    /// <summary>
    /// Looked up at each call, so a table that arrives later is found by whatever isn't cached yet.
    /// </summary>
    private static IClubSeasonalEventConfigDBSO? Table => LorvaneGlobals.Inst.OrNull()?.clubseasonalEventConfigDB;

    /// <summary>
    /// The next reads make new clones, so rows handed out before are no longer the same objects as
    /// those in the cache.
    /// </summary>
    public void ClearCache()
    {
        _isEnabled = null;
        (_clubExperiments, _events, _generalConfigs, _pointConfigs) = (null, null, null, null);
        (_milestoneConfigs, _levelConfigs, _leaderboardConfigs) = (null, null, null);
    }

    /// <summary>
    /// Null rows stay in place as null, so that positions still agree with the table when a lookup
    /// logs the index of a bad row.
    /// </summary>
    private static T[]? Copy<T>(T[]? rows, Converter<T, T> clone) where T : class =>
        rows == null ? null : Array.ConvertAll(rows, row => row == null ? null! : clone(row));
}

/// <summary>
/// Sorts the levels of some tracks by how hard they were measured to be, once, and draws from the piles. Whatever fails is logged and ends
/// in the built-in configuration or the first level.
/// </summary>
public sealed class LevelDifficultySorter(ILorvaneLoggerWrapper logger, HOKU.Topic topic)
{
    /// <summary>
    /// A LevelMarginMin below this, such as an unset 0, makes Config.Fault reject the whole
    /// configuration.
    /// </summary>
    private const float LeastMargin = 0.002f;

    /// <summary>
    /// Null until a Draw finds the database. It is then filled once, with the configuration held at
    /// that moment, and not sorted again.
    /// </summary>
    private Dictionary<DifficultyCategory, List<TrackAndLevel>>? levelsCategorized;
    /// <summary>
    /// EnsureConfig sets this whether the reading succeeds or fails; Draw and its helpers use it
    /// without a null check, so EnsureConfig has to run first.
    /// </summary>
    private Config? config;
    private bool configLoaded;
    private int minCoveredCards;

    public string[] DifficultyRide => config?.DifficultyRide ?? [nameof(DifficultyCategory.Easy)];

    /// <summary>Reads until one reading succeeds; meanwhile the built-in values hold.</summary>
    public void EnsureConfig(Func<ILevelDifficultyServiceConfig?> read, Func<int>? readMinCoveredCards = null)
    {
        if (configLoaded)
            return;
        try
        {
            // A null configuration is turned into an exception so that it takes the same way out
            // as a reading that throws.
            config = new Config(read() ?? throw new InvalidOperationException("There is no configuration"));
            minCoveredCards = readMinCoveredCards?.Invoke() ?? 0;
            // Thrown before configLoaded is set, so a faulty configuration is replaced by the
            // built-in one and the next call reads again.
            if (config.Fault is { } fault)
                throw new InvalidOperationException(fault);
            configLoaded = true;
        }
        catch (Exception e)
        {
            logger.LogError("Exception in LoadConfig, using default config", topic, e);
            config = Config.BuiltIn;
        }
    }

    /// <summary>
    /// The category must be Easy, Medium or Hard: the piles have no other keys, and the lookup
    /// throws for Unknown.
    /// </summary>
    public TrackAndLevel Draw(DifficultyCategory category)
    {
        if (levelsCategorized == null)
            LoadDifficultyCollections();
        var levels = levelsCategorized![category];
        // A pile's last level is drawn only where it is the only one.
        return levels.Count == 0 ? new TrackAndLevel(PlayfieldDataDB.MAIN_TRACK_ID, 1) : levels[Chance.Range(0, levels.Count - 1)];
    }

    private void LoadDifficultyCollections()
    {
        if (LorvaneGlobals.Inst.OrNull()?.playfieldDataDB is not { } database)
        {
            logger.LogError("LoadDifficultyCollections has a null ref to playfieldDataDB, will not load/reload level difficulties", topic);
            return;
        }
        // The empty piles are there before any track is read, so a track that fails only leaves
        // them shorter. A track that is listed twice adds its levels twice, which makes them
        // likelier to be drawn.
        levelsCategorized = new() { [DifficultyCategory.Easy] = [], [DifficultyCategory.Medium] = [], [DifficultyCategory.Hard] = [] };
        // The main track's levels come first, wherever the list names it.
        foreach (var trackId in config!.TracksToInclude.OrderBy(static trackId => trackId == PlayfieldDataDB.MAIN_TRACK_ID ? 0 : 1))
            if (trackId == PlayfieldDataDB.MAIN_TRACK_ID
                || trackId < database.tracks.Length && (config.IncludeUnlockedLevels || PlayfieldDataDB.IsTrackUnlocked(trackId)))
                Categorize(trackId, database.tracks[trackId].playfieldDatas);
    }

    private void Categorize(int trackId, PlayfieldData[]? levels)
    {
        var isMain = trackId == PlayfieldDataDB.MAIN_TRACK_ID;
        var step = isMain ? "LoadAndCategorizeLevelsForWorld1" : "LoadAndCategorizeLevelsForWorld2AndUp";
        if (levels == null)
        {
            logger.LogError($"{step}: null playfield data, returning empty collections", topic);
            return;
        }
        try
        {
            // Index 0 is level 1. The query is lazy and runs to its end in ToList, before the
            // first Add, so an exception in CategoryOf drops the whole track and leaves no part of
            // it in the piles.
            var found = levels.Select((level, i) => (Category: CategoryOf(level, trackId, i + 1), Level: new TrackAndLevel(trackId, i + 1)));
            foreach (var (category, level) in found.Where(static one => one.Category != DifficultyCategory.Unknown).ToList())
                levelsCategorized![category].Add(level);
        }
        catch (Exception e)
        {
            logger.LogError($"Exception in {step}, returning empty collections{(isMain ? "" : $" for requested trackId:{trackId}")}", topic, e);
        }
    }

    /// <summary>Unknown also stands for levels that may not be drawn.</summary>
    private DifficultyCategory CategoryOf(PlayfieldData? level, int trackId, int number)
    {
        // With IncludeUnlockedLevels set, locks are not asked about at all, so locked levels are
        // sorted too. The test comes first so that a locked level without data is left out without
        // an error in the log.
        if (!config!.IncludeUnlockedLevels && !IsUnlocked(trackId, number))
            return DifficultyCategory.Unknown;
        if (!level.Exists() || level.levelDifficulty == null!)
        {
            logger.LogError("LevelDifficultyCategory: null level or null levelDifficulty, returning UNKNOWN for match", topic);
            return DifficultyCategory.Unknown;
        }
        // Written as "not above 0" so that a margin of NaN is turned away too. A margin or a
        // number of covered cards equal to its minimum passes.
        if (!(level.actualMargin > 0) || level.actualMargin < config.LevelMarginMin || level.NumCoveredCards < minCoveredCards)
            return DifficultyCategory.Unknown;
        // The arms are tried in order and the limits belong to the lower category. With the
        // built-in 2.99 and 4.99, 2 tries are Easy, 4 are Medium and 5 are Hard; 0 or less is
        // Unknown.
        return level.levelDifficulty.tries switch
        {
            not > 0 => DifficultyCategory.Unknown,
            var tries when tries <= config.LevelDifficultyEasyMax => DifficultyCategory.Easy,
            var tries when tries <= config.LevelDifficultyMediumMax => DifficultyCategory.Medium,
            _ => DifficultyCategory.Hard,
        };
    }

    private bool IsUnlocked(int trackId, int level)
    {
        // A level whose island can't be found counts as locked, so it is logged and left out.
        if (IslandManager.Inst.OrNull()?.GetIslandInfoThroughLevelNum(trackId, level, true) is { } island)
            return island.IsLevelUnlocked(level);
        logger.LogWarning($"missing reqIslandInfo in LevelUnlocked() trackId:{trackId}, level:{level}", topic);
        return false;
    }

    private sealed record Config(float LevelDifficultyEasyMax, float LevelDifficultyMediumMax, float LevelMarginMin, List<int> TracksToInclude,
        string[] DifficultyRide, bool IncludeUnlockedLevels)
    {
        /// <summary>
        /// One instance serves every sorter, and DifficultyRide hands out its array itself, so
        /// neither the list nor the array may be changed by those who get them.
        /// </summary>
        public static readonly Config BuiltIn =
            new(2.99f, 4.99f, 0.351f, [PlayfieldDataDB.MAIN_TRACK_ID], ["Easy", "Easy", "Medium", "Hard", "Medium", "Medium"], false);

        /// <summary>
        /// The list and the array are taken as the source gives them and may be null here; Fault
        /// tests them afterwards.
        /// </summary>
        public Config(ILevelDifficultyServiceConfig source) : this(source.LevelDifficultyEasyMax, source.LevelDifficultyMediumMax,
            source.LevelMarginMin, source.TracksToInclude, source.DifficultyRide, source.IncludeUnlockedLevels)
        {
        }

        /// <summary>
        /// Names the first fault only, or null for a usable configuration. A negative limit of
        /// tries counts as not loaded, while 0 is accepted.
        /// </summary>
        public string? Fault => LevelDifficultyEasyMax < 0 ? "Config not loaded for levelDifficultyEasyMax"
            : LevelDifficultyMediumMax < 0 ? "Config not loaded for levelDifficultyMediumMax"
            : LevelMarginMin < LeastMargin ? "Config not loaded for levelMarginMin"
            : TracksToInclude is not { Count: > 0 } ? "Config not loaded for tracksToInclude"
            : DifficultyRide is not { Length: > 0 } ? "Config not loaded for difficultyRide"
            : null;
    }
}

using System.Globalization;

/// <summary>The buried treasure's settings, as services ask for them.</summary>
public interface IZuvsTreasureConfig
{
    bool IsFeatureEnabled();

    int GetRewardSystemVersion();

    bool IsZuvsTreasureV2UpdatesEnabled();
}

public sealed class ZuvsTreasureConfigWrapper : LiveOpsScriptableObjectConfigWrapper<IZuvsTreasureConfig>, IZuvsTreasureConfig
{
    protected override IZuvsTreasureConfig? GlobalConfigObject => LorvaneGlobals.Inst?.zuvsTreasureConfig;

    public bool IsFeatureEnabled() => IsLoaded(true) && GlobalConfigObject!.IsFeatureEnabled();

    public int GetRewardSystemVersion() => IsLoaded(true) ? GlobalConfigObject!.GetRewardSystemVersion() : 1;

    public bool IsZuvsTreasureV2UpdatesEnabled() => GlobalConfigObject?.IsZuvsTreasureV2UpdatesEnabled() ?? false;
}

/// <summary>When the treasure hunter waits where, and which of the feature's versions run.</summary>
public partial class ZuvsTreasureConfig : DataAsset, IZuvsTreasureConfig
{
    /// <summary>Off, whatever the rest says.</summary>
    public bool ZuvsTreasureFeatureEnabled;
    public bool zuvsTreasureV2Updates;

    /// <summary>Since the last treasure too little time has passed. Written by the game.</summary>
    [NotStored]
    public bool CoolingDown;

    /// <summary>Treasures pay twice for a while.</summary>
    public bool Zuv2xRewardsActive;
    public bool UseNewFtueTech;
    public int WinSequenceVersion = 2;

    /// <summary>1 pays written sequences of rewards, 2 draws them.</summary>
    public int RewardSystemVersion = 1;

    /// <summary>Who stands on the map: 1 the plain one, 2 the one with an animator.</summary>
    public int MapIndicatorVersion = 1;
    public int TrackBeforeFirstShow;
    public int LevelBeforeFirstShow = 14;
    public int LevelsAheadFirstTime = 2;

    /// <summary>Who has done the level before this one gets double treasures.</summary>
    public int Zuv2xEnableTrack;
    public int Zuv2xEnableLevel;

    /// <summary>In Pacific time. Empty: they have no end.</summary>
    public string? Zuv2xEndDate;
    public string? cardImageUrl;

    /// <summary>Before this level the treasure waits until the player comes.</summary>
    public int suppressNonCaughtMovesBeforeTrackId;
    public int suppressNonCaughtMovesBeforeLevelId;
    public ZuvTreasureSpawnConfig[] ZuvTreasureSpawnConfigTable = [];

    /// <summary>How a treasure that nobody reaches in time moves, by its distance from the player.</summary>
    public ZuvTreasureRelocationDistance[] ZuvsTreasureRelocationTable = [];
    public ZuvTreasureRelocationDistance[] ZuvsTreasureEndOfWorldRelocationTable = [];
    public ZuvsTreasureOnboardingConfig[] zuvsTreasureOnboardingConfig = [];
    public ZuvsTreasureOnboardingConfig[] zuvsTreasureTrackSevenOnboardingConfig = [];

    public static ZuvsTreasureConfig Inst => LorvaneGlobals.Inst?.zuvsTreasureConfig ?? new();

    public int GetRewardSystemVersion() => RewardSystemVersion;

    public bool IsZuvsTreasureV2UpdatesEnabled() => zuvsTreasureV2Updates;

    /// <summary>Without rewards to pay, the feature is off.</summary>
    public bool IsFeatureEnabled()
    {
        if (!ZuvsTreasureFeatureEnabled)
            return false;
        var rewards = Services.Of<IZuvsTreasureRewardDB>();
        if (rewards.ShouldUseOnboardingOnlyRewardSequences())
            return rewards.ZuvsTreasureOnboardingRewardSequences is { Length: > 0 };
        return RewardSystemVersion switch
        {
            1 => rewards.ZuvsTreasureRewardSequences is { Length: > 0 },
            2 => Services.Of<IZuvsTreasureDropConfigsSelection>().GetDropConfigsForMinigame(PlayfieldDataDB.MAIN_TRACK_ID, false).Count > 0,
            _ => true,
        };
    }

    public bool ShouldShowZuvOnMap() => CanClickZuvOnMap() && !CoolingDown;

    public bool CanClickZuvOnMap() => IsFeatureEnabled() && ZuvsTreasure.Inst is { activeOnMap: true };

    /// <summary>The first row that fits; without one, the usual values.</summary>
    public ZuvTreasureSpawnConfig GetZuvTreasureSpawnConfig(string? trackId, string? islandId, bool isEndOfWorld)
    {
        var place = TryRead(trackId, out var track) && TryRead(islandId, out var island) ? (track, island) : default((int, int)?);
        return Array.Find(ZuvTreasureSpawnConfigTable, row => isEndOfWorld && row.isEndOfWorldConfig || place == (row.TrackId, row.IslandId))
            ?? new ZuvTreasureSpawnConfig();
    }

    /// <summary>One level back, none, or one on.</summary>
    public int GetZuvsRelocationDistance(int distance, bool isEndOfWorld)
    {
        if (distance <= 0 || ZuvsTreasureRelocationTable.Length == 0)
            return 0;
        var rows = isEndOfWorld ? ZuvsTreasureEndOfWorldRelocationTable : ZuvsTreasureRelocationTable;
        if (rows.ElementAtOrDefault(distance < ZuvsTreasureRelocationTable.Length ? distance : 0) is not { } row)
            return 0;
        var drawn = Chance.Range(0, 101);
        return drawn < row.minusOneLevel ? -1
            : drawn < row.minusOneLevel + row.zeroLevel ? 0
            : drawn < row.minusOneLevel + row.zeroLevel + row.plusOneLevel ? 1
            : 0;
    }

    public bool IsOnboardingConfigByTimesCompletedAvailable(int timesCompleted, ZuvsTreasureOnboardingConfig[] rows) =>
        TryGetZuvsTreasureOnboardingConfigByTimesCompleted(timesCompleted, rows) != null;

    public ZuvsTreasureOnboardingConfig? TryGetZuvsTreasureOnboardingConfigByTimesCompleted(int timesCompleted, ZuvsTreasureOnboardingConfig[] rows) =>
        zuvsTreasureOnboardingConfig.Length == 0 ? null : Array.Find(rows, row => row.timesCompleted == timesCompleted);

    public bool HasTrackProgressSurpassedOnboardingConfig(ZuvsTreasureOnboardingConfig[] rows, int trackId) =>
        rows.Select(static row => row.levelId).Append(1).Max() < Services.Of<ILorvaneApp>().GetUnlockedLevel(trackId);

    internal static bool TryRead(string? text, out int number) => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out number);

    /// <summary>Where and when the treasure appears on an island.</summary>
    public class ZuvTreasureSpawnConfig
    {
        public int TrackId;
        public int IslandId = 1;
        public bool isEndOfWorldConfig;
        public int CooldownInMinutes;
        public int MoveTimeInMinutes = 720;
        public int LevelsAheadLoBound = 3;
        public int LevelsAheadHiBound = 4;

        /// <summary>So close to the island's end it stays where it is.</summary>
        public int LevelDeadZoneBeforeEnd = 5;
        public int NewOnboardingOffsetForFirstZuvSpawn;
    }

    /// <summary>Chances in percent.</summary>
    public class ZuvTreasureRelocationDistance
    {
        public int minusOneLevel;
        public int zeroLevel;
        public int plusOneLevel;
    }

    /// <summary>What the first treasures have of their own.</summary>
    public class ZuvsTreasureOnboardingConfig
    {
        public int timesCompleted;
        public int levelId;
        public int levelAhead;
        public bool coinOnlyRewards;
    }
}

/*
 * Holds the reward data for treasures and decides whether the onboarding sequences apply.
 * ZuvsTreasureRewardDB is the asset with the written sequences and the calendar, track and drop
 * configs. ZuvsTreasureRewardDbWrapper offers the same interface and forwards to the global asset
 * once it is loaded. Until then it answers with empty collections, null sequences and false, so
 * its users need no load check of their own but must cope with those answers.
 */
using static ZuvsTreasureCard;

/// <summary>What treasures hold: written sequences, or drops from which sequences are drawn.</summary>
public interface IZuvsTreasureRewardDB
{
    IEnumerable<IZuvsTreasureRewardDropConfig> RewardDropConfigs { get; }

    IEnumerable<IZuvsTreasureTrackRewardConfig> TrackRewardConfigs { get; }

    IEnumerable<IZuvsTreasureCalendarRewardConfig> CalendarRewardConfigs { get; }

    IEnumerable<IZuvsTreasureCalendarEntryConfig> CalendarEntryConfigs { get; }

    /// <summary>
    /// Null from the wrapper before loading, so callers need a fallback, as the V1 generator has.
    /// </summary>
    ZuvsTreasureRewardDB.ZuvsTreasreRewardSequence[]? ZuvsTreasureRewardSequences { get; }

    ZuvsTreasureRewardDB.ZuvsTreasreRewardSequence[]? ZuvsTreasureOnboardingRewardSequences { get; }

    /// <summary>The first treasures have sequences of their own.</summary>
    bool ShouldUseOnboardingOnlyRewardSequences();
}

public class ZuvsTreasureRewardDB : DataAsset, IZuvsTreasureRewardDB
{
    public ZuvsTreasreRewardSequence[] zuvsTreasureRewardSequences = [];
    public ZuvsTreasreCoinMultiplier[] zuvsTreasureCoinMultipliers = [];
    public ZuvsTreasreRewardSequence[] zuvsTreasureOnboardingRewardSequences = [];
    public ZuvsTreasureCalendarEntryConfig[] calendarEntryConfigs = [];
    public ZuvsTreasureCalendarRewardConfig[] calendarRewardConfigs = [];
    public ZuvsTreasureTrackRewardConfig[] trackRewardConfigs = [];
    public ZuvsTreasureRewardDropConfig[] rewardDropConfigs = [];

    public IEnumerable<IZuvsTreasureRewardDropConfig> RewardDropConfigs => rewardDropConfigs;

    public IEnumerable<IZuvsTreasureTrackRewardConfig> TrackRewardConfigs => trackRewardConfigs;

    public IEnumerable<IZuvsTreasureCalendarRewardConfig> CalendarRewardConfigs => calendarRewardConfigs;

    public IEnumerable<IZuvsTreasureCalendarEntryConfig> CalendarEntryConfigs => calendarEntryConfigs;

    public ZuvsTreasreRewardSequence[] ZuvsTreasureRewardSequences => zuvsTreasureRewardSequences;

    public ZuvsTreasreRewardSequence[] ZuvsTreasureOnboardingRewardSequences => zuvsTreasureOnboardingRewardSequences;

    public bool ShouldUseOnboardingOnlyRewardSequences()
    {
        var config = ZuvsTreasureConfig.Inst;
        // If no highest level can be read, the player counts as not being on the intro island.
        var isOnIntroIsland = PlayerData.GetPlayerData().GetHighestLevelReached(out var track, out _, true) && track == PlayfieldDataDB.ONBOARDING_TRACK_ID;
        // The player's place picks the list of onboarding configs, and the number of completed
        // treasures picks the entry in it. The pattern also covers null: no entry for that number
        // means false, and the normal sequences are used.
        return config.TryGetZuvsTreasureOnboardingConfigByTimesCompleted(ZuvsTreasurePlayerData.Inst.TimesCompleted,
            isOnIntroIsland ? config.zuvsTreasureTrackSevenOnboardingConfig : config.zuvsTreasureOnboardingConfig) is { coinOnlyRewards: true };
    }

    /// <summary>The cards in the order in which they turn up. What stands after the end shows what was missed.</summary>
    public class ZuvsTreasreRewardSequence
    {
        /// <summary>
        /// Generated sequences carry "auto_generated" here, written ones the id from the data.
        /// </summary>
        public string rewardId = "";

        /// <summary>In percent.</summary>
        public float chance;
        public ZuvsTreasureCardReward[] rewardSequence = [];
    }

    public class ZuvsTreasreCoinMultiplier
    {
        public int trackID;
        public int islandID;
        public float multiplier;
    }
}

/// <summary>Empty until the live configuration has been applied.</summary>
public sealed class ZuvsTreasureRewardDbWrapper : LiveOpsScriptableObjectConfigWrapper<IZuvsTreasureRewardDB>, IZuvsTreasureRewardDB
{
    public IEnumerable<IZuvsTreasureRewardDropConfig> RewardDropConfigs => Loaded?.RewardDropConfigs ?? [];

    public IEnumerable<IZuvsTreasureTrackRewardConfig> TrackRewardConfigs => Loaded?.TrackRewardConfigs ?? [];

    public IEnumerable<IZuvsTreasureCalendarRewardConfig> CalendarRewardConfigs => Loaded?.CalendarRewardConfigs ?? [];

    public IEnumerable<IZuvsTreasureCalendarEntryConfig> CalendarEntryConfigs => Loaded?.CalendarEntryConfigs ?? [];

    public ZuvsTreasureRewardDB.ZuvsTreasreRewardSequence[]? ZuvsTreasureRewardSequences => Loaded?.ZuvsTreasureRewardSequences;

    public ZuvsTreasureRewardDB.ZuvsTreasreRewardSequence[]? ZuvsTreasureOnboardingRewardSequences => Loaded?.ZuvsTreasureOnboardingRewardSequences;

    /// <summary>
    /// Null while there is no LorvaneGlobals instance, which the members above treat just like data
    /// that isn't loaded.
    /// </summary>
    protected override IZuvsTreasureRewardDB? GlobalConfigObject => LorvaneGlobals.Inst?.zuvsTreasureRewardDB;

    /// <summary>
    /// Checked anew on each access, so the same property can be empty now and filled later. Don't
    /// keep a result that was read before loading.
    /// </summary>
    private IZuvsTreasureRewardDB? Loaded => IsLoaded(true) ? GlobalConfigObject : null;

    /// <summary>
    /// False before loading also steers the generator factory away from the onboarding branch, so
    /// the configured version decides there.
    /// </summary>
    public bool ShouldUseOnboardingOnlyRewardSequences() => Loaded?.ShouldUseOnboardingOnlyRewardSequences() ?? false;
}

/*
 * Gathers eight narrow providers behind one object, so that an event can fill its fields from a
 * single place. Each property asks its provider at the moment it is read and nothing is cached
 * here, so a value is as fresh as the provider makes it. The access token is the one value changed
 * on the way: it passes through AccessTokenMark. Fallbacks for missing data are the providers'
 * work, so a null or an "unknown" goes through as it comes.
 */
namespace LorvaneEvents;

/// <summary>All that events ask the game for. The table of events knows it by the names below.</summary>
public sealed class ProviderContainer(
    IPlayerInfoProvider playerInfo,
    IGameStateProvider gameState,
    IEventNumProvider eventNum,
    IDevelopmentBuildEventDataProvider developmentBuild,
    IDeviceInfoProvider deviceInfo,
    ILevelEventDataProvider levelEvent,
    IFTUEEventTimingDataProvider ftueTiming,
    IMigrationExperimentDataProvider migration)
{
    internal string? TUID => playerInfo.TUID;

    internal string? ClubId => playerInfo.ClubId;

    internal long TokenBalance => playerInfo.TokenBalance;

    internal int HighestTrack => playerInfo.HighestTrack;

    internal int HighestLevel => playerInfo.HighestLevel;

    internal int CurrentTrack => playerInfo.CurrentTrack;

    internal int CurrentLevel => playerInfo.CurrentLevel;

    /// <summary>
    /// Counted one higher than the property below, so an event field has to take the one that fits
    /// its base.
    /// </summary>
    internal int UnlockedLevel => playerInfo.UnlockedLevel;

    internal int UnlockedLevelZeroBased => playerInfo.UnlockedLevelZeroBased;

    /// <summary>The key to the player's account itself never leaves the game with an event.</summary>
    internal string? LorvaneAccessToken => AccessTokenMark.Of(playerInfo.LorvaneAccessToken);

    internal string? GameType => gameState.GameType;

    internal string? GameState => gameState.GameState;

    internal string? GlobalFlags => gameState.GlobalFlags;

    internal string? LevelSessionId => gameState.LevelSessionId;

    internal string? CurrentScreen => gameState.CurrentScreen;

    /// <summary>
    /// Reading this is not free of effects, as the provider counts with each reading. Read it once
    /// per event, and not for a log line.
    /// </summary>
    internal int NextDeviceEventNum => eventNum.NextDeviceEventNum;

    internal int NextAccountEventNum => eventNum.NextAccountEventNum;

    internal string? RestartSequenceNum => developmentBuild.RestartSequenceNum;

    internal string? SvnRevision => developmentBuild.SvnRevision;

    internal string? SvnBranch => developmentBuild.SvnBranch;

    internal string? BrontalDeviceToken => deviceInfo.BrontalDeviceToken;

    internal string? PlatformId => deviceInfo.PlatformId;

    internal string? EventTier => levelEvent.EventTier;

    internal string? EndOfWorldLevelIndex => levelEvent.EndOfWorldLevelIndex;

    internal string? EndOfWorldSeasonId => levelEvent.EndOfWorldSeasonId;

    /// <summary>
    /// Can be read repeatedly, unlike the event numbers: it changes only when a step is recorded or
    /// the timing is cleaned up.
    /// </summary>
    internal double SecondsSinceLastStep => ftueTiming.SecondsSinceLastStep;

    internal double SecondsSinceFirstStep => ftueTiming.SecondsSinceFirstStep;

    internal float RealTimeSinceStartup => ftueTiming.RealTimeSinceStartup;

    internal string CurrentTestContext => migration.CurrentTestContext;
}

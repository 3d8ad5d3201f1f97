/*
 * Plays every provider that an event factory asks, and also the handler that receives the finished
 * records. Events puts this one object into all those places, and what is then sent lands in
 * Records in the order of sending. Most texts are the names of their own properties, so a record
 * shows where a field came from. IsVague turns many of them into null, to test records with gaps.
 */
using LorvaneEvents;

namespace Tests.Analytics;

/// <summary>A game that knows everything, and answers each question with its name or a number of its own.</summary>
internal sealed class KnownGame : IPlayerInfoProvider, IGameStateProvider, IEventNumProvider, IDevelopmentBuildEventDataProvider, IDeviceInfoProvider,
    ILevelEventDataProvider, IFTUEEventTimingDataProvider, IMigrationExperimentDataProvider, IEventDataHandler
{
    public List<IDictionary<string, object?>> Records { get; } = [];

    /// <summary>Leaves out what may be unknown.</summary>
    public bool IsVague { get; set; }

    public string? TUID => IsVague ? null : nameof(TUID);
    public string? ClubId => IsVague ? null : nameof(ClubId);
    /// <summary>
    /// Too large for an int, whose limit is 2,147,483,647, so a field that narrows it gives itself
    /// away.
    /// </summary>
    public long TokenBalance => 5_000_000_000;
    public int HighestTrack => 1;
    public int HighestLevel => 2;
    public int CurrentTrack => 3;
    public int CurrentLevel => 4;
    public int UnlockedLevelZeroBased => 5;
    public int UnlockedLevel => 6;
    public string? LorvaneAccessToken => "secret";
    public string? GameType => IsVague ? null : nameof(GameType);
    public string? GameState => IsVague ? null : nameof(GameState);
    public string? GlobalFlags => IsVague ? null : nameof(GlobalFlags);
    public string? LevelSessionId => IsVague ? null : nameof(LevelSessionId);
    public string? CurrentScreen => IsVague ? null : nameof(CurrentScreen);
    /// <summary>
    /// Reading it changes it: the first read gives 1, the next 2. One extra read shifts the numbers
    /// of all later events.
    /// </summary>
    public int NextDeviceEventNum { get => ++field; private set; }
    public int NextAccountEventNum => 8;
    public string? RestartSequenceNum => IsVague ? null : nameof(RestartSequenceNum);
    public string? SvnRevision => IsVague ? null : nameof(SvnRevision);
    public string? SvnBranch => IsVague ? null : nameof(SvnBranch);
    /// <summary>
    /// Here a vague game answers with an empty text instead of null, so both kinds of nothing are
    /// tried.
    /// </summary>
    public string? BrontalDeviceToken => IsVague ? "" : nameof(BrontalDeviceToken);
    public string? PlatformId => nameof(PlatformId);
    public string? EventTier => IsVague ? null : nameof(EventTier);
    public string? EndOfWorldLevelIndex => IsVague ? null : nameof(EndOfWorldLevelIndex);
    public string? EndOfWorldSeasonId => IsVague ? null : nameof(EndOfWorldSeasonId);
    public double SecondsSinceLastStep => 12.5;
    public double SecondsSinceFirstStep => 14.5;
    public float RealTimeSinceStartup => 0.1f;
    public string CurrentTestContext => nameof(CurrentTestContext);

    /// <summary>
    /// Eight times as a provider, and the ninth time as the handler. Factories from several calls
    /// share Records and the counter.
    /// </summary>
    public DefaultEventDefinitionFactory Events() =>
        new(new AnalyticsMappingArgs(new ProviderContainer(this, this, this, this, this, this, this, this), this, new AnalyticMappingConversions()));

    /// <summary>
    /// Keeps the dictionary itself and no copy, so later changes to it show in Records.
    /// </summary>
    public void HandleEventData(IDictionary<string, object?> eventData) => Records.Add(eventData);
}

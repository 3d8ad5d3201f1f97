using System.Globalization;
using static ZuvsTreasureConfig;

/// <summary>Where the treasure waits, when it moved last, and how many the player has found. Numbers and times are kept as texts.</summary>
public partial class ZuvsTreasurePlayerData : SyncDataPlayerNamespace
{
    private const string Nowhere = "-1";

    private static ZuvsTreasurePlayerData? inst;
    public SyncIntData timesZuvsTreasureCompleted = new();
    public SyncPrimitiveData<string> currentZuvsTreasureTrackID = new();
    public SyncPrimitiveData<string> currentZuvsTreasureIslandID = new();
    public SyncPrimitiveData<string> currentZuvsTreasureLevelNum = new();
    public SyncPrimitiveData<string> currentZuvsTreasureEndOfWorldLevelIndex = new();
    public SyncPrimitiveData<string> lastCompletionTimeString = new();
    public SyncPrimitiveData<string> lastMoveTimeString = new();
    public SyncPrimitiveData<string> zuvsTreasureSessionId = new();
    public SyncPrimitiveData<string> zuvsTreasureEndOfWorldSessionId = new();
    public SyncPrimitiveData<bool> tutorialPopUpShown = new();

    public static ZuvsTreasurePlayerData Inst => Loaded(ref inst);

    public DateTime LastCompletionTime => lastCompletionTimeString.Corrected(CurrentTime.Now());

    /// <summary>A treasure that has never moved has just come.</summary>
    public DateTime LastMoveTime => lastMoveTimeString.Data != null ? lastMoveTimeString.Corrected(CurrentTime.Now()) : CurrentTime.Now();

    public int TimesCompleted => timesZuvsTreasureCompleted.Data;

    private static ZuvsTreasureConfig? Config => LorvaneGlobals.Inst?.zuvsTreasureConfig;

    private static string NowAsText => CurrentTime.Now().ToString(CultureInfo.InvariantCulture);

    private ZuvTreasureSpawnConfig? SpawnConfig =>
        Config?.GetZuvTreasureSpawnConfig(currentZuvsTreasureTrackID.Data, currentZuvsTreasureIslandID.Data, false);

    /// <summary>The track that the player is on, at its first island with something left to do.</summary>
    public static int CurrentTrackId() =>
        IslandManager.Inst.OrNull()?.GetFirstUnbeatenIslandInfo(PlayfieldDataDB.MAIN_TRACK_ID)?.trackID ?? PlayfieldDataDB.MAIN_TRACK_ID;

    public static int CurrentLevelNum() => Services.Of<ILorvaneApp>().GetUnlockedLevel(CurrentTrackId());

    public static bool SuppressNonCaughtMovesEnabled(ZuvsTreasureConfig? config) =>
        config is { suppressNonCaughtMovesBeforeTrackId: >= 0, suppressNonCaughtMovesBeforeLevelId: > 0 };

    public bool SuppressNonCaughtMoves(ZuvsTreasureConfig? config, int currentTrackId, int currentLevelNum) => SuppressNonCaughtMovesEnabled(config)
        && (currentTrackId, currentLevelNum).CompareTo((config!.suppressNonCaughtMovesBeforeTrackId, config.suppressNonCaughtMovesBeforeLevelId)) < 0;

    public bool IsCooldownUp() => SpawnConfig is { } row && (CurrentTime.Now() - LastCompletionTime).TotalMinutes >= row.CooldownInMinutes;

    public bool IsMoveTimeUp()
    {
        if (SpawnConfig is not { } row)
        {
            HOKU.Error("ZuvsTreasurePlayerData - pConfig is null", HOKU.Topic.ZUVS_TREASURE);
            return false;
        }
        var isUp = (CurrentTime.Now() - LastMoveTime).TotalMinutes >= row.MoveTimeInMinutes;
        if (!isUp || !SuppressNonCaughtMoves(Config, CurrentTrackId(), CurrentLevelNum()))
            return isUp;
        SendZuvAnalytic("suppressed_move_up_time");
        return false;
    }

    public bool IsTrackSevenZuvOnboardingActive(int trackId) => trackId == PlayfieldDataDB.ONBOARDING_TRACK_ID;

    /// <summary>The caller writes it.</summary>
    public void ResetZuvLocation()
    {
        currentZuvsTreasureTrackID.Data = currentZuvsTreasureIslandID.Data = currentZuvsTreasureLevelNum.Data = "0";
        currentZuvsTreasureEndOfWorldLevelIndex.Data = Nowhere;
    }

    public void AssignZuvANewSessionId(bool isEndOfWorld) =>
        (isEndOfWorld ? zuvsTreasureEndOfWorldSessionId : zuvsTreasureSessionId).Data = $"{Guid.NewGuid()}";

    public void SendZuvAnalytic(string kind) => UIAnalyticHelper.SendLegacyUIEvent(ZuvsTreasureAnalytics.EVENT_NAME, kind, zuvsTreasureSessionId.Data,
        value_int: NumberOr(currentZuvsTreasureTrackID, -1), value_int2: NumberOr(currentZuvsTreasureLevelNum, -1));

    internal static int NumberOr(SyncPrimitiveData<string> text, int otherwise) => TryRead(text.Data, out var number) ? number : otherwise;
}

using static LorvaneActiveGameInfo;

/// <summary>The current track and level, and what was played last.</summary>
public partial class Lorvane
{
    private const string LastTrackKey = "LastPlayedTrack";
    private const string LastLevelKey = "LastPlayedLevel";

    public static int TrackId
    {
        get => trackId;
        set
        {
            if (ReportTrackBug && IsTrackChangedToBoatTrackWithOutOfRangeLevel(value)
                && (LorvaneActiveGameInfo.Inst is { IsGameStarting: true } || Inst is { isPlayingGame: true } or { isInGame: true }))
                HOKU.Error("The track id is being changed in mid-game to a boat track", HOKU.Topic.SOLITAIRE_GAME, value.ToString());
            trackId = value;
        }
    }

    int IScoringContext.TrackId => trackId;

    int IScoringContext.LevelNum => GetCurrentLevelId();

    public static int PreviousTrackId
    {
        get => previousTrackId;
        set => previousTrackId = value;
    }

    public int LastPlayedTrack
    {
        get => Remembered(LastTrackKey) is >= 0 and var track ? track : IslandManager.Inst.OrNull()?.LatestTrackID ?? PlayfieldDataDB.MAIN_TRACK_ID;
        set => Remember(LastTrackKey, value);
    }

    public int LastPlayedLevel
    {
        get => Remembered(LastLevelKey) is >= 0 and var level ? level
            : IslandManager.Inst.OrNull()?.GetLatestIslandInfo(LastPlayedTrack)?.CurrentLevelNum ?? 1;
        set => Remember(LastLevelKey, value);
    }

    public static void SetBonusLevel(int level)
    {
        bonusLevelId = level;
        if (level > 0 && Inst.Exists())
            Inst.ResetEndOfWorldLevelIndex();
    }

    public void ResetEndOfWorldLevelIndex() => EndOfWorldLevelIndex = INVALID_OVERRIDE_LEVEL_INDEX;

    public void SetEndOfWorldLevelIndex(int endOfWorldLevelIndex) => EndOfWorldLevelIndex = Math.Max(endOfWorldLevelIndex, INVALID_OVERRIDE_LEVEL_INDEX);

    public int GetCurrentLevelId(int trackId) => trackId == PlayfieldDataDB.MAIN_TRACK_ID ? currentLevelText : bonusLevelId;

    public int GetCurrentLevelId() => GetCurrentLevelId(trackId);

    public int GetNextLevelText() => GetCurrentLevelId() + 1;

    public int GetPreviousLevelText() => GetCurrentLevelId() - 1;

    public int GetPreviousLevelIndex() => GetCurrentLevelId() - 2;

    public TrackAndLevel GetCurrentTrackAndLevel() => new(trackId, GetCurrentLevelId());

    public TrackAndLevel GetLatestAvailableTrackAndLevel()
    {
        var track = PlayfieldDataDB.GetLatestUnlockedMapTrackId();
        return new TrackAndLevel(track,
            Math.Max(GetUnlockedLevel(track), IslandManager.Inst.OrNull()?.GetLatestIslandInfo(track)?.CurrentLevelNum ?? 0));
    }

    public TrackAndLevel GetFirstUnbeatenTrackAndLevel() =>
        IslandManager.Inst.OrNull()?.GetFirstUnbeatenIslandInfo(PlayfieldDataDB.GetFirstMapTrackId()) is { } island
            ? new TrackAndLevel(island.trackID, island.CurrentLevelNum)
            : GetLatestAvailableTrackAndLevel();

    public PlayfieldData? GetCurrentPlayfieldData()
    {
        if (LorvaneGlobals.Inst.OrNull()?.playfieldDataDB is not { } database)
            return Missing("LorvaneGlobals or it's playfieldDataDB is null!", "");
        if (database.GetTrack(trackId)?.playfieldDatas is not { } levels)
            return Missing("Could not find PlayfieldTrack with trackId:, or track.playfieldDatas is null!", trackId.ToString());
        var index = GetCurrentLevelId() - 1;
        if (index >= 0 && index < levels.Length)
            return levels[index] ?? (trackId == PlayfieldDataDB.MAIN_TRACK_ID
                ? null
                : Missing("playfieldData is null from track.playfieldDatas[bonusLevelIdx] where bonusLevelIdx = ", bonusLevelId.ToString()));
        return trackId == PlayfieldDataDB.MAIN_TRACK_ID
            ? Missing("mainTrackLevelId: is invalid", currentLevelText.ToString())
            : Missing($"bonusLevelIdx: {index} is invalid when checking (bonusLevelIdx < 0 || bonusLevelIdx >= track.playfieldDatas.Length: {levels.Length})",
                "");

        static PlayfieldData? Missing(string message, string detail)
        {
            HOKU.Error(message, HOKU.Topic.SOLITAIRE_GAME, detail);
            return null;
        }
    }

    public IPlayfieldData? GetCurrentIPlayfieldData() => GetCurrentPlayfieldData();

    public LevelStatusData? GetPrevLSD() => savedData?.GetOrCreateLevelStatus(trackId, GetPreviousLevelText());

    public ILevelStatusData? GetOrCreateILevelStatus(int trackId, int levelId) => savedData?.GetOrCreateILevelStatus(trackId, levelId);

    public int GetUnlockedLevel(int trackId) => PlayerData.GetPlayerData().GetHighestLevelReachedOnTrack(trackId, true);

    public static bool IsTutorialDone() => IsCompleted(PlayfieldDataDB.MAIN_TRACK_ID, 1) || IsCompleted(PlayfieldDataDB.ONBOARDING_TRACK_ID, 1);

    bool ILorvaneApp.IsTutorialDone() => IsTutorialDone();

    public bool DoesCurrentGameTypeCostCoins() => DoesGameTypeCostCoins(Services.Of<IGameModeManager>().GetGameTypeFromGameMode());

    public bool DoesGameTypeCostCoins(LorvaneGameType gameType) => gameType != LorvaneGameType.ClubSeasonalEvent;

    /// <summary>Before the configuration is there, only the plain names are known.</summary>
    public string GetLevelNameForUI()
    {
        var level = GetCurrentLevelId();
        if (AfterBarrier)
            return Services.Of<ISolitaireLevelName>().GetName(trackId, level, EndOfWorldLevelIndex);
        return trackId == PlayfieldDataDB.MAIN_TRACK_ID
            ? string.Format(Text.Inst.TranslateIfContains("level_number"), level)
            : $"{SolitaireLevelName.GetTrackName(trackId)} {level}";
    }

    private static int Remembered(string key) => Services.Of<IOwnPrefsService>().GetInt(key, -1);

    private static void Remember(string key, int value) => Services.Of<IOwnPrefsService>().SetInt(key, value);
}

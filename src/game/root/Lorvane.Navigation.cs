/*
 * Holds which track and level are current and turns the pair into the playfield data of that
 * level. The track lives in static state, so a change through one property is seen by each method
 * that reads it. Track 0 takes its level number from currentLevelText and other tracks take theirs
 * from bonusLevelId. GetCurrentPlayfieldData builds on that number and logs an error before it
 * answers null.
 */
using static LorvaneActiveGameInfo;

/// <summary>The current track and level, and choosing the next.</summary>
[NotBuilt("levels and tracks")]
public partial class Lorvane
{
    public static int TrackId
    {
        get => trackId;
        set => trackId = value;
    }

    /// <summary>
    /// The public TrackId is static and cannot implement an interface's instance property, so this
    /// one serves callers that hold an IScoringContext.
    /// </summary>
    int IScoringContext.TrackId => trackId;

    int IScoringContext.LevelNum => GetCurrentLevelId();

    public static int PreviousTrackId
    {
        get => previousTrackId;
        set => previousTrackId = value;
    }

    public static void SetBonusLevel(int level)
    {
    }

    public void ResetEndOfWorldLevelIndex() => EndOfWorldLevelIndex = INVALID_OVERRIDE_LEVEL_INDEX;

    /// <summary>
    /// Values below INVALID_OVERRIDE_LEVEL_INDEX are raised to it, which leaves a single value for
    /// "no override". IsCurrentLevelFromEndOfWorld relies on that, as it compares for equality.
    /// </summary>
    public void SetEndOfWorldLevelIndex(int endOfWorldLevelIndex) => EndOfWorldLevelIndex = Math.Max(endOfWorldLevelIndex, INVALID_OVERRIDE_LEVEL_INDEX);

    /// <summary>
    /// The parameter hides the static field of the same name. It only picks between two current
    /// numbers: tracks 3 and 5 both give bonusLevelId.
    /// </summary>
    public int GetCurrentLevelId(int trackId) => trackId == 0 ? currentLevelText : bonusLevelId;

    public int GetCurrentLevelId() => GetCurrentLevelId(trackId);

    public TrackAndLevel GetCurrentTrackAndLevel() => new(trackId, GetCurrentLevelId());

    public TrackAndLevel GetLatestAvailableTrackAndLevel() => new(0, 0);

    public TrackAndLevel GetFirstUnbeatenTrackAndLevel() => new(0, 0);

    public PlayfieldData? GetCurrentPlayfieldData()
    {
        if (LorvaneGlobals.Inst.OrNull()?.playfieldDataDB is not { } database)
            return Missing("LorvaneGlobals or it's playfieldDataDB is null!", "");
        if (database.GetTrack(trackId)?.playfieldDatas is not { } levels)
            return Missing("Could not find PlayfieldTrack with trackId:, or track.playfieldDatas is null!", trackId.ToString());
        // Level numbers count from 1 and the array from 0. With 50 levels, level 50 becomes index
        // 49 and is found, while level 0 becomes -1 and level 51 becomes 50, and both fail the
        // range check.
        var index = GetCurrentLevelId() - 1;
        if (index >= 0 && index < levels.Length)
            return levels[index];
        // Both branches give null and differ only in what they log: the main track reports the
        // level number, the others the index, which is one less.
        return trackId == PlayfieldDataDB.MAIN_TRACK_ID
            ? Missing("mainTrackLevelId: is invalid", currentLevelText.ToString())
            : Missing($"bonusLevelIdx: {index} is invalid when checking (bonusLevelIdx < 0 || bonusLevelIdx >= track.playfieldDatas.Length: {levels.Length})",
                "");

        // Logs and returns null in one expression, so each failed check can leave at once. Callers
        // have to expect null.
        static PlayfieldData? Missing(string message, string detail)
        {
            HOKU.Error(message, HOKU.Topic.SOLITAIRE_GAME, detail);
            return null;
        }
    }

    public IPlayfieldData? GetCurrentIPlayfieldData() => GetCurrentPlayfieldData();

    public LevelStatusData? GetPrevLSD() => null;

    public ILevelStatusData? GetOrCreateILevelStatus(int trackId, int levelId) => null;

    public int GetUnlockedLevel(int trackId) => 0;

    public int NextMapTrackId() => 0;

    public bool NextIslandWasJustUnlocked() => false;

    public void ClearIslandWasJustUnlocked()
    {
    }

    /// <summary>
    /// Shares its field with TrackId, so setting it also moves the current track.
    /// </summary>
    public int LastPlayedTrack
    {
        get => trackId;
        set => trackId = value;
    }

    public int LastPlayedLevel
    {
        get => GetCurrentLevelId();
        set => currentLevelText = value;
    }

    public static int WorldTypeToTrackID(int worldType) => 0;

    public static int TrackIDToWorldType(int trackID) => 0;

    public static bool IsTutorialDone() => false;

    bool ILorvaneApp.IsTutorialDone() => IsTutorialDone();

    public bool IsOnboardingLevelComplete(int levelId) => false;

    public bool IsLastLevelOfFinalTrack(int level) => false;

    public bool IsLatestIslandAndLevelAvailable(int level) => false;

    public bool DoesCurrentGameTypeCostCoins() => true;

    public bool DoesGameTypeCostCoins(LorvaneGameType gameType) => gameType != LorvaneGameType.ClubSeasonalEvent;

    public bool CanWinNewLevels() => true;

    public string GetLevelNameForUI() => "";

    public void SetLevelToBeLoaded(int trackId, int level, bool showPreGame, bool preload, int overrideLevelIndex,
        bool checkToPlayZuvFirst, string decoSceneToLoadOverride)
    {
    }

    public bool SetLevelToBeLoaded(Dispatcher sender) => false;

    public void SetToMainTrack(Dispatcher sender)
    {
    }

    public void UpdateLevelDataForNextButton()
    {
    }

    public void GoToNextEndOfWorldLevel()
    {
    }

    /// <summary>Whether the level teaches what the player has to learn next.</summary>
    public static bool IsLevelFirstCompletionTutorial(PlayfieldData level) => false;
}

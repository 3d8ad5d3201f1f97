/*
 * Finds levels by name or by object and tells the track and number of each. OnLoaded fills the
 * tracks and then calls InitLevelCache, which indexes the levels and writes its place into each
 * one. FindPlace serves levels that do not know their place yet: it searches the tracks by
 * reference and, for a level that is not in them, reads the place from its name. Contains builds
 * the index if it is missing, but the lookup by name does not, so that one relies on OnLoaded or
 * InitLevelCache having run. Whoever changes the tracks' lists later has to call InitLevelCache
 * again.
 */
using System.Globalization;

/// <summary>Which levels there are, and where each lies.</summary>
public partial class PlayfieldDataDB
{
    /// <summary>
    /// The position in this list is the id that TryGetTrackIdFromTrackName returns, so the order
    /// must follow the constants: ONBOARDING_TRACK_ID stands at index 7 because its value is 7.
    /// </summary>
    private static readonly string[] TrackNames =
    [
        nameof(MAIN_TRACK_ID), nameof(EXPERT_TRACK_ID), nameof(MOKU_TRACK_ID), nameof(ZUV_TRACK_ID), nameof(MOKUSKIES_TRACK_ID),
        nameof(MOKUSEAS_TRACK_ID), nameof(MOKUPARADISE_TRACK_ID), nameof(ONBOARDING_TRACK_ID), nameof(MOKUPREHISTORIC_TRACK_ID),
        nameof(MOKUOUTBACK_TRACK_ID),
    ];

    private readonly Dictionary<string, PlayfieldData> dict = [];
    /// <summary>
    /// Compared by reference, so only the very objects in the tracks count as contained, not others
    /// that might compare as equal.
    /// </summary>
    private readonly HashSet<PlayfieldData> containedLevels = new(ReferenceEqualityComparer.Instance);
    private bool hasLevelCache;

    public PlayfieldData? this[string levelName] => dict.GetValueOrDefault(levelName);

    public PlayfieldData[] MainTrackPlayfields => GetTrack(MAIN_TRACK_ID)?.playfieldDatas ?? [];

    /// <summary>
    /// An id outside the list, INVALID_TRACK_ID included, gives null instead of an exception.
    /// </summary>
    public PlayfieldTrack? GetTrack(int trackId) => trackId >= 0 && trackId < tracks.Length ? tracks[trackId] : null;

    /// <summary>The track that the completion of this level opens.</summary>
    public PlayfieldTrack? GetTrackByUnlockLevel(int levelId) =>
        Array.Find(tracks, track => track.unlockType == PlayfieldTrack.UnlockType.LEVEL_COMPLETION && track.levelUnlock == levelId);

    public bool Contains(PlayfieldData playfieldData)
    {
        if (!hasLevelCache)
            InitLevelCache();
        return containedLevels.Contains(playfieldData);
    }

    /// <summary>Looks through all tracks for the level; the name of one from elsewhere tells its place.</summary>
    public int GetLevelNumAndTrackIdByPlayFieldData_Slow(PlayfieldData pfData, out int trackId)
    {
        // The set spares levels from elsewhere the search through the tracks. An index of 0 on
        // track 4 gives level 1 and track 4. If the search finds nothing, the name decides and
        // trackId is written anew.
        if (Contains(pfData))
            for (trackId = 0; trackId < tracks.Length; trackId++)
                if (ArrayHelper.ReferenceIndexOf(tracks[trackId].playfieldDatas, pfData) is >= 0 and var index)
                    return index + 1;
        return PlaceFromName(pfData.Name, out trackId);
    }

    /// <summary>As above, also while no database is loaded, as in tools.</summary>
    public static int FindPlace(PlayfieldData level, out int trackId) =>
        LorvaneGlobals.Inst.OrNull()?.playfieldDataDB is { } database
            ? database.GetLevelNumAndTrackIdByPlayFieldData_Slow(level, out trackId)
            : PlaceFromName(level.Name, out trackId);

    /// <summary>
    /// Needs the globals, the database and a valid id, or it throws. It gives the number of
    /// available levels, which a track can set apart from the length of its list.
    /// </summary>
    public static int GetLastLevelOnTrack(int trackId) => LorvaneGlobals.Inst!.playfieldDataDB!.tracks[trackId].NumAvailableLevels;

    public static bool TryGetTrackIdFromTrackName(string? trackName, out int trackId)
    {
        // A null or unknown name matches nothing, and FindIndex then gives -1, the same value as
        // INVALID_TRACK_ID.
        trackId = Array.FindIndex(TrackNames, name => name.Equals(trackName, StringComparison.OrdinalIgnoreCase));
        if (trackId < 0)
            HOKU.Error("Unable to get trackId for trackName = {info1}", HOKU.Topic.PLAYFIELD_DATA, trackName);
        return trackId >= 0;
    }

    /// <summary>The fifth character of a level's name stands for its track.</summary>
    public static bool TryParseTrackId(string playfieldAssetName, out int trackId)
    {
        const int Place = 4;
        // Letters are matched by case. Digits from this place on are read as one number and
        // shifted to an id: 2 gives 4 and 4 gives 6, but 5 gives 8, because 7 belongs to the
        // onboarding track.
        trackId = playfieldAssetName.Length <= Place ? INVALID_TRACK_ID : playfieldAssetName[Place] switch
        {
            'V' => MAIN_TRACK_ID,
            'x' => EXPERT_TRACK_ID,
            'r' => MOKU_TRACK_ID,
            'a' => ZUV_TRACK_ID,
            'n' => ONBOARDING_TRACK_ID,
            _ when TryParseIntStartingAt(playfieldAssetName, Place, out var world) => world + (world <= 4 ? 2 : 3),
            _ => INVALID_TRACK_ID,
        };
        if (trackId != INVALID_TRACK_ID)
            return true;
        // Even on failure the caller gets a usable track, which is why PlaceFromName can ignore
        // the returned value.
        trackId = MAIN_TRACK_ID;
        return false;
    }

    /// <summary>The last number in a text.</summary>
    public static bool TryParseLastInt(string s, out int result)
    {
        // First skips what follows the last digit, then goes back over the digits: "a12b7c" gives
        // 7. Without a digit the span is empty and the parse fails, as it does for a number too
        // big for an int.
        var end = s.Length;
        while (end > 0 && !char.IsAsciiDigit(s[end - 1]))
            end--;
        var start = end;
        while (start > 0 && char.IsAsciiDigit(s[start - 1]))
            start--;
        return int.TryParse(s.AsSpan(start, end - start), NumberStyles.None, CultureInfo.InvariantCulture, out result);
    }

    /// <summary>
    /// The start may be at most the length of the text, or taking the span throws. No digit at the
    /// start gives false, and signs or spaces are not accepted.
    /// </summary>
    public static bool TryParseIntStartingAt(string s, int startIndex, out int result)
    {
        var end = startIndex;
        while (end < s.Length && char.IsAsciiDigit(s[end]))
            end++;
        return int.TryParse(s.AsSpan(startIndex, end - startIndex), NumberStyles.None, CultureInfo.InvariantCulture, out result);
    }

    /// <summary>Tells each level its place, and makes equal names of music one text.</summary>
    public void InitLevelCache()
    {
        hasLevelCache = true;
        dict.Clear();
        containedLevels.Clear();
        dict.EnsureCapacity(tracks.Sum(static track => track.playfieldDatas.Length));
        // The pool is needed only during this run; afterwards the levels themselves hold the
        // shared texts.
        var texts = new StringInternPool();
        for (var trackId = 0; trackId < tracks.Length; trackId++)
            for (var i = 0; i < tracks[trackId].playfieldDatas.Length; i++)
            {
                var level = tracks[trackId].playfieldDatas[i];
                // An empty slot is skipped but still counts, so the levels after it keep their
                // numbers.
                if (!level.Exists())
                    continue;
                containedLevels.Add(level);
                // A level that is listed twice ends up with the last of its places.
                level.SetCachedTrackIdAndLevelNum(trackId, i + 1);
                for (var m = 0; m < level.musicNames.Length; m++)
                    level.musicNames[m] = texts.Intern(level.musicNames[m])!;
                // Of several levels with the same name, the last one is found by it.
                dict[level.Name] = level;
            }
    }

    /// <summary>For the live configuration: runs a command on each level from the first to the last, or on every few of them.</summary>
    public void MassModify(string interpreterCommand, int trackIndex, int firstLevelNum, int lastLevelNum, int stepSize)
    {
        var levels = tracks[trackIndex].playfieldDatas;
        // Levels 1 to 10 with a step of 3 are 1, 4, 7 and 10. A step below 1 becomes the length of
        // the list, so only the first level is changed. The last number is cut to the list, but
        // the first must be at least 1.
        for (var number = firstLevelNum; number <= Math.Min(lastLevelNum, levels.Length); number += stepSize < 1 ? levels.Length : stepSize)
            ReflectionUtil.Eval(interpreterCommand, levels[number - 1]);
    }

    /// <summary>A track takes the levels of its folder, unless its own list names them.</summary>
    protected override void OnLoaded()
    {
        for (var trackId = 0; trackId < tracks.Length; trackId++)
        {
            var track = tracks[trackId];
            // The position in the list overrides whatever id the track held before.
            track.trackId = trackId;
            if (track.playfieldDatas.Length == 0)
                track.playfieldDatas = LevelFiles.LoadTrack(trackId);
            // Has to follow the loading of the levels, since a count of 0 is replaced by the
            // length of the list.
            if (track.NumAvailableLevels == 0)
                track.NumAvailableLevels = track.playfieldDatas.Length;
        }
        InitLevelCache();
    }

    /// <summary>
    /// What the name does not tell falls back to the main track and to level 1, each independently
    /// of the other.
    /// </summary>
    private static int PlaceFromName(string name, out int trackId)
    {
        TryParseTrackId(name, out trackId);
        return TryParseLastInt(name, out var levelNum) ? levelNum : 1;
    }
}

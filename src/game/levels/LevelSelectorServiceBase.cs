/*
 * Draws a random level for an event and, where asked to, keeps it in the player's preferences
 * until LevelWasPlayed deletes it. GetRandomTrackAndLevel returns a kept level first; otherwise it
 * draws from a pool that CacheAvailableLevelCount fills from the subclass's GetLevelConfigs, and
 * falls back to the main track where the pool is too small. ServiceName is the key in the
 * preferences, so it must be set, and differ between services, before a level is kept or looked
 * up. FirstWorldsLevelSelectorService sets it from the class name and turns keeping on.
 */
using Halcyra.Utils.Json;

/// <summary>A run of levels on one track, both ends included.</summary>
[Serializable]
public class LevelConfig
{
    public int track;
    public int minLevel;
    public int maxLevel;
}

/// <summary>Draws a level for one event from ranges of levels, and may keep it until it is played, also over restarts.</summary>
public abstract class LevelSelectorServiceBase(IOwnPrefsService playerPrefsService)
{
    /// <summary>
    /// A pool of 19 levels is refused as a whole and the fallback is used; 20 are enough.
    /// </summary>
    private const int FewestLevels = 20;

    private readonly List<TrackAndLevel> levelsCollection = [];
    /// <summary>
    /// True only after a complete fill. Draw takes it back when the pool is too small, so that the
    /// next draw asks for the ranges again.
    /// </summary>
    private bool cached;

    /// <summary>The kept level lies in the preferences under this name.</summary>
    public virtual string ServiceName { get; set; } = "";

    public virtual bool CacheRandomLevelUntilPlayed { get; set; }

    public virtual void LevelWasPlayed() => ClearCachedLastRandomTrackAndLevel();

    public virtual TrackAndLevel GetRandomTrackAndLevel()
    {
        if (CacheRandomLevelUntilPlayed && CachedLastRandomTrackAndLevel() is { } kept)
            return kept;
        var level = Draw() ?? DrawAnyLevel();
        // The fallback level is kept as well, so it too stays until LevelWasPlayed.
        if (CacheRandomLevelUntilPlayed)
            CacheLastRandomTrackAndLevel(level);
        return level;
    }

    public abstract LevelConfig[]? GetLevelConfigs();

    /// <summary>
    /// An index into the pool, not a level's number; the upper bound is excluded.
    /// </summary>
    public virtual int RandomLevelNumber() => Chance.Range(0, levelsCollection.Count);

    public TrackAndLevel? CachedLastRandomTrackAndLevel()
    {
        // Text that is no JSON object counts as nothing kept, so a new level is drawn. The keys
        // read below must match the names that JsonText.Write gives to TrackAndLevel's values.
        if (!JsonText.TryParse(playerPrefsService.GetString(ServiceName), out var value) || value is not IDictionary<string, object?> stored)
            return null;
        return new TrackAndLevel(Convert.ToInt32(stored["trackId"]), Convert.ToInt32(stored["level"]));
    }

    public void CacheLastRandomTrackAndLevel(TrackAndLevel trackAndLevel) => playerPrefsService.SetString(ServiceName, JsonText.Write(trackAndLevel));

    public void ClearCachedLastRandomTrackAndLevel() => playerPrefsService.DeleteKey(ServiceName);

    public void CacheAvailableLevelCount()
    {
        if (cached)
            return;
        try
        {
            // A fill that broke off or was too small may have left levels behind, which would
            // otherwise be in the pool twice.
            levelsCollection.Clear();
            if (GetLevelConfigs() is not { Length: > 0 } ranges)
            {
                Complain(".CacheAvailableLevelCount Unable to determine level, levelConfigs are null");
                return;
            }
            // Levels 3 to 5 give three entries. A range whose maxLevel is below its minLevel adds
            // none, and ranges that overlap make their shared levels likelier.
            foreach (var range in ranges)
                for (var level = range.minLevel; level <= range.maxLevel; level++)
                    levelsCollection.Add(new TrackAndLevel(range.track, level));
            // Reached only when all ranges are in; after an exception the next call starts over.
            cached = true;
        }
        catch (Exception e)
        {
            HOKU.Error_DEPRECATED(e, HOKU.Topic.SOLITAIRE_GAME);
        }
    }

    private TrackAndLevel? Draw()
    {
        CacheAvailableLevelCount();
        if (levelsCollection.Count >= FewestLevels)
            return levelsCollection.ElementAtOrDefault(RandomLevelNumber());
        cached = false;
        Complain(": Not enough levels to randomly choose from");
        return null;
    }

    private TrackAndLevel DrawAnyLevel()
    {
        Complain(": Unable to determine level, so choosing one between 50 and 100 on track 0");
        // The upper bound is excluded, so 101 makes 100 the highest level.
        return new TrackAndLevel(PlayfieldDataDB.MAIN_TRACK_ID, Chance.Range(50, 101));
    }

    private void Complain(string problem) => HOKU.Error_DEPRECATED(ServiceName + problem, HOKU.Topic.SOLITAIRE_GAME);
}

/// <summary>For events that go on after the main road: all levels of the first four worlds.</summary>
public abstract class FirstWorldsLevelSelectorService : LevelSelectorServiceBase
{
    /// <summary>
    /// GetType gives the concrete class, so each service has a key of its own. Renaming such a
    /// class loses sight of the level that a player has kept.
    /// </summary>
    protected FirstWorldsLevelSelectorService(IOwnPrefsService playerPrefsService) : base(playerPrefsService) =>
        (ServiceName, CacheRandomLevelUntilPlayed) = (GetType().Name, true);

    /// <summary>
    /// UpTo cuts each range to the levels that the world has; a last level of 0 gives the range 1
    /// to 0, which adds nothing to the pool.
    /// </summary>
    public override LevelConfig[] GetLevelConfigs() =>
    [
        UpTo(PlayfieldDataDB.MAIN_TRACK_ID, 216), UpTo(PlayfieldDataDB.MOKUSKIES_TRACK_ID, 162), UpTo(PlayfieldDataDB.MOKUSEAS_TRACK_ID, 700),
        UpTo(PlayfieldDataDB.MOKUPARADISE_TRACK_ID, 700),
    ];

    /// <summary>A world may have fewer levels so far.</summary>
    private static LevelConfig UpTo(int track, int level) =>
        new() { track = track, minLevel = 1, maxLevel = Math.Min(level, PlayfieldDataDB.GetLastLevelOnTrack(track)) };
}

public sealed class BingoLevelSelectorService(IOwnPrefsService playerPrefsService)
    : FirstWorldsLevelSelectorService(playerPrefsService), IBingoLevelSelectorService;

public sealed class MultiplierEventEndOfMainProgressLevelSelectorService(IOwnPrefsService playerPrefsService)
    : FirstWorldsLevelSelectorService(playerPrefsService), IMultiplierEventEndOfMainProgressLevelSelectorService;

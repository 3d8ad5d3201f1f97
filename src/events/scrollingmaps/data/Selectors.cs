/*
 * Turns a map's configuration into lookups from an index to a level or a scenery object.
 * SetupRandomSequencer comes first in both selectors: it fills the fields that the getters only
 * read. Before it, the scenery lookup gives null, while the level lookups throw. The static Draw
 * methods build the sequences from their arguments alone and hand the map's seed to
 * RandomSequencer, which the getters then index.
 */
namespace GenericScrollableBackground;

public interface ILevelSelectorService
{
    TrackAndLevel GetTrackAndLevelFromCuratedLevels(int index);

    TrackAndLevel GetTrackAndLevelFromRandomSequencer(int index);

    void SetupRandomSequencer(IScrollableBackgroundData backgroundData);
}

/// <summary>Says which level is played at each place of a map: one from a list, or one that chance has put there for everybody.</summary>
public sealed class LevelSelectorService : ILevelSelectorService
{
    private readonly List<TrackAndLevel> curatedLevels = [];
    private RandomSequencer<TrackAndLevel>? randomSequencerLevels;

    public TrackAndLevel GetTrackAndLevelFromCuratedLevels(int index) => curatedLevels[index];

    /// <summary>
    /// Throws until a setup with UseCuratedLevels off and a randomizer config has drawn the
    /// sequence.
    /// </summary>
    public TrackAndLevel GetTrackAndLevelFromRandomSequencer(int index) =>
        (randomSequencerLevels ?? throw new InvalidOperationException("This map has no levels by chance."))[index];

    public void SetupRandomSequencer(IScrollableBackgroundData backgroundData)
    {
        // One call fills one source. A map with curated levels doesn't touch the random sequencer,
        // and a map without them leaves the curated list as it is.
        if (!backgroundData.UseCuratedLevels)
        {
            if (backgroundData.RandomizerConfig is { } chance)
                randomSequencerLevels = Draw(backgroundData.RandomizedTrackConfigs, chance.MinLevelSeqRepeatGap, chance.SequencerSeed);
            return;
        }
        // Without clearing, a second setup would append its levels behind the old ones, and the
        // old ones would still answer at the low indexes.
        curatedLevels.Clear();
        // A config with an unknown track takes no place in the list. If the second of three is
        // unknown, index 1 gives the third.
        foreach (var config in backgroundData.CuratedLevelConfigs)
            if (PlayfieldDataDB.TryGetTrackIdFromTrackName(config.TrackId, out var track))
                curatedLevels.Add(new TrackAndLevel(track, config.Level));
    }

    /// <summary>The ends of a range always belong to it.</summary>
    public static RandomSequencer<TrackAndLevel> Draw(IEnumerable<IRandomizedTrackConfig> ranges, int minRepeatGap, int seed)
    {
        List<TrackAndLevel> levels = [];
        // Keyed by track and level together, as the same level number may be excluded on one track
        // and playable on another.
        HashSet<(int, int)> excluded = [];
        foreach (var range in ranges)
        {
            if (!PlayfieldDataDB.TryGetTrackIdFromTrackName(range.TrackId, out var track))
                continue;
            // Both ends are included: 10 to 12 adds three levels. A minimum above the maximum adds
            // none.
            for (var level = range.MinLevel; level <= range.MaxLevel; level++)
                levels.Add(new TrackAndLevel(track, level));
            // The strict comparisons keep the ends playable: for the range 10 to 20 with 10, 15
            // and 20 excluded, only 15 goes into the set.
            excluded.UnionWith(range.ExcludedLevels.Where(level => level > range.MinLevel && level < range.MaxLevel).Select(level => (track, level)));
        }
        // Excluded levels stay in the list that is handed over, and the predicate answers false
        // for them.
        return new RandomSequencer<TrackAndLevel>(levels, minRepeatGap, level => !excluded.Contains((level.trackId, level.level)), seed);
    }
}

public interface ISceneryObjectSelector
{
    ISceneryObjectData? GetSceneryObjectFromRandomSequencer(int depth, int sceneryObjectIndex);

    void SetupRandomSequencer(IScrollableBackgroundData backgroundData, ISceneryObjectDb sceneryObjectDB);
}

/// <summary>Says what stands at each place of each depth.</summary>
public sealed class SceneryObjectSelector : ISceneryObjectSelector
{
    /// <summary>
    /// Indexed by depth. It starts empty, so a lookup before the setup finds no depth and gives
    /// null.
    /// </summary>
    private RandomSequencer<ISceneryObjectData>[] sceneryObjectDatasRandomSequencers = [];

    /// <summary>A depth without objects stays empty.</summary>
    public ISceneryObjectData? GetSceneryObjectFromRandomSequencer(int depth, int sceneryObjectIndex) =>
        sceneryObjectDatasRandomSequencers.ElementAtOrDefault(depth) is { IsEmpty: false } objects ? objects[sceneryObjectIndex] : null;

    public void SetupRandomSequencer(IScrollableBackgroundData backgroundData, ISceneryObjectDb sceneryObjectDB)
    {
        // Without a randomizer config the error is logged and the sequences of an earlier setup
        // stay in use.
        if (backgroundData.RandomizerConfig is { } chance)
            sceneryObjectDatasRandomSequencers = Draw(backgroundData.ObjectConfigs, backgroundData.GetSceneryDepthCount(),
                id => sceneryObjectDB.GetSceneryObjectData(backgroundData.GameSource, backgroundData.Theme, id), chance.MinObjectSeqRepeatGap,
                chance.SequencerSeed, backgroundData.LoggingTopic);
        else
            HOKU.Error("SceneryObjectSelector.SetupRandomSequencer() - Randomizer config is null.", backgroundData.LoggingTopic);
    }

    /// <summary>All depths begin with the same seed. What the theme doesn't have leaves a gap.</summary>
    public static RandomSequencer<ISceneryObjectData>[] Draw(IEnumerable<IObjectConfig> configs, int depthCount, Func<string, ISceneryObjectData?> find,
        int minRepeatGap, int seed, HOKU.Topic topic)
    {
        // Enumerable.Range throws on a negative count, so such a count is raised to zero and gives
        // no depths.
        var depths = Enumerable.Range(0, Math.Max(0, depthCount)).Select(static _ => new List<ISceneryObjectData>()).ToArray();
        // Objects keep the order of the configs within their depth. A negative depth is skipped,
        // and any other has to be below depthCount, as it indexes the array directly.
        foreach (var config in configs)
            foreach (var id in config.ObjectIds)
                if (string.IsNullOrEmpty(id))
                    HOKU.Error("BackgroundData has a null or empty string in an ObjectConfig, check LiveOps values!", topic);
                else if (config.Depth >= 0)
                    depths[config.Depth].Add(find(id) ?? new SceneryObjectData { id = id });
        return Array.ConvertAll(depths, objects => new RandomSequencer<ISceneryObjectData>(
            objects, minRepeatGap, static one => !string.IsNullOrEmpty(one.Id), seed));
    }
}

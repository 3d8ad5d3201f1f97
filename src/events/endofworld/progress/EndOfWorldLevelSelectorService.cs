using GenericScrollableBackground;

public interface IEndOfWorldLevelSelectorService
{
    TrackAndLevel GetTrackAndLevelFromRandomSequencer(int index);

    void SetupRandomSequencer(IEndOfWorldSeason season);
}

/// <summary>Says which of the map's levels is played at each place of a season, the same on every device.</summary>
public sealed class EndOfWorldLevelSelectorService : IEndOfWorldLevelSelectorService
{
    private RandomSequencer<TrackAndLevel>? randomSequencerLevels;

    /// <summary>Fails where there is no season with levels, as nothing can be played there.</summary>
    public TrackAndLevel GetTrackAndLevelFromRandomSequencer(int index) =>
        (randomSequencerLevels ?? throw new InvalidOperationException("No season has begun."))[index];

    public void SetupRandomSequencer(IEndOfWorldSeason season)
    {
        List<TrackAndLevel> levels = [];
        HashSet<(int, int)> excluded = [];
        foreach (var config in season.TrackConfigs)
        {
            if (!PlayfieldDataDB.TryGetTrackIdFromTrackName(config.TrackId, out var track))
                continue;
            for (var level = config.MinLevel; level <= config.MaxLevel; level++)
                levels.Add(new TrackAndLevel(track, level));
            // The two ends of a run always belong to it.
            excluded.UnionWith(config.ExcludedLevels.Where(level => level > config.MinLevel && level < config.MaxLevel).Select(level => (track, level)));
        }
        randomSequencerLevels = new RandomSequencer<TrackAndLevel>(
            levels, season.MinLevelSeqRepeatGap, level => !excluded.Contains((level.trackId, level.level)), season.SequencerSeed);
    }
}

public interface IEndOfWorldSceneryObjectSelector
{
    IEndOfWorldSceneryObjectData? GetSceneryObjectFromRandomSequencer(int depth, int sceneryObjectIndex);

    void SetupRandomSequencer(IEndOfWorldSeason season, IEndOfWorldSceneryObjectDB sceneryObjectDB);
}

/// <summary>Says what stands at each place along the way, in each layer.</summary>
public sealed class EndOfWorldSceneryObjectSelector : IEndOfWorldSceneryObjectSelector
{
    private RandomSequencer<IEndOfWorldSceneryObjectData>[] sceneryObjectDatasRandomSequencers = [];

    /// <summary>A layer without things stays empty.</summary>
    public IEndOfWorldSceneryObjectData? GetSceneryObjectFromRandomSequencer(int depth, int sceneryObjectIndex) =>
        sceneryObjectDatasRandomSequencers.ElementAtOrDefault(depth) is { IsEmpty: false } layer ? layer[sceneryObjectIndex] : null;

    public void SetupRandomSequencer(IEndOfWorldSeason season, IEndOfWorldSceneryObjectDB sceneryObjectDB)
    {
        var layers = new List<IEndOfWorldSceneryObjectData>[Math.Max(0, season.GetSceneryDepthCount())];
        for (var depth = 0; depth < layers.Length; depth++)
            layers[depth] = [];
        foreach (var config in season.ObjectConfigs)
            foreach (var id in config.ObjectIds)
                if (string.IsNullOrEmpty(id))
                    HOKU.Error("A season has a null or empty string in an EndOfWorldObjectConfig, check LiveOps values!", HOKU.Topic.END_OF_WORLD);
                else
                    layers[config.Depth].Add(sceneryObjectDB.GetSceneryObjectData(id, season) ?? new EndOfWorldSceneryObjectData { id = id });
        sceneryObjectDatasRandomSequencers = Array.ConvertAll(layers, layer => new RandomSequencer<IEndOfWorldSceneryObjectData>(
            layer, season.MinObjectSeqRepeatGap, static thing => !string.IsNullOrEmpty(thing.Id), season.SequencerSeed));
    }
}

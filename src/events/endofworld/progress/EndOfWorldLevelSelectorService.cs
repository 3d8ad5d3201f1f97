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

    public void SetupRandomSequencer(IEndOfWorldSeason season) =>
        randomSequencerLevels = LevelSelectorService.Draw(season.TrackConfigs, season.MinLevelSeqRepeatGap, season.SequencerSeed);
}

public interface IEndOfWorldSceneryObjectSelector
{
    ISceneryObjectData? GetSceneryObjectFromRandomSequencer(int depth, int sceneryObjectIndex);

    void SetupRandomSequencer(IEndOfWorldSeason season, IEndOfWorldSceneryObjectDB sceneryObjectDB);
}

/// <summary>Says what stands at each place along the way, in each layer.</summary>
public sealed class EndOfWorldSceneryObjectSelector : IEndOfWorldSceneryObjectSelector
{
    private RandomSequencer<ISceneryObjectData>[] sceneryObjectDatasRandomSequencers = [];

    /// <summary>A layer without things stays empty.</summary>
    public ISceneryObjectData? GetSceneryObjectFromRandomSequencer(int depth, int sceneryObjectIndex) =>
        sceneryObjectDatasRandomSequencers.ElementAtOrDefault(depth) is { IsEmpty: false } layer ? layer[sceneryObjectIndex] : null;

    public void SetupRandomSequencer(IEndOfWorldSeason season, IEndOfWorldSceneryObjectDB sceneryObjectDB) =>
        sceneryObjectDatasRandomSequencers = SceneryObjectSelector.Draw(season.ObjectConfigs, season.GetSceneryDepthCount(),
            id => sceneryObjectDB.GetSceneryObjectData(id, season), season.MinObjectSeqRepeatGap, season.SequencerSeed, HOKU.Topic.END_OF_WORLD);
}

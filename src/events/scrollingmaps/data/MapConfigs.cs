/*
 * Describes what is placed on a map: listed levels, track ranges to draw levels from, the seed and
 * gaps for chance, scenery by depth, and rewards between levels. Each kind has a read-only
 * interface for the code that uses it and a serializable class with public fields behind it. The
 * copy methods give a new object of the same runtime type, and those with arrays copy these too,
 * since MemberwiseClone alone would share them.
 */
namespace GenericScrollableBackground;

public interface ICuratedLevelConfig
{
    string TrackId { get; }

    int Level { get; }

    int LevelIndex { get; }
}

/// <summary>A level that was chosen for its place on the map.</summary>
[Serializable]
public class CuratedLevelConfig : ICuratedLevelConfig
{
    /// <summary>
    /// Field-based serializers such as Unity's match stored values by field name, so renaming a
    /// field here or in the classes below would detach the data already saved.
    /// </summary>
    public string trackId = "";
    public int level;
    public int levelIndex;

    public string TrackId => trackId;

    public int Level => level;

    /// <summary>For information: levels come in the order in which they are listed.</summary>
    public int LevelIndex => levelIndex;

    /// <summary>
    /// The fields are a string and numbers, so a memberwise copy is already independent.
    /// </summary>
    public CuratedLevelConfig DeepCopy() => (CuratedLevelConfig)MemberwiseClone();
}

public interface IRandomizedTrackConfig
{
    string Id { get; }

    string TrackId { get; }

    int MinLevel { get; }

    int MaxLevel { get; }

    int[] ExcludedLevels { get; }
}

/// <summary>Levels that a map draws from, both ends included.</summary>
[Serializable]
public class RandomizedTrackConfig : IRandomizedTrackConfig
{
    public string id = "";
    public string trackId = "";
    public int minLevel;
    public int maxLevel;
    public int[] excludedLevels = [];

    public string Id => id;

    public string TrackId => trackId;

    public int MinLevel => minLevel;

    public int MaxLevel => maxLevel;

    public int[] ExcludedLevels => excludedLevels;

    public RandomizedTrackConfig DeepCopy()
    {
        var copy = (RandomizedTrackConfig)MemberwiseClone();
        // Without this line, changing an excluded level in the copy would change it in the source
        // as well.
        copy.excludedLevels = [.. excludedLevels];
        return copy;
    }
}

public interface IRandomizerConfig
{
    int SequencerSeed { get; }

    int MinLevelSeqRepeatGap { get; }

    int MinObjectSeqRepeatGap { get; }

    /// <summary>
    /// Part of the interface so that ScrollableBackgroundData can copy its randomizer without
    /// knowing the class behind it.
    /// </summary>
    IRandomizerConfig Clone();
}

/// <summary>What a map's chance begins with, and how soon something may come again.</summary>
[Serializable]
public class RandomizerConfig : IRandomizerConfig
{
    public int sequencerSeed;
    public int minLevelSeqRepeatGap;
    public int minObjectSeqRepeatGap;

    public int SequencerSeed => sequencerSeed;

    public int MinLevelSeqRepeatGap => minLevelSeqRepeatGap;

    public int MinObjectSeqRepeatGap => minObjectSeqRepeatGap;

    public IRandomizerConfig Clone() => (RandomizerConfig)MemberwiseClone();
}

public interface IObjectConfig
{
    string Id { get; }

    /// <summary>
    /// Depths count from 0, and the map's number of layers is the highest depth plus one, so a
    /// skipped depth still takes up a layer.
    /// </summary>
    int Depth { get; }

    string[] ObjectIds { get; }
}

/// <summary>Scenery of one depth; 0 is the farthest.</summary>
[Serializable]
public class ObjectConfig : IObjectConfig
{
    public string id = "";
    public int depth;
    public string[] objectIds = [];

    public string Id => id;

    public int Depth => depth;

    public string[] ObjectIds => objectIds;

    public ObjectConfig DeepCopy()
    {
        var copy = (ObjectConfig)MemberwiseClone();
        // The ids are strings, which cannot change, so a new array is enough to separate the two
        // configs.
        copy.objectIds = [.. objectIds];
        return copy;
    }
}

public interface IPlacedRewardConfig
{
    /// <summary>
    /// Compared for equality with the index of the level in front of the reward: a value of 4 is
    /// found when the map asks what follows level 4.
    /// </summary>
    int AfterLevelIndex { get; }

    string RewardId { get; }
}

/// <summary>A reward that waits behind a level.</summary>
[Serializable]
public class PlacedRewardConfig : IPlacedRewardConfig
{
    public int afterLevelIndex;
    public string rewardId = "";

    public int AfterLevelIndex => afterLevelIndex;

    public string RewardId => rewardId;

    public PlacedRewardConfig DeepCopy() => (PlacedRewardConfig)MemberwiseClone();
}

namespace GenericScrollableBackground;

public enum LevelNodeType
{
    NORMAL_LEVEL = 0,
    REWARD_NODE = 1,
    COMPLETION_NODE = 2,
}

/// <summary>A place on a path, and what stands there once it is seen.</summary>
[Serializable]
public class LevelNodeData
{
    public LevelNodeType levelNodeType;
    public GameObject? prefab;
    public Transform? levelNodeLocator;
}

/// <summary>One of the paths that an item of the strip can take.</summary>
[Serializable]
public class NodePathData
{
    public string id = "";

    [OptionalReference]
    public GameObject? prefab;
    public int numLevels;
    public int numNodes;

    /// <summary>Makes its item wider than the others.</summary>
    public float extraWidth;
}

/// <summary>Takes the place of all scenery at one depth of one item.</summary>
[Serializable]
public class SceneryPrefabOverride
{
    public int nodeIndex;
    public int depthIndex;

    [OptionalReference]
    public GameObject? scenaryPrefab;
}

public interface ISceneryObjectData
{
    string Id { get; }

    /// <summary>None for an id that the theme doesn't have.</summary>
    GameObject? Prefab { get; }
}

/// <inheritdoc cref="ISceneryObjectData"/>
[Serializable]
public class SceneryObjectData : ISceneryObjectData
{
    public string id = "";

    [OptionalReference]
    public GameObject? prefab;

    public string Id => id;

    public GameObject? Prefab => prefab.OrNull();
}

/// <summary>How many nodes of each kind come before a path, and whom it belongs to.</summary>
public sealed class NodeRangeViewInitArgs
{
    public int firstNodeIndex { get; init; }

    public int firstLevelIndex { get; init; }

    public int firstRewardIndex { get; init; }

    public IStripNode? previousRewardNode { get; init; }

    /// <summary>Hears of every node, in the order of the strip.</summary>
    public Action<IStripNode, LevelNodeType>? creationListener { get; init; }

    public ScrollingItemView parentView { get; init; } = null!;
}

/// <summary>A node's place among all of the strip. Rewards and the end stand before the level of their index.</summary>
public readonly record struct NodePlace(int LevelIndex, int RewardIndex, IStripNode? PreviousRewardNode, ScrollingItemView Item);

/// <summary>A stop on a map that scrolls.</summary>
public interface IStripNode : IMokuLevelNodeBase
{
    int LevelIndex { get; }

    bool IsClickAllowed();
}

/// <summary>A stop whose object is only there while it is needed.</summary>
public interface IDeferredStripNode : IStripNode
{
    void Show();

    void Hide();
}

/// <summary>Something that stands on one level and may have to go to another.</summary>
public interface IMoveableLevelMarker
{
    int InitialIndex { get; }

    int TargetIndex { get; }

    bool ShouldMove { get; }

    void LevelMarkerMoved();
}

/// <inheritdoc cref="IMoveableLevelMarker"/>
public class MoveableLevelMarker(int initialIndex, int targetIndex) : IMoveableLevelMarker
{
    public int InitialIndex { get; private set; } = initialIndex;

    public int TargetIndex => targetIndex;

    public bool ShouldMove => InitialIndex != TargetIndex;

    public void LevelMarkerMoved() => InitialIndex = TargetIndex;
}

/// <summary>The event behind a strip: it says what stands where, and makes the nodes.</summary>
public interface IStripSource
{
    HOKU.Topic LoggingTopic { get; }

    int ScrollListItemCount { get; }

    int SceneryDepthCount { get; }

    ISceneryObjectData? GetSceneryObject(int depth, int sceneryObjectIndex);

    /// <summary>Chooses among the paths of an item that begins with this level.</summary>
    string GetNodePathId(ScrollingItemView item, int firstLevelIndex);

    IDeferredStripNode CreateNode(IStripScreen screen, LevelNodeData slot, NodePlace place);
}

/// <summary>The screen around a strip, as its nodes know it.</summary>
public interface IStripScreen
{
    /// <summary>Nothing moves by itself any more, so levels can be chosen.</summary>
    bool IsShowFlowFinished { get; }

    /// <summary>Where the player's marker stands when the screen opens, and where it has to go.</summary>
    IMoveableLevelMarker? PlayerLevelMarker { get; }

    void SetPlayerMarkerInitialNode(IStripNode node);

    void SetPlayerMarkerTargetNode(IStripNode node);

    void SetCurrentProgressNode(IStripNode node);

    CoroutineHandle? LevelNodeClicked(IStripNode node);

    /// <summary>It was touched before levels can be chosen, and is as soon as they can.</summary>
    void KeepTouch(IStripNode node);
}

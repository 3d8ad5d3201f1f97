namespace GenericScrollableBackground;

/// <summary>A piece of the strip. Its path is one of several, chosen by what the event has there.</summary>
public class ScrollingItemView : Component
{
    public Transform? nodePathLocator;

    /// <summary>The first one holds where no other is named.</summary>
    public NodePathData[] nodePaths = [];
    public string nodePathId = "";
    public SceneryObjectsView? sceneryObjectsView;

    /// <summary>All that is seen of the piece. It begins inactive and wakes when it comes into view.</summary>
    [OptionalReference]
    public GameObject? body;

    public NodePathData ActiveNodePath => Array.Find(nodePaths, path => path.id == nodePathId) ?? nodePaths.FirstOrDefault() ?? new NodePathData();

    public int NumNodes => ActiveNodePath.numNodes;

    public int NumLevels => ActiveNodePath.numLevels;

    public NodePathView? NodePathView { get; internal set; }

    public void Init(IStripScreen screen, IStripSource source, int itemIndex, NodeRangeViewInitArgs initArgs,
        SceneryPrefabOverride? sceneryPrefabOverride) =>
        new ScrollingItemController(screen, source).Build(this, itemIndex, initArgs, sceneryPrefabOverride);

    public void SetPathVisibility(bool isVis) => nodePathLocator!.GameObject.SetActive(isVis);
}

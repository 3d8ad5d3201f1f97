namespace GenericScrollableBackground;

/// <summary>A piece of the way. Its nodes are known at once, but made only when it comes into view.</summary>
public class NodePathView : Component
{
    public LevelNodeData[] levelNodes = [];

    private IDeferredStripNode[] nodes = [];
    private bool areShown;

    public IReadOnlyList<IStripNode> Nodes => nodes;

    public void Init(IStripScreen screen, IStripSource source, NodeRangeViewInitArgs initArgs)
    {
        nodes = new IDeferredStripNode[levelNodes.Length];
        var (level, reward, previousReward) = (initArgs.firstLevelIndex, initArgs.firstRewardIndex, initArgs.previousRewardNode);
        for (var i = 0; i < nodes.Length; i++)
        {
            var type = levelNodes[i].levelNodeType;
            nodes[i] = source.CreateNode(screen, levelNodes[i], new NodePlace(level, reward, previousReward, initArgs.parentView));
            initArgs.creationListener?.Invoke(nodes[i], type);
            if (type == LevelNodeType.NORMAL_LEVEL)
                level++;
            else if (type == LevelNodeType.REWARD_NODE)
                (reward, previousReward) = (reward + 1, nodes[i]);
        }
    }

    protected override void OnEnabled()
    {
        // The first time comes before there are nodes.
        if (areShown || nodes.Length == 0)
            return;
        areShown = true;
        foreach (var node in nodes)
            node.Show();
    }
}

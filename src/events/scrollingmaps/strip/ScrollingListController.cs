namespace GenericScrollableBackground;

/// <summary>Builds a strip and numbers its nodes from one end to the other.</summary>
internal sealed class ScrollingListController(IStripScreen screen, IStripSource source)
{
    private int nodes;
    private int levels;
    private int rewards;
    private IStripNode? lastReward;

    public List<ScrollingItemView> BuildItems(ScrollingListView list)
    {
        var items = new List<ScrollingItemView>(source.ScrollListItemCount);
        for (var index = 0; index < source.ScrollListItemCount; index++)
        {
            var (nodesBefore, levelsBefore) = (nodes, levels);
            var item = EngineObject.Instantiate(list.scrollingItemPrefab!.GameObject, list.scrollingContentLocator!)
                .GetComponent<ScrollingItemView>()!;
            item.Init(screen, source, index, new NodeRangeViewInitArgs
            {
                firstNodeIndex = nodes, firstLevelIndex = levels, firstRewardIndex = rewards, previousRewardNode = lastReward,
                creationListener = Count, parentView = item,
            }, list.sceneryPrefabOverride);
            Compare("NumNodes", nodes - nodesBefore, item.NumNodes, item);
            Compare("NumLevels", levels - levelsBefore, item.NumLevels, item);
            items.Add(item);
        }
        return items;
    }

    private void Count(IStripNode node, LevelNodeType type)
    {
        nodes++;
        if (type == LevelNodeType.REWARD_NODE)
        {
            lastReward = node;
            rewards++;
        }
        else if (type == LevelNodeType.NORMAL_LEVEL)
        {
            MapLevelNode.UpdateMokuLevelMarker(node, screen);
            levels++;
        }
    }

    private void Compare(string what, int created, int expected, ScrollingItemView item)
    {
        if (created != expected)
            HOKU.Error($"created info1 nodes but info2. itemView.{what} was info3", source.LoggingTopic, $"{created}", item.ToString(), $"{expected}");
    }
}

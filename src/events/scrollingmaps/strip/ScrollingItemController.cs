namespace GenericScrollableBackground;

/// <summary>Gives an item its path and its scenery.</summary>
internal sealed class ScrollingItemController(IStripScreen screen, IStripSource source)
{
    public void Build(ScrollingItemView item, int itemIndex, NodeRangeViewInitArgs initArgs, SceneryPrefabOverride? sceneryPrefabOverride)
    {
        item.nodePathId = source.GetNodePathId(item, initArgs.firstLevelIndex);
        item.NodePathView = CreateNodePath(item, initArgs);
        if (item.sceneryObjectsView.Exists())
            new SceneryObjectsController(source).Fill(item.sceneryObjectsView, itemIndex,
                sceneryPrefabOverride is { } own && own.scenaryPrefab.Exists() && own.nodeIndex == itemIndex ? own : null);
        if (item.body.Exists())
            SleepOffscreen(item.body);
    }

    /// <summary>What is out of view sleeps, and wakes by itself.</summary>
    internal static void SleepOffscreen(GameObject part)
    {
        if (part.GetComponent<DisableWhenOffscreen>() is not { } offscreen)
            return;
        part.SetActive(false);
        offscreen.ManualStart();
    }

    private NodePathView? CreateNodePath(ScrollingItemView item, NodeRangeViewInitArgs initArgs)
    {
        var path = item.ActiveNodePath;
        if (!path.prefab.Exists())
            return null;
        var copy = EngineObject.Instantiate(path.prefab, item.nodePathLocator!);
        SleepOffscreen(copy);
        if (!MathUtil.NearZero(path.extraWidth, 0.0001f) && item.GetComponent<LayoutElement>() is { } layout)
            layout.MinWidth += path.extraWidth;
        if (copy.GetComponent<NodePathView>() is not { } view)
        {
            HOKU.Error("No NodePathView on Instantiated item!", source.LoggingTopic);
            return null;
        }
        view.Init(screen, source, initArgs);
        return view;
    }
}

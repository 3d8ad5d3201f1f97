namespace GenericScrollableBackground;

/// <summary>The scenery of one item: a row of places for each depth.</summary>
public class SceneryObjectsView : Component
{
    public Transform[] sceneryDepthLocators = [];

    public int DepthCount => sceneryDepthLocators.Length;
}

/// <summary>Puts the event's scenery on its places, which are counted along the whole strip.</summary>
internal sealed class SceneryObjectsController(IStripSource source)
{
    public void Fill(SceneryObjectsView view, int itemIndex, SceneryPrefabOverride? sceneryPrefabOverride)
    {
        var depths = Math.Min(view.DepthCount, source.SceneryDepthCount);
        if (view.DepthCount != source.SceneryDepthCount)
            HOKU.Error("depthCount MISMATCH! viewDepthCount, currentDepthCount, firstSceneryObjectIndexes.Length", source.LoggingTopic,
                $"{view.DepthCount}", $"{source.SceneryDepthCount}", $"{view.DepthCount}");
        for (var depth = 0; depth < depths; depth++)
        {
            var places = view.sceneryDepthLocators[depth].Children.ToArray();
            for (var i = 0; i < places.Length; i++)
                Create(depth, itemIndex * places.Length + i, places[i].GameObject, sceneryPrefabOverride);
        }
    }

    private void Create(int depth, int sceneryObjectIndex, GameObject place, SceneryPrefabOverride? sceneryPrefabOverride)
    {
        var prefab = source.GetSceneryObject(depth, sceneryObjectIndex)?.Prefab;
        if (!prefab.Exists() || !place.ActiveSelf)
        {
            place.SetActive(false);
            EngineObject.Destroy(place);
            return;
        }
        ScrollingItemController.SleepOffscreen(place);
        if (sceneryPrefabOverride?.depthIndex == depth)
            EngineObject.Instantiate(sceneryPrefabOverride.scenaryPrefab!, place.Transform);
        else if (place.GetComponent<PooledPrefab>() is { } pooled)
            pooled.prefab = prefab.Transform;
        else
            EngineObject.Instantiate(prefab, place.Transform);
    }
}

/// <summary>The signs on the map's nodes. Those that were hidden are used again.</summary>
public interface IMapNodeIndicatorsController
{
    void HideAllIndicators();

    void RegisterView(IMapNodeIndicatorsManager view);

    void HideAllIndicatorsOfType(FeatureIndicatorType indicatorType);

    /// <summary>A node has one event's sign at most; the wheel's stands beside it.</summary>
    void ShowIndicatorOnNode(IMokuLevelNodeBase levelNode, FeatureIndicatorType indicatorType);

    void ShowIndicatorTrayOnNode(IMokuLevelNodeBase levelNode, List<FeatureIndicatorType> indicatorTypes);

    bool IsIndicatorAlreadyOnLevel(int levelNum);

    List<ISingleMapNodeIndicator> GetIndicatorsForType(FeatureIndicatorType indicatorType);
}

/// <inheritdoc cref="IMapNodeIndicatorsController"/>
public sealed class MapNodeIndicatorsController(IMapNodeIndicatorFactory _indicatorFactory) : IMapNodeIndicatorsController
{
    /// <summary>
    /// Shown and hidden signs alike, by type. Signs are added, not removed; hidden ones wait for
    /// reuse.
    /// </summary>
    private readonly Dictionary<FeatureIndicatorType, List<ISingleMapNodeIndicator>> _indicatorsDictionary = [];
    /// <summary>
    /// Kept apart from the dictionary, so IsIndicatorAlreadyOnLevel does not see trays.
    /// </summary>
    private readonly List<IMapNodeIndicatorTray> _indicatorTrays = [];
    /// <summary>
    /// Null until MapNodeIndicatorsManager registers; until then hiding and showing do nothing.
    /// </summary>
    private IMapNodeIndicatorsManager? _view;

    /// <summary>Every sign then stands alone.</summary>
    public static bool DoNotUseIndicatorTrays { get; set; }

    public void RegisterView(IMapNodeIndicatorsManager view) => _view = view;

    public void HideAllIndicators()
    {
        foreach (var indicator in _indicatorsDictionary.Values.SelectMany(static all => all).Concat(_indicatorTrays))
            _view?.HideIndicator(indicator);
    }

    public void HideAllIndicatorsOfType(FeatureIndicatorType indicatorType)
    {
        // Trays have their own list, so the type IndicatorTray cannot go through the dictionary.
        foreach (var indicator in indicatorType == FeatureIndicatorType.IndicatorTray ? _indicatorTrays : GetIndicatorsForType(indicatorType).AsEnumerable())
            _view?.HideIndicator(indicator);
    }

    public List<ISingleMapNodeIndicator> GetIndicatorsForType(FeatureIndicatorType indicatorType)
    {
        // A type asked for the first time gets an empty list, which is the live one that FindFree
        // adds to.
        if (!_indicatorsDictionary.TryGetValue(indicatorType, out var indicators))
            _indicatorsDictionary.Add(indicatorType, indicators = []);
        return indicators;
    }

    public void ShowIndicatorOnNode(IMokuLevelNodeBase levelNode, FeatureIndicatorType indicatorType)
    {
        // FindFree runs only if there is a view, so no sign is made that nobody can show.
        if (levelNode.Exists() && !IsIndicatorAlreadyOnLevel(levelNode.LevelNum))
            _view?.ShowIndicatorOnNode(levelNode, FindFree(GetIndicatorsForType(indicatorType), () => _indicatorFactory.Create(indicatorType)));
    }

    public void ShowIndicatorTrayOnNode(IMokuLevelNodeBase levelNode, List<FeatureIndicatorType> indicatorTypes)
    {
        // No check for a sign already on the level, unlike the single signs.
        if (levelNode.Exists())
            _view?.ShowIndicatorOnNode(levelNode, FindFree(_indicatorTrays, _indicatorFactory.CreateTrayIndicator), indicatorTypes);
    }

    /// <summary>
    /// Hidden signs keep their last level number, so IsActive is asked as well: one that last stood
    /// on 12 does not block 12.
    /// </summary>
    public bool IsIndicatorAlreadyOnLevel(int levelNum) => _indicatorsDictionary.Any(pair =>
        pair.Key != FeatureIndicatorType.Wheel && pair.Value.Exists(indicator => indicator.IsActive() && indicator.GetLevelNum() == levelNum));

    private static T FindFree<T>(List<T> made, Func<T> make) where T : class, IMapNodeIndicator
    {
        // With one sign active and one hidden, the hidden one is given; with both active, a third
        // is made and kept in the list.
        if (made.Find(static indicator => !indicator.IsActive()) is { } free)
            return free;
        made.Add(make());
        return made[^1];
    }
}

/*
 * Gives signs their looks on the map and rests hidden ones under its own transform. It registers
 * itself with IMapNodeIndicatorsController, which picks the sign and calls back. To show one,
 * HasLook first makes sure that it has an object, made from the prefab for its type, and then the
 * sign moves to the node; a tray also gets its list of types. Without a prefab the sign is not
 * shown.
 */
using static FeatureIndicatorType;

public interface IMapNodeIndicatorsManager
{
    void HideIndicator(IMapNodeIndicator indicator);

    void ShowIndicatorOnNode(IMokuLevelNodeBase levelNode, ISingleMapNodeIndicator indicator);

    void ShowIndicatorOnNode(IMokuLevelNodeBase levelNode, IMapNodeIndicatorTray trayIndicator, List<FeatureIndicatorType> typesOnTray);
}

/// <summary>What the signs on the map look like, and the place where hidden ones rest.</summary>
public class MapNodeIndicatorsManager : Component, IMapNodeIndicatorsManager
{
    [OptionalReference]
    public GameObject? EventLevelIndicatorPrefab;

    [OptionalReference]
    public GameObject? BingoLevelIndicatorPrefab;

    [OptionalReference]
    public GameObject? BingoV2LevelIndicatorPrefab;

    [OptionalReference]
    public GameObject? DozoduVezIndicatorPrefab;

    [OptionalReference]
    public GameObject? PowerStreakIndicatorPrefab;

    [OptionalReference]
    public GameObject? ChainedTrayPrefab;

    [OptionalReference]
    public GameObject? IndicatorTrayPrefab;
    public GameObject? WheelIndicatorPrefab;

    /// <summary>
    /// Under this component the object does not go away with the node it stood on.
    /// </summary>
    public void HideIndicator(IMapNodeIndicator indicator) => indicator.SetParentAndTurnOff(Transform);

    public void ShowIndicatorOnNode(IMokuLevelNodeBase levelNode, ISingleMapNodeIndicator indicator)
    {
        if (HasLook(indicator))
            indicator.MoveAndSetToLevelNode(levelNode);
    }

    public void ShowIndicatorOnNode(IMokuLevelNodeBase levelNode, IMapNodeIndicatorTray trayIndicator, List<FeatureIndicatorType> typesOnTray)
    {
        // HasLook comes first because moving needs the object that it sets.
        if (!HasLook(trayIndicator))
            return;
        trayIndicator.MoveAndSetToLevelNode(levelNode);
        trayIndicator.Init(typesOnTray);
    }

    protected override void OnCreated() => Services.Of<IMapNodeIndicatorsController>().RegisterView(this);

    private bool HasLook(IMapNodeIndicator indicator)
    {
        // An object is made once and reused; a new one comes only if the old is gone.
        if (!indicator.HasGameObject && TemplateOf(indicator.GetIndicatorType()) is { } template)
            indicator.SetGameObject(Instantiate(template, Transform));
        return indicator.HasGameObject;
    }

    private GameObject? TemplateOf(FeatureIndicatorType type)
    {
        // Tributes, MultiplierEvent, EndOfWorldLeaderboard and SequentialEvent have no prefab
        // here, so they end in the error below and get no sign.
        var template = type switch
        {
            ScavengerHuntLevel => EventLevelIndicatorPrefab,
            BingoLevel => BingoLevelIndicatorPrefab,
            BingoV2Level => BingoV2LevelIndicatorPrefab,
            DozoduVezLevel => DozoduVezIndicatorPrefab,
            PowerStreakLevel => PowerStreakIndicatorPrefab,
            ChainedEvent => ChainedTrayPrefab,
            IndicatorTray => IndicatorTrayPrefab,
            Wheel => WheelIndicatorPrefab,
            _ => null,
        };
        if (!template.Exists())
            HOKU.Error($"No such indicator prefab for {type}", HOKU.Topic.NONE);
        // Turns a destroyed or unset object into a plain null, which the pattern in HasLook
        // rejects.
        return template.OrNull();
    }
}

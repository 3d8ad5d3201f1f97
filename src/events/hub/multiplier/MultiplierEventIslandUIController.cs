/// <summary>The sign on the level that pays more.</summary>
public interface IMultiplierEventIslandUIController
{
    void HideAll();

    void Show(IMokuLevelNodeBase levelNode);
}

/// <summary>Makes the signs that it needs, one template for each kind of event, and keeps them for the next node.</summary>
public class MultiplierEventIslandUIController : Component, IMultiplierEventIslandUIController
{
    public MultiplierEventIslandIndicator[] IndicatorPrefabs = [];

    private readonly List<MultiplierEventIslandIndicator> indicators = new(4);
    private IMultiplierEventConfig multiplierEvent = null!;
    private IPlayerInfoUtil player = null!;

    public static MultiplierEventIslandUIController? Inst => Sole<MultiplierEventIslandUIController>.Inst;

    public void Show(IMokuLevelNodeBase levelNode)
    {
        if (levelNode == null)
            HOKU.Error("MultiplierEventIslandUIController::Show - levelNode == null", HOKU.Topic.MAP);
        else if ((indicators.Find(one => !one.GameObject.ActiveSelf && one.EventType == multiplierEvent.GetEventType()) ?? Make()) is { } indicator)
            indicator.AddToLevelNode(levelNode, !player.IsEndOfMainWorldProgressReached());
    }

    public void HideAll()
    {
        foreach (var indicator in indicators)
        {
            indicator.Transform.SetParent(Transform, false);
            indicator.GameObject.SetActive(false);
        }
    }

    protected override void OnCreated()
    {
        if (!Sole<MultiplierEventIslandUIController>.Claim(this))
            return;
        (multiplierEvent, player) = (Services.Of<IMultiplierEventConfig>(), Services.Of<IPlayerInfoUtil>());
        Services.Of<IEndOfWorldManager>().RegisterMultiplierEventIslandUiController(this);
    }

    protected override void OnDestroyed()
    {
        foreach (var indicator in indicators)
            SceneHelper.Destroy(indicator.GameObject);
        indicators.Clear();
    }

    private MultiplierEventIslandIndicator? Make()
    {
        var type = multiplierEvent.GetEventType();
        if (Array.Find(IndicatorPrefabs, one => one.EventType == type) is not { } template)
        {
            HOKU.Error($"GetIndicatorPrefabToUse does not support MultiplierEventType = {type}", HOKU.Topic.MAP);
            return null;
        }
        var indicator = Instantiate(template.GameObject, Transform).GetComponent<MultiplierEventIslandIndicator>()!;
        indicators.Add(indicator);
        return indicator;
    }
}

/// <summary>One sign. Its banner says that new levels count.</summary>
public class MultiplierEventIslandIndicator : Component
{
    public RectTransform rectTransform = null!;

    [OptionalReference]
    public GameObject? newLevelBanner;
    public MultiplierEventType eventType;

    public MultiplierEventType EventType => eventType;

    public void AddToLevelNode(IMokuLevelNodeBase levelNode, bool isNewLevel)
    {
        PrefabInstance.SetParent(rectTransform, levelNode.GetRectTransform());
        rectTransform.SetAsFirstSibling();
        (rectTransform.LocalPosition, rectTransform.LocalRotation, rectTransform.LocalScale) = (Vector3.zero, Quaternion.identity, Vector3.one);
        GameObject.SetActive(true);
        newLevelBanner.OrNull()?.SetActive(isNewLevel);
    }
}

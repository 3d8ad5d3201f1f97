/// <summary>
/// Holds the signs that stand on the map's level nodes. A sign starts without a game object:
/// SetGameObject has to come before MoveAndSetToLevelNode, which puts it on a node and turns it on,
/// and SetParentAndTurnOff takes it off again for later use. MapNodeIndicatorTray is a sign of its
/// own type that also passes a list of types to its view. The factory makes both kinds empty.
/// </summary>
public interface IMapNodeIndicator
{
    FeatureIndicatorType GetIndicatorType();

    int GetLevelNum();

    bool IsActive();

    bool HasGameObject { get; }

    void SetParentAndTurnOff(Transform transform);

    void SetGameObject(GameObject copy);

    void MoveAndSetToLevelNode(IMokuLevelNodeBase levelNode);
}

public interface ISingleMapNodeIndicator : IMapNodeIndicator
{
    void PlayAnim(string stateName, int animLayer = -1);
}

public interface IMapNodeIndicatorTray : ISingleMapNodeIndicator
{
    void Init(List<FeatureIndicatorType> indicatorTypes);
}

public interface IMapNodeIndicatorFactory
{
    ISingleMapNodeIndicator Create(FeatureIndicatorType indicatorType);

    IMapNodeIndicatorTray CreateTrayIndicator();
}

public sealed class MapNodeIndicatorFactory : IMapNodeIndicatorFactory
{
    public ISingleMapNodeIndicator Create(FeatureIndicatorType indicatorType) => new SingleMapNodeIndicator(indicatorType);

    public IMapNodeIndicatorTray CreateTrayIndicator() => new MapNodeIndicatorTray();
}

/// <summary>One sign. Its object goes from node to node, and is made anew if it went away with a map.</summary>
public class SingleMapNodeIndicator(FeatureIndicatorType indicatorType) : ISingleMapNodeIndicator
{
    private RectTransform? rectTransform;
    private Animator? anim;
    /// <summary>
    /// Stays after hiding, so it means something only while IsActive is true.
    /// </summary>
    private int levelId;

    public bool HasGameObject => GameObject.Exists();

    protected GameObject? GameObject { get; private set; }

    public FeatureIndicatorType GetIndicatorType() => indicatorType;

    public int GetLevelNum() => levelId;

    /// <summary>
    /// A sign whose object is gone counts as inactive, and so gets picked for reuse and given a new
    /// object.
    /// </summary>
    public bool IsActive() => GameObject is { ActiveSelf: true } && GameObject.Exists();

    public void SetParentAndTurnOff(Transform transform)
    {
        if (!GameObject.Exists())
            return;
        GameObject.Transform.SetParent(transform);
        GameObject.SetActive(false);
    }

    public void SetGameObject(GameObject copy)
    {
        GameObject = copy;
        // An inactive child counts too, and the object's own transform serves if there is none.
        rectTransform = copy.GetComponentInChildren<RectTransform>(true) ?? copy.Transform as RectTransform;
        anim = copy.GetComponentInChildren<Animator>(true);
    }

    public void MoveAndSetToLevelNode(IMokuLevelNodeBase levelNode)
    {
        var place = rectTransform!;
        // Parent first, since the local position, rotation and scale below are relative to the
        // node.
        PrefabInstance.SetParent(place, levelNode.GetRectTransform());
        place.SetAsFirstSibling();
        (place.LocalPosition, place.LocalRotation, place.LocalScale) = (Vector3.zero, Quaternion.identity, Vector3.one);
        levelId = levelNode.LevelNum;
        GameObject!.SetActive(true);
    }

    public void PlayAnim(string stateName, int animLayer = -1) => AnimatorHelper.PlayAnimation(anim, stateName, animLayer);
}

public sealed class MapNodeIndicatorTray() : SingleMapNodeIndicator(FeatureIndicatorType.IndicatorTray), IMapNodeIndicatorTray
{
    /// <summary>
    /// Does nothing without an object, so it has to come after SetGameObject.
    /// </summary>
    public void Init(List<FeatureIndicatorType> indicatorTypes) => GameObject.OrNull()?.GetComponentInChildren<IndicatorTrayView>(true)?.Init(indicatorTypes);
}

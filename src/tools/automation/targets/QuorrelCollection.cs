namespace Brontal.Quorrel;

/// <summary>The root of a list whose items tests count.</summary>
public class QuorrelCollection : Component
{
    private static readonly HashSet<Type> GameSpecificCollectionTypes = [];

    /// <summary>Lets another component mark such roots as well.</summary>
    public static void RegisterCollectionType(Type type) => GameSpecificCollectionTypes.Add(type);

    public static Component? FindCollectionParent(GameObject sceneObject) =>
        GameSpecificCollectionTypes.Prepend(typeof(QuorrelCollection)).Select(type => Nearest(sceneObject, type))
            .FirstOrDefault(static found => found != null);

    private static Component? Nearest(GameObject sceneObject, Type type)
    {
        for (var at = sceneObject.Transform; at != null; at = at.Parent)
            if (at.GameObject.ActiveInHierarchy && at.GameObject.GetComponent(type) is { } found)
                return found;
        return null;
    }
}

public class CollectionItemIndexTag : Component
{
    /// <summary>From 1, among all children of the collection; -1 outside it.</summary>
    public int ComputeIndex(Component? collection)
    {
        for (var at = Transform; at != null && collection.Exists(); at = at.Parent)
            if (at.Parent == collection.Transform)
                return at.SiblingIndex + 1;
        return -1;
    }
}

public static class CollectionTargeting
{
    /// <summary>From 1, among the tagged items that are active.</summary>
    public static GameObject? GetIndexedCollectionItem(GameObject collectionRoot, int targetIndex) =>
        collectionRoot.GetComponentsInChildren<CollectionItemIndexTag>().ElementAtOrDefault(targetIndex - 1)?.GameObject;
}

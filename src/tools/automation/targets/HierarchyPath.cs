namespace Brontal.Quorrel;

/// <summary>An object's name, and how many children of the same parent bear it before this one.</summary>
public class HierarchyPathNode
{
    public string name = "";
    public int nameSiblingIndex;

    public HierarchyPathNode()
    {
    }

    public HierarchyPathNode(Transform transform)
    {
        name = transform.GameObject.Name;
        nameSiblingIndex = transform.Parent?.Children.TakeWhile(other => other != transform).Count(other => other.GameObject.Name == name) ?? 0;
    }
}

/// <summary>Where an object stands in its scene: "Canvas:0/Menu:0/Button:2" is the third button of the menu.</summary>
public class HierarchyPath
{
    public string sceneName = "";

    /// <summary>The object itself comes first, its root last.</summary>
    public List<HierarchyPathNode> nodes = [];

    public HierarchyPath()
    {
    }

    public HierarchyPath(GameObject sceneObject)
    {
        sceneName = sceneObject.Scene?.Name ?? "";
        for (var at = sceneObject.Transform; at != null; at = at.Parent)
            nodes.Add(new HierarchyPathNode(at));
    }

    public static Scene DontDestroyOnLoadScene => SceneManager.Surviving;

    public int Depth => nodes.Count;

    public GameObject? Find()
    {
        if (Depth < 1)
            return null;
        if (SceneManager.Get(sceneName) is not { } scene)
        {
            Log.Info($"QUORREL: Sought object requires scene [{sceneName}] that isn't loaded");
            return null;
        }
        // Several loaded scenes may share the name.
        var found = RootIn(scene)
            ?? SceneManager.Scenes.Where(other => other.Name == sceneName).Select(RootIn).FirstOrDefault(static root => root != null);
        for (var i = Depth - 2; i >= 0 && found != null; i--)
            found = FindChild(found, nodes[i]);
        return found;
    }

    public static GameObject? FindChild(GameObject parent, HierarchyPathNode childNode) =>
        parent.Transform.Children.Where(child => child.GameObject.Name == childNode.name).ElementAtOrDefault(childNode.nameSiblingIndex)?.GameObject;

    /// <summary>Scenes are not compared.</summary>
    public bool IsSameTarget(HierarchyPath? other) => other != null && ToString() == other.ToString();

    public override string ToString() =>
        string.Join('/', nodes.AsEnumerable().Reverse().Select(static node => $"{node.name}:{node.nameSiblingIndex}"));

    private GameObject? RootIn(Scene scene) => scene.Roots.FirstOrDefault(root => root.Name == nodes[^1].name);
}

/*
 * Finds objects by name or path across the loaded scenes and the surviving one, and spells out an
 * object's place as a path. GetAllObjectsInScene walks the hierarchy through Collect; its cached
 * variant keeps results in one shared dictionary until a one-frame sequence stops or
 * ClearAutoCache is called. FindGameObjectsByPath takes its roots from there unless it is given
 * some, so a root created or renamed after the first search may be missed until then.
 */
using System.Collections;

public static partial class SceneHelper
{
    private const string StaticRootTag = "StaticRoot";

    /// <summary>Lives for a frame, as a search visits every object of every scene.</summary>
    private static Dictionary<(string Name, bool OnlyRoot), Transform[]>? nameToGameObjectsCached;

    /// <summary>"Root.Panel.Button".</summary>
    public static string FullPathName(Transform t) => t.Parent == null ? t.Name : $"{FullPathName(t.Parent)}.{t.Name}";

    /// <summary>The names below the root, "Panel/Button"; nothing for the root itself.</summary>
    public static string? GetSearchablePathName(Transform? t, Transform? root = null)
    {
        // Null tells the level below that the path begins with its own name. Without a root the
        // climb ends above the topmost object, whose name is then part of the path.
        if (!t.Exists() || t == root)
            return null;
        var above = GetSearchablePathName(t.Parent, root);
        return above == null ? t.Name : $"{above}/{t.Name}";
    }

    /// <summary>Objects of all scenes, inactive ones too, with those that survive scene loads at the end.</summary>
    public static Transform[] GetAllObjectsInScene(string? name = null, bool onlyRoot = false)
    {
        var found = new List<Transform>();
        foreach (var scene in SceneManager.Scenes.Append(GetDontDestroyOnLoadScene()))
            foreach (var root in scene.Roots)
                if (root.Exists())
                    Collect(root.Transform, name, !onlyRoot, found);
        return [.. found];
    }

    /// <summary>
    /// Callers with the same arguments get the same array while the cache lives, so writing to it
    /// would change the others' result.
    /// </summary>
    public static Transform[] GetAllObjectsInScene_AutoCached(string? name = null, bool onlyRoot = false)
    {
        // The cache is only begun where a sequence can end it. Without the update service it would
        // never be emptied, so each call searches anew.
        if (nameToGameObjectsCached == null && Locator.Inst.HasServiceInstance(typeof(IUpdateMgrService)))
        {
            nameToGameObjectsCached = [];
            UpdateMgr.Inst.StartSequence(OneFrame(), SequenceType.RealTime).onStopped += ClearAutoCache;
        }
        // Null and an empty name both mean every object, so they share an entry.
        var key = (name ?? "", onlyRoot);
        if (nameToGameObjectsCached == null || !nameToGameObjectsCached.TryGetValue(key, out var found))
        {
            found = GetAllObjectsInScene(name, onlyRoot);
            nameToGameObjectsCached?.Add(key, found);
        }
        return found;

        static IEnumerator OneFrame()
        {
            yield return null;
        }
    }

    public static void ClearAutoCache() => nameToGameObjectsCached = null;

    /// <summary>All objects at a path such as "Hud/Coins", where each step may match several.</summary>
    public static GameObject[] FindGameObjectsByPath(string? gameObjectPath, Transform[]? rootsToCheck = null)
    {
        if (string.IsNullOrEmpty(gameObjectPath))
            return [];
        var paths = gameObjectPath.Split('/');
        var found = new List<GameObject>();
        // An empty array counts as none given. The first step of the path has to match the root
        // itself, not its children.
        foreach (var root in rootsToCheck is { Length: > 0 } ? rootsToCheck : GetAllObjectsInScene_AutoCached(paths[0], true))
            GatherChildrenByPath(found, root, paths);
        return [.. found];
    }

    public static void GatherChildrenByPath(List<GameObject> list, Transform? t, string[] paths, int depth = 0)
    {
        // The depth says which step t itself must match. For "Hud/Coins", Hud is checked at depth
        // 0 and its children at depth 1, where each one named Coins is added.
        if (!t.Exists() || t.Name != paths[depth])
            return;
        if (depth == paths.Length - 1)
            list.Add(t.GameObject);
        else
            foreach (var child in t.Children)
                GatherChildrenByPath(list, child, paths, depth + 1);
    }

    public static Scene GetDontDestroyOnLoadScene() => SceneManager.Surviving;

    /// <summary>
    /// The tag counts on the object itself and on anything above it; an object that doesn't exist
    /// is not placed.
    /// </summary>
    public static bool IsObjectStaticallyPlaced(GameObject? obj)
    {
        for (var at = obj.Exists() ? obj.Transform : null; at != null; at = at.Parent)
            if (at.GameObject.Tag == StaticRootTag)
                return true;
        return false;
    }

    private static void Collect(Transform at, string? name, bool deep, List<Transform> found)
    {
        if (string.IsNullOrEmpty(name) || at.Name == name)
            found.Add(at);
        // Goes on below a match too, so objects of the same name nested in each other are all
        // found, parents before children.
        if (deep)
            foreach (var child in at.Children)
                Collect(child, name, true, found);
    }
}

/// <summary>Copies, destroys and wakes objects of the scenes. A missing or destroyed object is answered with nothing.</summary>
public static partial class SceneHelper
{
    /// <summary>The copy keeps its place below the parent, not its place in the world.</summary>
    public static T? Duplicate<T>(T? source, Transform? parent = null) where T : EngineObject => source.Exists() ? source switch
    {
        GameObject original => (T)(EngineObject)EngineObject.Instantiate(original, parent),
        Component original => (T)(EngineObject)EngineObject.Instantiate(original, parent),
        _ => throw NoPlace(source),
    } : null;

    public static T? Duplicate<T>(T? source, Vector3 position, Transform? parent = null) where T : EngineObject =>
        Duplicate(source, position, Quaternion.identity, parent);

    public static T? Duplicate<T>(T? source, Vector3 position, Quaternion rotation, Transform? parent = null) where T : EngineObject =>
        source.Exists() ? source switch
        {
            GameObject original => (T)(EngineObject)EngineObject.Instantiate(original, position, rotation, parent),
            Component original => (T)(EngineObject)EngineObject.Instantiate(original, position, rotation, parent),
            _ => throw NoPlace(source),
        } : null;

    /// <summary>A twin beside the template, in the same place.</summary>
    public static GameObject? DuplicateInHierarchy(GameObject? template) =>
        template.Exists() ? Duplicate(template, template.Transform.Parent) : null;

    public static T? DuplicateOrReuseOnReload<T>(T? source, bool isReloadingNow) where T : EngineObject => Duplicate(source) ?? source;

    public static GameObject? DuplicateOrReuseOnReloadGO(GameObject? source, bool isReloadingNow) => Duplicate(source);

    /// <summary>Shows a copy right at its parent's place, whatever place the template has.</summary>
    public static GameObject ShowInside(GameObject template, Transform parent)
    {
        var copy = EngineObject.Instantiate(template, parent);
        (copy.Transform.LocalScale, copy.Transform.LocalRotation, copy.Transform.LocalPosition) = (Vector3.one, Quaternion.identity, Vector3.zero);
        copy.SetActive(true);
        return copy;
    }

    /// <summary>Shows a copy of an effect on an object, for some seconds.</summary>
    public static void PlayEffect(GameObject? template, Transform? place, float seconds = 1.5f)
    {
        if (!place.Exists() || Duplicate(template, place) is not { } effect)
            return;
        effect.Transform.LocalRotation = Quaternion.identity;
        effect.SetActive(true);
        Destroy(effect, seconds);
    }

    public static void Destroy(EngineObject? obj, float delay = 0) => EngineObject.Destroy(obj, delay);

    /// <summary>Destroys the whole object, as a transform cannot go alone.</summary>
    public static void Destroy(Transform? transform, float delay = 0)
    {
        if (transform.Exists())
            EngineObject.Destroy(transform.GameObject, delay);
    }

    public static void DestroyInAsset(EngineObject? obj)
    {
        if (obj.Exists())
            EngineObject.DestroyNow(obj);
    }

    public static void DestroyInAsset(Transform? transform)
    {
        if (transform.Exists())
            EngineObject.DestroyNow(transform.GameObject);
    }

    /// <summary>Takes the object along if nothing else but its transform is on it.</summary>
    public static void DestroyComponent_AndGoIfAlone(Component? c)
    {
        if (c.Exists())
            EngineObject.Destroy(c.GameObject.Components.Count < 3 ? c.GameObject : c);
    }

    public static void Immortalize(GameObject? go)
    {
        if (go.Exists() && Application.IsPlaying)
            SceneManager.KeepAcrossLoads(go);
    }

    public static void ActivateIncludingParents(GameObject? go)
    {
        if (!go.Exists() || go.ActiveInHierarchy)
            return;
        for (var at = go.Transform; at != null; at = at.Parent)
            at.GameObject.SetActive(true);
    }

    /// <summary>Has the creation hooks of a hidden object run, and leaves it as hidden as before.</summary>
    public static void EnsureInitialized(GameObject? go)
    {
        if (!go.Exists() || go.ActiveInHierarchy)
            return;
        var woken = new Stack<GameObject>();
        for (var at = go.Transform; at != null; at = at.Parent)
            if (!at.GameObject.ActiveSelf)
            {
                at.GameObject.SetActive(true);
                woken.Push(at.GameObject);
            }
        foreach (var sleeper in woken)
            sleeper.SetActive(false);
    }

    public static void EnableRenderersRecursively(GameObject? go, bool on)
    {
        foreach (var renderer in RenderersOf(go))
            renderer.Enabled = on;
    }

    public static void EnableRenderersRecursively(Component? c, bool on) => EnableRenderersRecursively(ObjectOf(c), on);

    public static void ToggleRenderersRecursively(Component? c)
    {
        foreach (var renderer in RenderersOf(ObjectOf(c)))
            renderer.Enabled = !renderer.Enabled;
    }

    public static void SetLayerRecursively(GameObject? obj, int layer)
    {
        if (!obj.Exists())
            return;
        obj.Layer = layer;
        foreach (var child in obj.Transform.Children)
            SetLayerRecursively(child.GameObject, layer);
    }

    public static void StaticCleanup() => ClearAutoCache();

    private static Renderer[] RenderersOf(GameObject? go) => go.Exists() ? go.GetComponentsInChildren<Renderer>(true) : [];

    private static GameObject? ObjectOf(Component? c) => c.Exists() ? c.GameObject : null;

    private static ArgumentException NoPlace(EngineObject source) => new($"{source} stands in no scene");
}

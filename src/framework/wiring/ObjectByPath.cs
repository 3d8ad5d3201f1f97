namespace Jorn.V1_1;

/// <summary>
/// A reference to an object of the scenes, or to a component on it, that outlives the object: once it is lost, another one of the
/// same path takes its place.
/// </summary>
[Serializable]
public class ObjectByPath
{
    /// <summary>Where scenes may keep everything that is to wake later.</summary>
    private const string BackupRoot = "SceneActivator (Place All Objects Under This)/";

    private static readonly StringInternPool pathStringPool = new();
    private static readonly StringInternPool typeNameStringPool = new();

    /// <summary>Names from the top down: "Hud/Coins".</summary>
    public string gameObjectPath = "";

    /// <summary>Empty for the object itself.</summary>
    public string componentName = "";

    public EngineObject? obj;

    public EngineObject? Obj
    {
        get
        {
            if (!obj.Exists())
                FindObj();
            return obj;
        }
        set
        {
            obj = value;
            if (value == null)
            {
                (gameObjectPath, componentName) = ("", "");
                return;
            }
            componentName = typeNameStringPool.Intern(TypeSearchUtils.GetTypeName(value.GetType()))!;
            if (OwnerOf(value) is { } owner)
                gameObjectPath = pathStringPool.Intern(SceneHelper.GetSearchablePathName(owner.Transform)) ?? "";
        }
    }

    /// <summary>Another name leads to another component of the same object, if it has one.</summary>
    public string TypeName
    {
        get => componentName;
        set
        {
            if (value == componentName)
                return;
            var old = Obj;
            componentName = value;
            if (OwnerOf(old) is { } owner)
                Assign(owner);
        }
    }

    /// <summary>Resolves many at once; each path is searched for once.</summary>
    public static void Initialize(ObjectByPath[]? objects)
    {
        if (objects is [var only])
        {
            if (!only.obj.Exists())
                only.FindObj();
            return;
        }
        var known = new Dictionary<string, GameObject?>();
        foreach (var one in objects ?? [])
        {
            if (one == null || !one.HasPath() || one.obj.Exists())
                continue;
            if (!known.TryGetValue(one.gameObjectPath, out var found))
                known[one.gameObjectPath] = found = SceneHelper.FindGameObjectsByPath(one.gameObjectPath).FirstOrDefault();
            if (found != null)
                one.Assign(found);
        }
    }

    public static void StaticCleanup()
    {
    }

    public GameObject? GetGameObject() => OwnerOf(Obj);

    public bool HasPath() => !string.IsNullOrEmpty(gameObjectPath);

    /// <summary>Has the object looked for again.</summary>
    public void InvalidateObjs() => obj = null;

    public void Reset() => Obj = null;

    public override string ToString() => $"{GetType().FullName} ({obj} | {componentName} | {gameObjectPath})";

    private static GameObject? OwnerOf(EngineObject? target) => target switch
    {
        GameObject owner => owner,
        Component component => component.GameObject,
        _ => null,
    };

    private void FindObj()
    {
        obj = null;
        if (!HasPath())
            return;
        var found = SceneHelper.FindGameObjectsByPath(gameObjectPath);
        if (found.Length == 0)
            found = SceneHelper.FindGameObjectsByPath(BackupRoot + gameObjectPath);
        if (found.Length == 0)
            HOKU.Error_DEPRECATED($"*FIX ME* Even with backup, could find find {gameObjectPath}");
        else
            Assign(found[0]);
    }

    private void Assign(GameObject chosenGO)
    {
        obj = chosenGO;
        if (componentName.Length == 0 || !chosenGO.Exists())
            return;
        if (TypeSearchUtils.GetType(componentName) is { } type && type.IsAssignableTo(typeof(Component)))
            obj = chosenGO.GetComponent(type) ?? obj;
    }
}

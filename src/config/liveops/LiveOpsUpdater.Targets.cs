namespace Jorn.V1_1.LiveOpsFramework;

public sealed partial class LiveOpsUpdater
{
    private readonly StringInternPool nameStringPool = new();
    private readonly StringInternPool cDataStringPool = new();

    /// <summary>Writes the row's values into its targets, then runs its script. Answers whether there was anything to do.</summary>
    private bool WriteRow(LiveOpsRow row, string sheetName)
    {
        var type = row["type"];
        var name = nameStringPool.Intern(Signature.DecompressData(row["context"]));
        var script = cDataStringPool.Intern(Signature.DecompressData(row["dataCompressed"]));
        var objOverride = GetObjectOverride(type, name);
        var changedAnything = row.Data != null && ApplyAttr(row, sheetName, type, name, objOverride);
        if (string.IsNullOrEmpty(script))
            return changedAnything;
        using var sample = profiler.Watch("ApplyRow Evaluate Code");
        ReflectionUtil.Eval(script, objOverride ?? GetObjectByNameAndType(name, type));
        return true;
    }

    /// <summary>After an @ stands a script that finds the target.</summary>
    private object? GetObjectOverride(string? type, string? name)
    {
        if (name?.StartsWith('@') != true)
            return null;
        using var sample = profiler.Watch("ApplyRow Evaluate Target");
        return ReflectionUtil.Eval(name[1..]) is var found && found is NoValue ? null : GetObjectAsNamedType(found, type);
    }

    private bool ApplyAttr(LiveOpsRow row, string sheetName, string? type, string? name, object? objOverride)
    {
        using var sample = profiler.Watch("ApplyRow Apply Data");
        var applied = new AppliedRow(row, sheetName, type, name);
        if (string.IsNullOrEmpty(name))
            return TypeNameToType(type) is { } itself && Write(applied, () => UpdateClass(sheetName, null, itself, row.Data!));
        if (objOverride != null)
            return Write(applied, () => UpdateClass(sheetName, objOverride, objOverride.GetType(), row.Data!));
        AwaitObjects(applied);
        return Write(applied, ObjectsAt(name));
    }

    private bool Write(AppliedRow row, IEnumerable<EngineObject> targets) => Write(row, () =>
    {
        var changedAnything = false;
        foreach (var target in targets)
            changedAnything |= row.Reached.Add(target) && UpdateObjByType(target, row.Data, row.Type, row.Sheet);
        return changedAnything;
    });

    /// <summary>Remembers what is written, so that the row can take it back.</summary>
    private bool Write(AppliedRow row, Func<bool> write)
    {
        if (!restorableDatas.TryGetValue(row.Sheet, out var written))
            restorableDatas.Add(row.Sheet, written = []);
        var start = written.Count;
        var changedAnything = write();
        if (written.Count > start)
        {
            row.Written.Add((written, start, written.Count));
            WatchForRevert(row);
        }
        return changedAnything;
    }

    /// <summary>By name, and for a name with a slash in front also by its path in the scenes.</summary>
    private EngineObject[] ObjectsAt(string name) =>
        [.. objsByName[name], .. objsByName[name + CopyMark], .. name.StartsWith('/') ? SceneHelper.FindGameObjectsByPath(name[1..]) : []];

    /// <summary>A scene object stands for the component of the given type, or without one for itself with all its components.</summary>
    private bool UpdateObjByType(EngineObject obj, Dictionary<string, object?> attr, string? type, string sheetName)
    {
        if (!obj.Exists())
            return false;
        if (obj is not GameObject owner || type == nameof(GameObject))
            return UpdateClass(sheetName, obj, obj.GetType(), attr);
        if (!string.IsNullOrEmpty(type))
            return GetObjectAsNamedType(owner, type) is Component component && UpdateClass(sheetName, component, component.GetType(), attr);
        var changedAnything = false;
        foreach (var target in owner.GetComponents<Component>().Append<EngineObject>(owner))
            changedAnything |= UpdateClass(sheetName, target, target.GetType(), attr);
        return changedAnything;
    }

    private bool UpdateClass(string sheetName, object? target, Type dt, Dictionary<string, object?> data)
    {
        var written = new List<RestorableData>();
        try
        {
            return typeParser.UpdateClassInternal(target, dt, data, written);
        }
        catch (Exception exception)
        {
            Log.Exception(new InvalidDataException(sheetName, exception));
            return false;
        }
        finally
        {
            // Also what was written before an error has to be put back one day.
            restorableDatas[sheetName].AddRange(written);
        }
    }

    private object? GetObjectByNameAndType(string? name, string? typeName)
    {
        if (!string.IsNullOrEmpty(name))
            return ObjectsAt(name).Select(found => GetObjectAsNamedType(found, typeName)).FirstOrDefault(static found => found != null);
        if (TypeNameToType(typeName) is not { } type || !type.IsAssignableTo(typeof(EngineObject)))
            return null;
        return SceneManager.AllObjects(true).Select(owner => GetObjectAsType(owner, type)).FirstOrDefault(static found => found != null)
            ?? AssetList.All.FirstOrDefault(type.IsInstanceOfType);
    }

    private static Type? TypeNameToType(string? typeName) => string.IsNullOrEmpty(typeName) ? null : TypeSearchUtils.GetType(typeName);

    /// <summary>A name that no type has fits no object.</summary>
    private static object? GetObjectAsNamedType(object? obj, string? typeName) =>
        string.IsNullOrEmpty(typeName) ? obj.OrNull() : TypeNameToType(typeName) is { } type ? GetObjectAsType(obj, type) : null;

    private static object? GetObjectAsType(object? obj, Type type)
    {
        if (!obj.Exists())
            return null;
        if (type.IsInstanceOfType(obj))
            return obj;
        return obj is GameObject owner && type.IsAssignableTo(typeof(Component)) ? owner.GetComponent(type).OrNull() : null;
    }
}

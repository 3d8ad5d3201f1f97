namespace Halcyra.Utils.ServiceLocator;

/// <summary>Which built service asked for which others while it was made, and the order of tear-down that follows.</summary>
public sealed class ServiceDependencyManager
{
    private readonly Dictionary<Type, List<Type>> dependencyMap = [];

    public void AddType(Type type) => dependencyMap.TryAdd(type, []);

    public void AddDependency(Type type, Type dependsOn)
    {
        Validation.CheckNotNull(dependsOn, nameof(dependsOn));
        AddType(type);
        if (!dependencyMap[type].Contains(dependsOn))
            dependencyMap[type].Add(dependsOn);
    }

    public void RemoveType(Type type) => dependencyMap.Remove(type);

    /// <summary>All types, dependents before what they depend on; independent ones in the reverse order of their construction.</summary>
    public List<Type> TypesTopologicallySorted()
    {
        var result = new List<Type>(dependencyMap.Count);
        while (result.Count < dependencyMap.Count)
            result.Insert(0, NextTypeWithNoDependencies(result));
        return result;
    }

    private Type NextTypeWithNoDependencies(List<Type> placed)
    {
        var tested = new List<(Type Type, Type Blocking)>();
        foreach (var (current, dependsOn) in dependencyMap)
        {
            if (placed.Contains(current))
                continue;
            var blocking = dependsOn.Find(type => !placed.Contains(type) && dependencyMap.ContainsKey(type));
            if (blocking == null)
                return current;
            tested.Add((current, blocking));
        }
        foreach (var (type, blocking) in tested)
            Log.Warning($"[TESTED] {type.FullName} => {blocking.FullName}");
        Log.Error("No valid node found without dependency, graph may have cycles, falling back to linear");
        return tested[0].Type;
    }
}

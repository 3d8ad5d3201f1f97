/// <summary>One new record of each class, to compare with and to ask for its key. Null where a class cannot be made.</summary>
public sealed class GamePrefsDefaultInstanceCache
{
    private readonly Dictionary<Type, object?> instances = [];

    public object? GetDefaultInstance(Type type)
    {
        if (!instances.TryGetValue(type, out var instance))
            instances.Add(type, instance = Create(type));
        return instance;
    }

    private static object? Create(Type type)
    {
        try
        {
            return Activator.CreateInstance(type);
        }
        catch (Exception)
        {
            return null;
        }
    }
}

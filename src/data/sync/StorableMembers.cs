using System.Reflection;

/// <summary>The members of a document or record that are storable themselves, looked up once for each class.</summary>
internal static class StorableMembers
{
    private const BindingFlags Instance = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private static readonly Dictionary<Type, FieldInfo[]> ByType = [];

    /// <summary>Gives a shallow copy copies of the members.</summary>
    public static T Copy<T>(T original, object shallow) where T : class
    {
        foreach (var field in Of(original.GetType()))
            if (field.GetValue(original) is IStorable member)
                field.SetValue(shallow, member.Clone());
        return (T)shallow;
    }

    /// <summary>The synchronised values of an owner, by name, in the order of declaration.</summary>
    public static IEnumerable<(string Name, SyncBaseData Value)> ValuesOf(object owner)
    {
        foreach (var field in Of(owner.GetType()))
            if (field.GetValue(owner) is SyncBaseData value)
                yield return (field.Name, value);
    }

    /// <summary>What the values of an owner have to post, by name.</summary>
    public static Dictionary<string, object?> ToPost(object owner, bool isGoingToFlush, bool onlyDirtyData)
    {
        var post = new Dictionary<string, object?>();
        foreach (var (name, value) in ValuesOf(owner))
            if (value.ToPostJsonFormat(isGoingToFlush, onlyDirtyData) is { hasData: true } rendering)
                post.Add(name, rendering.data);
        return post;
    }

    /// <summary>Puts new values in place of all.</summary>
    public static void Renew(object owner)
    {
        foreach (var field in Of(owner.GetType()))
            if (field.GetValue(owner) is SyncBaseData value)
                field.SetValue(owner, Create(value.GetType()) ?? value);
    }

    /// <summary>The value of that name, made if it is missing; null where there is no such value.</summary>
    public static SyncBaseData? Find(object owner, string name, ISyncDataValueObserver? observer)
    {
        var field = Array.Find(Of(owner.GetType()), field => field.Name == name);
        if (field == null || !field.FieldType.IsAssignableTo(typeof(SyncBaseData)))
            return null;
        if (field.GetValue(owner) is SyncBaseData present)
            return present;
        if (Create(field.FieldType) is not { } created)
            return null;
        created.VObserver = observer;
        field.SetValue(owner, created);
        return created;
    }

    /// <summary>Null for what is no kind of value, so that text from outside makes nothing else.</summary>
    public static SyncBaseData? Create(Type? type)
    {
        if (type is not { IsAbstract: false, ContainsGenericParameters: false } || !type.IsAssignableTo(typeof(SyncBaseData)))
            return null;
        try
        {
            return (SyncBaseData)Activator.CreateInstance(type)!;
        }
        catch (Exception exception) when (exception is MissingMethodException or TargetInvocationException)
        {
            Log.Exception(exception);
            return null;
        }
    }

    private static FieldInfo[] Of(Type type)
    {
        if (!ByType.TryGetValue(type, out var fields))
            ByType.Add(type, fields = Array.FindAll(type.GetFields(Instance),
                static field => field.FieldType.IsAssignableTo(typeof(IStorable)) && !field.IsDefined(typeof(NotStoredAttribute))));
        return fields;
    }
}

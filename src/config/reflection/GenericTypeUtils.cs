/// <summary>
/// Constructs generic types and remembers each outcome, including the null for arguments that break
/// a constraint or have the wrong count, so that a failing combination throws inside only once. A
/// type without open parameters comes back as it is, whatever the arguments. Key compares the
/// argument arrays element by element, because two arrays with the same content are not equal by
/// themselves. The cache keeps the caller's array in its key, so that array must not change
/// afterwards.
/// </summary>
public static class GenericTypeUtils
{
    private static readonly Dictionary<Key, Type?> genericTypeCache = [];

    /// <summary>The constructed type, or null where the arguments do not fit.</summary>
    public static Type? MakeGenericType(Type? openGenericType, Type[]? typesArgs)
    {
        if (openGenericType == null || typesArgs is null or [])
            return null;
        if (!openGenericType.ContainsGenericParameters)
            return openGenericType;
        var key = new Key(openGenericType, typesArgs);
        if (!genericTypeCache.TryGetValue(key, out var constructed))
            genericTypeCache.Add(key, constructed = Construct(openGenericType, typesArgs));
        return constructed;
    }

    public static int CalculateTypesHash(Type baseType, Type[] types)
    {
        var hash = baseType.GetHashCode();
        foreach (var type in types)
            hash = ((hash << 4) | (hash >> 28)) ^ type.GetHashCode();
        return hash;
    }

    private static Type? Construct(Type openGenericType, Type[] typesArgs)
    {
        try
        {
            return openGenericType.MakeGenericType(typesArgs);
        }
        catch (Exception exception) when (exception is ArgumentException or InvalidOperationException)
        {
            return null;
        }
    }

    private readonly record struct Key(Type Open, Type[] Arguments)
    {
        public bool Equals(Key other) => Open == other.Open && Arguments.AsSpan().SequenceEqual(other.Arguments);

        public override int GetHashCode() => CalculateTypesHash(Open, Arguments);
    }
}

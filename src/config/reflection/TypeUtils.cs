public static class TypeUtils
{
    /// <summary>A name that leads back to the type, with the names of its type arguments.</summary>
    public static string GetFullNameOfType(Type type) => type.IsGenericType ? GetNameOfGenericType(type) : type.FullName ?? type.Name;

    public static string GetNameOfGenericType(Type type) =>
        $"{type.GetGenericTypeDefinition().FullName}[{string.Join(",", type.GetGenericArguments().Select(GetFullNameOfType))}]";

    /// <summary>What an array or an enumerable type holds; object where it does not say.</summary>
    public static Type GetElementType(Type type)
    {
        if (type.IsArray)
            return type.GetElementType()!;
        var enumerable = IsEnumerable(type) ? type : type.GetInterfaces().FirstOrDefault(IsEnumerable) ?? type;
        return enumerable.GetGenericArguments().FirstOrDefault() ?? typeof(object);
    }

    private static bool IsEnumerable(Type type) => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(IEnumerable<>);
}

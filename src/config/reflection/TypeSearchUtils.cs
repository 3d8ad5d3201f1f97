namespace Vexo.ReflectionUtils;

/// <summary>Finds the game's types by name.</summary>
[NotBuilt]
public static partial class TypeSearchUtils
{
    public static Type? GetType(string typeName) => null;

    public static string GetTypeName(Type type) => type.Name;

    public static Type[] FindTypesImplementing(Type interfaceType, bool forEditorTool = false) => [];

    public static void InjectBakedTypeInfo(string lookupName, Type? type)
    {
    }

    public static void InjectBakedTypeImplementingInfo(Type interfaceType, Type[] implementingTypes)
    {
    }
}

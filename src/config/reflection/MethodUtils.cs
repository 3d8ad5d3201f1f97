/*
 * Looks up methods by reflection and keeps the results for each combination of type, flags and,
 * where given, name. The lookup by name filters the list that GetMethods has cached, so the
 * platform is asked once per type and flags. Both hand out the cached arrays themselves, so
 * callers must not write to them. SignatureMatchingCast works on whatever methods it is given, and
 * their order decides between several that fit.
 */
using System.Reflection;

namespace Vexo.ReflectionUtils;

public static class MethodUtils
{
    /// <summary>
    /// Without FlattenHierarchy, static methods of base classes are not included, while inherited
    /// instance methods are.
    /// </summary>
    private const BindingFlags PublicMethods = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public;

    private static readonly Dictionary<(Type, BindingFlags), MethodInfo[]> getMethodsCache = [];
    private static readonly Dictionary<(Type, string, BindingFlags), MethodInfo[]> getNamedMethodsCache = [];

    public static MethodInfo[] GetMethods(Type type, BindingFlags bindingFlags = PublicMethods)
    {
        var key = (type, bindingFlags);
        if (!getMethodsCache.TryGetValue(key, out var methods))
            getMethodsCache.Add(key, methods = type.GetMethods(bindingFlags));
        return methods;
    }

    /// <summary>The methods of that name that are not generic.</summary>
    public static MethodInfo[] GetMethodsMatchingName(Type type, string name, BindingFlags bindingFlags = PublicMethods)
    {
        var key = (type, name, bindingFlags);
        if (!getNamedMethodsCache.TryGetValue(key, out var methods))
        {
            // No match gives an empty array, which is cached like any other result.
            methods = Array.FindAll(GetMethods(type, bindingFlags), method => method.Name == name && !method.IsGenericMethod);
            getNamedMethodsCache.Add(key, methods);
        }
        return methods;
    }

    /// <summary>The first conversion method that takes the one type and returns the other.</summary>
    public static MethodInfo? SignatureMatchingCast(Type from, Type to, IEnumerable<MethodInfo> methods, bool allowBoxing = false) =>
        methods.FirstOrDefault(method =>
            CastUtils.CanInvokeCastType(method.ReturnType, to, allowBoxing)
            && method.GetParameters() is [var parameter]
            && CastUtils.CanInvokeCastType(from, parameter.ParameterType));
}

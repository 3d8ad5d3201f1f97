using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;

namespace Engine;

/// <summary>Calls methods of components by name, as clips and outside messages do.</summary>
public static class NamedCalls
{
    private static readonly ConcurrentDictionary<(Type, string, int), MethodInfo?> Known = new();

    /// <summary>
    /// Calls the method on every component of an object that has it, public or not, with the arguments that it takes. Texts turn into
    /// numbers and switches where it wants those. False if nobody has it.
    /// </summary>
    public static bool Send(GameObject target, string method, params object?[] arguments)
    {
        var heard = false;
        foreach (var component in target.Components.ToArray())
        {
            if (component.IsDestroyed || Find(component.GetType(), method, arguments.Length) is not { } found)
                continue;
            heard = true;
            Guard.Run(() => Call(component, found, arguments));
        }
        return heard;
    }

    private static void Call(Component component, MethodInfo method, object?[] arguments)
    {
        var wanted = method.GetParameters();
        var given = new object?[wanted.Length];
        for (var i = 0; i < given.Length; i++)
            given[i] = Fit(i < arguments.Length ? arguments[i] : null, wanted[i]);
        method.Invoke(component, BindingFlags.DoNotWrapExceptions, null, given, CultureInfo.InvariantCulture);
    }

    private static object? Fit(object? value, ParameterInfo wanted)
    {
        var type = wanted.ParameterType;
        if (value == null)
            return wanted.HasDefaultValue ? wanted.DefaultValue : type.IsValueType ? Activator.CreateInstance(type) : null;
        if (type.IsInstanceOfType(value))
            return value;
        return type.IsEnum ? Enum.Parse(type, value.ToString()!) : Convert.ChangeType(value, type, CultureInfo.InvariantCulture);
    }

    /// <summary>Of methods with one name, the one that takes as many arguments as are given, else the one that takes the fewest.</summary>
    private static MethodInfo? Find(Type type, string name, int count) => Known.GetOrAdd((type, name, count), static key =>
    {
        for (var at = key.Item1; at != null && at != typeof(Component); at = at.BaseType)
        {
            var matches = at.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                .Where(method => method.Name == key.Item2 && !method.IsGenericMethodDefinition);
            if (matches.OrderBy(method => method.GetParameters().Length == key.Item3 ? -1 : method.GetParameters().Length).FirstOrDefault() is { } found)
                return found;
        }
        return null;
    });
}

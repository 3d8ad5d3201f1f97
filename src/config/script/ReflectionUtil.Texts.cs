/*
 * Writes values as expression text in the syntax of the scripts, ready to be joined into commands.
 * ToCommandString picks the form by the runtime type and calls itself for the parts of a value:
 * New passes components through it, and an engine object becomes a lookup by ID and type. NameOf
 * spells the types. Numbers use the invariant culture, so that a comma stays a separator in every
 * language.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Jorn.V1_1;

public static partial class ReflectionUtil
{
    /// <summary>
    /// The cast keeps the number's type: a byte 5 becomes (byte)5. A type that isn't listed, such
    /// as int, gets no prefix.
    /// </summary>
    private static readonly Dictionary<Type, string> NumberCasts = new()
    {
        [typeof(long)] = "(long)", [typeof(ulong)] = "(ulong)", [typeof(short)] = "(short)", [typeof(ushort)] = "(ushort)", [typeof(byte)] = "(byte)",
        [typeof(sbyte)] = "(sbyte)",
    };

    /// <summary>A script that gives the value.</summary>
    public static string ToCommandString(object? o) => o switch
    {
        null or EngineObject { IsDestroyed: true } => "null",
        bool truth => truth ? "true" : "false",
        Color color => New(o, color.r, color.g, color.b, color.a),
        Vector2 point => New(o, point.x, point.y),
        Vector3 point => New(o, point.x, point.y, point.z),
        Vector4 point => New(o, point.x, point.y, point.z, point.w),
        Quaternion turn => New(o, turn.x, turn.y, turn.z, turn.w),
        EngineObject found => $"ReflectionUtil.InstanceIDToObject({found.InstanceId},{ToCommandString(o.GetType())})",
        char character => $"(char){(int)character}",
        float number => number.ToString(CultureInfo.InvariantCulture) + "f",
        double number => number.ToString(CultureInfo.InvariantCulture) + "F",
        string text => $"@\"{text.Replace("\"", "\"\"")}\"",
        Enum => $"{o.GetType().Name}.{o}",
        Type type => $"typeof({NameOf(type)})",
        _ => NumberCasts.GetValueOrDefault(o.GetType(), "") + Convert.ToString(o, CultureInfo.InvariantCulture),
    };

    /// <summary>
    /// A null among the objects is written as null, and no objects give an empty text.
    /// </summary>
    public static string ToSeparatedCommandString(string separator, params IEnumerable<object?> objects) =>
        string.Join(separator, objects.Select(ToCommandString));

    public static string ToCommaSeparatedCommandString(params IEnumerable<object?> objects) => ToSeparatedCommandString(",", objects);

    /// <summary>
    /// The components are floats and so get their suffix: a Vector2 of 1 and 2.5 becomes new
    /// Vector2(1f,2.5f).
    /// </summary>
    private static string New(object o, params float[] components) =>
        $"new {o.GetType().Name}({string.Join(',', components.Select(static component => ToCommandString(component)))})";

    private static string NameOf(Type type)
    {
        // Arrays go through their element, so that a generic element is spelled out too.
        if (type.IsArray)
            return $"{NameOf(type.GetElementType()!)}[]";
        // The full name of a constructed generic type would list its arguments with their
        // assemblies, so the definition's is taken. A type parameter has no full name.
        var name = (type.IsGenericType ? type.GetGenericTypeDefinition() : type).FullName ?? type.Name;
        var arguments = type.IsGenericType ? $"<{string.Join(',', type.GetGenericArguments().Select(NameOf))}>" : "";
        // List`1 of int loses the tick and the digit and becomes
        // System.Collections.Generic.List<System.Int32>. The plus before a nested type becomes a
        // dot.
        return Ticks().Replace(name, "").Replace('+', '.') + arguments;
    }

    [GeneratedRegex("`.")]
    private static partial Regex Ticks();
}

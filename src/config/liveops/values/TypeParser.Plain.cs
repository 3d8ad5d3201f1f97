/*
 * Converts a row's source values into the plain types: numbers, booleans, strings, enums and
 * vectors. CreateTypeParser tests for an enum first, then looks in Plain, then in Components, and
 * keeps the parser it gets for the type. A source that does not fit gives the noChange marker, on
 * which UpdateClassInternal leaves the member alone. Texts are read with the invariant culture, so
 * the device's language does not alter a number.
 */
using System.Collections;
using System.Globalization;

namespace Jorn.V1_1.LiveOpsFramework;

public sealed partial class TypeParser
{
    private static readonly StringInternPool Texts = new();

    /// <summary>
    /// A long for an int member loses its upper bits, so 4294967297 gives 1, while the same number
    /// as text is out of range and gives noChange. For a string member, null becomes "(null)", and
    /// a list or an object gives noChange.
    /// </summary>
    private static readonly Dictionary<Type, Func<object?, object>> Plain = new()
    {
        [typeof(bool)] = ParseBool,
        [typeof(float)] = static source => ParseFraction<float>(source),
        [typeof(double)] = static source => ParseFraction<double>(source),
        [typeof(int)] = static source => source is long number ? unchecked((int)number) : ParseInteger<int>(source),
        [typeof(long)] = static source => source as long? ?? ParseInteger<long>(source),
        [typeof(string)] = static source => source is IDictionary or IList ? noChange : Texts.Intern(source == null ? "(null)" : TextOf(source))!,
    };

    private static readonly Dictionary<Type, string[]> Components = new()
    {
        [typeof(Vector2)] = ["x", "y"],
        [typeof(Vector3)] = ["x", "y", "z"],
        [typeof(Vector4)] = ["x", "y", "z", "w"],
        [typeof(Quaternion)] = ["x", "y", "z", "w"],
        [typeof(Color)] = ["r", "g", "b", "a"],
    };

    private static string TextOf(object? source) => Convert.ToString(source, CultureInfo.InvariantCulture) ?? "";

    private static object ParseBool(object? source) => source as bool? ?? (source as string)?.Trim().ToLowerInvariant() switch
    {
        "true" or "yes" or "on" or "x" => true,
        "false" or "no" or "off" => false,
        _ => noChange,
    };

    /// <summary>By the exact name, or by number.</summary>
    private static object ParseEnum(object? source, Type enumType)
    {
        var text = TextOf(source);
        if (Enum.GetNames(enumType).Contains(text))
            return Enum.Parse(enumType, text);
        // The number need not belong to a declared name. Empty text has already failed to parse
        // when text[0] is read, and "+7" gives noChange.
        return int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) && text[0] != '+'
            ? Enum.ToObject(enumType, number)
            : noChange;
    }

    /// <summary>
    /// The comma is a group mark here, so the text "1,5" gives 15.
    /// </summary>
    private static object ParseFraction<T>(object? source) where T : struct, System.Numerics.IFloatingPoint<T> => source switch
    {
        long number => T.CreateTruncating(number),
        double number => T.CreateTruncating(number),
        _ => T.TryParse(TextOf(source), NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.InvariantCulture, out var parsed) ? parsed : noChange,
    };

    private static object ParseInteger<T>(object? source) where T : struct, System.Numerics.IBinaryInteger<T> =>
        T.TryParse(TextOf(source), NumberStyles.Integer, CultureInfo.InvariantCulture, out var parsed) ? parsed : noChange;

    /// <summary>A list gives the first components, an object those that it names; the others keep their values.</summary>
    private static object ParseVector(object? source, object vector, string[] names)
    {
        var given = source switch
        {
            List<object?> list => names.Zip(list),
            Dictionary<string, object?> members => names.Where(members.ContainsKey).Select(name => (name, members[name])),
            _ => null,
        };
        if (given == null)
            return noChange;
        // The struct is boxed, so reflection changes that box, which is then returned to be
        // written back. Zip stops at the shorter side: [1, 2] on (7, 8, 9) gives (1, 2, 9).
        foreach (var (name, value) in given)
            vector.GetType().GetField(name)!.SetValue(vector, Convert.ToSingle(value, CultureInfo.InvariantCulture));
        return vector;
    }
}

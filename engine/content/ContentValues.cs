/*
 * Keeps a function for each known type that turns a text into its value; Binder looks them up
 * here. Common types are listed, other modules register theirs through Add, and TryFind builds
 * readers for enums, primitives and parsable value types on first demand and keeps them. The table
 * is concurrent, so lookups may come from several threads. Readers report bad text by throwing,
 * and Binder adds the file and line.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;

namespace Engine;

/// <summary>Turns authored texts into plain values. Rooms of the engine and the game add their own types.</summary>
public static class ContentValues
{
    /// <summary>
    /// A single number fills a whole vector, so "2" is (2, 2, 2) as a Vector3, and "1, 2" leaves z
    /// at 0. A lone angle turns around z.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, Func<string, object?>> Readers = new()
    {
        [typeof(string)] = static text => text,
        [typeof(bool)] = static text => bool.Parse(text),
        [typeof(char)] = static text => char.Parse(text),
        [typeof(float)] = static text => Number(text),
        [typeof(double)] = static text => double.Parse(text, CultureInfo.InvariantCulture),
        [typeof(decimal)] = static text => decimal.Parse(text, CultureInfo.InvariantCulture),
        [typeof(Vector2)] = static text => Numbers(text) switch
        {
            [var all] => new Vector2(all, all),
            [var x, var y] => new Vector2(x, y),
            _ => throw new FormatException($"'{text}' needs two numbers"),
        },
        [typeof(Vector3)] = static text => Numbers(text) switch
        {
            [var all] => new Vector3(all, all, all),
            [var x, var y] => new Vector3(x, y, 0),
            [var x, var y, var z] => new Vector3(x, y, z),
            _ => throw new FormatException($"'{text}' needs three numbers"),
        },
        [typeof(Vector4)] = static text => Numbers(text) switch
        {
            [var all] => new Vector4(all, all, all, all),
            [var x, var y, var z, var w] => new Vector4(x, y, z, w),
            _ => throw new FormatException($"'{text}' needs four numbers"),
        },
        [typeof(Rect)] = static text => Numbers(text) is [var x, var y, var width, var height]
            ? new Rect(x, y, width, height)
            : throw new FormatException($"'{text}' needs four numbers"),
        [typeof(Quaternion)] = static text => Numbers(text) switch
        {
            [var z] => Quaternion.Euler(0, 0, z),
            [var x, var y, var z] => Quaternion.Euler(x, y, z),
            _ => throw new FormatException($"'{text}' needs one angle or three"),
        },
        [typeof(Color)] = static text => Color.FromHex(text),
        [typeof(Clip)] = static text => Clip.Load(text),
        [typeof(Type)] = static text => TypeNames.Find(text) ?? throw new FormatException($"There is no type '{text}'"),
        [typeof(DateTime)] = static text => DateTime.Parse(text, CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal | DateTimeStyles.AssumeUniversal),
        [typeof(TimeSpan)] = static text => TimeSpan.Parse(text, CultureInfo.InvariantCulture),
        // A template by its path; in trees of objects the reader resolves references before it comes here.
        [typeof(GameObject)] = static text => Resources.Load<GameObject>(text),
        [typeof(Guid)] = static text => Guid.Parse(text),
    };

    /// <summary>
    /// Replaces what is stored for exactly this type, even the null left by an earlier lookup.
    /// Register the plain type, not its nullable form, because TryFind strips that.
    /// </summary>
    public static void Add<T>(Func<string, T?> read) => Readers[typeof(T)] = text => read(text);

    public static bool TryFind(Type type, out Func<string, object?> read)
    {
        // An int? is read like an int; missing text and written nulls are dealt with in Binder
        // before a reader is called.
        type = Nullable.GetUnderlyingType(type) ?? type;
        // Types with an entry of their own, such as float and bool, do not get this far. A type
        // without a parser is stored as null, so the search through its interfaces is not
        // repeated.
        read = Readers.GetOrAdd(type, static type =>
            type.IsEnum ? text => Enum.Parse(type, text)
            : type.IsPrimitive ? text => Convert.ChangeType(text, type, CultureInfo.InvariantCulture)
            : ParserOf(type)!);
        // When this is false, read is null and must not be called.
        return read != null;
    }

    /// <summary>Engine and game values say themselves how they are written.</summary>
    private static Func<string, object?>? ParserOf(Type type) =>
        type.IsValueType && Array.Exists(type.GetInterfaces(), one => one.IsGenericType && one.GetGenericTypeDefinition() == typeof(IParsable<>))
            ? typeof(ContentValues).GetMethod(nameof(ParserFor), BindingFlags.NonPublic | BindingFlags.Static)!.MakeGenericMethod(type)
                .CreateDelegate<Func<Func<string, object?>>>()()
            : null;

    /// <summary>
    /// T.Parse can be called only through a type parameter, hence the generic method. ParserOf
    /// closes it over the type by reflection once; the function it returns then parses without
    /// reflection.
    /// </summary>
    private static Func<string, object?> ParserFor<T>() where T : IParsable<T> => static text => T.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>
    /// Spaces and commas both separate, alone or together: "1, 2 3" gives three numbers. An empty
    /// text gives an empty array, which the vector readers refuse.
    /// </summary>
    public static float[] Numbers(string text) =>
        [.. text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries).Select(Number)];

    /// <summary>
    /// The style allows a sign and an exponent but no thousands separator, so "1,5" for a float is
    /// an error and not 15. The invariant culture makes content read alike whatever the machine's
    /// language.
    /// </summary>
    private static float Number(string text) => float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);
}

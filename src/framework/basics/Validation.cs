/*
 * Tests an argument and hands it back, so that a check can stand inside an assignment or a
 * constructor call. A failed test throws at once: ArgumentNullException for null,
 * ArgumentOutOfRangeException for a broken limit, ArgumentException for the rest. The checks for
 * emptiness accept null, so the stricter forms for strings, arrays and sequences run the null
 * check first and then the emptiness check. The numeric range checks end in one generic
 * comparison. Nothing is stored between calls.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;

namespace Halcyra.Utils;

/// <summary>Argument checks that return the tested value. Those for emptiness let null pass.</summary>
public static class Validation
{
    public static void Check([DoesNotReturnIf(false)] bool evaluation, string? name)
    {
        if (!evaluation)
            throw Failed("Evaluation failed", name);
    }

    /// <summary>
    /// A plain value type can't be null and so passes; the attributes tell the compiler that the
    /// argument is not null afterwards.
    /// </summary>
    [return: NotNull]
    public static T CheckNotNull<T>([NotNull] T? obj, string? name)
    {
        if (obj == null)
            throw new ArgumentNullException(name ?? "");
        return obj;
    }

    public static T[] CheckNotNull<T>([NotNull] T[]? array, string? name) =>
        array ?? throw new ArgumentNullException(name ?? "", "Array cannot be null");

    /// <summary>
    /// Text of nothing but white space counts as empty: "  " throws, while null comes back as null.
    /// </summary>
    [return: NotNullIfNotNull(nameof(str))]
    public static string? CheckNotEmpty(string? str, string? name) =>
        str != null && string.IsNullOrWhiteSpace(str) ? throw Failed("String cannot be empty", name) : str;

    public static string CheckString([NotNull] string? str, string? name) => CheckNotEmpty(CheckNotNull(str, name), name);

    [return: NotNullIfNotNull(nameof(array))]
    public static T[]? CheckNotEmpty<T>(T[]? array, string? name) =>
        array is { Length: 0 } ? throw Failed("Array cannot be empty", name) : array;

    public static T[] CheckArray<T>([NotNull] T[]? array, string? name) => CheckNotEmpty(CheckNotNull(array, name), name);

    /// <summary>Advances the enumerator and resets it, so it must allow that.</summary>
    [return: NotNullIfNotNull(nameof(enumerator))]
    public static IEnumerator? CheckNotEmpty(IEnumerator? enumerator, string? name)
    {
        if (enumerator == null)
            return null;
        if (!enumerator.MoveNext())
            throw Failed("IEnumerator cannot be empty", name);
        // Puts the enumerator back before its first element; without this the caller's loop would
        // miss that element.
        enumerator.Reset();
        return enumerator;
    }

    [return: NotNullIfNotNull(nameof(enumerable))]
    public static IEnumerable<T>? CheckNotEmpty<T>(IEnumerable<T>? enumerable, string? name)
    {
        // An enumerator of its own is simply thrown away: iterators refuse a reset.
        using var probe = enumerable?.GetEnumerator();
        // Testing runs the source up to its first element, and the caller's own loop runs that
        // part again, which matters for a lazy sequence with costs or side effects.
        return probe != null && !probe.MoveNext() ? throw Failed("IEnumerator cannot be empty", name) : enumerable;
    }

    public static IEnumerable<T> CheckEnumerable<T>([NotNull] IEnumerable<T>? enumerable, string? name)
    {
        CheckNotNull(enumerable, name);
        return CheckNotEmpty(enumerable, name);
    }

    /// <summary>Returns the enumeration itself for an optional one.</summary>
    public static Type CheckEnumType([NotNull] Type? enumType, string? name)
    {
        CheckNotNull(enumType, name);
        // GetUnderlyingType gives null for a type that isn't nullable, so DayOfWeek and DayOfWeek?
        // both lead to DayOfWeek.
        var type = Nullable.GetUnderlyingType(enumType) ?? enumType;
        return type.IsEnum ? type : throw Failed("Expecting type to be Enum", name);
    }

    public static void CheckDates(DateTime start, DateTime end, string? name)
    {
        // Equal dates fail too. The comparison ignores whether a date is local or UTC.
        if (start >= end)
            throw Failed("start date >= end date", name);
    }

    public static FileInfo CheckExists([NotNull] FileInfo? file, string? name)
    {
        CheckNotNull(file, name);
        // Asks the disk at each call, whereas FileInfo.Exists may answer from a remembered state.
        // A directory of that path doesn't count.
        return File.Exists(file.FullName) ? file : throw Failed("Expecting file to exist", name);
    }

    public static int CheckRangeInclusive(int value, int? min, int? max, string? name) => InRange(value, min, max, name);

    public static long CheckRangeInclusive(long value, long? min, long? max, string? name) => InRange(value, min, max, name);

    /// <summary>What is no number passes.</summary>
    public static float CheckRangeInclusive(float value, float? min, float? max, string? name) => InRange(value, min, max, name);

    public static int CheckPositive(int value, string? name) => InRange(value, 1, int.MaxValue, name);

    public static long CheckNotNegative(long value, string? name) => InRange(value, 0, long.MaxValue, name);

    public static float CheckNormalized(float value, string? name) => InRange(value, 0f, 1f, name);

    private static T InRange<T>(T value, T? min, T? max, string? name) where T : struct, INumber<T>
    {
        // A comparison with a null limit is false, so null leaves that side open. Both limits
        // belong to the range: with 0 and 1, 1 passes and 1.5 throws.
        if (value < min)
            throw OutOfRange("Value must be >= {0}", min, name);
        if (value > max)
            throw OutOfRange("Value must be <= {0}", max, name);
        return value;
    }

    private static ArgumentException Failed(string message, string? name) => new(message, name ?? "");

    /// <summary>
    /// This exception takes the parameter name before the message, the reverse of ArgumentException
    /// above.
    /// </summary>
    private static ArgumentOutOfRangeException OutOfRange(string message, object? limit, string? name) =>
        new(name ?? "", string.Format(CultureInfo.CurrentCulture, message, limit));
}

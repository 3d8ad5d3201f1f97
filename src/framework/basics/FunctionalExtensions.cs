/*
 * Lets callbacks be hooked into call chains, over the elements of a sequence or over one value.
 * The object methods return their input so that the chain goes on, except With and WithDefault,
 * which return a new result.
 */
namespace FunctionalExtensions;

public static class IEnumerableExtensions
{
    /// <summary>Passes each element to the callback while the result is enumerated.</summary>
    public static IEnumerable<T> TapEach<T>(this IEnumerable<T> collection, Action<T>? callback)
    {
        // Runs only as the result is enumerated: no enumeration means no callbacks, and a second
        // one calls them again.
        foreach (var item in collection)
        {
            callback?.Invoke(item);
            yield return item;
        }
    }

    public static void ForEach<T>(this IEnumerable<T> collection, Action<T> callback)
    {
        foreach (var item in collection)
            callback(item);
    }

    public static void ForEach<T>(this IEnumerable<T> collection, Action<int, T> callback)
    {
        // Counts from 0, so three items arrive with 0, 1 and 2.
        var index = 0;
        foreach (var item in collection)
            callback(index++, item);
    }
}

public static class ObjectExtensions
{
    public static T Tap<T>(this T t, Action<T>? callback)
    {
        callback?.Invoke(t);
        return t;
    }

    public static T WhenNull<T>(this T t, Action? callback)
    {
        // Never true for a plain value type such as int.
        if (t == null)
            callback?.Invoke();
        return t;
    }

    public static T WhenNotNull<T>(this T t, Action<T>? callback)
    {
        if (t != null)
            callback?.Invoke(t);
        return t;
    }

    /// <summary>Calls the one callback if the input is of its type, else the other.</summary>
    public static TIn Cast<TIn, TOut>(this TIn input, Action<TOut>? callback, Action? otherwise = null)
    {
        // A null input matches no type and so leads to the other callback.
        if (input is TOut wanted)
            callback?.Invoke(wanted);
        else
            otherwise?.Invoke();
        return input;
    }

    /// <summary>
    /// A missing callback throws here, since there would be no result to return; the methods above
    /// just skip it.
    /// </summary>
    public static TOut With<TIn, TOut>(this TIn input, Func<TIn, TOut>? callback) =>
        callback != null ? callback(input) : throw new ArgumentNullException(nameof(callback), $"{input}.With(null) {nameof(callback)} is null");

    /// <summary>
    /// Replaces null only. For an int, T? is still int here, so 0.WithDefault(5) stays 0.
    /// </summary>
    public static T WithDefault<T>(this T? t, T defaultValue) => t.With(value => value ?? defaultValue);
}

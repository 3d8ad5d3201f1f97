/*
 * Turns objects into JSON values and back. JsonEncode asks the object itself, while Deserialize
 * looks for a way by reflection, private members included, and takes the first that fits: the
 * static method, the constructor with values, then an empty instance from Create that fills
 * itself. A type that offers none is refused with an ArgumentException.
 */
using System.Globalization;
using System.Reflection;

namespace Halcyra.Utils.Json;

/// <summary>Turns itself into the values of a JSON object and back.</summary>
public interface IJsonSerialization
{
    IDictionary<string, object?>? Serialize();

    void Deserialize(IDictionary<string, object?> values);
}

/// <summary>Brings objects to the form that JSON readers and writers handle.</summary>
public static class JsonEncoder
{
    private const BindingFlags Any = BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>
    /// An object without the interface, or whose Serialize answers null, comes back as it is.
    /// </summary>
    public static object? JsonEncode(object? toBeSerialized) => (toBeSerialized as IJsonSerialization)?.Serialize() ?? toBeSerialized;

    /// <summary>Uses the type's static JsonDeserialize, a constructor that takes the values, or <see cref="IJsonSerialization"/>.</summary>
    public static T Deserialize<T>(IDictionary<string, object?> values)
    {
        Validation.CheckNotNull(values, nameof(values));
        Type[] takesValues = [typeof(IDictionary<string, object?>)];
        // DoNotWrapExceptions lets an error in the called method come out as thrown, not inside a
        // TargetInvocationException.
        if (typeof(T).GetMethod("JsonDeserialize", Any | BindingFlags.Static, takesValues) is { } method)
            return (T)method.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [values], null)!;
        if (typeof(T).GetConstructor(Any | BindingFlags.Instance, takesValues) is { } constructor)
            return (T)constructor.Invoke(BindingFlags.DoNotWrapExceptions, null, [values], null);
        if (!typeof(T).IsAssignableTo(typeof(IJsonSerialization)))
            throw Refused<T>("Type {0} could not be Json Deserialized");
        // Held as the interface so that a struct stays in one box: Deserialize fills that box, and
        // the cast below takes out the filled value.
        var instance = (IJsonSerialization)Create<T>();
        instance.Deserialize(values);
        return (T)instance;
    }

    private static object Create<T>()
    {
        if (typeof(T).GetConstructor(Any | BindingFlags.Instance, []) is { } constructor)
            return constructor.Invoke(BindingFlags.DoNotWrapExceptions, null, [], null);
        // Reflection finds no parameterless constructor on a struct that declares none, so its
        // default value is used.
        return typeof(T).IsValueType
            ? default(T)!
            : throw Refused<T>("Type {0} does not have a default constructor for deserialization");
    }

    private static ArgumentException Refused<T>(string message) =>
        new(string.Format(CultureInfo.CurrentCulture, message, typeof(T).FullName));
}

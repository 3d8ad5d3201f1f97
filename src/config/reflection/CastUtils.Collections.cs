/*
 * Converts collections one element at a time, through a new array of the target's element type.
 * ConvertCollection does the work for ConvertToType, and CanConvertCollection foretells it from
 * the types alone, so a change to one usually needs the same in the other.
 */
using System.Collections;
using System.Reflection;

namespace Vexo.ReflectionUtils;

public static partial class CastUtils
{
    /// <summary>To an array, or to a type that is constructed from one. Elements that cannot be converted keep their default.</summary>
    public static bool ConvertCollection(ICollection collection, Type fromType, Type toType, out object? result)
    {
        result = null;
        var element = TypeUtils.GetElementType(toType);
        if (!CanConvertToType(TypeUtils.GetElementType(fromType), element, true))
            return false;
        var array = Array.CreateInstance(element, collection.Count);
        var index = 0;
        foreach (var one in collection)
        {
            // A foreach variable can't be passed by reference, hence the copy.
            object? value = one;
            if (ConvertToType(ref value, element))
                array.SetValue(value, index);
            // Counts failed elements too, so positions are kept: "1", "x", "3" become 1, 0, 3 as
            // int[].
            index++;
        }
        // An IEnumerable<int> is served by the array itself, a List<int> through its constructor
        // that takes an IEnumerable<int>.
        result = toType.IsInstanceOfType(array) ? array : FindConstructor(toType, array.GetType())?.Invoke([array]);
        return result != null;
    }

    public static bool CanConvertCollection(Type fromType, Type toType)
    {
        var element = TypeUtils.GetElementType(toType);
        var array = element.MakeArrayType();
        return CanConvertToType(TypeUtils.GetElementType(fromType), element, true)
            && (toType.IsArray || toType.IsAssignableFrom(array) || FindConstructor(toType, array) != null);
    }

    private static ConstructorInfo? FindConstructor(Type type, Type argument) =>
        Array.Find(type.GetConstructors(), constructor =>
            constructor.GetParameters() is [var parameter] && parameter.ParameterType.IsAssignableFrom(argument));
}

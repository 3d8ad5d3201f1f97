/*
 * Converts a value to a wanted type by trying one way after another, and foretells from types
 * alone whether that could work. ConvertToType first accepts a value that already fits, then tries
 * plain conversion, conversion operators, collections and scene objects, and last the special
 * cases for bool and void. CanConvertToType follows the same ways without a value, so its yes is a
 * possibility and no promise. A new way of converting has to be added to both.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;

namespace Vexo.ReflectionUtils;

/// <summary>Decides whether a loosely typed value can stand where another type is expected, and converts it.</summary>
public static partial class CastUtils
{
    /// <summary>
    /// Implicit operators are looked for on both types before explicit ones.
    /// </summary>
    private static readonly string[] OperatorNames = ["op_Implicit", "op_Explicit"];

    /// <summary>
    /// Counts char, and enums by their underlying type, but not bool, whose type code lies just
    /// below Char.
    /// </summary>
    public static bool IsIntegerType(Type type) => Type.GetTypeCode(type) is >= TypeCode.Char and <= TypeCode.UInt64;

    /// <summary>
    /// Ends at Double, so decimal isn't included and a text for it doesn't go through ParseNumber.
    /// </summary>
    public static bool IsNumericType(Type type) => Type.GetTypeCode(type) is >= TypeCode.Char and <= TypeCode.Double;

    /// <summary>Converts in place. A value that cannot be converted becomes <see cref="NoValue"/>.</summary>
    public static bool ConvertToType(ref object? value, Type destinationType)
    {
        var isEngineObject = value is EngineObject;
        // From here on a value that doesn't exist is treated like null.
        if (!value.Exists())
            value = null;
        if (value != null)
        {
            if (destinationType.IsInstanceOfType(value))
                return true;
            if (TryConvertPlainly(ref value, destinationType) || TryOperator(ref value, destinationType))
                return true;
            if (value is ICollection collection && destinationType.IsAssignableTo(typeof(IEnumerable))
                && ConvertCollection(collection, value.GetType(), destinationType, out var converted))
            {
                value = converted;
                return true;
            }
            if (isEngineObject && ConvertComponentOrGameObject(ref value, destinationType))
                return true;
        }
        else if (!destinationType.IsValueType)
        {
            // Null fits a reference type as it is. A nullable such as int? is a value type to this
            // test, so null ends as NoValue there.
            return true;
        }
        // Null becomes false, and an engine object that no earlier way has converted becomes true.
        if (destinationType == typeof(bool) && (value == null || isEngineObject))
        {
            value = value != null;
            return true;
        }
        value = NoValue.Inst;
        // For void nothing is expected, so NoValue counts as success; for other types it goes with
        // a false result.
        return destinationType == typeof(void);
    }

    /// <summary>Whether <see cref="ConvertToType"/> could succeed for values of a type.</summary>
    public static bool CanConvertToType(Type? sourceType, Type destinationType, bool allowUpcast = false)
    {
        if (destinationType.IsAssignableFrom(sourceType))
            return true;
        if (sourceType == null)
            return false;
        // A variable of type object may hold a string, so with allowUpcast object to string is
        // possible, although the value decides in the end.
        if (allowUpcast && sourceType.IsAssignableFrom(destinationType))
            return true;
        // Passes for any source, since names and numbers can both lead to an enum.
        if (destinationType.IsEnum)
            return true;
        // Text to int passes by type, though a text such as "x" fails later in ConvertToType.
        if (sourceType.IsAssignableTo(typeof(IConvertible))
            && Type.GetTypeCode(destinationType) is not (TypeCode.Empty or TypeCode.Object or TypeCode.DBNull))
            return true;
        if (sourceType.IsAssignableTo(typeof(Delegate)) && destinationType.IsAssignableTo(typeof(Delegate)))
            return CanConvertDelegate(sourceType, destinationType);
        if (FindOperator(sourceType, destinationType) != null)
            return !(allowUpcast && destinationType == typeof(bool) && sourceType.IsAssignableTo(typeof(EngineObject)));
        if (allowUpcast && IsSceneType(sourceType) && IsSceneType(destinationType))
            return true;
        if (allowUpcast && sourceType.IsAssignableTo(typeof(ICollection)) && destinationType.IsAssignableTo(typeof(IEnumerable))
            && CanConvertCollection(sourceType, destinationType))
            return true;
        return destinationType == typeof(void);
    }

    /// <summary>Between a scene object and its components.</summary>
    public static bool ConvertComponentOrGameObject(ref object? value, Type destinationType)
    {
        // A component stands for the object it belongs to, so one component can lead to another on
        // the same object.
        var owner = value as GameObject ?? (value as Component)?.GameObject;
        if (owner == null || !IsSceneType(destinationType))
            return false;
        var found = destinationType == typeof(GameObject) ? owner : (object?)owner.GetComponent(destinationType);
        if (!found.Exists())
            return false;
        value = found;
        return true;
    }

    private static bool IsSceneType(Type type) => type == typeof(GameObject) || type.IsAssignableTo(typeof(Component));

    private static bool TryConvertPlainly(ref object value, Type destinationType)
    {
        // Convert.ChangeType rounds, while a cast in code drops the fraction. Truncating first
        // gives 2 for 2.7 and -2 for -2.7.
        if (value is float or double && IsIntegerType(destinationType))
            value = value is float single ? MathF.Truncate(single) : Math.Truncate((double)value);
        try
        {
            // Null means that no plain way applies, and the value is then left for the operators.
            var converted = ConvertPlainly(value, destinationType);
            if (converted == null)
                return false;
            value = converted;
            return true;
        }
        catch (Exception exception) when (exception is FormatException or ArgumentException or InvalidCastException or OverflowException
            or NotSupportedException or TargetInvocationException)
        {
            // A text that is no number, or a name that is no member: other ways may still lead there.
            return false;
        }
    }

    /// <summary>
    /// The order of the arms matters. A text is also IConvertible, so the enum and number cases
    /// must come before that arm. Numbers for an enum go through its underlying type first, because
    /// Enum.ToObject takes no fractions, and a number out of range fails there with an
    /// OverflowException.
    /// </summary>
    private static object? ConvertPlainly(object value, Type destinationType) => value switch
    {
        string name when destinationType.IsEnum => Enum.Parse(destinationType, name),
        _ when destinationType.IsEnum => Enum.ToObject(destinationType,
            Convert.ChangeType(value, Enum.GetUnderlyingType(destinationType), CultureInfo.InvariantCulture)),
        string text when IsNumericType(destinationType) => ParseNumber(text, destinationType),
        IConvertible => Convert.ChangeType(value, destinationType, CultureInfo.InvariantCulture),
        Delegate function when destinationType.IsAssignableTo(typeof(Delegate)) =>
            DelegateUtils.CreateDelegate(destinationType, function.Target, function.Method, function),
        MethodInfo method when destinationType.IsAssignableTo(typeof(Delegate)) => DelegateUtils.CreateDelegate(destinationType, null, method),
        _ => null,
    };

    /// <summary>Numbers may be written as in code, with a closing f or d; whole ones drop their fraction.</summary>
    private static object ParseNumber(string text, Type destinationType)
    {
        // "2.5f" becomes "2.5" and "3." becomes "3".
        var digits = text.TrimEnd('f', 'F', 'd', '.');
        object number = digits;
        // Only a text with a point goes through double: "7.9" gives 7 for an int. Whole numbers
        // are converted directly, so a long with more digits than a double can hold stays exact.
        if (digits.Contains('.') && IsIntegerType(destinationType))
            number = Math.Truncate(double.Parse(digits, CultureInfo.InvariantCulture));
        return Convert.ChangeType(number, destinationType, CultureInfo.InvariantCulture);
    }

    private static bool TryOperator(ref object value, Type destinationType)
    {
        if (FindOperator(value.GetType(), destinationType) is not { } conversion)
            return false;
        // Without this flag an exception thrown by the operator would reach the caller wrapped in
        // a TargetInvocationException.
        value = conversion.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [value], null)!;
        return true;
    }

    /// <summary>
    /// An operator may be declared in either of the two types, so both are searched.
    /// </summary>
    private static MethodInfo? FindOperator(Type from, Type to)
    {
        const BindingFlags own = BindingFlags.Static | BindingFlags.Public;
        foreach (var name in OperatorNames)
            foreach (var declaring in (ReadOnlySpan<Type>)[from, to])
                if (MethodUtils.SignatureMatchingCast(from, to, MethodUtils.GetMethodsMatchingName(declaring, name, own)) is { } found)
                    return found;
        return null;
    }

    private static bool CanConvertDelegate(Type from, Type to)
    {
        // The Delegate base class itself has no Invoke method and so doesn't match.
        if (from.GetMethod(nameof(Action.Invoke)) is not { } given || to.GetMethod(nameof(Action.Invoke)) is not { } wanted)
            return false;
        var givenParameters = given.GetParameters();
        var wantedParameters = wanted.GetParameters();
        // The result flows from the given function to the caller, the arguments the other way, so
        // the two checks run in opposite directions. A function that takes object can serve where
        // string is passed, but not where int is, as boxing is allowed for the result alone.
        return CanInvokeCastType(given.ReturnType, wanted.ReturnType, true)
            && givenParameters.Length == wantedParameters.Length
            && wantedParameters.Zip(givenParameters).All(static pair => CanInvokeCastType(pair.First.ParameterType, pair.Second.ParameterType));
    }
}

/*
 * Decides by types alone whether an argument fits a parameter, much as a compiler would.
 * CanInvokeCastType settles equal types, references and boxing, and leaves the primitive kinds to
 * Widens. CanConvertDelegate uses it to compare signatures.
 */
namespace Vexo.ReflectionUtils;

public static partial class CastUtils
{
    /// <summary>
    /// The bounds rely on the numeric order of TypeCode, in which the integer kinds from Char to
    /// UInt64 are adjacent.
    /// </summary>
    private const TypeCode FirstInteger = TypeCode.Char;
    private const TypeCode LastInteger = TypeCode.UInt64;

    /// <summary>Whether a call takes a value of one type for a parameter of the other.</summary>
    public static bool CanInvokeCastType(Type? from, Type to, bool allowBoxing = false, bool requireExactTypeMatch = false)
    {
        if (from == to)
            return true;
        if (from == null)
            return false;
        // A by-ref argument shares its storage with the parameter, so widening is ruled out: a
        // by-ref int fits int but not long.
        requireExactTypeMatch |= from.IsByRef;
        from = from.IsByRef ? from.GetElementType()! : from;
        to = to.IsByRef ? to.GetElementType()! : to;
        if (from == to)
            return true;
        if (requireExactTypeMatch)
            return false;
        var code = Type.GetTypeCode(to);
        // An int fits an object parameter only with allowBoxing; a string fits without it.
        if (code == TypeCode.Object && (allowBoxing || !from.IsValueType))
            return to.IsAssignableFrom(from);
        // An enum has the type code of its underlying type, so one based on int fits long here.
        return Widens(Type.GetTypeCode(from), code);
    }

    /// <summary>The smallest kinds name what they exclude, and so take texts and truth values too.</summary>
    private static bool Widens(TypeCode from, TypeCode to) => from switch
    {
        TypeCode.Char => to is not (TypeCode.SByte or TypeCode.Byte or TypeCode.Int16),
        TypeCode.SByte => to is TypeCode.Int16 or TypeCode.Int32 or TypeCode.Int64 or < FirstInteger or > LastInteger,
        TypeCode.Byte => to is not (TypeCode.Char or TypeCode.SByte),
        TypeCode.Int16 => to is TypeCode.Int32 or TypeCode.Int64 || IsFraction(to),
        TypeCode.UInt16 => to is not (TypeCode.Char or TypeCode.SByte or TypeCode.Byte or TypeCode.Int16),
        TypeCode.Int32 => to is TypeCode.Int64 || IsFraction(to),
        TypeCode.UInt32 => to is TypeCode.Int64 or TypeCode.UInt64 || IsFraction(to),
        TypeCode.Int64 or TypeCode.UInt64 => IsFraction(to),
        TypeCode.Single => to is TypeCode.Double,
        _ => false,
    };

    private static bool IsFraction(TypeCode code) => code is TypeCode.Single or TypeCode.Double or TypeCode.Decimal;
}

namespace Vexo.ReflectionUtils;

/// <summary>Brings a value to the type that a field or parameter wants.</summary>
[NotBuilt]
public static partial class CastUtils
{
    public static bool ConvertToType(ref object? value, Type destinationType) => false;

    public static bool CanConvertToType(Type? sourceType, Type destinationType, bool allowUpcast = false) => false;

    public static bool CanInvokeCastType(Type? from, Type to, bool allowBoxing = false, bool requireExactTypeMatch = false) => false;
}

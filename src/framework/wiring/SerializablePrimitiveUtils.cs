using System.Reflection;

/// <summary>Finds the method that stored arguments fit.</summary>
public static class SerializablePrimitiveUtils
{
    public static MethodInfo? GetMethodMatchingNameAndArgs(Type type, string name, SerializablePrimitive[]? args, BindingFlags bindingFlags) =>
        Array.Find(MethodUtils.GetMethodsMatchingName(type, name, bindingFlags), method => DoesMethodMatchArgs(method, args, false));

    /// <summary>The first parameter is for whoever invokes the call, the others are for the stored arguments.</summary>
    public static MethodInfo? GetMethodMatchingNameAndArgs(Type type, string name, Type firstArgType, bool allowUpcast,
        SerializablePrimitive[]? otherArgs, BindingFlags bindingFlags, bool forInvoke) =>
        Array.Find(MethodUtils.GetMethodsMatchingName(type, name, bindingFlags),
            method => DoesMethodMatchArgs(method, firstArgType, allowUpcast, otherArgs, forInvoke));

    public static bool DoesMethodMatchArgs(MethodInfo method, SerializablePrimitive[]? args, bool forInvoke) =>
        DoMatch(method.GetParameters(), args, forInvoke);

    public static bool DoesMethodMatchArgs(MethodInfo method, Type firstArgType, bool allowUpcast, SerializablePrimitive[]? otherArgs, bool forInvoke)
    {
        var parameters = method.GetParameters();
        if (parameters.Length != (otherArgs?.Length ?? 0) + 1)
            return false;
        var first = parameters[0].ParameterType;
        return (CastUtils.CanInvokeCastType(firstArgType, first) || CastUtils.CanConvertToType(firstArgType, first, allowUpcast))
            && DoMatch(parameters.AsSpan(1), otherArgs, forInvoke);
    }

    private static bool DoMatch(ReadOnlySpan<ParameterInfo> parameters, SerializablePrimitive[]? args, bool forInvoke)
    {
        if (parameters.Length != (args?.Length ?? 0))
            return false;
        for (var i = 0; i < parameters.Length; i++)
            if (!args![i].CanCastToType(parameters[i].ParameterType, forInvoke))
                return false;
        return true;
    }
}

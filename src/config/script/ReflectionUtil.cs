namespace Jorn.V1_1;

/// <summary>Evaluates the scripts that configuration and scenes carry.</summary>
[NotBuilt]
public static partial class ReflectionUtil
{
    public static object? Eval(string? command, object? target = null, Type? expectedType = null, int startIndex = 0, int endIndex = -1) => null;

    public static T? Eval<T>(string? command, object? target = null) => default;
}

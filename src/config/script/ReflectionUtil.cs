namespace Jorn.V1_1;

/// <summary>Runs the script lines that scenes and configuration hold.</summary>
[NotBuilt]
public static partial class ReflectionUtil
{
    /// <summary>Objects that every script reaches by name.</summary>
    public static readonly Dictionary<string, object?> Globals = [];

    public static object? Eval(string? command, object? target, Type? expectedType = null, int startIndex = 0, int endIndex = -1) => null;

    public static T? Eval<T>(string? command, object? target) => default;

    public static void StaticCleanup()
    {
    }
}

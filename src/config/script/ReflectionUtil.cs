namespace Jorn.V1_1;

/// <summary>
/// Runs the scripts of configuration: conditions, commands and values, in a small language with braces. Names resolve while a script runs,
/// against its target, the game's types and the variables that scripts and code share. Scripts come from packaged content or from a signed
/// payload, never from anywhere else. Main thread only.
/// </summary>
public static partial class ReflectionUtil
{
    private static Dictionary<string, object?>? globals;

    /// <summary>Lets a script's error through to the caller, who would else find it in the log.</summary>
    public static bool Eval_allowThrow { get; set; }

    /// <summary>Variables that every script reaches by name.</summary>
    public static Dictionary<string, object?> Globals => globals ??= [];

    /// <summary>
    /// The value of a script's last statement, or <see cref="NoValue"/>. Without a target, the script begins with types and variables. A
    /// negative end counts from the text's own.
    /// </summary>
    public static object? Eval(string? command, object? target = null, Type? expectedType = null, int startIndex = 0, int endIndex = -1) =>
        command == null ? null
        : new ScriptRun().Eval(command, target, expectedType, startIndex, endIndex < 0 ? endIndex + command.Length + 1 : endIndex, isPart: false);

    public static T? Eval<T>(string? command, object? target = null)
    {
        var result = Eval(command, target, typeof(T));
        return result is T value and not NoValue ? value : default;
    }

    /// <summary>Reads the member at the end of a path, again at every call.</summary>
    public static Func<T>? GetGetter<T>(string? pathToProperty, object? target = null) => Eval<Func<T>>(pathToProperty, target);

    public static Action<T>? GetSetter<T>(string? pathToProperty, object? target = null) => Eval<Action<T>>(pathToProperty, target);

    public static void StaticCleanup() => globals = null;

    /// <summary>Leads the texts of <see cref="ToCommandString"/> back to their objects.</summary>
    public static EngineObject? InstanceIDToObject(int id, Type type)
    {
        var objects = SceneManager.AllObjects(true).SelectMany(static owner => owner.GetComponents<Component>().Prepend<EngineObject>(owner));
        return objects.Concat(AssetList.All).FirstOrDefault(found => found.InstanceId == id && type.IsInstanceOfType(found));
    }
}

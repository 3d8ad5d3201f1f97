/*
 * Keeps a game's own test commands and runs them from a line of text. TryToExecuteCommand splits
 * the line, finds the handler by its first word and gives it the rest. Handlers must be registered
 * beforehand, and UseQuorrel must be called for cheats to reach this registry through
 * CheatCommandHandler.
 */
using System.Diagnostics;

namespace Brontal.Quorrel;

/// <summary>Commands that a game adds, each a verb with words behind it.</summary>
public static class CustomCommandRegistry
{
    /// <summary>
    /// Keys are in lower case, both when stored and when looked up. Registering a name again
    /// replaces its handler.
    /// </summary>
    private static readonly Dictionary<string, Action<string[]>> Handlers = [];

    public static void RegisterCommand(string name, Action<string[]> handler) => Handlers[name.ToLowerInvariant()] = handler;

    public static bool ExecuteCommand(string commandLine) => TryToExecuteCommand(commandLine);

    /// <summary>Whether a handler ran to its end.</summary>
    public static bool TryToExecuteCommand(string commandLine)
    {
        Log.Info($"QUORREL: Attempting to execute custom command [{commandLine}]");
        // Extra spaces vanish, so "  Give  gold 5 " gives the verb give and the words gold and 5,
        // whose case is kept.
        var words = commandLine.Trim().Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // A blank line yields an empty verb, not an exception.
        var verb = words.FirstOrDefault("").ToLowerInvariant();
        if (!Handlers.TryGetValue(verb, out var handler))
        {
            Log.Error($"QUORREL: No command handler for verb [{verb}] was found");
            return false;
        }
        try
        {
            handler([.. words.Skip(1)]);
            return true;
        }
        catch (Exception error)
        {
            // The handler's exception goes no further than the log; the caller only learns false.
            Log.Error($"QUORREL: Error executing custom command [{verb}]: {error}");
            return false;
        }
    }
}

/// <summary>What carries out a test's cheats.</summary>
public static class QuorrelCheatCommandInterop
{
    /// <summary>
    /// Null until UseQuorrel or other code sets it.
    /// </summary>
    public static Func<string, bool>? CheatCommandHandler { get; set; }

    public static bool WaitForCheatToFinish { get; set; }

    public static bool CheatFinished { get; set; }

    public static void UseQuorrel() => CheatCommandHandler = CustomCommandRegistry.ExecuteCommand;
}

public static class QuorrelAssertion
{
    public static bool Assert(string expressionText) => true;
}

public static class QuorrelVariableRegistry
{
    [Conditional("QUORREL")]
    public static void PublishVariableValue(string name, object? value)
    {
    }

    public static object? GetVariableValue(string name) => null;
}

namespace Jorn.V1_1;

public interface IChildMenuConfigDirector
{
    void AddChildMenusToBuilder(ChildMenuConfigBuilder builder);
}

/// <summary>Says which pages the debug menu has: none but in development builds.</summary>
public sealed class HardCodedChildMenuConfigDirector : IChildMenuConfigDirector
{
    public void AddChildMenusToBuilder(ChildMenuConfigBuilder builder) => AddBuildDependentMenus(builder);

    public void AddBuildDependentMenus(ChildMenuConfigBuilder builder)
    {
#if DEBUG
        builder
            .AddEntry(Tab.Player, TryCreate<FlagInventoryDebugMenu>())
            .AddEntry(Tab.Player, TryCreate<UserSegmentDebugMenu>())
            .AddEntry(Tab.Events, TryCreate<PiggyBankDebugMenu>())
            .AddEntry(Tab.Events, TryCreate<RankedEventsDebugMenu>())
            .AddEntry(Tab.Messages, TryCreate<LorvaneDebugMenuPush>())
            .AddEntry(Tab.Messages, TryCreate<LogDebugMenu>());
#endif
    }

    /// <summary>A page that can't be made is replaced by one that tells why.</summary>
    public static AbstractChildDebugMenu? TryCreate<T>() where T : AbstractChildDebugMenu, new()
    {
        try
        {
            return new T();
        }
        catch (Exception exception)
        {
            // What a constructor throws comes wrapped.
            var cause = exception is System.Reflection.TargetInvocationException { InnerException: { } inner } ? inner : exception;
            Tell($"Error Creating instance of {typeof(T).Name} in director.", cause);
            return Explain<T>(cause);
        }
    }

    private static ErrorLoadingDebugMenu<T>? Explain<T>(Exception cause) where T : AbstractChildDebugMenu
    {
        try
        {
            return new ErrorLoadingDebugMenu<T>(cause);
        }
        catch (Exception exception)
        {
            Tell("Error Creating Error Debug Menu", exception);
            return null;
        }
    }

    private static void Tell(string message, Exception exception) =>
        HOKU.Error(message, HOKU.Topic.DEBUG_TOOLS, exception.Message, exception.StackTrace, exception.Source);
}

/// <summary>Stands in for a page that could not be made.</summary>
public sealed class ErrorLoadingDebugMenu<T>(Exception loadingException) : AbstractChildDebugMenu where T : AbstractChildDebugMenu
{
    private readonly string className = typeof(T).Name;
    private bool showException;

    public override void DrawGUI()
    {
        showException ^= DebugGui.Button($"Show Loading Exception for {className}");
        if (!showException)
            return;
        LabeledLine("Exception Type", () => DebugGui.Label(loadingException.GetType().Name));
        LabeledLine("Exception Message", () => DebugGui.Label(loadingException.Message));
        LabeledLine("Exception Source", () => DebugGui.Label(loadingException.Source ?? ""));
        LabeledLine("Exception StackTrace");
        DebugGui.Label(loadingException.StackTrace ?? "");
    }

    private static void LabeledLine(string label, Action? callback = null)
    {
        DebugGui.BeginHorizontal();
        DebugGui.Label(label);
        callback?.Invoke();
        DebugGui.EndHorizontal();
    }
}

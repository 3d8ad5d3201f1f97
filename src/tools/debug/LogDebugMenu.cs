#if DEBUG
/// <summary>How much the program logs, and which lines tell where they come from.</summary>
public sealed class LogDebugMenu : AbstractChildDebugMenu
{
    private static readonly string[] Levels = Enum.GetNames<HOKULogger.LogLevel>();
    private static readonly string[] Origins = Enum.GetNames<LineOrigin>();

    public override void DrawGUI()
    {
        var width = parentInformation!.GetWindowRect().width;
        DebugGui.Box("Logging");
        HOKULogger.LogTypeFilter = (HOKULogger.LogLevel)DebugGui.SelectionGrid((int)HOKULogger.LogTypeFilter, Levels, width);
        foreach (var type in Enum.GetValues<LogType>())
        {
            DebugGui.Label($"{type}");
            HOKULogger.SetStackTraceLevel(type, (LineOrigin)DebugGui.SelectionGrid((int)HOKULogger.GetStackTraceLevel(type), Origins, width));
        }
    }
}
#endif

/// <summary>
/// Takes timing events and ranges and drops them; null names are accepted too.
/// </summary>
[NotBuilt]
public static class GameEnvironment
{
    public static void SignalCustomTimingEvent(string? name)
    {
    }

    public static void EnterCustomTimingRange(string? name)
    {
    }

    public static void ExitCustomTimingRange(string? name)
    {
    }
}

/// <summary>Says whether the program is ending, so that nothing new begins.</summary>
public static class QuitDetector
{
    static QuitDetector()
    {
        Subscribe();
        FrameSystems.AddReset(Subscribe);
    }

    public static bool IsQuitting { get; set; }

    public static void ForceQuit() => IsQuitting = true;

    /// <summary>Makes sure that the notices of the engine are heard from now on.</summary>
    public static void CallStaticConstructorEarly()
    {
    }

    /// <summary>A host that starts is a new run of the program.</summary>
    private static void Subscribe()
    {
        IsQuitting = Host.Current is { IsRunning: false };
        Application.Quitting += ForceQuit;
        Application.WantsToQuit += static () =>
        {
            ForceQuit();
            return true;
        };
    }
}

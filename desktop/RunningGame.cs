using Engine;

namespace Desktop;

/// <summary>Window, content, backend and game, put together.</summary>
internal sealed class RunningGame : IDisposable
{
    private const string FirstScene = "BlackScreen";

    private readonly EmbeddedBackend backend;
    private readonly Host host;

    /// <param name="window">One that is open already; without it the game opens its own.</param>
    public RunningGame(Options options, RaylibWindow? window = null)
    {
        // The window comes first: what the player sees soon may load behind it.
        Window = window ?? new RaylibWindow("Lorvane", options.Size?.Width ?? 0, options.Size?.Height ?? 0);
        backend = EmbeddedBackend.Start(options.Backend);
        host = new Host(Window);
        if (options.Seed is { } seed)
            Chance.Seed(seed);
        StartupService.SetGlobalCultureToInvariant();
        RealTime.DeviceClock = SystemClock.ElapsedRealtime;
        GameContent.Open();
        AudioListener.Use(new RaylibAudio());
        if (options.IsMute)
            AudioListener.Volume = 0;
        backend.Connect();
        SceneManager.Load(FirstScene);
    }

    public RaylibWindow Window { get; }

    public void Run()
    {
        while (host.IsRunning)
            Step();
    }

    public void Step() => host.Step(Window.NextFrame());

    public void Dispose()
    {
        // The game still posts its last words to the backend while it ends.
        host.Dispose();
        backend.Dispose();
    }
}

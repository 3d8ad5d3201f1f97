using Engine;

namespace Desktop;

/// <summary>Window, content, backend and game, put together.</summary>
internal sealed class RunningGame : IDisposable
{
    private const string FirstScene = "BlackScreen";

    /// <summary>Leaves half of a frame to the drawing.</summary>
    private static readonly TimeSpan FrameBudget = TimeSpan.FromMilliseconds(8);

    private readonly EmbeddedBackend backend;

    /// <summary>The window is there already: what the player sees soon may load behind it.</summary>
    /// <param name="clock">The time of the backend, which the game takes over.</param>
    public RunningGame(Options options, IWindow window, TimeProvider? clock = null)
    {
        backend = EmbeddedBackend.Start(options.Backend, clock);
        Host = new Host(window);
        if (options.Seed is { } seed)
            Chance.Seed(seed);
        StartupService.SetGlobalCultureToInvariant();
        RealTime.DeviceClock = SystemClock.ElapsedRealtime;
        GameContent.Open();
        if (window is RaylibWindow)
            AudioListener.Use(new RaylibAudio());
        if (window.IsLive)
            Clock.Budget = FrameBudget;
        if (options.IsMute)
            AudioListener.Volume = 0;
        // Where nobody watches, frames run faster than the clock.
        backend.Connect(inStep: !window.IsLive);
        SceneManager.Load(FirstScene);
    }

    public Host Host { get; }

    public void Dispose()
    {
        // The game still posts its last words to the backend while it ends.
        Host.Dispose();
        backend.Dispose();
    }
}

using Engine;

namespace Desktop;

/// <summary>Window, content, backend and game, put together.</summary>
internal sealed class RunningGame : IDisposable
{
    private const string FirstScene = "BlackScreen";

    /// <summary>Leaves half of a frame to the drawing.</summary>
    private static readonly TimeSpan FrameBudget = TimeSpan.FromMilliseconds(8);

    /// <summary>In seconds. Where no frame came for longer, the machine has slept.</summary>
    private const double LongestFrame = 60;

    /// <summary>In seconds.</summary>
    private const double MemoryCheckInterval = 60;

    private readonly EmbeddedBackend backend;
    private double lastFrame = SystemClock.ElapsedRealtime();
    private double nextMemoryCheck = SystemClock.ElapsedRealtime() + MemoryCheckInterval;
    private bool wasMemoryShort;

    public RunningGame(Options options, IWindow window, TimeProvider? clock = null) : this(options, () => window, clock)
    {
    }

    /// <param name="open">Opens the window, which takes a while. What the player sees first is read meanwhile.</param>
    /// <param name="clock">The time of this computer, and of the backend on it.</param>
    public RunningGame(Options options, Func<IWindow> open, TimeProvider? clock = null)
    {
        backend = EmbeddedBackend.Start(options.Backend, clock, options.Seed);
        var content = Task.Run(ReadContent);
        Application.Version = $"{LorvaneVexoApp.GetAppVerion()}";
        if (options.Region is { } region)
            Device.CountryCode = region;
        var window = open();
        content.GetAwaiter().GetResult();
        RealTime.DeviceClock = SystemClock.ElapsedRealtime;
        Host = new Host(window);
        if (options.Seed is { } seed)
            Chance.Seed(seed);
        StartupService.SetGlobalCultureToInvariant();
        CurrentTimeService.DeviceTime = clock ?? TimeProvider.System;
        if (window is RaylibWindow && !options.IsMute)
            AudioListener.Use(new RaylibAudio());
        if (window.IsLive)
        {
            Clock.Budget = FrameBudget;
            HOKULogger.LoadMe();
        }
        // Where nobody watches, frames run faster than the clock.
        backend.Connect(inStep: !window.IsLive);
        SceneManager.Load(FirstScene);
    }

    public Host Host { get; }

    /// <summary>Runs a frame that lasts the given time by the window's clock, which may have stood still meanwhile.</summary>
    public void Step(float seconds)
    {
        var now = SystemClock.ElapsedRealtime();
        var passed = now - lastFrame;
        lastFrame = now;
        if (passed > LongestFrame)
        {
            Host.WakeUp((float)passed);
            seconds = MathF.Min(seconds, Clock.FixedStep);
        }
        Host.Step(seconds);
        if (now >= nextMemoryCheck && Host.Window.IsLive)
            CheckMemory(now);
    }

    public void Dispose()
    {
        // The game still posts its last words to the backend while it ends.
        Host.Dispose();
        backend.Dispose();
        // Whoever steps a game by hand in this process has a time of his own.
        RealTime.DeviceClock = null;
    }

    /// <summary>The game hears once of each shortage.</summary>
    private void CheckMemory(double now)
    {
        nextMemoryCheck = now + MemoryCheckInterval;
        var isShort = Device.IsMemoryShort;
        if (isShort && !wasMemoryShort)
            Application.TellMemoryLow();
        wasMemoryShort = isShort;
    }

    /// <summary>Nobody else touches the content meanwhile. The first scene is made anew later, from templates that are there then.</summary>
    private static void ReadContent()
    {
        GameContent.Open();
        _ = Resources.Scene(FirstScene)!.Count();
    }
}

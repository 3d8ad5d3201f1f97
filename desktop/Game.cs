using Engine;

namespace Desktop;

/// <summary>Puts window, content and game together and runs the frames.</summary>
internal static class Game
{
    private const string FirstScene = "Table";

    public static void Run(Options options)
    {
        // The window comes first: what the player sees soon may load behind it.
        var window = new RaylibWindow("Lorvane", options.Size?.Width ?? 0, options.Size?.Height ?? 0);
        using var backend = EmbeddedBackend.Start(options.Backend);
        using var host = new Host(window);
        if (options.Seed is { } seed)
            Chance.Seed(seed);
        GameContent.Open();
        AudioListener.Use(new RaylibAudio());
        if (options.IsMute)
            AudioListener.Volume = 0;
        backend.Connect();
        SceneManager.Load(FirstScene);
        while (host.IsRunning)
            host.Step(window.NextFrame());
    }
}

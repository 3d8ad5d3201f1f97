using System.Reflection;
using Engine;

namespace Desktop;

/// <summary>Puts window, content and game together and runs the frames.</summary>
internal static class Game
{
    private const string FirstScene = "Beach";

    public static void Run(Options options)
    {
        // The window comes first: what the player sees soon may load behind it.
        var window = new RaylibWindow("Lorvane", options.Size?.Width ?? 0, options.Size?.Height ?? 0);
        using var host = new Host(window);
        if (options.Seed is { } seed)
            Chance.Seed(seed);
        OpenContent();
        OpenSound(options.IsMute);
        SceneManager.Load(FirstScene);
        while (host.IsRunning)
            host.Step(window.NextFrame());
    }

    public static void OpenContent()
    {
        TypeNames.Include(typeof(Lorvane).Assembly, "Jorn.V1_1");
        TypeNames.Include(Assembly.GetExecutingAssembly());
        Pictures.Open(Path.Combine(Resources.BuiltFolder, "pictures"));
        Resources.Provide(static name => Path.Combine(Resources.BuiltFolder, "fonts", name + FontData.Ending) is var file && File.Exists(file)
            ? new Font(FontData.Load(file)) { Name = name }
            : null);
        Font.Default = Resources.Load<Font>("display");
        TextIcons.Source = static name => Resources.Find<Sprite>(name);
    }

    private static void OpenSound(bool isMute)
    {
        Resources.Provide(static name => Resources.HasFile($"sounds/{name}.ogg") ? AudioClip.Load(name) : null);
        AudioListener.Use(new RaylibAudio());
        if (isMute)
            AudioListener.Volume = 0;
    }
}

namespace Engine;

/// <summary>What the program as a whole is told, and may ask for.</summary>
public static class Application
{
    /// <summary>False once the shutdown has begun; whoever waits in a loop ends on it.</summary>
    public static bool IsPlaying { get; private set; }

    public static event Action<bool>? Paused;
    public static event Action<bool>? FocusChanged;
    public static event Action? Quitting;

    /// <summary>The player closes the window. A "no" keeps it open, to ask him first.</summary>
    public static event Func<bool>? Closing;

    /// <summary>Asked before the program ends; one "no" keeps it open.</summary>
    public static event Func<bool>? WantsToQuit;

    /// <summary>A link that was opened while the program runs.</summary>
    public static event Action<string>? LinkOpened;

    /// <summary>The link that started the program, or an empty text.</summary>
    public static string StartLink { get; set; } = "";

    /// <summary>A page that no browser opened, for the player to read it elsewhere.</summary>
    public static event Action<string>? UrlUnopened;

    /// <summary>The computer is short of memory, and the system may end the program.</summary>
    public static event Action? MemoryLow;

    /// <summary>Where this player's files are kept.</summary>
    public static string DataFolder { get; set; } = Path.Combine(Path.GetTempPath(), "lorvane");

    /// <summary>Where files may vanish between two runs.</summary>
    public static string CacheFolder => Path.Combine(DataFolder, "cache");

    public static string Version { get; set; } = "1.0.0";

    /// <summary>Opens a page in the player's browser.</summary>
    public static Action<string> OpenUrl { get; set; } = url => Log.Info($"A page to open: {url}");

    internal static bool QuitRequested { get; set; }

    public static void Quit() => QuitRequested = true;

    /// <summary>May be called from any thread.</summary>
    public static void OpenLink(string link) => MainThread.Post(() =>
    {
        // While the game still starts, nobody listens for links. It asks for this one when it stands.
        if (link.Length > 0)
            StartLink = link;
        LinkOpened?.Invoke(link);
    });

    /// <summary>May be called from any thread.</summary>
    public static void TellUrlUnopened(string url) => MainThread.Post(() => UrlUnopened?.Invoke(url));

    internal static void Start()
    {
        IsPlaying = true;
        QuitRequested = false;
        Paused = null;
        FocusChanged = null;
        Quitting = null;
        Closing = null;
        WantsToQuit = null;
        LinkOpened = null;
        UrlUnopened = null;
        MemoryLow = null;
    }

    internal static void End()
    {
        IsPlaying = false;
        TellFocus(false);
        Guard.Tell(Quitting, static listener => listener());
    }

    /// <summary>For whoever runs the host.</summary>
    public static void TellMemoryLow() => Guard.Tell(MemoryLow, static listener => listener());

    internal static void TellPause(bool paused) => Guard.Tell(Paused, listener => listener(paused));

    internal static void TellFocus(bool focused) => Guard.Tell(FocusChanged, listener => listener(focused));

    internal static bool MayClose() => AllAgree(Closing);

    internal static bool MayQuit() => AllAgree(WantsToQuit);

    /// <summary>Whoever fails to answer has no objection; the others are asked up to the first "no".</summary>
    private static bool AllAgree(Func<bool>? asked)
    {
        var agreed = true;
        Guard.Tell(asked, answer => agreed = agreed && answer());
        return agreed;
    }
}

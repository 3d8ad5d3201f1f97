using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Systems by the numbers that outside services know them by.</summary>
public enum RuntimePlatform
{
    MacOS = 1,
    Windows = 2,
    Android = 11,
    Linux = 13,
}

public enum DeviceType
{
    Unknown,
    Handheld,
    Console,
    Desktop,
}

public enum BatteryStatus
{
    Unknown,
    Charging,
    Discharging,
    NotCharging,
    Full,
}

public enum Reachability
{
    NotReachable,
    ReachableViaMobile,
    ReachableViaNetwork,
}

/// <summary>Facts about the machine that the game runs on. All are plain static properties, so they can be listed.</summary>
public static class Device
{
    private static readonly Lazy<string> Id = new(ReadId);
    private static readonly Lazy<SystemFacts> Facts = new(SystemFacts.Read);

    public static RuntimePlatform Platform { get; } =
        OperatingSystem.IsWindows() ? RuntimePlatform.Windows : OperatingSystem.IsMacOS() ? RuntimePlatform.MacOS : RuntimePlatform.Linux;

    public static DeviceType Type => DeviceType.Desktop;

    public static bool IsEditor => false;

    public static bool IsDebugBuild =>
#if DEBUG
        true;
#else
        false;
#endif

    public static string Model => Facts.Value.Model;

    public static string Name { get; } = Environment.MachineName;

    /// <summary>Made by chance at the first question and kept in the data folder; it tells nothing of the machine or its owner.</summary>
    public static string UniqueId => Id.Value;

    public static string OperatingSystemText { get; } = $"{RuntimeInformation.OSDescription} {RuntimeInformation.OSArchitecture}";

    public static string ProcessorName => Facts.Value.Processor;

    public static int ProcessorCount { get; } = Environment.ProcessorCount;

    /// <summary>In megabytes.</summary>
    public static int MemorySize { get; } = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    /// <summary>The computer has hardly any memory left, as the last collection found.</summary>
    public static bool IsMemoryShort =>
        GC.GetGCMemoryInfo() is { HighMemoryLoadThresholdBytes: > 0 } memory && memory.MemoryLoadBytes >= memory.HighMemoryLoadThresholdBytes;

    /// <summary>Set by the window, as are the other facts about graphics.</summary>
    public static string GraphicsName { get; set; } = "";

    public static string GraphicsVendor { get; set; } = "";

    public static string GraphicsVersion { get; set; } = "";

    /// <summary>In megabytes.</summary>
    public static int GraphicsMemorySize { get; set; } = 512;

    /// <summary>Pixels to the inch; 160 where nobody knows.</summary>
    public static float Dpi => Host.Current?.Window.Density is > 0 and var density ? density : 160;

    /// <summary>The system's language by its English name, such as "German".</summary>
    public static string Language => Locale.LanguageName(LanguageCode);

    /// <summary>Two letters, such as "de".</summary>
    public static string LanguageCode { get; set; } = Locale.System.Language;

    /// <summary>Two letters, such as "DE", or nothing where the system doesn't say.</summary>
    public static string CountryCode { get; set; } = Locale.System.Country;

    public static TimeZoneInfo TimeZone => TimeZoneInfo.Local;

    /// <summary>From 0 to 1, or -1 without a battery and where nobody knows.</summary>
    public static float BatteryLevel => Battery.Read().Level;

    public static BatteryStatus BatteryStatus => Battery.Read().Status;

    /// <summary>Seconds until the screen may go dark; -1 for never. Kept for those who set it: the desktop decides itself.</summary>
    public static int SleepTimeout { get; set; } = -1;

    public static bool HasKeyboard => true;

    /// <summary>For a backend on another computer. The game's own needs no network, so that the lack of one is nothing to tell of.</summary>
    public static bool NeedsNetwork { get; set; }

    public static Reachability Reachability => NeedsNetwork && !SystemFacts.HasNetwork() ? Reachability.NotReachable : Reachability.ReachableViaNetwork;

    public static string Clipboard
    {
        get => Host.Current?.Window.Clipboard ?? "";
        set
        {
            if (Host.Current is { } host)
                host.Window.Clipboard = value;
        }
    }

    private static string ReadId()
    {
        var file = Path.Combine(Application.DataFolder, "device");
        try
        {
            if (File.Exists(file) && Guid.TryParse(File.ReadAllText(file), out var known))
                return known.ToString("N");
            var made = Guid.NewGuid().ToString("N");
            SafeFile.Write(file, System.Text.Encoding.ASCII.GetBytes(made));
            return made;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The number of this device cannot be kept: {exception.Message}");
            return Guid.NewGuid().ToString("N");
        }
    }
}

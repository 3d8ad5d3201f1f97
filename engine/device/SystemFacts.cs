namespace Engine;

/// <summary>What the system tells of its hardware; plain words where it tells nothing.</summary>
internal readonly record struct SystemFacts(string Model, string Processor)
{
    public static SystemFacts Read() => new(
        FirstLine("/sys/devices/virtual/dmi/id/product_name") ?? "Desktop computer",
        ProcessorName() ?? Environment.GetEnvironmentVariable("PROCESSOR_IDENTIFIER") ?? "Unknown processor");

    /// <summary>Null where the file is missing, empty or closed to us.</summary>
    internal static string? FirstLine(string file)
    {
        try
        {
            return File.Exists(file) && File.ReadLines(file).FirstOrDefault()?.Trim() is { Length: > 0 } line ? line : null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    private static string? ProcessorName()
    {
        const string file = "/proc/cpuinfo";
        return File.Exists(file)
            ? File.ReadLines(file).FirstOrDefault(static line => line.StartsWith("model name", StringComparison.Ordinal))?.Split(':', 2)[^1].Trim()
            : null;
    }
}

internal static class Battery
{
    private const string Supplies = "/sys/class/power_supply";

    public static (float Level, BatteryStatus Status) Read()
    {
        if (!Directory.Exists(Supplies))
            return (-1, BatteryStatus.Unknown);
        foreach (var supply in Directory.GetDirectories(Supplies, "BAT*"))
            if (int.TryParse(SystemFacts.FirstLine(Path.Combine(supply, "capacity")), out var percent))
                return (percent / 100f, SystemFacts.FirstLine(Path.Combine(supply, "status")) switch
                {
                    "Charging" => BatteryStatus.Charging,
                    "Discharging" => BatteryStatus.Discharging,
                    "Not charging" => BatteryStatus.NotCharging,
                    "Full" => BatteryStatus.Full,
                    _ => BatteryStatus.Unknown,
                });
        return (-1, BatteryStatus.Unknown);
    }
}

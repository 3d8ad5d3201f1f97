using System.Net.NetworkInformation;

namespace Engine;

/// <summary>What the system tells of its hardware; plain words where it tells nothing.</summary>
internal readonly record struct SystemFacts(string Model, string Processor)
{
    public static SystemFacts Read() => new(
        FirstLine("/sys/devices/virtual/dmi/id/product_name") ?? "Desktop computer",
        ProcessorName() ?? Environment.GetEnvironmentVariable("PROCESSOR_IDENTIFIER") ?? "Unknown processor");

    /// <summary>Where the system doesn't say, it is up.</summary>
    internal static bool HasNetwork()
    {
        try
        {
            return NetworkInterface.GetIsNetworkAvailable();
        }
        catch (Exception exception) when (exception is NetworkInformationException or PlatformNotSupportedException)
        {
            return true;
        }
    }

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

/// <summary>The platform by the name that services and configuration know.</summary>
public static class PlatformUtil
{
    private const string Platform = "android";

    public static string GetPlatform() => Platform;

    public static bool IsPlatform(string? platform)
    {
        if (string.IsNullOrEmpty(platform))
        {
            Log.Warning("empty platform passed in PlatformUtil.IsPlatform()");
            return false;
        }
        return platform.Contains(Platform, StringComparison.OrdinalIgnoreCase);
    }
}

/// <summary>The browsers on the device, with their versions.</summary>
public static class AndroidBrowsers
{
    /// <summary>Asks the device for "name:version" entries between commas. A desktop answers nothing.</summary>
    public static Func<string?> NativeList { get; set; } = static () => null;

    public static Dictionary<string, string> GetBrowserVersions()
    {
        var versions = new Dictionary<string, string>();
        try
        {
            foreach (var entry in NativeList()?.Split(',') ?? [])
            {
                if (entry.Split(':') is not [var name, var version])
                    HOKU.Error("GetBrowserVersions: Browser name and version not formatted properly", HOKU.Topic.MISC, entry);
                else if (!versions.TryAdd(name, version))
                    HOKU.Error("GetBrowserVersions: Browser list contained a dup", HOKU.Topic.MISC, name);
            }
        }
        catch (Exception exception)
        {
            HOKU.Error("GetBrowserVersions", HOKU.Topic.MISC, exception);
        }
        return versions;
    }
}

/// <summary>Which apps the device has. A desktop has none.</summary>
public static class AndroidPackages
{
    public static Func<string, bool> IsInstalled { get; set; } = static _ => false;
}

public interface IBuildSettingsInfo
{
    /// <summary>Negative where the build recorded none.</summary>
    int SvnRevision { get; }

    string SvnBranch { get; }
}

/// <summary>What this build is: its name, version and origin.</summary>
public sealed class BuildSettingsInfoAsset : GenericConfigAsset, IBuildSettingsInfo
{
    public string bundleIdentifier = "";
    public string bundleVersion = "";
    public string productName = "";
    public int accelerometerFrequency;
    public bool sustainedPerformanceMode;
    public int svnRevision = -1;
    public string svnBranch = "";
    public string[] scriptCompilationDefines = [];
    public string buildDate = "";
    public string engineVersion = "";

    public static BuildSettingsInfoAsset? Inst => Get();

    public int SvnRevision => svnRevision;

    public string SvnBranch => svnBranch;

    /// <summary>The revision, where there is one, is the fourth number.</summary>
    public Version Version
    {
        get
        {
            var version = bundleVersion.Contains('.')
                ? Version.Parse(bundleVersion)
                : new Version(int.TryParse(bundleVersion, out var major) ? major : 0, 0, 0);
            return svnRevision < 0 ? version : new Version(version.Major, version.Minor, Math.Max(version.Build, 0), svnRevision);
        }
    }

    /// <summary>None while no service knows the assets.</summary>
    public static BuildSettingsInfoAsset? Get() => Locator.Inst.GetService<IConfigAssetService>()?.Get<BuildSettingsInfoAsset>(null, true);
}

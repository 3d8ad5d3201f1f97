[NotBuilt]
public partial class InstallationDetectAppInfo
{
    public string gameId = "";

    public void DetectInstall()
    {
    }
}

[NotBuilt]
public partial class InstallationDetectDb : DataAsset
{
    public InstallationDetectAppInfo[] appInfos = [];

    /// <summary>
    /// Null while LorvaneGlobals has no instance, so check it before reading appInfos.
    /// </summary>
    public static InstallationDetectDb? Inst => LorvaneGlobals.Inst?.installationDetectionDb;
}

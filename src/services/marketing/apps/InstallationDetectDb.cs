/// <summary>The maker's other apps, as far as the game looks for them.</summary>
public class InstallationDetectDb : DataAsset
{
    public InstallationDetectAppInfo[] appInfos = [];

    public static InstallationDetectDb? Inst => LorvaneGlobals.Inst?.installationDetectionDb;

    public bool IsInstalled(string gameId) => GetGameInfo(gameId)?.IsInstalled() ?? false;

    public InstallationDetectAppInfo? GetGameInfo(string gameId) => Array.Find(appInfos, app => app.gameId == gameId);
}

public enum InstallationDetectAppState
{
    Undefined = 0,
    Installed = 1,
    Uninstalled = 2,
}

public interface IInstallationDetectAppInfo
{
    void DetectInstall();
}

[Serializable]
public class InstallationDetectAppInfo : IInstallationDetectAppInfo
{
    public const string INSTALL_DETECTED = "_INSTALL_DETECTED";

    public string gameId = "";
    public string gameName = "";
    public string androidBundleId = "";

    /// <summary>What is known from earlier starts.</summary>
    public InstallationDetectAppState AppInstallState => (InstallationDetectAppState)Stored.GetInt(GetInstallDetectedKey(gameId));

    private static IPlayerPrefsService Stored => Services.Of<IPlayerPrefsService>();

    public static string GetInstallDetectedKey(string gameId) => gameId.ToUpperInvariant() + INSTALL_DETECTED;

    public static void SetAppInstallState(string gameId, InstallationDetectAppState state)
    {
        Stored.SetInt(GetInstallDetectedKey(gameId), (int)state);
        Stored.Save();
    }

    public bool IsInstalled() => AndroidPackages.IsInstalled(androidBundleId);

    /// <summary>Reports what has changed since the last start.</summary>
    public void DetectInstall()
    {
        var (news, state) = (AppInstallState, IsInstalled()) switch
        {
            (InstallationDetectAppState.Undefined, true) => ("install", InstallationDetectAppState.Installed),
            (InstallationDetectAppState.Installed, false) => ("uninstall", InstallationDetectAppState.Uninstalled),
            (InstallationDetectAppState.Uninstalled, true) => ("reinstall", InstallationDetectAppState.Installed),
            _ => (null, default),
        };
        if (news == null)
            return;
        SetAppInstallState(gameId, state);
        UIAnalyticHelper.SendLegacyUIEvent("app_detect", news, gameId);
    }
}

public enum VexoInstallState
{
    Install = 0,
    Upgrade = 1,
    Normal = 2,
}

/// <summary>Leaves a mark with the version that ran last, and so tells a first start and the first one of a version from all others.</summary>
public static class VexoInstallCheck
{
    public const string InstallFileName = "vexo.install";

    /// <summary>An older version than the last one counts as an upgrade, too.</summary>
    public static VexoInstallState PerformVexoInstallCheck(string installPath, Version appVersion, out Version? priorVersion)
    {
        var mark = Path.Combine(Validation.CheckString(installPath, nameof(installPath)), InstallFileName);
        priorVersion = File.Exists(mark) ? Version.Parse(File.ReadAllText(mark)) : null;
        if (priorVersion == appVersion)
            return VexoInstallState.Normal;
        Directory.CreateDirectory(installPath);
        File.WriteAllText(mark, appVersion.ToString());
        return priorVersion == null ? VexoInstallState.Install : VexoInstallState.Upgrade;
    }
}

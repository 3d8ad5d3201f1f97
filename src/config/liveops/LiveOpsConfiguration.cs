namespace Jorn.V1_1.LiveOpsFramework;

/// <summary>What the live configuration needs to know of this build.</summary>
public interface ILiveOpsConfiguration
{
    string Url { get; }

    /// <summary>Checks every payload, as an RSAKeyValue element.</summary>
    string PublicKeyXml { get; }

    Version CurrentAppVersion { get; }

    /// <summary>The keys of each environment group that cannot change any more, joined by semicolons.</summary>
    IReadOnlyDictionary<string, string> GetEnvironmentParams();
}

public sealed class LiveOpsConfiguration(IGameEnvironment gameEnvironment, string liveOpsUrl, IVexoAppInfo appInfo) : ILiveOpsConfiguration
{
    public string Url => liveOpsUrl;

    public string PublicKeyXml => DeploymentSettings.Inst.serverPublicKey;

    public Version CurrentAppVersion => gameEnvironment.BuildSettings is { SvnRevision: >= 0 } ? gameEnvironment.FullAppVersion() : appInfo.AppVersion;

    public IReadOnlyDictionary<string, string> GetEnvironmentParams() => gameEnvironment.GetGroupKeys()
        .Where(gameEnvironment.IsEnvironmentLocked)
        .ToDictionary(static name => name, name => gameEnvironment.GetEnvironment(name).GetCurrentKeys(";"));
}

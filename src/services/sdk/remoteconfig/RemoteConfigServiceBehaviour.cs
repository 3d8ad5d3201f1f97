using System.Collections;
using System.Globalization;
using Halcyra.Utils.Json;

namespace Brontal.RemoteConfig;

/// <summary>Fetches the SDK's configuration document when the last one has grown old.</summary>
public sealed class RemoteConfigServiceBehaviour : AbstractServiceBehaviour
{
    private const string Tag = "MIRANDEL-REMOTECONFIG RemoteConfigServiceBehaviour";
    private const string LastDownloadKey = "ZB.Config.LastDownload";

    private readonly IBrontalWebRequestFactory requests;
    private readonly RemoteConfigProvider provider;
    private readonly CommonRemoteConfig common;
    private readonly IMirandelPlayerPrefs prefs;

    public RemoteConfigServiceBehaviour(
        IEngineFacade engineFacade, IBrontalWebRequestFactory requests, RemoteConfigProvider provider, CommonRemoteConfig common, IMirandelPlayerPrefs prefs)
        : base(engineFacade)
    {
        (this.requests, this.provider, this.common, this.prefs) = (requests, provider, common, prefs);
        LoadCachedValues();
    }

    public override int Priority => 9000;

    public override void Start() => LoadRemoteConfiguration(false);

    public void LoadRemoteConfiguration(bool forceRefresh)
    {
        if (forceRefresh || !IsFresh())
        {
            EngineFacade.StartRoutine(Download());
            return;
        }
        LoadCachedValues();
        provider.RemoteConfigLoaded();
    }

    public void ClearAll()
    {
        prefs.DeleteKey(LastDownloadKey);
        foreach (var processor in RemoteConfigProcessors.GetAll())
            processor.ClearCachedValues();
    }

    private static void LoadCachedValues()
    {
        foreach (var processor in RemoteConfigProcessors.GetAll())
            processor.LoadCachedValues();
    }

    private bool IsFresh()
    {
        if (!prefs.HasKey(LastDownloadKey))
            return false;
        if (DateTime.TryParse(prefs.GetString(LastDownloadKey), CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var last))
            return (DateTime.UtcNow - last).TotalMinutes <= common.ConfigFreshness;
        ZBLogger.LogError("Error while retrieving the last download cached key.", Tag);
        return false;
    }

    private IEnumerator Download()
    {
        var host = CommonConfig.GetConfig()?.StaticConfigurationHost;
        using var request = requests.GetWebRequest(
            $"{host}/v1/{NativeInfo.GetPackageName()}/{NativeInfo.GetPlatform()}/brontal_sdk_config.json?time={DateTime.Now.Ticks}");
        yield return request.SendWebRequest();
        if (request.HasError)
            ZBLogger.LogWarning("Failed to download config file from AWS, falling back to cached or default settings.", Tag);
        if (request.HasError || request.Data.Length == 0)
            LoadCachedValues();
        else
            Process(request.Text);
        provider.RemoteConfigLoaded();
    }

    /// <summary>A document that nobody can read is not asked for again before its time either.</summary>
    private void Process(string text)
    {
        var document = JsonText.TryParse(text, out var value) ? value as IReadOnlyDictionary<string, object?> : null;
        foreach (var processor in RemoteConfigProcessors.GetAll())
            Process(processor, document);
        prefs.SetString(LastDownloadKey, DateTime.UtcNow.ToString(CultureInfo.InvariantCulture));
    }

    private static void Process(IRemoteConfigProcessor processor, IReadOnlyDictionary<string, object?>? document)
    {
        try
        {
            processor.ProcessRemoteConfig(document ?? throw new FormatException("It is no JSON object"));
            processor.StoreValues();
        }
        catch (Exception exception) when (exception is FormatException or InvalidCastException or OverflowException)
        {
            ZBLogger.LogWarning("Invalid config file - unable to parse config file, falling back to cached or default settings.", Tag);
            processor.LoadCachedValues();
        }
    }
}

namespace Brontal;

public enum BuildType
{
    Debug = 0,
    Production = 1,
    AdHoc = 2,
}

/// <summary>Where the maker's services are, and by which keys they know this game.</summary>
public sealed class CommonConfig : DataAsset
{
    public const string CommonConfigName = nameof(CommonConfig);

    public BuildType BuildType = BuildType.Production;
    public string AppKey = "";

    /// <summary>Also the game's id at the collector and in the addresses of its configuration.</summary>
    public string ApiKey = "";

    /// <summary>The collector's hosts are the API key before these.</summary>
    public string RegisterCollectorDomain = "";
    public string EventCollectorDomain = "";

    /// <summary>Scheme and host.</summary>
    public string PrivacyHost = "";
    public string StaticConfigurationHost = "";
    public string DynamicConfigurationHost = "";

    /// <summary>Proves this game to the last of them.</summary>
    public string DynamicConfigurationToken = "";

    public bool IsProductionMode => BuildType == BuildType.Production;

    public static CommonConfig? GetConfig() => Resources.Find<CommonConfig>($"Brontal/{CommonConfigName}");

    public static string? GetApiKey()
    {
        if (GetConfig() is { ApiKey.Length: > 0 } config)
            return config.ApiKey;
        Log.Error("There's no apiKey setup. Please follow the documentation to load the a valid SDK config.");
        return null;
    }
}

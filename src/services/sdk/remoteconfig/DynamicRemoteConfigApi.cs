using System.Collections;
using System.Text;
using System.Text.Json;
using Halcyra.Utils.Json;

namespace Brontal.RemoteConfig;

/// <summary>Typed configuration that is asked for when it is needed.</summary>
public interface IDynamicRemoteConfigApi
{
    /// <summary>After every fetch that ran, also after one that failed or had nothing to ask.</summary>
    event Action OnFetchCompleted;

    /// <summary>From now on, a fetch asks for this type when its last answer is older.</summary>
    void RegisterConfigType(string configType, int cacheMinutes);

    void Fetch();

    bool ExistsConfigType(string configType);

    /// <summary>Empty before there is any answer.</summary>
    ConfigType GetConfigType(string configType);
}

public sealed class DynamicRemoteConfigApi(
    IEngineFacade engineFacade,
    IBrontalWebRequestFactory requests,
    UserIdProvider userId,
    DeviceTokenProvider deviceToken,
    DynamicRemoteConfigStorage storage) : IDynamicRemoteConfigApi
{
    private const string Tag = "MIRANDEL-REMOTECONFIG DynamicRemoteConfigService";
    private const int TimeoutSeconds = 5;

    private readonly Dictionary<string, int> cacheMinutes = [];
    private bool hasFetched;
    private bool isFetching;
    private string? lastUserId;

    public event Action? OnFetchCompleted;

    public void RegisterConfigType(string configType, int minutes) => cacheMinutes[configType] = minutes;

    public void Fetch() => FetchConfigurations(false);

    public bool ExistsConfigType(string configType) => storage.GetConfigType(configType) != null;

    public ConfigType GetConfigType(string configType) => new(configType, storage.GetConfigType(configType) ?? []);

    /// <summary>Another player gets everything anew. Between the two, nobody asks.</summary>
    private void HandleUserIdChanged(string? id)
    {
        if (lastUserId != null && id != null && id != lastUserId)
            FetchConfigurations(true);
    }

    private void FetchConfigurations(bool ignoreCache)
    {
        if (!hasFetched)
            userId.OnUserIdChanged += HandleUserIdChanged;
        hasFetched = true;
        if (!isFetching)
            engineFacade.StartRoutine(Retrieve(ignoreCache));
    }

    private IEnumerator Retrieve(bool ignoreCache)
    {
        isFetching = true;
        lastUserId = userId.UserId;
        try
        {
            string[] types = [.. cacheMinutes.Where(type => ignoreCache || storage.IsExpired(type.Key, type.Value)).Select(static type => type.Key)];
            if (types.Length > 0)
            {
                using var request = Request(types);
                yield return request.SendWebRequest();
                Receive(request);
            }
            OnFetchCompleted?.Invoke();
        }
        finally
        {
            isFetching = false;
        }
        // He may have changed meanwhile.
        HandleUserIdChanged(userId.UserId);
    }

    private BrontalWebRequest Request(string[] types)
    {
        var config = CommonConfig.GetConfig();
        var body = JsonText.Write(new { configTypes = types, userId = lastUserId ?? "", deviceToken = deviceToken.DeviceToken ?? "" });
        var request = requests.GetPostWebRequest($"{config?.DynamicConfigurationHost}/v1/apps/{config?.ApiKey}/configuration", Encoding.UTF8.GetBytes(body));
        request.Timeout = TimeoutSeconds;
        request.SetRequestHeader("Authorization", $"Bearer {config?.DynamicConfigurationToken}");
        request.SetRequestHeader("Content-Type", "application/json");
        return request;
    }

    private void Receive(BrontalWebRequest request)
    {
        try
        {
            if (request.HasError)
                ZBLogger.LogWarning($"Response ERROR: {request.Error}", Tag);
            else
                storage.StoreConfigTypes((JsonText.Read<List<ConfigProperty?>>(request.Text) ?? []).OfType<ConfigProperty>().GroupBy(static property => property.configType ?? ""));
        }
        catch (JsonException exception)
        {
            ZBLogger.LogWarning($"Response ERROR: {exception.Message}", Tag);
        }
    }
}

/// <summary>How friends help each other with coins. Only the first entry counts.</summary>
public class FriendCenterCoinShareConfig : DataAsset
{
    public SingleCoinShareConfig[] coinShareConfigs = [];
}

[Serializable]
public class SingleCoinShareConfig
{
    /// <summary>Named in every request, so that the server counts by the same rules.</summary>
    public string id = "";

    public int cooldownInMinutes;
    public int coinsPerRequest;
    public int numHelpsPerRequest;
}

public interface IFriendCenterCoinShareConfig
{
    bool IsFeatureEnabled();

    string Id { get; }

    long CooldownInMs { get; }

    int CooldownInMinutes { get; }

    int NumHelpsPerRequest { get; }

    int CoinsPerRequest { get; }
}

public sealed class FriendCenterCoinShareConfigWrapper : LiveOpsScriptableObjectConfigWrapper<FriendCenterCoinShareConfig>, IFriendCenterCoinShareConfig
{
    private const int MsPerMinute = 60_000;

    public string Id => First?.id ?? "none";

    public long CooldownInMs => CooldownInMinutes * MsPerMinute;

    public int CooldownInMinutes => First?.cooldownInMinutes ?? 0;

    public int NumHelpsPerRequest => First?.numHelpsPerRequest ?? 0;

    public int CoinsPerRequest => First?.coinsPerRequest ?? 0;

    protected override FriendCenterCoinShareConfig? GlobalConfigObject => LorvaneGlobals.Inst?.friendCenterCoinShareFeatureConfig;

    private SingleCoinShareConfig? First => IsLoaded(true) ? GlobalConfigObject!.coinShareConfigs.FirstOrDefault() : null;

    public bool IsFeatureEnabled() => First != null;
}

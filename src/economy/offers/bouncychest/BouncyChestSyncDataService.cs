/// <summary>Which bouncy chest the player was offered last, and whether he bought it. Only <see cref="Flush"/> tells the server.</summary>
public interface IBouncyChestSyncDataService
{
    string? GetLastEligibleCampaign();

    void SetLastEligibleCampaign(string campaignId);

    string? GetLastRewardId();

    void SetLastRewardId(string? rewardId);

    string? GetLastBoughtCampaign();

    void SetLastBoughtCampaign(string campaignId);

    void Flush();
}

/// <inheritdoc/>
public class BouncyChestSyncDataService : SyncDataPlayerNamespace, IBouncyChestSyncDataService
{
    private static BouncyChestSyncDataService? inst;

    public SyncPrimitiveData<string> _lastEligibleCampaign = new();
    public SyncPrimitiveData<string> _lastRewardId = new();
    public SyncPrimitiveData<string> _lastBoughtCampaign = new();

    public static BouncyChestSyncDataService Inst => Loaded(ref inst);

    public string? GetLastEligibleCampaign() => _lastEligibleCampaign.Data;

    public void SetLastEligibleCampaign(string campaignId) => _lastEligibleCampaign.Data = campaignId;

    public string? GetLastRewardId() => _lastRewardId.Data;

    public void SetLastRewardId(string? rewardId) => _lastRewardId.Data = rewardId;

    public string? GetLastBoughtCampaign() => _lastBoughtCampaign.Data;

    public void SetLastBoughtCampaign(string campaignId) => _lastBoughtCampaign.Data = campaignId;
}

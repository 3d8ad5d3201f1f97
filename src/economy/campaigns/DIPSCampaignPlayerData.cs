public interface IDIPSCampaignInstanceData
{
    long GetSecondsLeft();
}

/// <summary>How often the player has met one campaign.</summary>
[NotBuilt]
public partial class DIPSCampaignInstanceData : SyncClassBaseData, IDIPSCampaignInstanceData
{
    public bool isSeenInNews;

    public int numButtonClicks => 0;

    public long GetSecondsLeft() => 0;
}

[NotBuilt]
public partial class DIPSCampaignPlayerData : SyncDataPlayerNamespace
{
    private static DIPSCampaignPlayerData? inst;

    public static DIPSCampaignPlayerData Inst => Loaded(ref inst);

    public T? TryGetByCampaignId<T>(string campaignId) where T : DIPSCampaignInstanceData => null;

    public DIPSCampaignInstanceData? GetByCampaignId(string campaignId) => null;

    public DIPSCampaignInstanceData CreateCampaign(string campaignId) => new();
}

/// <summary>
/// Keeps the list of campaigns shown as news in the inbox and counts those the player has not seen
/// yet. GetNews rebuilds CachedNews from the eligible campaigns, GetNewsCount reads that list, and
/// MarkAllNewsSeen changes the seen flags but not the list. The flags live in the player's campaign
/// records and not in the models, so a rebuild does not lose them. Until GetNews has run, the list
/// is empty and the count is 0.
/// </summary>
public enum InboxNewsModelType
{
    DIPS = 0,
    ClubRecommendation = 1,
}

/// <summary>A campaign that also tells of itself in the inbox.</summary>
public class InboxNewsModel : IInboxMsgModel
{
    public string campaignId = "";
    public string title = "";
    public string msg = "";
    public string iconUrl = "";
    public bool showViewBtn;
    public string viewBtnText = "";

    /// <summary>A script, which live configuration signs.</summary>
    public string viewBtnAction = "";
    public int priority;
    public InboxNewsModelType modelType;

    public string GetImageUrl() => iconUrl;

    public Type GetUiCtrlType() => typeof(InboxNewsUIController);

    public InboxNewsModelType GetModelType() => modelType;
}

/// <summary>The news are the campaigns that want to stand in the inbox. Seen ones stay, but count no more.</summary>
public class InboxNewsMgr
{
    public event Action<InboxNewsModel[]>? OnNewsUpdated;

    public InboxNewsModel[] CachedNews { get; private set; } = [];

    private static DIPSCampaignPlayerData Campaigns => DIPSCampaignPlayerData.Inst;

    public void GetNews()
    {
        // With news switched off, the last list stays as it is and no listener is called.
        if (!InboxCfg.Inst.isAllowNews)
            return;
        var eligible = DIPSCfg.Inst?.GetEligibleCampaignsForInbox() ?? [];
        // ToList takes the campaigns without a record before the next line creates those records;
        // a lazy query would look them up again when counted.
        var unknown = eligible.Where(static campaign => Campaigns.GetByCampaignId(campaign.campaignId) == null).ToList();
        unknown.ForEach(static campaign => Campaigns.CreateCampaign(campaign.campaignId));
        if (unknown.Count > 0)
            Campaigns.Flush();
        // OfType drops ids for which the config finds no campaign. An empty result is still stored
        // and announced, so listeners can clear old news.
        CachedNews = [.. eligible.Where(static campaign => campaign.ShouldShowNewsForInbox())
            .Select(static campaign => DIPSCfg.Inst!.GetCampaignByID(campaign.campaignId)).OfType<DIPSCampaign>().Select(CreateModel)];
        OnNewsUpdated?.Invoke(CachedNews);
    }

    /// <summary>
    /// A campaign without a record counts as unseen, and a club recommendation counts whatever its
    /// record says. Three campaigns of which two are seen give 1.
    /// </summary>
    public int GetNewsCount() => CachedNews.Count(static news => news.modelType == InboxNewsModelType.ClubRecommendation
        || Campaigns.GetByCampaignId(news.campaignId) is not { isSeenInNews.Data: true });

    public void MarkAllNewsSeen()
    {
        var unseen = CachedNews.Where(static news => news.modelType == InboxNewsModelType.DIPS)
            .Select(static news => Campaigns.GetByCampaignId(news.campaignId) ?? Campaigns.CreateCampaign(news.campaignId))
            .Where(static campaign => !campaign.isSeenInNews.Data).ToList();
        // Nothing new was seen, so neither a write nor an event is needed.
        if (unseen.Count == 0)
            return;
        unseen.ForEach(static campaign => campaign.isSeenInNews.Data = true);
        Campaigns.Flush();
        OnNewsUpdated?.Invoke(CachedNews);
    }

    private static InboxNewsModel CreateModel(DIPSCampaign campaign) => new()
    {
        campaignId = campaign.campaignId, title = campaign.inboxTitle, msg = campaign.inboxMsg, iconUrl = campaign.iconUrl, showViewBtn = campaign.showViewBtn,
        viewBtnText = campaign.viewBtnText, viewBtnAction = campaign.viewBtnAction,
    };
}

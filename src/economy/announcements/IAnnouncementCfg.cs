/// <summary>What panels, offers and the event hub ask of an announcement.</summary>
public interface IAnnouncementCfg
{
    string BgImgUrl { get; }

    string TimerEndDate { get; }

    string ThemeId { get; }

    string Id { get; }

    string ButtonOneId { get; }

    string WheelConfigId { get; }

    string SpecialOfferGroupId { get; }

    float GetBogoRewardMultiplier { get; }

    bool IsExpired { get; }

    /// <summary>Always three; none where a button is not configured.</summary>
    List<AnncButtonCfg?> GetAnncButtonCfgs();

    List<string> GetOfferRewardIds();

    int GetNumButtons();

    int GetImageDownloadOrErrorCount();

    bool IsBOGOAnnouncementOffer();

    bool IsWaterfallOffer();

    bool IsDripOffer();

    bool IsEndlessOffer();

    bool IsBogoOfferWithoutDuration(IDIPSCampaignInstanceData? campaignInstance);

    bool IsBogoOfferWithDuration(IDIPSCampaignInstanceData? campaignInstance);

    List<IRewardItem> GetRewardsForBogoMultiplier(List<IRewardItem> rewardItems);

    List<RewardItem> GetRewardsForBogoMultiplierNoInterfaceType(List<RewardItem> rewardItems);

    WaterfallBadgeCfg[]? GetWaterfallBadgeConfigs();

    bool IsForStoreType(ShopMainStore.EStoreType storeType);

    bool HasAnAssetBundle();

    string AssetBundleName();
}

public interface IAnnouncementCfgCollection
{
    /// <summary>An empty one before the configuration has arrived.</summary>
    AnnouncementCfg? GetAnnouncementCfgById(string? id);

    string[] UpdatedRewardOfferAnnouncementTemplates { get; }
}

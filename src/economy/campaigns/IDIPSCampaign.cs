/// <summary>What the rules may ask of a campaign.</summary>
public interface IDIPSCampaign
{
    string CampaignId { get; }

    string ValidFrom { get; }

    string ValidTo { get; }

    bool HasCustomEligibilityCode { get; }

    Func<bool>? CustomEligibilityCodeFunc { get; }

    string SegmentType { get; }

    string SegmentValue { get; }

    string SegmentTypeExclude { get; }

    string SegmentValueExclude { get; }

    string? VolcanoState { get; }

    string CampaignGroup { get; }

    string ActivationMaxedPopupId { get; }

    string Title { get; }

    int GetCampaignDuration { get; }

    bool ExcludeGuest { get; }

    bool ExcludeFb { get; }

    bool ForceEligible { get; }

    bool HideOnCooldown { get; }

    bool HideOnMaxImpressions { get; }

    bool HideOnDailyCap { get; }

    int CooldownInSeconds { get; }

    int MaxNumActivations { get; }

    int DailyActivationCap { get; }

    int MaxButtonClicks { get; }

    int LapsedPayingDays { get; }

    int[] PerksRequired { get; }

    long MinCoins { get; }

    long MaxCoins { get; }

    DIPSPopupType PopupType { get; }

    DIPSLevelTriggerCondition[] LevelTriggerConditions { get; }

    int GetDurationInSeconds();

    bool CustomEligibilityCodePasses();

    bool IsForStoreType(ShopMainStore.EStoreType storeType);

    DIPSCampaign.DipsHandle? TriggerPopup(DIPSTriggerType triggerType, bool useActivationCap, bool useCooldownActive, bool restartOfferTimer);
}

/// <summary>A pop-up that sells something: an announcement or three offers side by side.</summary>
public interface IDIPSPopupConfig
{
    IDIPSOfferItem? GetOfferByProductId(string? productId);
}

public interface IDIPSOfferItem
{
    string GetOfferId();
}

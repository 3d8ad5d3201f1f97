public partial class DIPSLevelTriggerCondition
{
    public int trackId;
    public int minLevel;

    /// <summary>0: no upper bound.</summary>
    public int maxLevel;
}

/// <summary>One pop-up campaign: what fires it, whom it is for, what it opens and how often. Times are seconds.</summary>
public partial class DIPSCampaign : IDIPSCampaign, IComparable<DIPSCampaign>
{
    /// <summary>Also the id of the announcement whose pictures, end date and kind of store belong to the campaign.</summary>
    public string campaignId = "";
    public string campaignGroup = "";
    public string goal = "";
    public DIPSTriggerType[]? triggers;
    public string triggerValue = "";

    /// <summary>Counted from the end of the offer's time.</summary>
    public int cooldown;

    /// <summary>Lower numbers are tried first.</summary>
    public int priority;
    public int maxNumActivations;
    public int dailyActivationCap;
    public int maxButtonClicks;
    public string validFrom = "";
    public string validTo = "";
    public int duration;
    public DIPSLevelTriggerCondition[] levelTriggerConditions = [];
    public long minCoins;
    public long maxCoins;
    public string? volcanoState;
    public int[] perksRequired = [];
    public bool ignoreGroupCooldown;
    public bool ignoreGroupLifetimeImpressions;
    public bool ignoreGroupDailyImpressions;
    public bool excludeGuest;
    public bool excludeFb;
    public string customEligibilityCodeCheck = "";
    public DIPSPopupType popupType;
    public string popupId = "";
    public DIPSPopupType activationMaxedPopupType;
    public string activationMaxedPopupId = "";
    public DIPSPopupType cooldownActivePopupType;
    public string cooldownActivePopupId = "";
    public int minViewsBeforeInbox;
    public bool showInInbox;
    public string inboxTitle = "";
    public string inboxMsg = "";
    public string iconUrl = "";
    public bool hideOnCooldown;
    public bool hideOnMaxImpressions;
    public bool hideOnDailyCap;
    public bool showViewBtn;
    public string viewBtnText = "";
    public string viewBtnAction = "";
    public string segmentType = "";
    public string segmentValue = "";
    public string segmentTypeExclude = "";
    public string segmentValueExclude = "";
    public string title = "";
    public int lapsedPayingDays;
    public bool forceEligible;

    public string CampaignId => campaignId;

    public string ValidFrom => validFrom;

    public string ValidTo => validTo;

    public string SegmentType => segmentType;

    public string SegmentValue => segmentValue;

    public string SegmentTypeExclude => segmentTypeExclude;

    public string SegmentValueExclude => segmentValueExclude;

    public string? VolcanoState => volcanoState;

    public string CampaignGroup => campaignGroup;

    public string ActivationMaxedPopupId => activationMaxedPopupId;

    public string Title => title;

    public int GetCampaignDuration => duration;

    public bool ExcludeGuest => excludeGuest;

    public bool ExcludeFb => excludeFb;

    public bool ForceEligible => forceEligible;

    public bool HideOnCooldown => hideOnCooldown;

    public bool HideOnMaxImpressions => hideOnMaxImpressions;

    public bool HideOnDailyCap => hideOnDailyCap;

    public int CooldownInSeconds => cooldown;

    public int MaxNumActivations => maxNumActivations;

    public int DailyActivationCap => dailyActivationCap;

    public int MaxButtonClicks => maxButtonClicks;

    public int LapsedPayingDays => lapsedPayingDays;

    public int[] PerksRequired => perksRequired;

    public long MinCoins => minCoins;

    public long MaxCoins => maxCoins;

    public DIPSPopupType PopupType => popupType;

    public DIPSLevelTriggerCondition[] LevelTriggerConditions => levelTriggerConditions;

    public int CompareTo(DIPSCampaign? other) => priority - (other?.priority ?? 0);
}

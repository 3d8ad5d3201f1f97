public partial class DIPSLevelTriggerCondition
{
    public int trackId;
    public int minLevel;
    public int maxLevel;
}

/// <summary>One pop-up campaign: what fires it, whom it is for, what it opens and how often.</summary>
[NotBuilt]
public partial class DIPSCampaign
{
    public string campaignId = "";
    public string campaignGroup = "";
    public string goal = "";
    public DIPSTriggerType[] triggers = [];
    public string triggerValue = "";
    public int cooldown;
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
    public string volcanoState = "";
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

    public bool ShouldShowNewsForInbox() => false;

    public DipsHandle? TriggerPopup(DIPSTriggerType triggerType, bool useActivationCap, bool useCooldownActive, bool restartOfferTimer) => null;

    /// <summary>What the caller of a campaign waits for, and whether the player cancelled.</summary>
    public class DipsHandle
    {
        public CoroutineHandle? coroutine;
        public bool userClickedCancel;
        public string campaignId = "";

        public static implicit operator CoroutineHandle?(DipsHandle? handle) => handle?.coroutine;
    }
}

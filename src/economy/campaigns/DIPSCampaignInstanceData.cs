using System.Globalization;

public interface IDIPSCampaignInstanceData
{
    string CampaignId { get; }

    long OfferLastPurchasedTime { get; set; }

    IDIPSCampaign? GetICampaignData();

    long GetSecondsLeft();

    long GetCampaignCooldown();

    int GetNumActivations();

    int GetNumButtonClicks();

    void IncrementButtonClickCount();

    bool HasPurchased();

    bool HasPurchasedWithinDays(int nDays);

    bool IsActive();

    bool IsForStoreType(ShopMainStore.EStoreType storeType);

    bool HasSuccessfullyClickedCTA();

    bool HasReachedDailyCap(int dailyCap);
}

/// <summary>
/// How often the player has met one campaign, and until when its offer stands. Days are known by the day of the month alone; times are the
/// seconds of <see cref="CurrentTime"/>, but for the purchase, which is in milliseconds since 1970.
/// </summary>
public class DIPSCampaignInstanceData : SyncClassBaseData, IDIPSCampaignInstanceData, IComparable<DIPSCampaignInstanceData>
{
    private const double MillisecondsPerDay = 86_400_000;
    private const long SecondsPerDay = 86_400;

    public SyncPrimitiveData<string> campaignId = new();

    /// <summary>A new one for each showing, for analytics.</summary>
    public SyncPrimitiveData<string> campaignInstanceId = new();

    /// <summary>0: the offer's timer never ran.</summary>
    public SyncPrimitiveData<long> offerOverTime = new();
    public SyncPrimitiveData<string> creationTime = new();
    public SyncPrimitiveData<long> offerLastPurchasedTime = new();
    public SyncIntData numActivations = new();
    public SyncPrimitiveData<bool> isActivationCapped = new();
    public SyncPrimitiveData<bool> isSeenInNews = new();
    public SyncPrimitiveData<int> lastDayNumActive = new();
    public SyncPrimitiveData<int> numActivatesToday = new();
    public SyncPrimitiveData<int> numButtonClicks = new();
    public SyncPrimitiveData<bool> multiArmBanditImpression = new();
    public SyncPrimitiveData<bool> multiArmBanditAccepted = new();
    public SyncPrimitiveData<int> multiArmBanditOfferNum = new();

    private DIPSCampaign? cachedCampaignData;

    public string CampaignId => campaignId.Data ?? "";

    public string CampaignInstanceId => campaignInstanceId.Data ?? "";

    public long OfferLastPurchasedTime { get => offerLastPurchasedTime.Data; set => offerLastPurchasedTime.Data = value; }

    private long? ShownAt => DateTime.TryParse(creationTime.Data, CultureInfo.InvariantCulture, out var shown) ? (long)(shown - DateTime.UnixEpoch).TotalMilliseconds : null;

    /// <summary>Bought in this showing, with nothing else to choose. Of several things the others are still for sale.</summary>
    public virtual bool IsUsedUp => offerLastPurchasedTime.Data > 0 && offerLastPurchasedTime.Data >= ShownAt
        && AnnouncementCfgCollection.Inst.GetAnnouncementCfgById(CampaignId)?.GetAnncButtonCfgs().Count(static button => button != null) < 2;

    private static int LocalDay => CurrentTime.Now().ToLocalTime().Day;

    private static long MillisecondsNow => CurrentTime.Inst.MsFromEpoch;

    /// <summary>A new showing.</summary>
    public void IntializeCampaignInstance(int duration, bool useActivationCap, bool restartOfferTimer)
    {
        creationTime.Data = CurrentTime.NowUTC().ToString(CultureInfo.InvariantCulture);
        campaignInstanceId.Data = $"{Guid.NewGuid()}";
        if (restartOfferTimer || OfferTimerWasNeverStarted())
            StartOfferTime(duration);
        isActivationCapped.Data = useActivationCap;
    }

    public bool OfferTimerWasNeverStarted() => offerOverTime.Data == 0;

    public void StartOfferTime(int duration) => offerOverTime.Data = CurrentTime.CurrentSecond + duration;

    public void ResetOfferOverTime() => offerOverTime.Data = 0;

    /// <summary>Never much more than the campaign lasts.</summary>
    public long GetSecondsLeft()
    {
        var now = CurrentTime.CurrentSecond;
        if (offerOverTime.Data > now + SecondsPerDay && GetCampaignData() is { } campaign)
            offerOverTime.Corrected(now, campaign.GetDurationInSeconds() + SecondsPerDay);
        return offerOverTime.Data - now;
    }

    public bool IsActive() => GetCampaignData() is { } campaign && campaign.GetDurationInSeconds() >= 1 && GetSecondsLeft() > 0;

    public DIPSCampaign? GetCampaignData() =>
        cachedCampaignData is { campaignId.Length: > 0 } ? cachedCampaignData : cachedCampaignData = DIPSCfg.Inst?.GetCampaignByID(CampaignId);

    public IDIPSCampaign? GetICampaignData() => GetCampaignData();

    /// <summary>For reports. A campaign may be gone from the configuration before its offer is over.</summary>
    public (string Group, string Goal) GetGroupAndGoal(string whenGone) =>
        GetCampaignData() is { } campaign ? (campaign.campaignGroup, campaign.goal) : (whenGone, whenGone);

    /// <summary>A campaign that knows no pause comes at any time, also when the clock has been set back since.</summary>
    public long GetCampaignCooldown() =>
        GetCampaignData() is { } campaign && (campaign.cooldown > 0 || campaign.GetDurationInSeconds() > 0) ? GetSecondsLeft() + campaign.cooldown : 0;

    public long CheckAndGetCampaignGroupCooldown(string groupId) =>
        IsInGroup(groupId) ? GetSecondsLeft() + DIPSGroupCampaignCfg.Inst.GetCampaignGroupCooldown(groupId) : 0;

    public int CheckAndGetCampaignActivationSoFar(string groupId) => IsInGroup(groupId) ? GetNumActivations() : 0;

    public int CheckAndGetCampaignActivationsToday(string groupId) =>
        IsInGroup(groupId) && lastDayNumActive.Data == LocalDay ? numActivatesToday.Data : 0;

    public void IncrementCampaignActivations()
    {
        numActivations.ApplyDelta(1);
        if (lastDayNumActive.Data != LocalDay)
            (lastDayNumActive.Data, numActivatesToday.Data) = (LocalDay, 0);
        numActivatesToday.Data++;
    }

    public bool HasReachedDailyCap(int dailyCap) => lastDayNumActive.Data == LocalDay && numActivatesToday.Data >= dailyCap;

    public int GetNumActivations() => numActivations.Data;

    public int GetNumButtonClicks() => numButtonClicks.Data;

    public void IncrementButtonClickCount() => numButtonClicks.Data++;

    public bool HasSuccessfullyClickedCTA() => numButtonClicks.Data > 0;

    public bool IsForStoreType(ShopMainStore.EStoreType storeType) => GetCampaignData()?.IsForStoreType(storeType) == true;

    public bool HasPurchased() => offerLastPurchasedTime.Data > 0;

    public bool HasPurchasedWithinDays(int nDays) => (MillisecondsNow - offerLastPurchasedTime.Corrected(MillisecondsNow)) / MillisecondsPerDay < nDays;

    /// <summary>Nothing is bought before it is shown, whatever the clocks say that noted both.</summary>
    public virtual void CampaignPurchased() => offerLastPurchasedTime.Data = Math.Max(MillisecondsNow, ShownAt ?? 0);

    public bool MultiArmBanditHasNotHadAnImpression() => !multiArmBanditImpression.Data;

    public void SetMultiArmBanditWithAnImpression(int offerNum) => (multiArmBanditImpression.Data, multiArmBanditOfferNum.Data) = (true, offerNum);

    public bool MultiArmBanditWasNotAlreadyAccepted() => !multiArmBanditAccepted.Data;

    public void SetMultiArmBanditAsAccepted() => multiArmBanditAccepted.Data = true;

    public int GetMultiArmBanditImpressionOfferNumber() => multiArmBanditOfferNum.Data;

    /// <summary>What ends later comes first.</summary>
    public int CompareTo(DIPSCampaignInstanceData? other) => other?.offerOverTime.Data.CompareTo(offerOverTime.Data) ?? 0;

    private bool IsInGroup(string groupId) => GetCampaignData()?.campaignGroup == groupId;
}

public interface IWaterfallDipsCampaignInstanceData
{
    int WaterfallLevel { get; }
}

/// <summary>An offer of several steps, each to be bought before the next opens.</summary>
public class WaterfallDipsCampaignInstanceData : DIPSCampaignInstanceData, IWaterfallDipsCampaignInstanceData
{
    public const int MAX_WATERFALL_LEVEL = 3;

    public SyncIntData waterfallLevel = new();

    public int WaterfallLevel => waterfallLevel.Data;

    public override bool IsUsedUp => Services.Of<IDipsCampaignDataService>().IsWaterfallOfferFinished(CampaignId) == true;

    public override void CampaignPurchased()
    {
        base.CampaignPurchased();
        if (WaterfallLevel < MAX_WATERFALL_LEVEL)
            waterfallLevel.ApplyDelta(1);
        else
            HOKU.Error("Waterfall level attempted to be set higher than max", HOKU.Topic.DIPS, CampaignId, $"{WaterfallLevel}");
    }
}

using System.Globalization;

/// <summary>How far the player is in the daily offer that he has bought. Days change at midnight of his own clock.</summary>
public interface IDripOfferSyncNamespace
{
    void ActivateDripOffer(IDripOffer dripOffer, IDripOfferManager dripOfferManager, string? dripOfferCampaignId, string? purchase_transaction_id);

    string TryGetCurrentDripOfferId();

    string TryGetCurrentCampaignInstId();

    string TryGetCurrentTransactionId();

    int GetCollectedPrizesCount();

    int GetCollectedPrizesSeenCount();

    int GetMissedDaysSeenCount();

    DateTime GetActivationLocalDateTimeMidnight();

    DateTime GetNextCollectDateTime();

    DateTime GetCurrentDripOfferExpiration();

    void IncrementMissedDaysSeenCount();

    void IncrementCollectedPrizesCount(IDripOffer dripOffer, IDripOfferManager dripOfferManager);

    void IncrementCollectedPrizesSeenCount();

    void ResetActiveDripOfferSyncData();
}

/// <summary>An offer that the player had once.</summary>
public class DripSyncData : SyncClassBaseData
{
    public SyncPrimitiveData<string> dripId = new();
    public SyncPrimitiveData<string> activationTimeInString = new();
}

/// <inheritdoc/>
public class DripOfferSyncNamespace : SyncDataPlayerNamespace, IDripOfferSyncNamespace
{
    private const string Unknown = "not_found";

    private static DripOfferSyncNamespace? inst;

    public SyncListData allActiveAndArchivedDripsList = new();

    /// <summary>Empty for none.</summary>
    public SyncPrimitiveData<string> currentActiveBaseDripId = new();

    /// <summary>That of the purchase is one of them.</summary>
    public SyncIntData collectedPrizesCount = new();
    public SyncIntData collectedPrizesSeenCount = new();
    public SyncIntData missedDaysSeenCount = new();

    /// <summary>Moments are UTC.</summary>
    public SyncPrimitiveData<string> activationTimeInString = new();
    public SyncPrimitiveData<string> nextCollectTimeForDrip = new();
    public SyncPrimitiveData<string> sequenceExpirationTime = new();
    public SyncPrimitiveData<string> dripCampaignInstId = new();
    public SyncPrimitiveData<string> purchaseTransactionId = new();

    public static DripOfferSyncNamespace Inst => Loaded(ref inst);

    public void ActivateDripOffer(IDripOffer dripOffer, IDripOfferManager dripOfferManager, string? dripOfferCampaignId, string? purchase_transaction_id)
    {
        var now = ToText(CurrentTime.Now());
        ResetActiveDripOfferSyncData();
        currentActiveBaseDripId.Data = dripOffer.Config.Id;
        collectedPrizesCount.ApplyDelta(1);
        activationTimeInString.Data = now;
        SetNextCollectTime(dripOffer, dripOfferManager);
        sequenceExpirationTime.Data = MidnightAfter(dripOffer.MilestoneConfigsCount + dripOffer.Config.maxMissedDaysCount);
        dripCampaignInstId.Data = string.IsNullOrEmpty(dripOfferCampaignId) ? Unknown : dripOfferCampaignId;
        purchaseTransactionId.Data = string.IsNullOrEmpty(purchase_transaction_id) ? Unknown : purchase_transaction_id;
        if (!HasHad(dripOffer.Config.Id))
        {
            var record = new DripSyncData();
            (record.dripId.Data, record.activationTimeInString.Data) = (dripOffer.Config.Id, now);
            allActiveAndArchivedDripsList.Add(record);
        }
        Flush(null);
    }

    public string TryGetCurrentDripOfferId()
    {
        BringBack();
        return currentActiveBaseDripId.Data ?? "";
    }

    public string TryGetCurrentCampaignInstId() => dripCampaignInstId.Data ?? "";

    public string TryGetCurrentTransactionId() => purchaseTransactionId.Data ?? "";

    public int GetCollectedPrizesCount() => collectedPrizesCount.Data;

    public int GetCollectedPrizesSeenCount() => collectedPrizesSeenCount.Data;

    public int GetMissedDaysSeenCount() => missedDaysSeenCount.Data;

    public DateTime GetActivationLocalDateTimeMidnight() =>
        FromText(activationTimeInString.Data) is { Ticks: > 0 } moment ? moment.ToLocalTime().Date : DateTime.MinValue;

    public DateTime GetNextCollectDateTime() => FromText(nextCollectTimeForDrip.Data);

    public DateTime GetCurrentDripOfferExpiration() => FromText(sequenceExpirationTime.Data);

    /// <summary>Reaches the server with the next change.</summary>
    public void IncrementMissedDaysSeenCount() => missedDaysSeenCount.ApplyDelta(1);

    public void IncrementCollectedPrizesCount(IDripOffer dripOffer, IDripOfferManager dripOfferManager)
    {
        collectedPrizesCount.ApplyDelta(1);
        SetNextCollectTime(dripOffer, dripOfferManager);
        Flush(null);
    }

    public void IncrementCollectedPrizesSeenCount()
    {
        collectedPrizesSeenCount.ApplyDelta(1);
        Flush(null);
    }

    public void ResetActiveDripOfferSyncData()
    {
        foreach (var text in new[] { currentActiveBaseDripId, activationTimeInString, nextCollectTimeForDrip, sequenceExpirationTime, dripCampaignInstId,
            purchaseTransactionId })
            text.Data = "";
        foreach (var count in new[] { collectedPrizesCount, collectedPrizesSeenCount, missedDaysSeenCount })
            count.ChangeTo(0);
        Flush(null);
    }

    private static string ToText(DateTime moment) => moment.ToString(CultureInfo.InvariantCulture);

    private static DateTime FromText(string? text) => TimeUtils.GetDateTimeFromString(text, TimeUtils.DefaultTimeZone.UTC);

    private string MidnightAfter(int days) => ToText(GetActivationLocalDateTimeMidnight().AddDays(days).ToUniversalTime());

    /// <summary>What was bought while the clock was ahead begins now.</summary>
    private void BringBack()
    {
        var early = (FromText(activationTimeInString.Data) - CurrentTime.Now()).Days;
        if (early < 1)
            return;
        foreach (var text in new[] { activationTimeInString, nextCollectTimeForDrip, sequenceExpirationTime })
            text.Data = ToText(FromText(text.Data).AddDays(-early));
    }

    private void SetNextCollectTime(IDripOffer dripOffer, IDripOfferManager dripOfferManager)
    {
        if (!dripOfferManager.IsLastAvailablePrizeCollected(dripOffer))
            nextCollectTimeForDrip.Data = MidnightAfter(collectedPrizesCount.Data + missedDaysSeenCount.Data);
    }

    private bool HasHad(string dripOfferId)
    {
        for (var record = allActiveAndArchivedDripsList.GetIterator(); record.Data != null; record.Next())
            if (record.Data is DripSyncData drip && drip.dripId.Data == dripOfferId)
                return true;
        return false;
    }
}

/*
 * Keeps the player's progress in one active daily offer, and a list of the offers he has had, in
 * synced fields. ActivateDripOffer starts the progress with the first prize already counted, the
 * increment methods move the counts on, and ResetActiveDripOfferSyncData clears all but the list.
 * Times are stored as UTC text and come back through Read, which takes off the days that the clock
 * was ahead, while days are reckoned in local midnights from the activation.
 */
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
    /// <summary>
    /// Stored for a campaign or transaction id that is null or empty, and then answered by the
    /// getters.
    /// </summary>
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

    /// <summary>So many days all three come forward, because the clock then said that the purchase is still to come.</summary>
    public SyncPrimitiveData<long> daysAhead = new();
    public SyncPrimitiveData<string> dripCampaignInstId = new();
    public SyncPrimitiveData<string> purchaseTransactionId = new();

    public static DripOfferSyncNamespace Inst => Loaded(ref inst);

    public void ActivateDripOffer(IDripOffer dripOffer, IDripOfferManager dripOfferManager, string? dripOfferCampaignId, string? purchase_transaction_id)
    {
        var now = ToText(CurrentTime.Now());
        // Comes first so that the counts start from 0, which makes the delta below give 1, and so
        // that no days ahead remain from an earlier purchase.
        ResetActiveDripOfferSyncData();
        currentActiveBaseDripId.Data = dripOffer.Config.Id;
        collectedPrizesCount.ApplyDelta(1);
        // Has to be set before the two times that follow, because MidnightAfter reckons from it.
        activationTimeInString.Data = now;
        SetNextCollectTime(dripOffer, dripOfferManager);
        // One day for each prize and each day that may be missed. With 7 prizes and 2 such days,
        // an offer bought on the 1st runs out as the 10th begins.
        sequenceExpirationTime.Data = ToText(MidnightAfter(dripOffer.MilestoneConfigsCount + dripOffer.Config.maxMissedDaysCount));
        dripCampaignInstId.Data = string.IsNullOrEmpty(dripOfferCampaignId) ? Unknown : dripOfferCampaignId;
        purchaseTransactionId.Data = string.IsNullOrEmpty(purchase_transaction_id) ? Unknown : purchase_transaction_id;
        // An offer bought again gets no second record, so the list keeps the time of its first
        // activation.
        if (!HasHad(dripOffer.Config.Id))
        {
            var record = new DripSyncData();
            (record.dripId.Data, record.activationTimeInString.Data) = (dripOffer.Config.Id, now);
            allActiveAndArchivedDripsList.Add(record);
        }
        Flush(null);
    }

    public string TryGetCurrentDripOfferId() => currentActiveBaseDripId.Data ?? "";

    public string TryGetCurrentCampaignInstId() => dripCampaignInstId.Data ?? "";

    public string TryGetCurrentTransactionId() => purchaseTransactionId.Data ?? "";

    public int GetCollectedPrizesCount() => collectedPrizesCount.Data;

    public int GetCollectedPrizesSeenCount() => collectedPrizesSeenCount.Data;

    /// <summary>No more than there were days without a prize: a clock that was ahead may have told of others.</summary>
    public int GetMissedDaysSeenCount()
    {
        // The day of activation is day 0, so days + 1 prizes could have been had by now. Bought on
        // the 1st with 2 collected, the 4th gives 3 + 1 - 2, so at most 2 missed days count even
        // if 3 are stored.
        var days = (CurrentTime.Now().ToLocalTime() - GetActivationLocalDateTimeMidnight()).Days;
        return Math.Clamp(days + 1 - GetCollectedPrizesCount(), 0, missedDaysSeenCount.Data);
    }

    public DateTime GetActivationLocalDateTimeMidnight() => Read(activationTimeInString) is { Ticks: > 0 } moment ? moment.ToLocalTime().Date : DateTime.MinValue;

    public DateTime GetNextCollectDateTime()
    {
        // The earlier moment wins, because the stored one may rest on more missed days than the
        // capped count now allows. Without a stored time the answer is DateTime.MinValue.
        var (noted, next) = (Read(nextCollectTimeForDrip), MidnightAfter(GetCollectedPrizesCount() + GetMissedDaysSeenCount()));
        return noted < next ? noted : next;
    }

    public DateTime GetCurrentDripOfferExpiration() => Read(sequenceExpirationTime);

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
        daysAhead.Data = 0;
        foreach (var count in new[] { collectedPrizesCount, collectedPrizesSeenCount, missedDaysSeenCount })
            count.ChangeTo(0);
        Flush(null);
    }

    /// <summary>
    /// The invariant culture keeps the text independent of the device's language. The text holds
    /// whole seconds and no time zone, which is why FromText has to name UTC.
    /// </summary>
    private static string ToText(DateTime moment) => moment.ToString(CultureInfo.InvariantCulture);

    private static DateTime FromText(string? text) => TimeUtils.GetDateTimeFromString(text, TimeUtils.DefaultTimeZone.UTC);

    /// <summary>
    /// Adds the days to the local date before going to UTC, so the result stays a local midnight
    /// when summer time begins or ends in between.
    /// </summary>
    private DateTime MidnightAfter(int days) => GetActivationLocalDateTimeMidnight().AddDays(days).ToUniversalTime();

    private DateTime Read(SyncPrimitiveData<string> time)
    {
        // Lead gets the whole days by which the stored activation lies after now: the 10th, seen
        // at the same hour on the 7th, gives 3. Its answer is taken off whichever time is read, so
        // the times move together.
        var ahead = daysAhead.Lead((FromText(activationTimeInString.Data) - CurrentTime.Now()).Days);
        return FromText(time.Data) is { Ticks: > 0 } moment ? moment.AddDays(-ahead) : DateTime.MinValue;
    }

    private void SetNextCollectTime(IDripOffer dripOffer, IDripOfferManager dripOfferManager)
    {
        // The midnight is already corrected, and Read will take the days ahead off again, so they
        // are added before storing. After the last available prize the old time stays.
        if (!dripOfferManager.IsLastAvailablePrizeCollected(dripOffer))
            nextCollectTimeForDrip.Data = ToText(MidnightAfter(collectedPrizesCount.Data + missedDaysSeenCount.Data).AddDays(daysAhead.Data));
    }

    private bool HasHad(string dripOfferId)
    {
        for (var record = allActiveAndArchivedDripsList.GetIterator(); record.Data != null; record.Next())
            if (record.Data is DripSyncData drip && drip.dripId.Data == dripOfferId)
                return true;
        return false;
    }
}

/*
 * Works out the free gift of the day and whether the player has taken it. ShopV3FreeOfferService
 * asks ShopV3ConfigDBWrapper for the reward id, which rotates by the day, and
 * IShopV3FreeOfferSyncData for the day of the last collection; both count days in Pacific time.
 * Once the gift is handed over, JustCollected has to be called: it stores and flushes the time,
 * then raises StateChanged so that listeners can read the state again. Try turns exceptions on the
 * way into a logged error and a fallback value.
 */
using System.Globalization;

public interface IShopV3ConfigDBWrapper
{
    string GetCurrentFreeOfferRewardId();

    bool OffersExists();

    bool IsFreeOfferFeatureEnabled();

    IShopMainStore? TryGetCurrentStoreForUser(ShopMainStore.EStoreType eStoreType);
}

public interface IShopV3FreeOfferSyncData
{
    DateTime LastCollectedDate();

    /// <summary>Whether the gift of this day was taken. A last day that is still to come was noted by a clock that was ahead, and counts as this one.</summary>
    bool CheckCollected(DateTime day);

    void SetLastCollectedDate(DateTime date, bool flush);
}

/// <summary>
/// Unknown is what CurrentState returns when working it out throws.
/// </summary>
public enum ShopV3FreeOfferStates
{
    Unknown = 0,
    NoOffer = 1,
    ReadyToCollect = 2,
    Collected = 3,
}

/// <summary>One gift a day, which changes at midnight on the Pacific coast.</summary>
public interface IShopV3FreeOfferService
{
    event Action? StateChanged;

    bool IsFreeOfferFeatureEnabled();

    bool OfferAvailableToCollect();

    bool OfferNotCollectedToday();

    bool OfferAvailableForTomorrow();

    ShopV3FreeOfferStates CurrentState();

    string CurrentStateForAnalytics();

    string CurrentRewardIdForAnalytics();

    void JustCollected();

    string CurrentRewardId();

    void TriggerStateChange();

    TimeSpan NextOfferAvailableAt();
}

public sealed class ShopV3ConfigDBWrapper(ShopV3ConfigDB config, ICurrentTimeService currentTimeService, ITimeUtils timeUtils) : IShopV3ConfigDBWrapper
{
    public string GetCurrentFreeOfferRewardId()
    {
        if (config.freeOffers is not { Length: > 0 } offers)
            return "";
        if (string.IsNullOrEmpty(config.freeOfferRotationStartDate))
        {
            HOKU.Error("ShopV3ConfigDB.GetCurrentFreeOfferRewardId.  freeOfferRotationStartDate is empty", HOKU.Topic.SHOP_V3);
            return "";
        }
        // An exception while the dates are worked out leads to the empty id, which the service
        // treats as no offer.
        return ShopV3FreeOfferService.Try(nameof(GetCurrentFreeOfferRewardId), "", () =>
        {
            // Both times are cut to their dates, so the gift changes at midnight whatever hour the
            // start date names.
            var start = timeUtils.GetDateTimeFromString(config.freeOfferRotationStartDate, TimeUtils.DefaultTimeZone.Pacific, TimeUtils.DefaultTime.Min).Date;
            var days = (timeUtils.ConvertToPacificTime(currentTimeService.NowUTC).Date - start).Days;
            // The remainder repeats the rotation: with 3 offers, 4 days after the start, 4 % 3 = 1
            // picks the second one. Before the start there is no offer.
            return days < 0 ? "" : offers[days % offers.Length].rewardId;
        });
    }

    public bool OffersExists() => config.freeOffers is { Length: > 0 };

    public bool IsFreeOfferFeatureEnabled() => config.freeOfferFeatureOn;

    public IShopMainStore? TryGetCurrentStoreForUser(ShopMainStore.EStoreType eStoreType) => config.TryGetCurrentStoreForUser(eStoreType);
}

public sealed class ShopV3FreeOfferSyncData : SyncDataPlayerNamespace, IShopV3FreeOfferSyncData
{
    private static ShopV3FreeOfferSyncData? inst;

    /// <summary>Ticks of the Pacific time.</summary>
    public SyncPrimitiveData<string> lastCollectedDate = new();

    /// <summary>Days that were still to come when the clock proved wrong, by whose gifts the player was ahead.</summary>
    public SyncPrimitiveData<string> collectedAhead = new();

    public static ShopV3FreeOfferSyncData Inst => Loaded(ref inst);

    public DateTime LastCollectedDate()
    {
        // No stored value means that nothing was collected yet, which MinValue expresses as a day
        // long past.
        if (lastCollectedDate.Data == null)
            return DateTime.MinValue;
        // The range is tested because the DateTime constructor throws on ticks outside it.
        // Unreadable text counts as never collected.
        if (long.TryParse(lastCollectedDate.Data, CultureInfo.InvariantCulture, out var ticks) && ticks >= 0 && ticks <= DateTime.MaxValue.Ticks)
            return new DateTime(ticks);
        HOKU.Error("Exception in LastCollectedDate", HOKU.Topic.SHOP_V3);
        return DateTime.MinValue;
    }

    /// <summary>
    /// The day must be a midnight, as it is compared with dates. This query can also write. Say the
    /// gift was taken on day 10 by a fast clock and it is really day 7: day 10 is added to
    /// collectedAhead, the last day becomes 7 and the answer is true. Day 8 is free to collect
    /// again, but day 10 is found in the list and counts as taken.
    /// </summary>
    public bool CheckCollected(DateTime day)
    {
        if (LastCollectedDate().Date > day)
        {
            // Must come before the next step, which overwrites the last date and flushes.
            collectedAhead.Data += $" {LastCollectedDate().Date.Ticks}";
            SetLastCollectedDate(day, true);
        }
        return LastCollectedDate().Date == day || (collectedAhead.Data ?? "").Split(' ').Contains($"{day.Ticks}");
    }

    public void SetLastCollectedDate(DateTime date, bool flush)
    {
        lastCollectedDate.Data = date.Ticks.ToString(CultureInfo.InvariantCulture);
        if (flush)
            Flush(null);
    }
}

public sealed class ShopV3FreeOfferService(IShopV3FreeOfferSyncData shopV3FreeOfferSyncData, IShopV3ConfigDBWrapper shopV3ConfigDBWrapper,
    ICurrentTimeService currentTimeService, ITimeUtils timeUtils) : IShopV3FreeOfferService
{
    /// <summary>
    /// Unknown has no entry, so CurrentStateForAnalytics logs an error for it and returns an empty
    /// string.
    /// </summary>
    private static readonly Dictionary<ShopV3FreeOfferStates, string> StateAnalytics = new()
    {
        [ShopV3FreeOfferStates.Collected] = "collected", [ShopV3FreeOfferStates.ReadyToCollect] = "ready_to_collect", [ShopV3FreeOfferStates.NoOffer] = "no_offer",
    };

    public event Action? StateChanged;

    private DateTime NowPST => timeUtils.ConvertToPacificTime(currentTimeService.NowUTC);

    public bool IsFreeOfferFeatureEnabled() => shopV3ConfigDBWrapper.IsFreeOfferFeatureEnabled();

    /// <summary>
    /// Doesn't look at the feature switch, which CurrentState does.
    /// </summary>
    public bool OfferAvailableToCollect() =>
        Try(nameof(OfferAvailableToCollect), false, () => CurrentRewardId().Length > 0 && OfferNotCollectedToday());

    /// <summary>A clock set back doesn't bring the offer again, and one that was ahead took that of today.</summary>
    public bool OfferNotCollectedToday() =>
        Try(nameof(OfferNotCollectedToday), true, () => !shopV3FreeOfferSyncData.CheckCollected(NowPST.Date));

    /// <summary>
    /// Asks only whether offers are configured, not for the date or the feature switch.
    /// </summary>
    public bool OfferAvailableForTomorrow() => shopV3ConfigDBWrapper.OffersExists();

    /// <summary>
    /// The offer is tested first, so the collection record, whose check may write, is left alone on
    /// days without one.
    /// </summary>
    public ShopV3FreeOfferStates CurrentState() => Try(nameof(CurrentState), ShopV3FreeOfferStates.Unknown, () =>
        !IsFreeOfferFeatureEnabled() || CurrentRewardId().Length == 0 ? ShopV3FreeOfferStates.NoOffer
        : OfferNotCollectedToday() ? ShopV3FreeOfferStates.ReadyToCollect
        : ShopV3FreeOfferStates.Collected);

    public string CurrentStateForAnalytics()
    {
        var state = CurrentState();
        if (StateAnalytics.TryGetValue(state, out var name))
            return name;
        HOKU.Error("CurrentStateForAnalytics: Analytic map does not exist for state:{info1}", HOKU.Topic.SHOP_V3, state.ToString());
        return "";
    }

    public string CurrentRewardIdForAnalytics() => "free_offer_" + CurrentRewardId();

    /// <summary>
    /// The date is stored before the event is raised; the other way round, listeners would still
    /// see the offer as ready to collect.
    /// </summary>
    public void JustCollected()
    {
        shopV3FreeOfferSyncData.SetLastCollectedDate(NowPST, true);
        TriggerStateChange();
    }

    public string CurrentRewardId() => shopV3ConfigDBWrapper.GetCurrentFreeOfferRewardId();

    public void TriggerStateChange() => StateChanged?.Invoke();

    /// <summary>
    /// A duration rather than a moment: at 21:30 Pacific time it is two and a half hours.
    /// </summary>
    public TimeSpan NextOfferAvailableAt() => NowPST.Date.AddDays(1) - NowPST;

    /// <summary>The shop opens even when its gift can't be worked out.</summary>
    internal static T Try<T>(string operation, T otherwise, Func<T> work)
    {
        try
        {
            return work();
        }
        catch (Exception exception)
        {
            HOKU.Error("Exception in " + operation, HOKU.Topic.SHOP_V3, exception);
            return otherwise;
        }
    }
}

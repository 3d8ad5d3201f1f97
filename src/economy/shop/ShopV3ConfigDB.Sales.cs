/// <summary>Sales, and how long they last.</summary>
public partial class ShopV3ConfigDB
{
    private const int SecondsOfDay = 86400;

    /// <summary>
    /// AfterBarrier is tested first, so no store is looked up before it holds.
    /// </summary>
    public bool IsShopSaleActive(ShopMainStore.EStoreType storeType) =>
        Lorvane.AfterBarrier && Inst.TryGetCurrentStoreForUser(storeType) is { } store && IsShopSaleActiveForConfig(store);

    public bool IsShopSaleActiveForConfig(IShopMainStore store) => store.IsSaleActive && IsShopSaleInDateRange(store.SaleStartDate, store.SaleEndDate);

    /// <summary>
    /// Both bounds are exclusive, and without both dates there is no sale.
    /// </summary>
    public bool IsShopSaleInDateRange(string? saleStartDate, string? saleEndDate) =>
        !string.IsNullOrEmpty(saleStartDate) && !string.IsNullOrEmpty(saleEndDate)
        && TimeUtils.CompareTimes(TimeUtils.GetDateTimeFromString(saleStartDate), CurrentTime.Now()) < 0
        && TimeUtils.CompareTimes(End(saleEndDate), CurrentTime.Now()) > 0;

    public ShopMainStore.ShopSaleType GetSaleType(IShopMainStore store) => store.GetSaleType;

    /// <summary>Null once the sale is over.</summary>
    public string? GetSaleEndTimeRemaining(IShopMainStore? store)
    {
        if (string.IsNullOrEmpty(store?.SaleEndDate))
            return null;
        // More than a day is rounded up to whole days, so 30 hours reads as 2 days. Shorter times
        // show as a clock: 3 hours, 5 minutes and 9 seconds give 3:05:09.
        var left = TimeUtils.SubtractTimes(End(store.SaleEndDate), CurrentTime.Now());
        return left <= TimeSpan.Zero ? null
            : left.TotalSeconds > SecondsOfDay ? Text.Inst.TranslateIfContains("{0} DAYS LEFT", [$"{Math.Ceiling(left.TotalDays)}"])
            : $"{left.Hours}:{left.Minutes:00}:{left.Seconds:00}";
    }

    /// <summary>
    /// The range check and the countdown both read the end through this method, in Pacific time, so
    /// they agree on when the sale is over.
    /// </summary>
    private static DateTime End(string date) =>
        TimeUtils.GetDateTimeFromString(date, TimeUtils.DefaultTimeZone.Pacific, TimeUtils.DefaultTime.Max);
}

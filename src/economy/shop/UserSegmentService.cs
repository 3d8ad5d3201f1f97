/// <summary>A kind of player. What is 0, false or empty leaves everybody in.</summary>
[Serializable]
public class UserSegmentFilterData
{
    public string id = "";
    public LevelCompletionData[]? levelCompletionData;
    public bool isPayer;

    /// <summary>In cents, like all amounts here.</summary>
    public int minPaymentSize;
    public int maxPaymentSize;
    public int minTotalLifetimeSpend;
    public int maxTotalLifetimeSpend;
    public int minLastPaymentSize;
    public int maxLastPaymentSize;
    public int favoritePaymentSize;
    public int minDaysLastPayment;
}

[Serializable]
public class LevelCompletionData
{
    public int trackId;
    public int levelId;
}

/// <summary>The first condition that a player doesn't meet, in the order in which they are asked.</summary>
public enum UserSegmentStatus
{
    PASSED_ALL_FILTERS = 0,
    FAILED_LEVEL_COMPLETION_FILTER = 1,
    FAILED_IS_PAYER_FILTER = 2,
    FAILED_MIN_PAYMENT_SIZE_FILTER = 3,
    FAILED_MAX_PAYMENT_SIZE_FILTER = 4,
    FAILED_MIN_TOTAL_LIFE_SPEND_FILTER = 5,
    FAILED_MAX_TOTAL_LIFE_SPEND_FILTER = 6,
    FAILED_MIN_LAST_PAYMENT_SIZE_FILTER = 7,
    FAILED_MAX_LAST_PAYMENT_SIZE_FILTER = 8,
    FAILED_FAVORITE_PAYMENT_FILTER = 9,
    FAILED_MIN_DAYS_SINCE_LAST_PAYMENT_FILTER = 10,
}

/// <summary>Whether the player is of a kind, by what he has won and spent.</summary>
public class UserSegmentService(Func<ILorvaneApp?> app, ILorvaneIAPSync iapSync, ICurrentTimeService currentTimeService)
{
    /// <summary>By their status, and in its order.</summary>
    private static readonly Func<UserSegmentFilterData, Player, bool>[] Filters =
    [
        static (wanted, player) => Array.TrueForAll(wanted.levelCompletionData ?? [], level =>
            level.trackId >= 0 && player.App?.GetUnlockedLevel(level.trackId) >= level.levelId),
        static (wanted, player) => !wanted.isPayer || player.Purchases.Count > 0,
        static (wanted, player) => player.Spends(wanted.minPaymentSize, static all => all.Min(Cents), static (is_, least) => is_ >= least),
        static (wanted, player) => player.Spends(wanted.maxPaymentSize, static all => all.Max(Cents), static (is_, most) => is_ <= most),
        static (wanted, player) => player.Spends(wanted.minTotalLifetimeSpend, static all => all.Sum(Cents), static (is_, least) => is_ >= least),
        static (wanted, player) => player.Spends(wanted.maxTotalLifetimeSpend, static all => all.Sum(Cents), static (is_, most) => is_ <= most),
        static (wanted, player) => player.Spends(wanted.minLastPaymentSize, static all => Latest(all).GetPaymentCents(), static (is_, least) => is_ >= least),
        static (wanted, player) => player.Spends(wanted.maxLastPaymentSize, static all => Latest(all).GetPaymentCents(), static (is_, most) => is_ <= most),
        static (wanted, player) => player.Spends(wanted.favoritePaymentSize,
            static all => all.GroupBy(Cents).MaxBy(static same => same.Count())!.Key, static (is_, least) => is_ >= least),
        static (wanted, player) => player.Spends(wanted.minDaysLastPayment,
            all => (player.NowUTC - Latest(all).GetPurchaseTime()).Days, static (is_, least) => is_ >= least),
    ];

    public bool DoesPassAllCriteria(UserSegmentFilterData filterData) => DEBUG_DoesPassAllCriteria(filterData) == UserSegmentStatus.PASSED_ALL_FILTERS;

    public UserSegmentStatus DEBUG_DoesPassAllCriteria(UserSegmentFilterData filterData)
    {
        var player = new Player(app(), iapSync.GetAllTransactions(), currentTimeService.NowUTC);
        return (UserSegmentStatus)(Array.FindIndex(Filters, passes => !passes(filterData, player)) + 1);
    }

    private static int Cents(IIAPTransactionSyncData purchase) => purchase.GetPaymentCents();

    private static IIAPTransactionSyncData Latest(List<IIAPTransactionSyncData> purchases) => purchases.MaxBy(static one => one.GetPurchaseTime())!;

    private sealed record Player(ILorvaneApp? App, List<IIAPTransactionSyncData> Purchases, DateTime NowUTC)
    {
        /// <summary>Below 1 nothing is asked; else somebody who has bought nothing is left out.</summary>
        public bool Spends(int wanted, Func<List<IIAPTransactionSyncData>, int> measure, Func<int, int, bool> passes) =>
            wanted < 1 || Purchases.Count > 0 && passes(measure(Purchases), wanted);
    }
}

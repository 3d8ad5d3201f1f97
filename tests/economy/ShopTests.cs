using Server;
using Tests.Data;

namespace Tests.Rewards;

/// <summary>Who sees which store, what it sells, and the gift of the day.</summary>
public sealed class ShopTests : IDisposable
{
    private readonly DataHost host = new();

    public void Dispose() => host.Dispose();

    /// <summary>Midnight is that of the Pacific coast, eight hours after UTC in winter.</summary>
    [Theory]
    [InlineData("2023-12-31 12:00", "")]
    [InlineData("2024-01-01 12:00", "a")]
    [InlineData("2024-01-02 07:59", "a")]
    [InlineData("2024-01-02 08:01", "b")]
    [InlineData("2024-01-04 12:00", "a")]
    public void TheGiftChangesEachDay(string utc, string reward) => Assert.Equal(reward, Gifts(utc).CurrentRewardId());

    [Fact]
    public void AGiftIsTakenOnceADay()
    {
        Assert.Equal(ShopV3FreeOfferStates.ReadyToCollect, Gifts("2024-01-02 12:00").CurrentState());
        Gifts("2024-01-02 12:00").JustCollected();
        Assert.Equal(ShopV3FreeOfferStates.Collected, Gifts("2024-01-03 07:59").CurrentState());
        Assert.Equal(ShopV3FreeOfferStates.ReadyToCollect, Gifts("2024-01-03 08:01").CurrentState());
        Assert.Equal(ShopV3FreeOfferStates.Collected, Gifts("2023-12-30 12:00", "12/01/2023").CurrentState());
        Assert.Equal(ShopV3FreeOfferStates.Collected, Gifts("2024-01-02 12:00").CurrentState());
        // A clock that was years ahead took the gift of one day here, and that of its own.
        Gifts("2030-01-02 12:00").JustCollected();
        Assert.Equal(ShopV3FreeOfferStates.Collected, Gifts("2024-01-03 12:00").CurrentState());
        Assert.Equal(ShopV3FreeOfferStates.ReadyToCollect, Gifts("2024-01-04 12:00").CurrentState());
        Assert.Equal(ShopV3FreeOfferStates.Collected, Gifts("2030-01-02 12:00").CurrentState());
    }

    /// <summary>Payments in cents, the last one three days ago.</summary>
    [Theory]
    [InlineData(new int[0], UserSegmentStatus.FAILED_IS_PAYER_FILTER)]
    [InlineData(new[] { 99, 499 }, UserSegmentStatus.FAILED_MIN_PAYMENT_SIZE_FILTER)]
    [InlineData(new[] { 199, 199 }, UserSegmentStatus.FAILED_MIN_TOTAL_LIFE_SPEND_FILTER)]
    [InlineData(new[] { 499, 499, 999, 999 }, UserSegmentStatus.FAILED_FAVORITE_PAYMENT_FILTER)]
    [InlineData(new[] { 999, 999, 499 }, UserSegmentStatus.PASSED_ALL_FILTERS)]
    public void PlayersAreSortedByWhatTheySpend(int[] payments, UserSegmentStatus status)
    {
        var segment = new UserSegmentFilterData
        {
            isPayer = true, minPaymentSize = 199, minTotalLifetimeSpend = 900, favoritePaymentSize = 500, minDaysLastPayment = 3,
        };
        Assert.Equal(status, new UserSegmentService(static () => null, new Payments(payments), At("2024-01-04 12:00")).DEBUG_DoesPassAllCriteria(segment));
    }

    [Fact]
    public void WhomNoSegmentWantsStillSeesANormalStore()
    {
        var shop = new ShopV3ConfigDB
        {
            main_store =
            [
                new() { id = "later", priority = 5, user_segment = "nobody" }, new() { id = "first", priority = 1, user_segment = "nobody" },
                new() { id = "club", storeType = "CLUB_SEASONAL_EVENT", user_segment = "nobody" },
            ],
        };
        Assert.Equal("first", shop.TryGetCurrentStoreForUser(ShopMainStore.EStoreType.NORMAL)?.Id);
        Assert.Null(shop.TryGetCurrentStoreForUser(ShopMainStore.EStoreType.CLUB_SEASONAL_EVENT));
    }

    [Fact]
    public void AnOpenShopSellsWhatItShowsThoughTheSaleEnds()
    {
        var owner = new GameObject();
        owner.SetActive(false);
        LorvaneGlobals.Inst = owner.AddComponent<LorvaneGlobals>();
        var item = new ShopItem { shop_item_id = "shells", reward_id = "three", sale_reward_id = "five" };
        LorvaneGlobals.Inst.shopV3ConfigDB = new ShopV3ConfigDB { packages = [item] };
        var shown = new ShopSection { shop_item_id_1 = "shells" }.GetShopItems().Single();
        item.sale_reward_id = "";
        Assert.Equal("rw_five", shown.GetRewardId());
    }

    /// <summary>In each week of the calendar another shelf.</summary>
    [Fact]
    public void ASaleGivesMoreOfWhatTheShopHas()
    {
        var owner = new GameObject();
        owner.SetActive(false);
        LorvaneGlobals.Inst = owner.AddComponent<LorvaneGlobals>();
        var (shop, rewards) = (Resources.Load<ShopV3ConfigDB>("tables/shopV3ConfigDB"), Resources.Load<RewardCfgDB>("tables/rewardCfg"));
        LorvaneGlobals.Inst.rewardCfg = rewards;
        var sales = Enumerable.Range(0, 4).SelectMany(static week => EventCalendar.Sheets(new Week(new DateTime(2026, 12, 7)).After(week))[EventCalendar.Changes]!.AsArray())
            .Where(static row => row!["data"]!["sale_reward_id"] != null).ToArray();
        Assert.NotEmpty(sales);
        Assert.All(sales, row =>
        {
            var item = shop.GetShopProductForId(Signature.DecompressData((string)row!["context"]!)!.Split('"')[1], null)!;
            var (usual, now) = (rewards.GetIRewards("rw_" + item.reward_id), rewards.GetIRewards("rw_" + (string)row["data"]!["sale_reward_id"]!));
            Assert.Equal(usual.Select(static one => one.GetRewardType()), now.Select(static one => one.GetRewardType()));
            Assert.True(now.Sum(static one => one.GetAmount()) > usual.Sum(static one => one.GetAmount()), item.shop_item_id);
        });
    }

    private static ShopV3FreeOfferService Gifts(string utc, string start = "01/01/2024")
    {
        var shop = new ShopV3ConfigDB
        {
            freeOfferFeatureOn = true, freeOfferRotationStartDate = start, freeOffers = [new() { rewardId = "a" }, new() { rewardId = "b" }, new() { rewardId = "c" }],
        };
        var time = new TimeUtilsWrapper();
        return new(ShopV3FreeOfferSyncData.Inst, new ShopV3ConfigDBWrapper(shop, At(utc), time), At(utc), time);
    }

    private static TestClock At(string utc) => new() { Now = DateTime.SpecifyKind(DateTime.Parse(utc, System.Globalization.CultureInfo.InvariantCulture), DateTimeKind.Utc) };

    private sealed class Payments(int[] cents) : ILorvaneIAPSync
    {
        public List<IIAPTransactionSyncData> GetAllTransactions() => [.. cents.Select(static (amount, place) => new Payment(amount, place))];

        public int GetTransactionCount() => cents.Length;

        public bool HasTransactionWithinNDays(int nDays) => cents.Length > 0;
    }

    private sealed record Payment(int Cents, int Place) : IIAPTransactionSyncData
    {
        public DateTime GetPurchaseTime() => new DateTime(2024, 1, 1, 10, 0, 0, DateTimeKind.Utc).AddMinutes(Place);

        public int GetPaymentCents() => Cents;

        public bool HasValidPurchaseTime() => true;

        public bool WithinPastNDays(int pastNDays) => true;

        public string GetTransactionId() => "";
    }
}

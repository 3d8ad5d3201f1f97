using Halcyra.Utils.Json;

/// <summary>
/// The store of this program. It stands in for the shop of a phone and takes play money alone, from a purse that fills by playing. Purse and
/// sales lie in one file, which is replaced in one step: a purchase is paid and kept, or neither.
/// </summary>
public sealed class LocalStore : IStoreLayer, IStoreController
{
    private const int StartCents = 100;
    private const int CentsPerDay = 50;
    private const int MostCents = 2000;
    private const string WonGames = "num_wins";
    private const int LongestAbsence = 59;

    private readonly string path = Path.Combine(Application.DataFolder, "store.json");
    private readonly Books books;
    private List<StoreProduct> products = [];
    private IStoreListener? listener;
    private bool isBusy;

    public LocalStore() => books = Read(path);

    public IReadOnlyList<StoreProduct> Products => products;

    public int PurseCents
    {
        get
        {
            FillPurse();
            return books.purse;
        }
    }

    public void Initialize(IReadOnlyCollection<StoreProductDefinition> products, IStoreListener listener) => Later(() =>
    {
        this.listener = listener;
        Offer(products);
        if (this.products.Count == 0)
        {
            listener.OnInitializeFailed(StoreInitializationFailure.NoProductsAvailable, "");
            return;
        }
        listener.OnInitialized(this);
        // What was paid but never closed comes again.
        foreach (var sale in books.sales.FindAll(IsMine))
            if (this.products.Find(product => product.Definition.StoreSpecificId == sale.product) is { } product)
                Report(product, sale);
    });

    public void FetchAdditionalProducts(IReadOnlyCollection<StoreProductDefinition> products, Action onSuccess,
        Action<StoreInitializationFailure, string> onFailure) => Later(() =>
    {
        Offer(products);
        onSuccess();
    });

    /// <summary>The player sees what it costs, and that it is play money, before anything is paid.</summary>
    public void InitiatePurchase(StoreProduct product, string developerPayload)
    {
        if (isBusy)
        {
            Later(() => listener!.OnPurchaseFailed(product, StorePurchaseFailure.ExistingPurchasePending, ""));
            return;
        }
        isBusy = true;
        product.LocalizedTitle = GoodsOf(product) ?? product.LocalizedTitle;
        StoreSheet.Ask(product, PurseCents, isBought => Later(() =>
        {
            isBusy = false;
            if (!isBought)
                listener!.OnPurchaseFailed(product, StorePurchaseFailure.UserCancelled, "");
            else if (Pay(product, developerPayload) is { } sale)
                Report(product, sale);
            else
                listener!.OnPurchaseFailed(product, StorePurchaseFailure.PaymentDeclined, "");
        }));
    }

    public void ConfirmPendingPurchase(StoreProduct product) => Close(sale => sale.product == product.Definition.StoreSpecificId && IsMine(sale));

    /// <summary>Somebody else may play here by now.</summary>
    private static bool IsMine(Sale sale) => sale.buyer.Length == 0 || sale.buyer == PlayerData.GetPlayerData().userId;

    /// <summary>What the shop has noted for it, in a sale more than the product is called by. Null for what is no number of coins or cards.</summary>
    private static string? GoodsOf(StoreProduct product) =>
        SpecialOfferSyncNamespace.Inst.GetShopItemDataByProductId(product.Definition.Id)?.RewardId is { Length: > 0 } noted
            && RewardCfgDB.Inst.GetRewards(noted) is [{ rewardType: RewardType.COIN or RewardType.WILD or RewardType.VOLCANO_CARD } goods]
            ? goods.DisplayText(useIcon: false, useItemName: true).Trim() : null;

    private static int CentsOf(StoreProduct product) => (int)(product.LocalizedPrice * 100);

    private static Books Read(string path)
    {
        foreach (var file in new[] { path, SafeFile.BackupOf(path) })
            try
            {
                if (File.Exists(file) && JsonText.Read<Books>(File.ReadAllText(file)) is { } books)
                    return books;
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or System.Text.Json.JsonException)
            {
                Log.Warning($"The store's books can't be read: {exception.Message}");
            }
        return new Books();
    }

    /// <summary>A store never answers inside the call.</summary>
    private static void Later(Action answer) => UpdateMgr.Inst.StartSequence(DoLater(answer));

    private static System.Collections.IEnumerator DoLater(Action answer)
    {
        yield return null;
        yield return Clock.WaitForTime();
        answer();
    }

    private void Offer(IReadOnlyCollection<StoreProductDefinition> definitions)
    {
        foreach (var definition in definitions)
        {
            if (products.Find(one => one.Definition.Id == definition.Id) is not { } product)
                products.Add(product = new StoreProduct(definition));
            var configured = LorvaneIAPManager.productIdToCustomInfo.GetValueOrDefault(definition.Id);
            var cents = configured?.priceInCents ?? 0;
            product.LocalizedTitle = Text.Inst.TranslateIfContains(configured?.titleFallback);
            (product.CurrencyCode, product.LocalizedPrice, product.IsAvailable) = ("USD", cents / 100m, cents > 0);
        }
    }

    private void FillPurse()
    {
        // Days are counted by the player's own midnight.
        var today = CurrentTime.Now().ToLocalTime().Date;
        // A day to come was noted by a clock that was wrong.
        var isKnown = DateTime.TryParse(books.filledUntil, System.Globalization.CultureInfo.InvariantCulture, out var day) && day <= today;
        var last = isKnown ? day : today.AddDays(-1);
        for (var ago = Math.Min((today - last).Days - 1, LongestAbsence); ago >= 0; ago--)
        {
            if (FlagInventory.Inst.GetNumDaysWithEvent(WonGames, ago, ago) == 0)
                continue;
            books.purse = Math.Min(books.purse + CentsPerDay, Math.Max(MostCents, books.purse));
            books.filledUntil = today.AddDays(-ago).ToString("yyyy-MM-dd");
        }
    }

    private Sale? Pay(StoreProduct product, string buyer)
    {
        var cents = CentsOf(product);
        if (cents <= 0 || books.purse < cents)
            return null;
        var sale = new Sale
        {
            transactionId = Guid.NewGuid().ToString("N"),
            orderId = $"LV-{++books.lastOrder:000000}",
            product = product.Definition.StoreSpecificId,
            buyer = buyer,
        };
        books.purse -= cents;
        books.sales.Add(sale);
        if (TryWrite())
            return sale;
        books.purse += cents;
        books.sales.Remove(sale);
        return null;
    }

    private void Report(StoreProduct product, Sale sale)
    {
        (product.TransactionId, product.OrderId) = (sale.transactionId, sale.orderId);
        if (listener!.ProcessPurchase(product) == PurchaseProcessing.Complete)
            Close(one => one.transactionId == sale.transactionId);
    }

    private void Close(Predicate<Sale> isMeant)
    {
        if (books.sales.RemoveAll(isMeant) > 0)
            TryWrite();
    }

    private bool TryWrite()
    {
        try
        {
            SafeFile.Write(path, System.Text.Encoding.UTF8.GetBytes(JsonText.Write(books)));
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The store's books can't be written: {exception.Message}");
            return false;
        }
    }

    private sealed class Books
    {
        public int purse = StartCents;
        public string filledUntil = "";
        public int lastOrder;

        /// <summary>Paid, and not closed by the game yet.</summary>
        public List<Sale> sales = [];
    }

    private sealed class Sale
    {
        public string transactionId = "";
        public string orderId = "";
        public string product = "";

        /// <summary>The player, as the game has named him.</summary>
        public string buyer = "";
    }
}

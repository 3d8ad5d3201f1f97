using System.Globalization;

/// <summary>The gifts that the player has bought, until the backend has handed them out.</summary>
public sealed class GiftShopPurchaseData : SyncDataPlayerNamespace
{
    /// <summary>By the store's transaction.</summary>
    public SyncDictData purchases = new();

    private static GiftShopPurchaseData? inst;

    public static GiftShopPurchaseData Inst => Loaded(ref inst);

    public IEnumerable<GiftShopPurchaseInstanceData> Owed => purchases.Keys.Select(Find).OfType<GiftShopPurchaseInstanceData>().Where(static gift => !gift.isProcessed.Data);

    public override void GetPriorityInfo(out float secondsBetweenFlushes) => secondsBetweenFlushes = CommonSecondsBetweenFlushesValues.ExtremelyImportant;

    public GiftShopPurchaseInstanceData? Find(string transactionId) => purchases.TryGetValue(transactionId, out var gift) ? gift as GiftShopPurchaseInstanceData : null;

    public GiftShopPurchaseInstanceData CreatePurchaseInstanceData(string clubId, string bundleId, string transactionId)
    {
        var gift = new GiftShopPurchaseInstanceData();
        gift.transactionId.Data = transactionId;
        gift.fullProductId.Data = bundleId;
        gift.clubId.Data = clubId;
        gift.purchaseDate.Data = $"{CurrentTime.NowUTC().ToString(CultureInfo.InvariantCulture)} UTC";
        purchases[transactionId] = gift;
        return gift;
    }
}

public class GiftShopPurchaseInstanceData : SyncClassBaseData
{
    public SyncPrimitiveData<string> transactionId = new();

    /// <summary>The bundle's id.</summary>
    public SyncPrimitiveData<string> fullProductId = new();

    /// <summary>Its members get the gift, also if the buyer has moved on.</summary>
    public SyncPrimitiveData<string> clubId = new();

    /// <summary>The backend has handed it out, or never will.</summary>
    public SyncPrimitiveData<bool> isProcessed = new();
    public SyncPrimitiveData<int> retries = new();
    public SyncPrimitiveData<string> purchaseDate = new();

    /// <summary>What is paid is tried at least once, however late.</summary>
    public bool IsExpired(int maxRetries, int maxDays) =>
        retries.Data > maxRetries || retries.Data > 0 && CurrentTime.Now() - TimeUtils.GetDateTimeFromString(purchaseDate.Data) > TimeSpan.FromDays(maxDays);
}

using System.Globalization;

public interface IIAPTransactionSyncData
{
    DateTime GetPurchaseTime();

    int GetPaymentCents();

    bool HasValidPurchaseTime();

    bool WithinPastNDays(int pastNDays);

    string GetTransactionId();
}

/// <summary>What remains of a purchase that was awarded.</summary>
public class IAPTransactionSyncData : SyncClassBaseData, IIAPTransactionSyncData
{
    public SyncPrimitiveData<string> transactionId = new();
    public SyncPrimitiveData<string> productId = new();

    /// <summary>In UTC.</summary>
    public SyncPrimitiveData<string> purchaseTime = new();
    public SyncPrimitiveData<int> cents = new();
    public SyncPrimitiveData<int> coinReward = new();
    public SyncPrimitiveData<int> wildReward = new();
    public SyncPrimitiveData<string> giftboxId = new();
    public SyncPrimitiveData<string> rewardId = new();
    public SyncPrimitiveData<string> rewardInfo = new();
    public SyncPrimitiveData<int> alohaPoints = new();

    private static DateTime NowUTC => CurrentTime.NowUTC();

    public static string WriteTime() => NowUTC.ToString(CultureInfo.InvariantCulture);

    /// <summary>What can't be read counts as bought now.</summary>
    public DateTime GetPurchaseTime()
    {
        if (TimeUtils.TryGetDateTimeFromString(purchaseTime.Data, out var time, TimeUtils.DefaultTimeZone.UTC))
            return time;
        Log.Error($"Tried to parse a purchaseTime in IAPTransactionSyncData, but failed: {purchaseTime.Data ?? "purchaseTime is null"}");
        return NowUTC;
    }

    public int GetPaymentCents() => cents.Data;

    public bool HasValidPurchaseTime() => !string.IsNullOrEmpty(purchaseTime.Data);

    public bool WithinPastNDays(int pastNDays)
    {
        var age = NowUTC - GetPurchaseTime();
        return age >= TimeSpan.Zero && age.Days <= pastNDays;
    }

    public string GetTransactionId() => transactionId.Data ?? "";
}

/// <summary>How a purchase stands that is on its way from the store to the player.</summary>
public class IAPPendingTransactionSyncData : SyncClassBaseData
{
    public SyncPrimitiveData<string> productId = new();
    public SyncPrimitiveData<string> statusString = new();
    public SyncPrimitiveData<int> statusInt = new();

    /// <summary>This run has taken it up.</summary>
    [NotStored]
    public bool alreadyRecoveredThisSession;

    public IAPPendingTransactionSyncData()
    {
    }

    public IAPPendingTransactionSyncData(PurchaseHandle purchase)
    {
        productId.Data = purchase.shortProductId;
        StatusData = purchase.status;
    }

    /// <summary>The name counts, the number where the name is unknown.</summary>
    public TransactionStatus StatusData
    {
        get => Enum.TryParse<TransactionStatus>(statusString.Data, out var status) ? status : (TransactionStatus)statusInt.Data;
        set => (statusString.Data, statusInt.Data) = (value.ToString(), (int)value);
    }
}

/// <summary>One purchase in progress.</summary>
[NotBuilt]
public partial class PurchaseHandle : ProductHandle
{
    public CustomPurchaseInfo? customPurchaseInfo;
    public CustomConsumeInfo? customConsumeInfo;
    public string transactionId = "";
    public string orderId = "";
    public TransactionStatus status;

    public string TransactionId => transactionId;

    public string OrderId => orderId;

    public TransactionStatus Status => status;

    public bool Failed => (status & FailureMask) != 0;

    public bool IsReadyToAward => (int)status % 0x100 == (int)TransactionStatus.ReadyToAward && !Failed;

    public bool IsAwarded => (int)status % 0x100 == (int)TransactionStatus.Awarded;

    public bool IsWaitable => !Failed && !IsAwarded && status != TransactionStatus.Authorizing;

    private const TransactionStatus FailureMask = (TransactionStatus)0x1000;
}

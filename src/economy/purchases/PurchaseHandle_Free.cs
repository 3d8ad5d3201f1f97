/*
 * Answers like a purchase already awarded, with empty ids and a price of 0, though its status
 * stays unknown and it refuses to advance to another.
 */
namespace NewIAP;

/// <summary>Stands for a purchase where something is given for nothing.</summary>
public sealed class PurchaseHandle_Free : IPurchaseHandle, IProductHandle
{
    public bool Failed => false;

    public string TransactionId => "";

    public string OrderId => "";

    public bool IsAwarded => true;

    public TransactionStatus Status => TransactionStatus.UnknownStatus;

    public string ShortProductId => "";

    public string FullProductId => "";

    public int PriceInCents => 0;

    public bool AdvanceTransaction(TransactionStatus newStatus) => false;
}

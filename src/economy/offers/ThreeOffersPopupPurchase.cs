/// <summary>Grants what offers sell.</summary>
[NotBuilt]
public partial class ThreeOffersPopupPurchase
{
    public static ThreeOffersPopupPurchase? Inst => null;

    public void ProcessPurchaseFailedOrTimedOut(PurchaseHandle purchase)
    {
    }
}

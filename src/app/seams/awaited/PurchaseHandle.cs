/// <summary>A purchase in progress.</summary>
[NotBuilt]
public class PurchaseHandle;

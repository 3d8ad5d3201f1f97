/// <summary>
/// An asset type without offers, counted by SeamReport as not built.
/// </summary>
[NotBuilt]
public class DripOfferConfigDBSO : DataAsset;

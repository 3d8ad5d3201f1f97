/// <summary>
/// Declares no offers; SeamReport lists the asset type by its mark.
/// </summary>
[NotBuilt]
public class EndlessOfferConfigDBSO : DataAsset;

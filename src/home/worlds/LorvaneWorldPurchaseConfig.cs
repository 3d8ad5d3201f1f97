/// <summary>A world that can be bought, or earned by a level.</summary>
public class LorvaneWorldPurchaseConfig : DataAsset
{
    public bool worldEnabled;
    public int trackId = 4;
    public int worldPurchasableTrackId;
    public int worldPurchasableLevel;
    public int worldUnlockedForFreeTrackId;

    /// <summary>Whoever completes this level gets the world for nothing.</summary>
    public int worldUnlockedForFreeLevel = 216;
    public int worldPurchaseBonusCoinAmount = 19500;
    public string worldProductId = "world2price5";
    public string worldProductIdFilter = "world2";
    public string worldTitle = "Moku Skies Adventure";
    public string worldUnlockConditionProgressMsg = "world_2_unlock_condition_progress_msg";
    public string worldUnlockEnterMsg = "world_2_unlock_condition_purchase_msg";
    public string worldPurhcaseDipsTriggerValue = "world2";
    public string worldPurchaseAnalyticKey = "world2";
    public bool useTokenPrice;
    public int worldTokenPrice = 250000;
    public int alohaPoints = 450;
    public bool availablePromoDialog;
}

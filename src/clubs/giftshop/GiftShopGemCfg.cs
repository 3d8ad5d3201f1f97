/// <summary>One thing that gems buy.</summary>
public class GiftShopGemCfg
{
    public string id = "";

    /// <summary>Without it, the reward gives the name.</summary>
    public string title = "";
    public string desc = "";
    public bool forceShowDesc;
    public string iconId = "";
    public string iconUrl = "";
    public string rewardId = "";
    public int amount;
    public int cost;
}

/// <summary>
/// The list of gem offers, reached through the global configuration; Inst is null as long as that
/// is missing.
/// </summary>
public class GiftShopGemCfgDB : DataAsset
{
    public GiftShopGemCfg[] gemCfgs = [];

    public static GiftShopGemCfgDB? Inst => LorvaneGlobals.Inst?.giftShopGemCfgDB;

    /// <summary>
    /// The first match in array order wins if two offers share an id; an unknown id gives null.
    /// </summary>
    public GiftShopGemCfg? GetGemCfgById(string? id) => Array.Find(gemCfgs, gem => gem.id == id);
}

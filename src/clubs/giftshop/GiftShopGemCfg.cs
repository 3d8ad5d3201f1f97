/// <summary>One thing that gems buy.</summary>
public partial class GiftShopGemCfg
{
    public string id = "";
    public string title = "";
    public string desc = "";
    public bool forceShowDesc;
    public string iconId = "";
    public string iconUrl = "";
    public string rewardId = "";
    public int amount;
    public int cost;
}

[NotBuilt]
public partial class UpsellConfig : DataAsset
{
    public string CurrentChestId { get; set; } = "";

    public static UpsellConfig? Current => LorvaneGlobals.Inst?.upsellConfig;
}

[NotBuilt]
public partial class UpsellConfig : DataAsset
{
    public string CurrentChestId => "";

    public static UpsellConfig? Current => LorvaneGlobals.Inst?.upsellConfig;
}

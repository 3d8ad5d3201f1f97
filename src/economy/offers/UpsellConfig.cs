[NotBuilt]
public partial class UpsellConfig : DataAsset
{
    public string CurrentChestId { get; set; } = "";

    /// <summary>What the last chest gave; a doubler gives it once more.</summary>
    public List<string> CurrentItemIds { get; set; } = [];

    public static UpsellConfig? Current => LorvaneGlobals.Inst?.upsellConfig;
}

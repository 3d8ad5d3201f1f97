[NotBuilt]
public partial class InventoryCfgDb : DataAsset
{
    public bool UndoBoostersOnPreGameEnabledV2;

    public static InventoryCfgDb? Inst => LorvaneGlobals.Inst?.inventoryCfgDb;
}

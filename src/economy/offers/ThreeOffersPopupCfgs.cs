/// <summary>Three bundles side by side.</summary>
[NotBuilt]
public class ThreeOffersPopupCfgs : DataAsset
{
    public static ThreeOffersPopupCfgs Inst => LorvaneGlobals.Inst?.threeOffersPopupCfgs ?? new();

    public IDIPSPopupConfig? GetPopupCfgById(string id) => null;
}

/// <summary>One of the bundles that a campaign shows side by side.</summary>
public partial class ThreeOffersItemCfg : IDIPSOfferItem
{
    public string specialOfferGroupId = "";
    public int wilds;
    public int coins;
    public int alohaPoints;

    public string GetOfferId() => specialOfferGroupId;

    public SpecialOfferProductGroup? GetSpecialOfferProductGroup() => SpecialOfferProductGroups.Inst.GetProductGroupById(specialOfferGroupId);
}

/// <summary>Three bundles side by side.</summary>
public partial class ThreeOffersPopupCfg : IDIPSPopupConfig
{
    public string popupId = "";
    public string title = "";
    public ThreeOffersItemCfg[] itemCfgs = [];

    public IDIPSOfferItem? GetOfferByProductId(string? productId)
    {
        foreach (var item in itemCfgs)
            if (item.GetSpecialOfferProductGroup() is not { } group)
                HOKU.Warn($"popupId {popupId} cannot find productGroup for itemCfg.specialOfferGroupId", HOKU.Topic.DIPS);
            else if (group.GetFullProductId() == productId)
                return item;
        return null;
    }
}

public partial class ThreeOffersPopupCfgs : DataAsset
{
    public ThreeOffersPopupCfg[] threeOffersPopupCfgs = [];

    public static ThreeOffersPopupCfgs Inst => LorvaneGlobals.Inst?.threeOffersPopupCfgs ?? new();

    public ThreeOffersPopupCfg? GetPopupCfgById(string? popupId) =>
        string.IsNullOrEmpty(popupId) ? null : Array.Find(threeOffersPopupCfgs, popup => popup.popupId == popupId);
}

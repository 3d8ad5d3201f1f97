/// <summary>The offers that run at the same time, in the order in which the shop shows them.</summary>
public interface IMultipleOffers_MainController
{
    List<DIPSCampaignInstanceData> GetMultipleOffersBucket_StillEligible_ForShop(ShopMainStore.EStoreType storeType, bool onlyOffersWithTimers);

    /// <summary>None before there was an offer.</summary>
    List<DIPSCampaignInstanceData>? GetMultipleOffersBucket { get; }

    bool HasRoomForOffer(string campaignId, IDIPSCampaignInstanceData? instance);

    bool IsMainUiActive();
}

/// <summary>Which offer ends first, for the buttons that count it down.</summary>
public interface IDipsManager
{
    void RegisterMultipleOffers_MainController(IMultipleOffers_MainController? controller);

    IDIPSCampaignInstanceData? TryGetFirstExpiringActiveDipsCampaignInstanceData(ShopMainStore.EStoreType storeType);
}

public interface IDipsMultipleOffersHelper
{
    void RegisterMultipleOffers_MainController(IMultipleOffers_MainController? controller);

    IDIPSCampaignInstanceData? TryGetFirstExpiringActiveDipsCampaignInstanceData(ShopMainStore.EStoreType storeType);
}

public sealed class DipsManager(IDipsMultipleOffersHelper multipleOffersHelper) : IDipsManager
{
    public void RegisterMultipleOffers_MainController(IMultipleOffers_MainController? controller) =>
        multipleOffersHelper.RegisterMultipleOffers_MainController(controller);

    public IDIPSCampaignInstanceData? TryGetFirstExpiringActiveDipsCampaignInstanceData(ShopMainStore.EStoreType storeType) =>
        multipleOffersHelper.TryGetFirstExpiringActiveDipsCampaignInstanceData(storeType);
}

public sealed class DipsMultipleOffersHelper : IDipsMultipleOffersHelper
{
    private IMultipleOffers_MainController? multipleOffers_MainController;

    public void RegisterMultipleOffers_MainController(IMultipleOffers_MainController? controller) => multipleOffers_MainController = controller;

    public IDIPSCampaignInstanceData? TryGetFirstExpiringActiveDipsCampaignInstanceData(ShopMainStore.EStoreType storeType) =>
        multipleOffers_MainController?.GetMultipleOffersBucket_StillEligible_ForShop(storeType, false).FirstOrDefault();
}

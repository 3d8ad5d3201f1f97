using System.Collections;

/// <summary>Keeps the offers that run, and lets go of what is over.</summary>
public class MultipleOffers_MainController : Component, IMultipleOffers_MainController
{
    private const float StartInterval = 1;
    private const float CleaningInterval = 2;

    private ActiveOffersBucket? activeOffersBucket;
    private IDipsManager? dipsManager;
    private DurationOfferDipsEligibilityRule? durationOfferDipsEligibilityRule;

    public static MultipleOffers_MainController? Inst => Sole<MultipleOffers_MainController>.Inst;

    public List<DIPSCampaignInstanceData>? GetMultipleOffersBucket => activeOffersBucket?.CampaignsInBucket;

    public List<DIPSCampaignInstanceData> GetMultipleOffersBucket_StillEligible_ForShop(ShopMainStore.EStoreType storeType, bool onlyOffersWithTimers) =>
        activeOffersBucket!.GetMultipleOffersBucket_StillEligible_ForShop(storeType, onlyOffersWithTimers);

    public bool HasRoomForOffer(string campaignId, IDIPSCampaignInstanceData? instance) => activeOffersBucket!.HasRoomForOffer(campaignId, instance);

    public bool IsMainUiActive() => false;

    public void AddOfferToBucket(DIPSCampaignInstanceData campaignInstance, bool isFromDipsTrigger)
    {
        activeOffersBucket!.AddOfferToBucket(campaignInstance);
        if (isFromDipsTrigger)
            ThreeOffersPopupButtonController.Inst.OrNull()?.SetOfferTypeFromCurrentActiveOffers();
    }

    public string GetOfferPosition(DIPSCampaignInstanceData? campaignInstance) => activeOffersBucket!.GetOfferPosition(campaignInstance);

    public bool IsOfferActivated(string campaignId) => activeOffersBucket!.CampaignsInBucket.Exists(offer => offer.CampaignId == campaignId);

    protected override void OnCreated()
    {
        if (!Sole<MultipleOffers_MainController>.Claim(this))
            return;
        activeOffersBucket = new ActiveOffersBucket(Get<IDipsCampaignDataService>(), Get<IDIPSCfg>(), Get<IDripOfferManager>());
        (dipsManager, durationOfferDipsEligibilityRule) = (Get<IDipsManager>(), Get<DurationOfferDipsEligibilityRule>());
        dipsManager.RegisterMultipleOffers_MainController(this);
        durationOfferDipsEligibilityRule.RegisterMultipleOffers_MainController(this);
    }

    protected override void OnFirstStep() => UpdateMgr.Inst.StartSequence(GameObject, DoKeepOffers());

    protected override void OnDestroyed()
    {
        if (!Sole<MultipleOffers_MainController>.Leave(this))
            return;
        dipsManager!.RegisterMultipleOffers_MainController(null);
        durationOfferDipsEligibilityRule!.RegisterMultipleOffers_MainController(null);
    }

    private static T Get<T>() where T : class => Locator.Inst.GetRequiredService<T>();

    private IEnumerator DoKeepOffers()
    {
        while (!Lorvane.AfterBarrier || !ZOZNetworkUtil.Inst.IsSynced)
            yield return StartInterval;
        foreach (var instance in DIPSCampaignPlayerData.Inst.GetActiveCampaignsList())
            if (instance.GetCampaignData()?.popupType == DIPSPopupType.ANNOUNCEMENT)
                AddOfferToBucket(instance, false);
        for (; ; )
        {
            if (activeOffersBucket!.RemoveExpiredOffersThenResort())
                ThreeOffersPopupButtonController.Inst.OrNull()?.SetOfferTypeFromCurrentActiveOffers();
            yield return CleaningInterval;
        }
    }
}

public sealed class InventoryBagController(IInventoryBagCfgDb config, IStoreInventory storeInventory, IEventHubMessenger eventHubMessenger)
    : MonobehaviorViewController<IInventoryBagView>
{
    private BagState _curBagState;

    public enum BagState
    {
        COLLAPSED = 0,
        EXPANDED = 1,
    }

    public void ExpandInventory()
    {
        if (_curBagState == BagState.EXPANDED)
            return;
        AdBannerController.Inst.ConcealActiveBannerAd("banner", "EventHubExpandInventory");
        TellBanners("open");
        _view!.ExpandBag();
        _curBagState = BagState.EXPANDED;
        try
        {
            storeInventory.ReportAnalyticsClickInventoryState("game_progress", false, true);
        }
        catch (Exception exception)
        {
            HOKU.Error("Exception in InventoryBagController.ExpandInventory", HOKU.Topic.EVENT_HUB, exception);
        }
    }

    public void CollapseInventory()
    {
        if (_curBagState == BagState.COLLAPSED)
            return;
        AdBannerController.Inst.RevealActiveBannerAd("banner", "EventHubCollapseInventory");
        TellBanners("closed");
        _view!.CollapseBag();
        _curBagState = BagState.COLLAPSED;
    }

    protected override void ViewRegistered()
    {
        _view!.ViewClicked += ButtonClicked;
        _view.ViewDisabled += _view.CleanUpRewardFlyFx;
        eventHubMessenger.RefreshInventory += _view.RefreshItems;
        _view.CreateItems(config.GetInventoryBagViewCfgs());
    }

    protected override void ViewDestroyed()
    {
        _view!.ViewClicked -= ButtonClicked;
        _view.ViewDisabled -= _view.CleanUpRewardFlyFx;
        eventHubMessenger.RefreshInventory -= _view.RefreshItems;
        TellBanners("destroyed");
    }

    private static void TellBanners(string state) => LorvaneGlobals.Inst?.adsCfg?.resultsUIInventoryBagState = state;

    private void ButtonClicked()
    {
        if (_curBagState == BagState.EXPANDED)
        {
            CollapseInventory();
            return;
        }
        ExpandInventory();
        _view!.RefreshItems();
    }
}

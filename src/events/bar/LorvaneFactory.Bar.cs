public partial class LorvaneFactory
{
    private static partial void AddMokuBarEventFactories(IServiceFactory factory)
    {
        factory.AddFactory<IMokuBarSyncData>(static _ => MokuBarSyncData.Inst);
        factory.Add<IMokuBarConfigWrapper, MokuBarConfigWrapper>();
        factory.Add<IMokuBarCustomerSyncService, MokuBarCustomerSyncService>();
        factory.Add<IMokuBarInventorySyncService, MokuBarInventorySyncService>();
        factory.Add<MokuBarRewards>();
        factory.Add<MokuBarLeftPrizes>();
        factory.Add<IMokuBarAnalytics, MokuBarAnalytics>();

        factory.Add<IMokuBarMainUiEntranceFlow, MokuBarMainUiEntranceFlow>();
        factory.Add<IMokuBarIslandHudButtonController, MokuBarIslandHudButtonController>();
        factory.Add<IMokuBarMainController, MokuBarMainController>().With<IShowIndicatorWhileLoadingAssets>(static _ => new ShowIndicatorWhileLoadingAssets());
        factory.Add<IMokuBarMainPrizesController, MokuBarMainPrizesController>();
        factory.Add<MokuBarRecipeController>();
        factory.Add<IMokuBarInfoBubbleController, MokuBarInfoBubbleController>();

        factory.Add<IMokuBarPlayfieldDataLoader, MokuBarPlayfieldDataLoader>();
        factory.Add<IMokuBarGameFruitCardsList, MokuBarGameFruitCardsList>();
        factory.Add<IMokuBarGameFruitCardSpawner, MokuBarGameFruitCardSpawner>();
        factory.Add<IMokuBarGameFruitCardCollection, MokuBarGameFruitCardCollection>();
        factory.Add<IMokuBarFloatingTextSpawner, MokuBarFloatingTextSpawner>();
        factory.Add<IMokuBarGameHudController, MokuBarGameHudController>();
        factory.Add<IMokuBarResultsController, MokuBarResultsController>().With(static _ => SpecialGamesManager.GetInstance);
    }
}

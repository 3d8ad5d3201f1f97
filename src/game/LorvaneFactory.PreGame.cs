/// <summary>The services of the screen before a level, and of the help that a game sells.</summary>
public partial class LorvaneFactory
{
    /// <summary>
    /// The undo and more-cards services are registered through the two calls at the end, so whoever
    /// calls this method gets them as well and need not call AddUndoFactories or
    /// AddMoreCardsFactories.
    /// </summary>
    private static void AddPreGameFactories(IServiceFactory factory)
    {
        factory.Add<IPreGameController, PreGameControllerWrapper>();
        factory.Add<ILorvaneLevelEntryResourceCheck, LorvaneLevelEntryResourceCheck>();
        factory.Add<IStoreInventoryUIUpdater, StoreInventoryUIUpdater>();
        factory.Add<ISolitaireFeatureCounter, SolitaireFeatureCounter>();
        factory.Add<ICostService, CostService>();
        AddUndoFactories(factory);
        AddMoreCardsFactories(factory);
    }

    private static void AddUndoFactories(IServiceFactory factory)
    {
        factory.Add<IUndoAction, UndoAction>();
        factory.Add<IUndoCost, UndoCost>();
        factory.Add<IUndoUseCheck, UndoUseCheck>();
        factory.Add<IUndoFeature, UndoFeature>();
    }

    private static void AddMoreCardsFactories(IServiceFactory factory)
    {
        factory.Add<IMoreCards_CfgDB_Wrapper, MoreCards_CfgDB_Wrapper>();
        factory.Add<IMoreCardsAnalytics, MoreCardsAnalytics>();
        factory.Add<IMoreCardsService, MoreCardsService>();
        // With names only the type ILorvaneApp here and gives no lambda, so no value is built at
        // this place, unlike the entries that supply a wrapper or proxy of their own.
        factory.Add<IMoreCardsCost, MoreCardsCost>().With<ILorvaneApp>();
        factory.Add<IMoreCardsUseCheck, MoreCardsUseCheck>();
        factory.Add<IMoreCardsFeature, MoreCardsFeature>();
    }
}

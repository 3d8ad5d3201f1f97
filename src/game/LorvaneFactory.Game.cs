/// <summary>Services of the card game that many features ask for.</summary>
public partial class LorvaneFactory
{
    /// <summary>
    /// The explicit access modifier on this partial method obliges the class to have a body for it,
    /// so removing the method breaks the build, while emptying it still compiles.
    /// </summary>
    private static partial void AddGameServices(IServiceFactory factory)
    {
        // In each call the first type argument is the interface that callers depend on and the
        // second names the class behind it. No interface occurs twice in this list, so an
        // implementation is swapped by changing the second argument alone.
        factory.Add<ILorvaneApp, LorvaneAppProxy>();
        factory.Add<IPlayfieldDataDB, PlayfieldDataDbWrapper>();
        factory.Add<ILorvaneLoadPlayfield, LorvaneLoadPlayfieldProxy>();
        factory.Add<IGameStartAnalytics, GameStartAnalytics>();
        factory.Add<ICostService, CostService>();
        factory.Add<IStoreInventoryUIUpdater, StoreInventoryUIUpdater>();
        factory.Add<ILastGameHazardDataService, LastGameHazardDataService>();
        factory.Add<IBenefitProviders, BenefitProviders>();
        factory.Add<IUncombinedBenefitsList, UncombinedBenefitsList>();
        factory.Add<IBenefitCombiner, BenefitCombiner>();
        factory.Add<IBenefitManager, BenefitManager>();
        factory.Add<IStarBonusBenefitManager, StarBonusBenefitManager>();
        factory.Add<IBenefitApplicationVisuals, BenefitApplicationVisuals>();
        factory.Add<IInGameSeasonalEventScoreController, InGameSeasonalEventScoreController>();
        factory.Add<IHugeWinBannerUIService, HugeWinBannerUIService>();
        factory.Add<IRisingTextUIService, RisingTextUIService>();
        factory.Add<IRedStarAvailability, RedStarAvailability>();
    }
}

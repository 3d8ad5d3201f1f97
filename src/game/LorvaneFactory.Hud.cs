/// <summary>The services of the HUD around the table.</summary>
public partial class LorvaneFactory
{
    static partial void AddGoldStarsHUDFactories(IServiceFactory factory)
    {
        factory.AddFactory(static _ => new GoldStarHUDController());
        factory.AddFactory<ISpeedStarController>(static _ => new SpeedStarController());
        factory.AddFactory<ICompletionStarController>(static _ => new CompletionStarController());
        factory.AddFactory<IInGameSeasonalEventScoreController>(static _ => new InGameSeasonalEventScoreController(Services.Of<IBetUpService>()));
        factory.AddFactory<IHudBottomViewController>(static _ => new HudBottomViewController());
        factory.AddFactory<IHugeWinBannerUIService>(static _ => new HugeWinBannerUIService());
        factory.AddFactory<IRisingTextUIService>(static _ => new RisingTextUIService());
    }
}

/// <summary>The services of the HUD around the table.</summary>
public partial class LorvaneFactory
{
    static partial void AddGoldStarsHUDFactories(IServiceFactory factory)
    {
        // This controller is registered under its own class, so whoever needs it must ask for
        // GoldStarHUDController itself; the entries below are asked for by interface.
        factory.Add<GoldStarHUDController>();
        factory.Add<ISpeedStarController, SpeedStarController>();
        factory.Add<ICompletionStarController, CompletionStarController>();
        factory.Add<IInGameSeasonalEventScoreController, InGameSeasonalEventScoreController>();
        factory.Add<IHudBottomViewController, HudBottomViewController>();
        factory.Add<IHugeWinBannerUIService, HugeWinBannerUIService>();
        factory.Add<IRisingTextUIService, RisingTextUIService>();
    }
}

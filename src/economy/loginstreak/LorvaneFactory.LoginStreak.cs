public partial class LorvaneFactory
{
    private static partial void AddLoginStreakFactories(IServiceFactory factory)
    {
        factory.Add<LoginStreakNetwork, LoginStreakNetwork>();
        factory.Add<LoginStreakController, LoginStreakController>();
        factory.Add<LoginStreakRewardVisuals, LoginStreakRewardVisuals>();
    }
}

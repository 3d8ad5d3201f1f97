public sealed class SplashScreenAnalytics(ILorvaneAnalyticsV2Service analyticsService) : ISplashScreenAnalytics
{
    public void SendWelcomeScreenIdEvent(string screenId)
    {
        try
        {
            analyticsService.SendFtueEvent(new WelcomeScreenIdFTUEEventParams(screenId));
        }
        catch (Exception exception)
        {
            HOKU.Error("SplashScreenAnalytics.SendWelcomeScreenIdEvent exception", HOKU.Topic.SPLASH_SCREEN, exception);
        }
    }
}

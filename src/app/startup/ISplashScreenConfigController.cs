[GameService]
public interface ISplashScreenConfigController
{
    void SetSplashScreenConfigForNextStartUp();
}

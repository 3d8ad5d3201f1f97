/// <summary>What the application needs of the platform that it runs on.</summary>
public interface IPlatformProvider : INativeInterface
{
    bool HasActivityIndicator { get; }

    /// <summary>Shows that the player has to wait, at a place given in parts of the screen. Requests are counted.</summary>
    void StartActivity(float x, float y);

    void StopActivity();
}

[GameService]
public interface IEventHubMessenger;

[GameService]
public interface IEventHubTicker;

[GameService]
public interface IEventHubAnalytics;

[GameService]
public interface IEventHubMainController;

[GameService]
public interface IEventHubIconManager;

[GameService]
public interface IStarBonusBashProgressScreenMessenger;

[GameService]
public interface IEventHubImageDownloader
{
    void TryToDownloadAllEventImages();
}

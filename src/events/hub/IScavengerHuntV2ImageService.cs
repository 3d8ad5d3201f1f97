[GameService]
public interface IScavengerHuntV2ImageService
{
    string GetIconUrl(string targetType);

    void LevelStarted();

    void MapStartedToLoad();
}

/// <summary>The pictures of what a hunt is for lie in one folder, named after it.</summary>
[GameService]
public interface IScavengerHuntV2ImageService
{
    void LevelStarted();

    void MapStartedToLoad();

    string GetIconUrl(string targetType);

    string GetIconUrl(IGoalSpecialEventData? specialEventData);
}

public sealed class ScavengerHuntV2ImageService(IUrlToUIImageService images, IGoalSyncNamespace goals, IEventHubFeatureConfig hubConfig) : IScavengerHuntV2ImageService
{
    private const string CACHE_REASON = "scavenger_hunt";

    public void LevelStarted()
    {
        if (goals.GetScavengerHuntSpecialEventGoal()?.GetScavengerHuntTarget() is { Length: > 0 } target)
            images.PreCacheImage(GetIconUrl(target), CACHE_REASON);
    }

    /// <summary>For the hunts of seasonal events, once there are any.</summary>
    public void MapStartedToLoad()
    {
    }

    public string GetIconUrl(string targetType) => $"{hubConfig.GetScavengerHuntV2ImageFolderURL()}ScavengerHunt_Icon_{targetType}.png";

    public string GetIconUrl(IGoalSpecialEventData? specialEventData)
    {
        if (specialEventData != null)
            return GetIconUrl(specialEventData.GetScavengerHuntTarget());
        HOKU.Error("ScavengerHuntV2ImageService.GetIconUrl() supplied with null scavenger hunt goal.", HOKU.Topic.QUESTS);
        return "";
    }
}

/// <summary>The pictures of what a hunt is for lie in one folder, named after it.</summary>
public interface IScavengerHuntV2ImageService
{
    void LevelStarted();

    void MapStartedToLoad();

    string GetIconUrl(string targetType);

    string GetIconUrl(IGoalSpecialEventData? specialEventData);
}

public sealed class ScavengerHuntV2ImageService(IUrlToUIImageService images, IGoalSyncNamespace goals, IEventHubFeatureConfig hubConfig,
    ISeasonalEventConfig seasons) : IScavengerHuntV2ImageService
{
    private const string CACHE_REASON = "scavenger_hunt";

    public void LevelStarted()
    {
        if (goals.GetScavengerHuntSpecialEventGoal()?.GetScavengerHuntTarget() is { Length: > 0 } target)
            Fetch(target);
    }

    /// <summary>For the hunt of the seasonal event.</summary>
    public void MapStartedToLoad()
    {
        if (seasons.IsEventActive() && seasons.IsEventScavengerHunt("") && seasons.GetScavengerHuntConfig(null) is { } hunt)
            foreach (var target in hunt.ScavengerHuntItems.Prepend(hunt.ScavengerHuntTarget))
                Fetch(target);
    }

    public string GetIconUrl(string targetType) => $"{hubConfig.GetScavengerHuntV2ImageFolderURL()}ScavengerHunt_Icon_{targetType}.png";

    public string GetIconUrl(IGoalSpecialEventData? specialEventData)
    {
        if (specialEventData != null)
            return GetIconUrl(specialEventData.GetScavengerHuntTarget());
        HOKU.Error("ScavengerHuntV2ImageService.GetIconUrl() supplied with null scavenger hunt goal.", HOKU.Topic.QUESTS);
        return "";
    }

    private void Fetch(string target) => images.PreCacheImage(GetIconUrl(target), CACHE_REASON);
}

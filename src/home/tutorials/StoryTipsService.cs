[NotBuilt]
public partial class StoryTipsService
{
    public bool ShouldShowStoryTip(IIslandInfo? islandInfo, ILorvaneOnboardingConfig? onboardingConfig) => false;

    public string GetStoryTipToShow(NewIslandsPreGameStoryConfigDB? storyConfig, TrackAndLevel trackAndLevel,
        IIslandInfo? islandInfo) => "";
}

public partial class LorvaneFtueSequenceController
{
    /// <summary>The name by which the player's record knows it.</summary>
    public static string StoryId(int track, int level, MokuStoryType type) => $"{track}-{level}-{type}";

    /// <summary>Shows the story of a level, if there is one that the player doesn't know; the action runs after it and notes that it was told.</summary>
    public bool CheckAndTriggerNewOnboardingStoryFtue(int track, int level, MokuStoryType type, Action? callback)
    {
        if (savedData.HasTriggeredStoryFtue(StoryId(track, level, type))
            || LorvaneStoryFtueCfgDB.Inst?.CheckAndGetStoryDataForLevelAndType(track, level, type) is not { Length: > 0 } story)
            return false;
        Locator.Inst.GetRequiredService<LorvaneStoryFtueController>().TriggerStoryFtue(story, callback, false);
        return true;
    }
}

public partial class LorvaneFtueSequenceController
{
    /// <summary>Shows the story of a level, if there is one to show; the action runs after it.</summary>
    public bool CheckAndTriggerNewOnboardingStoryFtue(int track, int level, MokuStoryType type, Action? onEnd) => false;
}

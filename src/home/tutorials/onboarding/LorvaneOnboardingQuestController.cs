/// <summary>The onboarding beside the quests that belong to it, for the list of quests.</summary>
public class LorvaneOnboardingQuestController(LorvaneOnboardingConfig? onboarding, GoalSyncNamespace? quests)
{
    protected LorvaneOnboardingConfig? Onboarding { get; } = onboarding;

    protected GoalSyncNamespace? Quests { get; } = quests;
}

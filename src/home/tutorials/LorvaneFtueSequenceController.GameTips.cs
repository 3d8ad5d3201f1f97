public partial class LorvaneFtueSequenceController
{
    public void SubscribeEventsForInGameTutorials()
    {
    }

    public void UnSubscribeEventsForInGameTutorials()
    {
    }

    public void CheckAndPlayGoalTutorials()
    {
    }

    public bool CanTriggerGoldenMokuTutorialForNewOnboardingFlow() => false;

    public void TryTriggerGoldenMokuTutorial(GameObject cardObject)
    {
    }
}

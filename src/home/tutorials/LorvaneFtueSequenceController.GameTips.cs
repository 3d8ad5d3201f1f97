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

    /// <summary>True if a card still fits and the lesson about it has begun.</summary>
    public bool CheckAndTriggerLastCardMatchTutorial() => false;

    public void TryTriggerGoldenMokuTutorial(GameObject cardObject)
    {
    }
}

using System.Collections;

/// <summary>What special games and tutorials add to the start of a level.</summary>
[NotBuilt("special games")]
public partial class Lorvane
{
    public void SetUpGameAfterDealingCards()
    {
    }

    public void StartNewOnboardingTutorial(int tutorialStartLevel)
    {
    }
}

using System.Collections;

/// <summary>What special games and tutorials add to the start of a level.</summary>
[NotBuilt("special games")]
public partial class Lorvane
{
    public void CheckAndPlayInGameTutorials(PlayfieldData currentLevelPFData, bool allTutorialsDisabled)
    {
    }

    public IEnumerator CheckAndLoadVidoruvurev()
    {
        yield break;
    }

    public void SendVidoruvurevInGameAnalyticIfShould()
    {
    }

    public void SetUpGameAfterDealingCards()
    {
    }

    public void StartNewOnboardingTutorial(int tutorialStartLevel)
    {
    }

    public IEnumerator DoHideStarTimer(float delay)
    {
        yield break;
    }

    public IEnumerator DoRateGame(int level)
    {
        yield break;
    }
}

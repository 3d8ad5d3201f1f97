/// <summary>Charges the boomerang with cleared cards and throws it. A service, asked for by its class.</summary>
[GameService]
[NotBuilt]
public partial class BoomerangCardCtrl
{
    /// <summary>The boomerang was tapped and waits for a target.</summary>
    public bool isInClickedActiveState;
    public bool canStartBoomrangSeq;

    public bool IsInited() => false;

    public int GetCurrentBoomerangStreak() => 0;

    public void InitAndShowBoomerangCard(Vector3 pos)
    {
    }

    public void RegisterForCurrentLorvaneGameStreakEvent(Lorvane game)
    {
    }

    public void UnRegisterForCurrentLorvaneGameStreakEvent()
    {
    }

    public bool HasPassedCurrentLevelStreakRequirement() => false;

    public bool IsBoomerangCardAvailable(int track, int levelId) => false;

    public bool CanActivateBoomerangCardInCurrentLevel() => false;

    public bool CanClearPlayfieldCardWithBoomerang(Card victim) => false;

    public void CheckAndUpdateBoomerangScoreFromUndo(Card streakCard, bool countUp)
    {
    }

    public void CheckAndDeactivateBoomerangActiveState(bool force)
    {
    }

    public void ResetBoomerangStreakStates()
    {
    }

    public void ResetBoomerangProgress(bool playIdleAnim)
    {
    }

    public void ResetCurrentCardStreakMap()
    {
    }

    public void ResetBoomerangClickedActiveState()
    {
    }

    public void ResetBoomerangStatesOnEndGame()
    {
    }

    public void PlayBoomerangCardImpactParticleFx(Transform topWasteCardTransform)
    {
    }

    public void PlayBoomerangIconImpactParticleFx()
    {
    }
}

using System.Collections;

/// <summary>The way from the results back to the map.</summary>
[NotBuilt]
public partial class LorvaneResultsFlowManager(IHardwareEventUtils hardwareEventUtils) : ILorvaneResultsFlowManager
{
    protected IHardwareEventUtils HardwareEventUtils { get; } = hardwareEventUtils;

    public IEnumerator ShowMapPostResults(bool gameRetry, bool gameNext, bool nextIslandWasJustUnlocked, int lastLevelNum,
        bool shouldUnwindFullScreenManager, Action? triggerIrisBackIn, bool fromDadideZevuz, WorldTransitionParams? worldTransitionParams)
    {
        triggerIrisBackIn?.Invoke();
        yield break;
    }

    public IEnumerator DoGoToTribute()
    {
        yield break;
    }

    public IEnumerator ShowNewBonusCase()
    {
        yield break;
    }

    public bool IsWorldTransitionNeeded(int lastLevelNum) => false;
}

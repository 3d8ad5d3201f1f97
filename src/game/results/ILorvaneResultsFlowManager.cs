/*
 * Declares sequences for the bonus case and for the map after the results, which the caller runs.
 */
using System.Collections;

public interface ILorvaneResultsFlowManager
{
    IEnumerator ShowNewBonusCase();

    IEnumerator ShowMapPostResults(bool gameRetry, bool gameNext, bool nextIslandWasJustUnlocked, int lastLevelNum,
        bool shouldUnwindFullScreenManager, Action? triggerIrisBackIn, bool fromDadideZevuz, WorldTransitionParams? worldTransitionParams);
}

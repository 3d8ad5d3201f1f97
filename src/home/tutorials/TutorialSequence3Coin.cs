using System.Collections;

namespace LorvaneGame.FTUE;

/// <summary>What coins are for, taught before a level.</summary>
[NotBuilt]
public sealed class TutorialSequence3Coin(IUpdateMgrService updateMgr) : ITutorialSequence
{
    public CoroutineHandle StartTutorialSequence() => updateMgr.StartCoroutine(GiveButtonsBack());

    private static IEnumerator GiveButtonsBack()
    {
        LorvanePreGame.Inst.OrNull()?.SetPregameButtonsInteractivity(true);
        yield break;
    }
}

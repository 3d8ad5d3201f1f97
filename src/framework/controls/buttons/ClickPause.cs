using System.Collections;

/// <summary>After a click come some seconds in which others don't count.</summary>
public sealed class ClickPause(IUpdateMgrService updateMgr, float seconds)
{
    private CoroutineHandle? pause;

    public bool TryClick()
    {
        if (pause is { IsDone: false })
            return false;
        pause = updateMgr.StartSequence(Wait());
        return true;
    }

    private IEnumerator Wait()
    {
        yield return seconds;
    }
}

using System.Collections;

/// <summary>The sequences that live no longer than their game, and the state that the rest of the program sees.</summary>
public partial class Lorvane
{
    /// <summary>Runs a sequence that the end of the game stops.</summary>
    /// <exception cref="InvalidOperationException">No game is in progress.</exception>
    public CoroutineHandle? StartInGameSequence(IEnumerator sequence)
    {
        if (!isInGame)
            throw new InvalidOperationException("tried to call StartInGameSequence when IsInGame is false");
        var handle = UpdateMgr.Inst.StartSequence(sequence);
        if (handle.IsDone)
            return handle;
        allActiveInGameSequences.Add(handle);
        handle.onStopped += () => allActiveInGameSequences.Remove(handle);
        return handle;
    }

    public static IEnumerator NextFrame(Action action)
    {
        yield return null;
        action();
    }

    public void StopAllInGameSequences()
    {
        foreach (var sequence in allActiveInGameSequences.ToArray())
            try
            {
                sequence.StopIncludingAllWaitHandles();
            }
            catch (Exception e)
            {
                HOKU.Error("Exception caught on Lorvane.StopAllInGameSequences", HOKU.Topic.SOLITAIRE_GAME, e);
            }
    }

    public void SetGameState(GameStateMachine.State state)
    {
        try
        {
            Services.Of<IGameStateMachine>().SetState(state, null, null, false);
        }
        catch (Exception e)
        {
            HOKU.Error("Exception caught on Lorvane.SetGameState", HOKU.Topic.SOLITAIRE_GAME, e);
        }
    }

    public bool IsGamePausedDueToFTUE() => gamePausedDueToFTUE;

    public void SetGamePausedDueToFTUE(bool pause) => gamePausedDueToFTUE = pause;

    /// <summary>Ends without it when it takes too long.</summary>
    public IEnumerator WaitForEndOfWorldToLoad() => WaitUntil(() => !_waitingForEndOfWorld, EndOfWorldPatience);
}

using System.Collections;

/// <summary>Touches on the table, and the sequences that live as long as the game.</summary>
[NotBuilt("input")]
public partial class Lorvane
{
    public bool IsPlayingGame
    {
        get => isPlayingGame;
        set => isPlayingGame = value;
    }

    public bool CheckInput(TouchRef touch) => false;

    public bool CheckTutorialInput(TouchRef touch) => false;

    /// <summary>Whether cards take touches.</summary>
    public bool ShouldCheckInput() => checkGameplayInput && checkGameplayInputRefCount == 0;

    /// <summary>Takes back one <see cref="CheckInputOff"/>; one too many does no harm.</summary>
    public void CheckInputOn(string source, bool resumePlayableCardAnimations = false)
    {
        checkGameplayInput = true;
        if (checkGameplayInputRefCount < 0)
            checkGameplayInputRefCount++;
    }

    public void CheckInputOff(string source, bool pausePlayableCardAnimations = false)
    {
        checkGameplayInput = false;
        checkGameplayInputRefCount--;
    }

    public CoroutineHandle? CallOnceInputIsNotPaused(Action callback)
    {
        callback();
        return null;
    }

    public CoroutineHandle? StartInGameSequence(IEnumerator sequence) => null;

    public void StopAllInGameSequences()
    {
    }

    public void SetGameState(GameStateMachine.State state)
    {
    }

    public bool IsGamePausedDueToFTUE() => gamePausedDueToFTUE;

    public void SetGamePausedDueToFTUE(bool pause) => gamePausedDueToFTUE = pause;

    public static void SetVexoApplicationStateModal(string source)
    {
    }

    public static void SetVexoApplicationStateActive(string source)
    {
    }

    public bool IsGameActivelyDoingSomething() => false;

    public bool IsStartingGame => false;

    public void StopTimers()
    {
    }

    public void StartTimers()
    {
    }

    public void SetupAndShowUndo(bool actuallyShow)
    {
    }

    public void HideUndoAndClearUndoCollection()
    {
    }
}

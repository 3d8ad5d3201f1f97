/*
 * Holds the switches that decide whether the table takes touches, counts cards and sets the state
 * of the application. CheckInputOn and CheckInputOff share checkGameplayInput and a count that is
 * 0 when balanced and negative while an "off" is open. ShouldCheckInput reads both. The flag set
 * by SetGamePausedDueToFTUE is picked up by OnStep, which then stops the timers.
 */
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

    /// <summary>
    /// The flag alone is not enough: after two "offs" and one "on" it is true, but the count is
    /// still -1.
    /// </summary>
    public bool ShouldCheckInput() => checkGameplayInput && checkGameplayInputRefCount == 0;

    public void CheckInputOn(string source, bool resumePlayableCardAnimations = false)
    {
        checkGameplayInput = true;
        // The count stops at 0, so a surplus "on" cannot cancel a later "off".
        if (checkGameplayInputRefCount < 0)
            checkGameplayInputRefCount++;
        if (resumePlayableCardAnimations)
            ResumeAnyMiniMokuTimers();
    }

    /// <summary>
    /// With 12 cards left, 2 of them HazardMultiLock, 10 must go.
    /// </summary>
    public int MustClearCardCount() => coreGame.PlayfieldCards().NumberOfCardsLeft() - OptionalCardCount();

    /// <summary>Totems may stay when the game is won.</summary>
    public int OptionalCardCount() => CountOnTable(Card.CardType.HazardMultiLock);

    public int GetNumMatchablePFCards()
    {
        var count = 0;
        var playable = coreGame.PlayfieldCards().GetPlayableCards();
        // Passing false for doClear makes this a question only.
        for (var i = 0; i < playable.Count; i++)
            if (CheckCardClearable(playable[i], false, false, false))
                count++;
        return count;
    }

    /// <summary>
    /// The callback has already run when this returns, and the null handle leaves nothing to wait
    /// for.
    /// </summary>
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

    /// <summary>Each call needs one of <see cref="SetVexoApplicationStateActive"/>.</summary>
    public static void SetVexoApplicationStateModal(string source) => VexoApplication.Instance?.ApplicationState = VexoApplicationState.Modal;

    public static void SetVexoApplicationStateActive(string source) => VexoApplication.Instance?.ApplicationState = VexoApplicationState.Active;

    public bool IsGameActivelyDoingSomething() => false;

    public bool IsStartingGame => false;

    /// <summary>
    /// On true TiltTable returns before it reads the tilt, so rotors, cards and the wild card's
    /// anchor stay put.
    /// </summary>
    public bool ShouldDisableAccelerometer() => true;

    public Vector3 UpdateAndGetSmoothAutoRevertingAcceleration() => default;

    public static void ParallaxRotate(Transform rotor, Vector3 tilt, Quaternion defaultRotation)
    {
    }
}

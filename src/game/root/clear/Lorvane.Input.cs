using System.Collections;

/// <summary>Touches on the table, and whether they count.</summary>
public partial class Lorvane
{
    /// <summary>A second touch on the stock comes too soon while its cards still move up.</summary>
    private const float StockPause = 0.25f;

    private CoroutineHandle? awaitedTurn;

    public bool IsPlayingGame
    {
        get => isPlayingGame;
        set
        {
            if (isPlayingGame == value)
                return;
            isPlayingGame = value;
            Services.Of<IVexoMenuService>().GetVexoMenuUIController()?.RefreshButtons();
        }
    }

    public bool IsStartingGame => LorvaneActiveGameInfo.Inst is { IsGameStarting: true };

    /// <summary>Takes each touch that is meant for the table; true passes it on to others.</summary>
    public bool CheckInput(TouchRef touch) => HandleTouch(touch, true, true, true);

    /// <summary>As <see cref="CheckInput"/>, as far as the tutorial allows it.</summary>
    public bool CheckTutorialInput(TouchRef touch)
    {
        var tutorials = LorvaneFtueSequenceController.Inst;
        return HandleTouch(touch, tutorials?.checkPlayablePFCardInput ?? true, tutorials?.checkStockCardInput ?? true, false);
    }

    public bool ShouldCheckInput() => checkGameplayInput && checkGameplayInputRefCount == 0;

    public void CheckInputOn(string source, bool resumePlayableCardAnimations = false)
    {
        checkGameplayInput = true;
        if (checkGameplayInputRefCount < 0)
            checkGameplayInputRefCount++;
        if (resumePlayableCardAnimations)
            ResumeAnyMiniMokuTimers();
    }

    public CoroutineHandle? CallOnceInputIsNotPaused(Action callback)
    {
        return UpdateMgr.Inst.StartSequence(GameObject, Call());

        IEnumerator Call()
        {
            yield return WaitForCardInMotion();
            while (!ShouldCheckInput())
                yield return null;
            callback();
        }
    }

    /// <summary>Whether a moment's pause, as for a large clean-up, would be felt.</summary>
    public bool IsGameActivelyDoingSomething() => isInGame && (!ShouldCheckInput() || !BatteryOptimizer.HasBeenIdleFor(1, true));

    public int GetInvalidMovesCount() => (int)invalidMovesCount;

    /// <summary>Each call needs one of <see cref="SetVexoApplicationStateActive"/>.</summary>
    public static void SetVexoApplicationStateModal(string source) => VexoApplication.Instance?.ApplicationState = VexoApplicationState.Modal;

    public static void SetVexoApplicationStateActive(string source) => VexoApplication.Instance?.ApplicationState = VexoApplicationState.Active;

    private bool HandleTouch(TouchRef touch, bool checksCards, bool checksStock, bool tells)
    {
        if (PauseManager.InstExists && PauseManager.Inst.IsPaused())
            return true;
        // After the last card there may be a moment in which touches are still heard.
        if (!isInGame || !ShouldCheckInput() || Services.Of<IUndoAction>().IsUndoing)
            return false;
        if (checksCards && TouchedCard(touch) is { } card)
            PlayCard(card, tells);
        else if (checksStock && TouchesStock(touch))
            TurnStockWhenAble();
        else
            return false;
        CheckGameOver(true, false);
        return false;
    }

    private Card? TouchedCard(TouchRef touch)
    {
        var playable = coreGame.PlayfieldCards().GetPlayableCards();
        for (var i = 0; i < playable.Count; i++)
            if (playable[i].DidTouchHitCard(touch))
                return playable[i];
        return null;
    }

    /// <summary>A touch while the last card is still on its way counts as soon as that one lies.</summary>
    private void TurnStockWhenAble()
    {
        if (!IsCardInMotion())
            FlipNextStockCard(true, true);
        else if (awaitedTurn is not { IsDone: false })
            awaitedTurn = StartInGameSequence(TurnAfterMove());

        IEnumerator TurnAfterMove()
        {
            yield return WaitForCardInMotion();
            if (!ShouldCheckInput() || gamePausedDueToFTUE)
                yield break;
            FlipNextStockCard(true, true);
            CheckGameOver(true, false);
        }
    }

    /// <summary>Any card of the pile stands for the one that is turned next.</summary>
    private bool TouchesStock(TouchRef touch)
    {
        if (Clock.Time - lastStockFlickTime <= StockPause)
            return false;
        foreach (var card in coreGame.StockCards().GetCards())
            if (card.DidTouchHitCard(touch))
                return true;
        return false;
    }

    private void PlayCard(Card card, bool tells)
    {
        var isCleared = CheckCardClearable(card, true, false, false);
        if (!isCleared)
        {
            card.PlayInvalid();
            invalidMovesCount++;
        }
        if (tells)
            playfieldCardClicked?.Invoke(isCleared, card);
    }
}

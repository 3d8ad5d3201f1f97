using System.Collections;

/// <summary>What happens when the hold card or the second waste pile is used.</summary>
public partial class Lorvane
{
    /// <summary>The body of <see cref="HoldCard"/>: the top of the waste pile and the held card change places.</summary>
    public IEnumerator DoHoldCard()
    {
        var pile = coreGame.WastePileCards();
        var (candidate, held) = (TopOf(pile), myHoldCard.OrNull());
        if (HudBottomController.Inst.OrNull()?.holdCardGrp is { IsShowing: true } button)
            button.PlayFX();
        ForgetMagicEyeHint();
        HideUndoAndClearUndoCollection();

        if (candidate is not null)
        {
            SendTo(candidate, myPlayField.wastePilePosition, myPlayField.holdCardPosition, -0.5f);
            pile.Remove(candidate);
        }
        if (held is not null)
        {
            SendTo(held, myPlayField.holdCardPosition, myPlayField.wastePilePosition, -1);
            UpdateLastStockFlickTime();
            pile.AddCardToTop(held);
        }
        myHoldCard = candidate;
        if (held is null && candidate is not null)
            yield return ShowNextOn(pile, myPlayField.wastePilePosition, () => FlipNextStockCard(false, false));
        SortWastePile(pile, myPlayField.wastePilePosition);
        yield return WaitForCardInMotion();
    }

    /// <summary>The body of <see cref="DoubleWasteSwap"/>: the tapped pile gives its top card to the other.</summary>
    public IEnumerator DoDoubleWasteSwap(bool leftTapped)
    {
        var (tapped, from) = (coreGame.WastePileCards(), myPlayField.wastePilePosition);
        var (receiving, to) = (coreGame.WastePileTwoCards(), myPlayField.wastePileTwoPosition);
        if (!leftTapped)
            (tapped, from, receiving, to) = (receiving, to, tapped, from);
        myLastInteractedWastePileCards = tapped;
        var (moving, covered) = (tapped.TopWasteCard()!, receiving.TopWasteCard()!);
        SendTo(moving, from, to, -0.5f);
        covered.FaceUpSlideBackThenHide();
        receiving.AddCardToTop(moving);
        tapped.Remove(moving);
        var undo = new UndoInfo { undoType = UndoInfo.UndoType.DoubleWasteSwap, undoCard = moving, doubleWastePile = leftTapped };
        yield return ShowNextOn(tapped, from, () =>
        {
            RememberTurn(undo);
            FlipNextStockCardHelper(tapped, from, !leftTapped, false, false);
            return null;
        });
        myUndoInfos.Add(undo);
        SetupAndShowUndo(true);
        yield return WaitForCardInMotion();
        SortWastePile(coreGame.WastePileCards(), myPlayField.wastePilePosition);
        UpdateMgr.Inst.StartSequence(DoSortWastePile(coreGame.WastePileTwoCards(), myPlayField.wastePileTwoPosition));
        ResumeMagicEyeIfActive();
    }

    /// <summary>What a moku card from the stock does can't be undone.</summary>
    private void RememberTurn(UndoInfo undo)
    {
        if (!coreGame.StockCards().NextStockCardExists() || coreGame.StockCards().NextStockCard() is not { } next || next.cardType.IsMokuCard())
            return;
        (undo.turnedCard, undo.undoCardLocalPosition) = (next, next.root.LocalPosition);
        (undo.undoCardStreak, undo.undoCardStreakMeter) = (currentCardStreak, meterCardStreak);
    }

    private void SendTo(Card card, Vector3 from, Vector3 to, float lift)
    {
        card.root.LocalPosition = from;
        moveCardCoro = MoveCardAsync(card, to, 3, lift, 0, 0, true, false);
    }

    /// <summary>The pile shows its next card, or gets one from the stock.</summary>
    private CoroutineHandle ShowNextOn(WastePileCards pile, Vector3 position, Func<CoroutineHandle?> turnStock)
    {
        if (pile.AreEmpty())
            return turnStock() ?? CoroutineHandle.COMPLETEDCOROUTINE;
        var top = pile.TopWasteCard()!;
        if (top.cardType == Card.CardType.MokuGolden)
            top.PlayMokuGoldenDisplay(PausePlayableCardTimers, ResumePlayableCardTimers);
        top.ShowFace();
        top.root.LocalPosition = position;
        top.FaceUpSlideBackThenHideReverse();
        return CoroutineHandle.COMPLETEDCOROUTINE;
    }
}

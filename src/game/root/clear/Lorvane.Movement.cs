using System.Collections;

/// <summary>How cards travel over the table: the moves themselves, a turn of the stock, the layout of a waste pile.</summary>
public partial class Lorvane
{
    private const float WasteDepth = 0.05f;
    private const int SteppedWasteCards = 4;

    public CoroutineHandle? MoveCardRelativeAsync(Card card, Vector3 by, float speedMod, float zMod, float yMod, float zAngleMod) =>
        StartMoveCardSequenceInternal(card, DoMoveCardInternal(card, card.root.LocalPosition + by, speedMod, zMod, yMod, zAngleMod, false, false));

    public static CoroutineHandle StartMoveCardSequenceInternal(Card card, IEnumerator moveSequence) =>
        UpdateMgr.Inst.StartSequence(card.GameObject, moveSequence, runWhileInactive: true);

    /// <summary>
    /// Moves a card along the first quarter of a sine, on an arc that is highest halfway. What else moves the card meanwhile moves its
    /// whole way.
    /// </summary>
    public IEnumerator DoMoveCardInternal(Card card, Vector3 to, float speedMod, float zMod, float yMod, float zAngleMod, bool zAngleReset,
        bool superFast)
    {
        const float sameSpot = 1e-10f;
        var flight = card.flightCount;
        yield return new RunAfterCurrentCoroutine(_ => card.isMoving &= card.flightCount != flight);
        card.isMoving = true;
        card.SetVisible(true);
        var place = card.root;
        if (place.Parent != cardsRoot)
            place.SetParent(cardsRoot);
        var (start, startAngles) = (place.LocalPosition, place.LocalEulerAngles);
        var arc = new Vector3(0, yMod, zMod);
        var time = speedMod / 30;
        var end = superFast ? time + 0.1f : MathF.PI / 2;
        var last = start;
        while (card.GameObject.ActiveInHierarchy && card.flightCount == flight)
        {
            var pushed = place.LocalPosition - last;
            if (Vector3.Dot(pushed, pushed) >= sameSpot)
                (start, to) = (start + pushed, to + pushed);
            if (time >= end)
            {
                place.LocalPosition = to;
                yield break;
            }
            var way = MathF.Sin(time);
            place.LocalPosition = Vector3.LerpUnclamped(start, to, way) + arc * MathF.Sin(2 * time);
            if (zAngleMod != 0)
                place.LocalEulerAngles = startAngles + new Vector3(0, 0, zAngleMod * way);
            else if (zAngleReset)
                place.LocalEulerAngles = startAngles * (1 - way);
            last = place.LocalPosition;
            time += Clock.Delta * speedMod;
            yield return null;
        }
    }

    /// <summary>The body of <see cref="FlipNextStockCard"/>: a card for each waste pile of the level.</summary>
    public IEnumerator DoFlipNextStockCard(bool checkMissedMoves, bool playerInitiated)
    {
        if (playerInitiated && (Services.Of<IUndoAction>().IsUndoing || IsCardInMotion() || IsGameEnding || IsBingoInfoBubbleShowing()))
            yield break;
        DeactivateBoomerang();
        var hasSecondPile = IsDoubleWasteEnabled();
        var canUndo = coreGame.WastePileCards().AreNotEmpty() && (!hasSecondPile || coreGame.WastePileTwoCards().AreNotEmpty());
        FlipNextStockCardHelper(coreGame.WastePileCards(), myPlayField.wastePilePosition, false, checkMissedMoves, playerInitiated);
        if (hasSecondPile)
            yield return DoTurnForSecondPile(moveCardCoro);
        // An older move can't be taken back before this one.
        if (playerInitiated && !canUndo)
            HideUndoAndClearUndoCollection();
        onAfterFlipNextStockCardOrCards?.Invoke();
        flipNextStockCardForTutorialTrigger?.Invoke(TopOf(coreGame.WastePileCards()));
    }

    /// <summary>
    /// Follows the first card. Until then nothing but clears may come between: the turn is one move, and the streak has ended with its first card.
    /// </summary>
    private IEnumerator DoTurnForSecondPile(CoroutineHandle? firstMove)
    {
        yield return new RunAfterCurrentCoroutine(_ => isSecondCardDue = false);
        isSecondCardDue = true;
        yield return 0.1f;
        while (firstMove is { IsDone: false })
            yield return null;
        isSecondCardDue = false;
        FlipNextStockCardHelper(coreGame.WastePileTwoCards(), myPlayField.wastePileTwoPosition, true, false, false);
    }

    /// <summary>The body of <see cref="SortWastePile"/>, from the bottom up. It waits for cards that are still on their way.</summary>
    public IEnumerator DoSortWastePile(WastePileCards wastePileCards, Vector3 wastePilePosition)
    {
        var cards = wastePileCards.GetCards();
        for (var i = cards.Count - 1; i >= 0; i--)
        {
            // Turns and undos may shorten the pile while this waits.
            while (i < cards.Count && cards[i].isMoving)
                yield return null;
            if (i >= cards.Count)
                continue;
            var (card, fromTop) = (cards[i], i + 1);
            card.root.LocalPosition = wastePilePosition + new Vector3(0, 0, WasteDepth * (fromTop <= SteppedWasteCards ? fromTop : 3));
            card.root.LocalEulerAngles = Vector3.zero;
            ShowWasteCard(card, fromTop, cards);
        }
        yield return null;
    }

    public IEnumerator WaitForCardInMotion()
    {
        while (IsCardInMotion())
            yield return null;
    }

    /// <summary>Only the top is seen, and the card below those that are still arriving.</summary>
    private void ShowWasteCard(Card card, int fromTop, FastList<Card> pile)
    {
        var isGolden = card.cardType == Card.CardType.MokuGolden && card.mokuGoldenGO.Exists();
        if (fromTop == 1)
            card.SetBuried(false);
        switch (fromTop)
        {
            case 1 when isGolden:
                card.PlayMokuGoldenDisplay(PausePlayableCardTimers, ResumePlayableCardTimers);
                break;
            case 2 when isGolden && card.mokuGoldenGO!.ActiveSelf:
                card.PlayMokuGoldenVanish();
                break;
            case 2 when pile[0].isMoving:
                card.SetBuried(false);
                card.ShowCardFront();
                break;
            case > 2:
                card.SetBuried(!pile[fromTop - 2].isMoving);
                break;
        }
    }
}

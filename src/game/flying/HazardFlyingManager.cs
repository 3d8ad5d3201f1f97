/*
 * Keeps the active flying cards in order and moves them up by one place each time a card is
 * cleared. MoveFlyingCards queues a sequence that waits for the one before it, flies the cards in
 * turn, records where they were for an undo and then has HazardFlyingFlipOpenCoveredCardsState
 * update the covering. The instance arises on the first use of Inst, subscribes to the service and
 * installs that state; Dispose takes all this back when the game ends or when Inst finds that the
 * service has been replaced.
 */
using System.Collections;

/// <summary>The flying cards of one game: which lie face up, and their moves, one after another.</summary>
public sealed partial class HazardFlyingManager : IHazardFlyingManager, IHazardFlyingManagerContractOnlyForFlyingCard
{
    /// <summary>Without it a flying card is played as a plain one.</summary>
    public static readonly bool IsEnabled = true;

    /// <summary>Every active card takes part in a move, also when it leaves others uncovered and covers none.</summary>
    public static readonly bool MoveFlyingCardToEmptyPile = true;

    /// <summary>In seconds, for one card.</summary>
    public static readonly float FlyTime = 0.3f;

    private const float PauseBeforeMove = 0.5f;
    /// <summary>
    /// Names who turned input off, so that turning it on again must use the same text.
    /// </summary>
    private const string InputSource = "HazardFlyingManager:ToggleCheckInput";

    private static HazardFlyingManager? _inst;

    private readonly IFlipOpenCoveredCardsStateMachineService _flipOpenCoveredCardsStateMachine = FlipOpenCoveredCardsStateMachineService.Inst;
    private readonly HazardFlyingFlipOpenCoveredCardsState _hazardFlyingFlipOpenCoveredCardsState;
    /// <summary>
    /// Sorted by AddFlyingCard with the views' CompareTo; the first takes the place of the cleared
    /// card.
    /// </summary>
    private readonly List<IHazardFlyingCardView> _activeFlyingCards = new(64);
    /// <summary>
    /// Finished moves stay in here until the next MoveFlyingCards, so a count above zero does not
    /// mean that something flies.
    /// </summary>
    private readonly List<CoroutineHandle> _moves = new(64);
    private readonly IUpdateMgrService _updateMgr = Locator.Inst.GetRequiredService<IUpdateMgrService>();
    private readonly IHazardFlyingService _hazardFlyingService = Locator.Inst.GetRequiredService<IHazardFlyingService>();
    private readonly ILorvaneApp _lorvaneApp = Locator.Inst.GetRequiredService<ILorvaneApp>();

    private HazardFlyingManager()
    {
        _hazardFlyingService.SubscribeToGameEnded(Dispose);
        _hazardFlyingService.SubscribeToUndoPlayFieldCard(OnUndoPlayFieldCard);
        _hazardFlyingService.SubscribeToClearedUndoCollection(_allUndoSnapshots.Clear);
        _hazardFlyingFlipOpenCoveredCardsState = new HazardFlyingFlipOpenCoveredCardsState(this, _hazardFlyingService);
        // States left in the shared machine go before this one is added.
        _flipOpenCoveredCardsStateMachine.ClearState();
        _flipOpenCoveredCardsStateMachine.AddState(_hazardFlyingFlipOpenCoveredCardsState);
    }

    /// <summary>Begins with the first flying card that a game needs and ends with the game.</summary>
    public static HazardFlyingManager Inst
    {
        get
        {
            // The program may have started again since.
            if (_inst != null && _inst._hazardFlyingService != Locator.Inst.GetRequiredService<IHazardFlyingService>())
                _inst.Dispose();
            return _inst ??= new HazardFlyingManager();
        }
    }

    public static bool FlyingHazardActive => _inst != null;

    /// <summary>Also while they wait to set off.</summary>
    public static bool AreCardsFlying => _inst?._moves.Exists(static move => !move.IsDone) == true;

    public bool IsFeatureEnabled => IsEnabled;

    public bool AreThereActiveFlyingCards => _activeFlyingCards.Count > 0;

    public void AddFlyingCard(IHazardFlyingCardView flyingCard)
    {
        // A card may be added again, for instance by an undo, and must still be in the list once,
        // or it would fly twice in one move.
        if (!_activeFlyingCards.Contains(flyingCard))
            _activeFlyingCards.Add(flyingCard);
        _activeFlyingCards.Sort();
    }

    public void RemoveFlyingCard(IHazardFlyingCardView flyingCard) => _activeFlyingCards.Remove(flyingCard);

    public void CardWasMatched(Card card)
    {
        if (card.cardType == Card.CardType.HazardFlyingCard && card.hazardFlyingCard is { } flyingCard)
            RemoveFlyingCard(flyingCard);
    }

    public void MoveFlyingCards(ICardSnapshot snapshot)
    {
        _moves.RemoveAll(static move => move.IsDone);
        // The new move waits for the latest unfinished one, so its cards set off from the places
        // where that one leaves them. With none left it gets a handle that is already complete.
        var previous = _moves.Count > 0 ? _moves[^1] : CoroutineHandle.COMPLETEDCOROUTINE;
        _moves.Add(_updateMgr.StartSequence(DoMoveFlyingCards(snapshot, previous)));
    }

    private IEnumerator DoMoveFlyingCards(ICardSnapshot cleared, CoroutineHandle previous)
    {
        yield return WithInputOff();
        yield return previous;
        yield return PauseBeforeMove;

        // Copied after the waiting, so cards matched or added in the meantime are taken into
        // account, while changes during the flights leave this move alone.
        IHazardFlyingCardView[] flyingCards = [.. _activeFlyingCards];
        var record = new ICardSnapshot?[flyingCards.Length + 1];
        var free = record[^1] = cleared;
        var moved = 0;
        // With the cleared card at P0, F1 at P1 and F2 at P2, F1 flies to P0 and F2 to P1, and P2
        // stays free. The first card that cannot fly ends the chain, and it and those behind it
        // keep null in the record.
        for (; moved < flyingCards.Length && CanFly(flyingCards[moved], free); moved++)
        {
            var card = flyingCards[moved].Card!;
            // Taken before the flight changes the root. The covered cards are still the old ones
            // too, as the lists are updated after the last flight.
            var left = new CardSnapshot(card, card.root.LocalPosition, card.root.LocalRotation, card.cardsCoveredByThisCard.ToArray());
            record[moved] = left;
            yield return FlyCard(flyingCards[moved], left.LocalPosition, free.LocalPosition, left.LocalRotation, free.LocalRotation);
            free = left;
        }
        // Pushed even when no card moved, because the undo looks for the cleared card at the end
        // of the topmost record.
        _allUndoSnapshots.Push(record);
        if (moved > 0)
            _hazardFlyingFlipOpenCoveredCardsState.AfterFlyingCardsMovedUpdateCoveredCardsAndFlipUncoveredCards(flyingCards[..moved], cleared);
    }

    private static bool CanFly(IHazardFlyingCardView flyingCard, ICardSnapshot free) => MoveFlyingCardToEmptyPile
        || free.CardsCoveredByThisCard.Length > 0 || flyingCard.Card!.cardsCoveredByThisCard.Count == 0;

    /// <summary>Places are those on the board. On its way a card is nearer than all that lie there.</summary>
    private static IEnumerator FlyCard(IHazardFlyingCardView flyingCard, Vector3 startPosition, Vector3 endPosition, Quaternion startRotation,
        Quaternion endRotation)
    {
        // Yielded before the sound starts, so that the loop is also stopped when the flight is
        // broken off.
        yield return new RunAfterCurrentCoroutine(_ => flyingCard.StopFlyersSfx());
        flyingCard.PlayFlyersSfx();
        var place = flyingCard.Card!.root;
        for (var elapsed = 0f; elapsed < FlyTime;)
        {
            elapsed += Clock.Delta;
            // The last frame can overshoot: with 0.3 seconds and frames of 0.2, the second gives
            // 0.4 / 0.3, which is cut to 1.
            var t = Maths.Clamp01(elapsed / FlyTime);
            var position = Vector3.Lerp(startPosition, endPosition, t);
            place.LocalPosition = new Vector3(position.x, position.y, 0);
            place.LocalRotation = Quaternion.Lerp(startRotation, endRotation, t);
            yield return null;
        }
        // Gives the card its depth on the board, which the loop held at 0. The rotation has
        // already reached its end at t = 1.
        place.LocalPosition = endPosition;
    }

    /// <summary>Yielded first: input is off from here on, and back however the sequence ends.</summary>
    private RunAfterCurrentCoroutine WithInputOff()
    {
        _lorvaneApp.CheckInputOff(InputSource);
        return new RunAfterCurrentCoroutine(_ => _lorvaneApp.CheckInputOn(InputSource));
    }

    private void Dispose()
    {
        _flipOpenCoveredCardsStateMachine.ClearState();
        _activeFlyingCards.Clear();
        // Cleared before the moves are stopped, so FlyingHazardActive is already false for
        // whatever runs as they end.
        _inst = null;
        // Loops over a copy, so a change to _moves while a move is being stopped cannot break the
        // loop.
        foreach (var move in _moves.ToArray())
            move.StopIncludingAllWaitHandles();
        _undoMove?.StopIncludingAllWaitHandles();
        _hazardFlyingService.UnsubscribeToGameEnded(Dispose);
        _hazardFlyingService.UnsubscribeToUndoPlayFieldCard(OnUndoPlayFieldCard);
        // This new delegate matches the subscribed one because both have the same stack and
        // method; the stack must therefore stay the same object.
        _hazardFlyingService.UnsubscribeToClearedUndoCollection(_allUndoSnapshots.Clear);
        _allUndoSnapshots.Clear();
    }
}

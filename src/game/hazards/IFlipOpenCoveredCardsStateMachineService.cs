public interface IFlipOpenCoveredCardsState
{
    void Run(Card card, Action<Card, bool> defaultFlipOpenLogic);

    void ClearedFromStateMachine();
}

/// <summary>Turns up the cards that a cleared card uncovered. A hazard may take this over for a while.</summary>
public interface IFlipOpenCoveredCardsStateMachineService
{
    void AddState(IFlipOpenCoveredCardsState state);

    void ClearState();

    void FlipOpenCoveredCards(Card card, Action<Card, bool> defaultFlipOpenLogic);
}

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

/// <summary>While no hazard can take over, the default logic always runs; without it no covered card would ever turn up.</summary>
[NotBuilt]
public class FlipOpenCoveredCardsStateMachineService : IFlipOpenCoveredCardsStateMachineService
{
    public static IFlipOpenCoveredCardsStateMachineService Inst { get; } = new FlipOpenCoveredCardsStateMachineService();

    public void AddState(IFlipOpenCoveredCardsState state)
    {
    }

    public void ClearState()
    {
    }

    public void FlipOpenCoveredCards(Card card, Action<Card, bool> defaultFlipOpenLogic) => defaultFlipOpenLogic(card, true);
}

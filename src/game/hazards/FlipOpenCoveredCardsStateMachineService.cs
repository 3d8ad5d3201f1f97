/// <summary>
/// Lets one registered state take over the opening of covered cards; while none is registered, the
/// caller's default logic runs with true as its second argument.
/// </summary>
public class FlipOpenCoveredCardsStateMachineService : IFlipOpenCoveredCardsStateMachineService
{
    private static FlipOpenCoveredCardsStateMachineService? inst;

    private IFlipOpenCoveredCardsState? state;

    public static IFlipOpenCoveredCardsStateMachineService Inst => inst ??= new FlipOpenCoveredCardsStateMachineService();

    public void AddState(IFlipOpenCoveredCardsState state)
    {
        // A second state is refused with an error and the first one stays.
        if (this.state != null)
            HOKU.Error("A state already exist! Call ClearState first before adding a new state!", HOKU.Topic.MISC);
        else
            this.state = state;
    }

    public void ClearState()
    {
        // The state hears of its removal while it is still registered here.
        state?.ClearedFromStateMachine();
        state = null;
    }

    public void FlipOpenCoveredCards(Card card, Action<Card, bool> defaultFlipOpenLogic)
    {
        if (state != null)
            state.Run(card, defaultFlipOpenLogic);
        else
            defaultFlipOpenLogic(card, true);
    }
}

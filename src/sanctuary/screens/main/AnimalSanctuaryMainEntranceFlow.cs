using System.Collections;
using State = GameStateMachine.State;

public interface IAnimalSanctuaryMainEntranceFlow
{
    /// <param name="source">For reports only.</param>
    void EnterAnimalSanctuaryMain(string source);

    /// <summary>The map that the player came from last.</summary>
    State FromState { get; }
}

/// <summary>The one way into the sanctuary, behind clouds.</summary>
public sealed class AnimalSanctuaryMainEntranceFlow(IAnimalSanctuaryAnalytics analytics, IAnimalSanctuaryDataService sanctuaryDataService,
    IGameStateMachine gameStateMachine, IEndOfWorldManager endOfWorldManager, IUpdateMgrService updateMgr, IAnimalSanctuaryUtils utils)
    : IAnimalSanctuaryMainEntranceFlow
{
    private const float WAIT_FOR_CLOUDS_DELAY = 0.35f;

    private static State _fromState;

    private bool isOnTheWay;

    public State FromState => _fromState;

    public void EnterAnimalSanctuaryMain(string source)
    {
        if (!sanctuaryDataService.FeatureEnabled() || isOnTheWay)
            return;
        if (!utils.IsNetworkStatusOnline())
        {
            utils.ShowAlert("error", "as_network_error", null);
            return;
        }
        _fromState = endOfWorldManager.GetMapState();
        updateMgr.StartSequence(Enter());
        analytics.SanctuaryHudClicked(source);
    }

    /// <summary>An impatient second tap finds the way taken.</summary>
    private IEnumerator Enter()
    {
        isOnTheWay = true;
        yield return new RunAfterCurrentCoroutine(_ => isOnTheWay = false);
        TransitionManager.TransitionIn(TransType.CLOUDS, 0);
        yield return WAIT_FOR_CLOUDS_DELAY;
        gameStateMachine.TransitionState(_fromState, State.AnimalSanctuary, static () => TransitionManager.TransitionOut(0));
    }
}

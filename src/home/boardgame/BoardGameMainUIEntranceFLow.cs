using System.Collections;
using GenericScrollableBackground;
using State = GameStateMachine.State;

public interface IBoardGamedMainUIEntranceFlow
{
    /// <param name="source">For reports only.</param>
    /// <param name="callback">Runs once the board game stands.</param>
    void StartTransitionToBoardGame(string source, Action callback);
}

/// <summary>The way from the island to the board game.</summary>
public class BoardGameMainUIEntranceFLow(IUpdateMgrService updater, IGameStateMachine stateMachine) : IBoardGamedMainUIEntranceFlow
{
    /// <summary>The game opens with the introduction of its event.</summary>
    public bool _showIntroAnimation;

    private readonly IUpdateMgrService _updater = updater;
    private readonly IGameStateMachine _stateMachine = stateMachine;
    private bool isOnTheWay;

    /// <summary>An impatient second tap finds the way taken.</summary>
    public void StartTransitionToBoardGame(string source, Action callback)
    {
        if (!isOnTheWay)
            _updater.StartSequence(Enter(callback));
    }

    private IEnumerator Enter(Action callback)
    {
        isOnTheWay = true;
        yield return new RunAfterCurrentCoroutine(_ => isOnTheWay = false);
        yield return null;
        CameraExtensionTool.HideOrShowHuds(false);
        CameraExtensionTool.HideOrShowMaps(false);
        IslandController.CurrentController.OrNull()?.ExitToWorldMap(false);
        IslandController.CurrentController.OrNull()?.Hide();
        LorvaneDeco.Inst.OrNull()?.HideDeco(false);
        _stateMachine.TransitionState(State.Island, State.BoardGame, callback, _showIntroAnimation ? ShowViewSource.FromEventIntro : ShowViewSource.NotDefined);
        yield return null;
    }
}

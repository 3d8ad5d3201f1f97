namespace HomeScreenFlow.Steps;

/// <summary>Gives the map to the player, and checks what can be checked meanwhile.</summary>
public class MiscSyncSteps
{
    public virtual void DoStep(Action? setGameStateToIdle, Action? invokeOnIdle, Action? tryClickLevelNode)
    {
        Step.Do(static () => ChatManager.Inst.TryShow());
        Step.Do(() => setGameStateToIdle?.Invoke());
        Step.Do(() => invokeOnIdle?.Invoke());
        Step.Do(() => tryClickLevelNode?.Invoke());
        Step.Do(static () => GoalSyncNamespace.Inst.GoalChecks());
        Step.Do(static () => CrossPromoMgr.Inst.OrNull()?.CheckInstallations());
        Step.Do(RewardTimelockCfg.RetrySendAllFromLocalStorage);
    }
}

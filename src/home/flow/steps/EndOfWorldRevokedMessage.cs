using System.Collections;

namespace HomeScreenFlow.Steps;

/// <summary>An offer for players who were at the end of the world when it was closed to them.</summary>
public class EndOfWorldRevokedMessage : CampaignStep
{
    public virtual IEnumerator DoStep()
    {
        if (ShouldTriggerEndOfWorldRevokedDips())
            yield return Fire(DIPSTriggerType.END_OF_WORLD_REVOKED, null);
    }

    public bool ShouldTriggerEndOfWorldRevokedDips() =>
        Locator.Inst.GetRequiredService<IPlayerDataWrapper>().GetLastVisitedState() == GameStateMachine.State.EndOfWorldMain
        && !Locator.Inst.GetRequiredService<IEndOfWorldManager>().CanAccessEndOfWorld();
}

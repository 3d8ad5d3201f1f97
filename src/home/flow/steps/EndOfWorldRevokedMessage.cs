using System.Collections;

namespace HomeScreenFlow.Steps;

/// <summary>For players who have been at the end of the world, and to whom it is closed now: there are new islands before it.</summary>
public class EndOfWorldRevokedMessage : CampaignStep
{
    public virtual IEnumerator DoStep()
    {
        if (ShouldTriggerEndOfWorldRevokedDips())
            yield return Fire(DIPSTriggerType.END_OF_WORLD_REVOKED, null);
    }

    /// <summary>Where he was last is of no use: the map that asks has taken its note of itself by now.</summary>
    public bool ShouldTriggerEndOfWorldRevokedDips() =>
        Locator.Inst.GetRequiredService<IEndOfWorldManager>() is var way && way.HasEverAccessedEndOfWorld() && !way.CanAccessEndOfWorld();
}

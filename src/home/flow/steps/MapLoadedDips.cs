using System.Collections;

namespace HomeScreenFlow.Steps;

/// <summary>The offer that greets the player on the map. A wheel that waits to be spun goes first.</summary>
public class MapLoadedDips : CampaignStep
{
    public virtual IEnumerator DoStep(DIPSTriggerType triggerType, Action? dipsNotCanceled)
    {
        var wheel = Locator.Inst.GetRequiredService<IWheelV2DipsManager>();
        if (wheel.ShouldShowReturnAnnouncement())
            wheel.ShowReturnAnnouncement();
        else
            yield return FireUnlessLoginStreak(triggerType, dipsNotCanceled);
    }
}

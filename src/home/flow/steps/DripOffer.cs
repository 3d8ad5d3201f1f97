using System.Collections;

namespace HomeScreenFlow.Steps;

/// <summary>Announces the offer that pays a little every day.</summary>
public class DripOffer
{
    public virtual IEnumerator DoStep()
    {
        var offers = Locator.Inst.GetRequiredService<IDripOfferManager>();
        if (!offers.IsFeatureEnabled() || !offers.IsAfterCollectDateTime())
            yield break;
        if (offers.TryShowCurrentDripOfferAnnouncement() is { } announcement)
            yield return announcement;
        while (offers.IsAnnouncementPanelViewVisible())
            yield return null;
    }
}

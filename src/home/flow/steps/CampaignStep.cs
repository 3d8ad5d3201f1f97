using System.Collections;

namespace HomeScreenFlow.Steps;

/// <summary>A step that may bring up an offer.</summary>
public abstract class CampaignStep
{
    /// <summary>Waits until the offer has gone. Without one, or if the player refused it, nobody is told.</summary>
    protected static IEnumerator Fire(DIPSTriggerType triggerType, Action? notCanceled)
    {
        if (DIPSCfg.Inst?.Trigger(triggerType) is not { } offer)
            yield break;
        yield return offer.coroutine;
        if (!offer.userClickedCancel)
            notCanceled?.Invoke();
    }

    /// <summary>The daily reward brings offers of its own.</summary>
    protected static IEnumerator FireUnlessLoginStreak(DIPSTriggerType triggerType, Action? notCanceled)
    {
        if (!Locator.Inst.GetRequiredService<LoginStreakController>().IsViewLoaded())
            yield return Fire(triggerType, notCanceled);
    }
}

using System.Collections;

namespace HomeScreenFlow.Steps;

public class AfterLevelDips : CampaignStep
{
    public virtual IEnumerator DoStep(DIPSTriggerType triggerType, Action? dipsNotCanceled) => FireUnlessLoginStreak(triggerType, dipsNotCanceled);
}

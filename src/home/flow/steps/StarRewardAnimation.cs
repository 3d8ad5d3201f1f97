using System.Collections;

namespace HomeScreenFlow.Steps;

/// <summary>The stars that were just won fly to the button that counts them.</summary>
public class StarRewardAnimation
{
    public virtual IEnumerator DoStep()
    {
        var animation = StarRewardsHudButtonController.Inst.OrNull()?.PlayStarAnimation();
        while (animation is { IsDone: false })
            yield return null;
    }
}

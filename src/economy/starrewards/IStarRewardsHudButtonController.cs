/// <summary>The star chest for features that stand elsewhere.</summary>
public interface IStarRewardsHudButtonController
{
    CoroutineHandle? PlayStarAnimation();

    void ClaimPreReqRewardOrShowFtue(Action? onRewardSequenceHideStarted, Action? onRewardSequenceHideFinished, Action? onRewardSequenceShowFinished);

    void ClaimEventReward(Action? onRewardSequenceHideStarted, Action? onRewardSequenceHideFinished, Action? onRewardSequenceShowFinished);
}

public sealed class StarRewardsHudButtonControllerWrapper : IStarRewardsHudButtonController
{
    private static StarRewardsHudButtonController? Button => StarRewardsHudButtonController.Inst.OrNull();

    public CoroutineHandle? PlayStarAnimation() => Button == null ? CoroutineHandle.COMPLETEDCOROUTINE : Button.PlayStarAnimation();

    public void ClaimPreReqRewardOrShowFtue(Action? onRewardSequenceHideStarted, Action? onRewardSequenceHideFinished,
        Action? onRewardSequenceShowFinished) =>
        Button?.OnClickStarRewardsButton(onRewardSequenceHideStarted, onRewardSequenceHideFinished, onRewardSequenceShowFinished, true);

    public void ClaimEventReward(Action? onRewardSequenceHideStarted, Action? onRewardSequenceHideFinished, Action? onRewardSequenceShowFinished) =>
        Button?.OnClickStarRewardsButton(onRewardSequenceHideStarted, onRewardSequenceHideFinished, onRewardSequenceShowFinished, false);
}

/// <summary>Shows several rewards that were claimed together.</summary>
[CanUnloadPrefabInstance]
public class MultiRewardCollectionCelebrationView : BaseRewardCollectionCelebrationView
{
    public static MultiRewardCollectionCelebrationView? Inst;

    protected override string BackButtonContext => "RewardCollectionCelebrationView";

    public static void LoadAndCall(Action<MultiRewardCollectionCelebrationView?> action, bool callOnFailure, bool activityIndicator) =>
        LoadWhenFree(static () => Inst, action, callOnFailure, activityIndicator);

    protected override void PlayMusic() => Jukebox.InstNoCreate?.PlayMusic("Music_chestCollect", 0.25f);

    protected override void FireAnalyticEvent(string name) => UIAnalyticHelper.SendLegacyUIEvent("reward_celebration", name, transaction_id, source);

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Register(ref Inst, "Multiple instance of MultiRewardCollectionCelebrationView"))
            shouldShowConfetti = false;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (Inst == this)
            Inst = null;
    }
}

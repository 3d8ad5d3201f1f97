/// <summary>Shows several rewards that were claimed together.</summary>
[CanUnloadPrefabInstance]
public class MultiRewardCollectionCelebrationView : BaseRewardCollectionCelebrationView
{
    public static MultiRewardCollectionCelebrationView? Inst => Sole<MultiRewardCollectionCelebrationView>.Inst;

    /// <summary>
    /// Differs from the class name, so look for this text when tracing the back button.
    /// </summary>
    protected override string BackButtonContext => "RewardCollectionCelebrationView";

    public static void LoadAndCall(Action<MultiRewardCollectionCelebrationView?> action, bool callOnFailure, bool activityIndicator) =>
        Sole<MultiRewardCollectionCelebrationView>.UseInTurn(action, callOnFailure, activityIndicator);

    protected override void PlayMusic() => Jukebox.InstNoCreate?.PlayMusic("Music_chestCollect", 0.25f);

    /// <summary>
    /// Reads transaction_id and source at the moment of the call, so both have to be set before an
    /// event is fired.
    /// </summary>
    protected override void FireAnalyticEvent(string name) => UIAnalyticHelper.SendLegacyUIEvent("reward_celebration", name, transaction_id, source);

    protected override void OnCreated()
    {
        base.OnCreated();
        // Comes after the base setup, which runs whether or not the claim succeeds; only the
        // instance that wins the claim turns its confetti off.
        if (Sole<MultiRewardCollectionCelebrationView>.Claim(this))
            shouldShowConfetti = false;
    }
}

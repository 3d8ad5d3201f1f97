namespace GenericScrollableBackground;

/// <summary>The chest or gift that waits on a node, and stands there opened once it was fetched.</summary>
public sealed class RewardOnNode
{
    private readonly Animator? animator;
    private readonly string? rewardingState;
    private readonly string? rewardedState;

    /// <param name="holders">All places on the node; only the chosen one is left.</param>
    public RewardOnNode(GameObject prefab, Transform? holder, IEnumerable<Transform?> holders, string? rewardingState, string? rewardedState)
    {
        (this.rewardingState, this.rewardedState) = (rewardingState, rewardedState);
        foreach (var one in holders)
            if (one.Exists())
                one.GameObject.SetActive(one == holder);
        Object = EngineObject.Instantiate(prefab, holder);
        animator = Object.GetComponentInChildren<Animator>(true);
    }

    public GameObject Object { get; }

    /// <summary>Plays the opening, or shows at once that it is open.</summary>
    public void ShowRewarded(bool isRewarding)
    {
        var state = isRewarding ? rewardingState : rewardedState;
        if (!string.IsNullOrEmpty(state) && !ShowsRewarded)
            AnimatorHelper.PlayAnimation(animator, state, 0, 0, waitToEnableAnimator: true);
    }

    public bool ShowsRewarded => animator.Exists() && (Is(rewardedState) || Is(rewardingState));

    private bool Is(string? state) => !string.IsNullOrEmpty(state) && AnimatorHelper.IsAnimationStatePlaying(animator, state);
}

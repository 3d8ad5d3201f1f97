public interface IDripOfferListItemView
{
    bool IsAnimatorInitialized { get; }

    void PlayCollectAnimation(IDripOfferRewardsViewsView callbackView);

    void PlayCollectedIdleAnimation(IDripOfferRewardsViewsView callbackView);

    void PlayIdleAnimation();

    void PlayMiniMokuTravelerCelebrateAnimation();

    void PlayMissAnimation(IDripOfferRewardsViewsView callbackView);

    void PlayMissedIdleAnimation(IDripOfferRewardsViewsView callbackView);

    void SetAnimatorActivity(bool isActive);

    void SetBorderHighlightVisibility(bool isVis);

    void SetMiniMokuTravelerVisibility(bool isVis);

    void SetVisibility(bool isVis);

    void SetRewards(string rewardId, RewardMaterialSetting materialSetting, int rewardIndex, int rewardsCount);

    Transform? TryGetMiniMokuParentTransform();
}

public interface IDripOfferListItemView_ForController
{
    void SetDripOfferRewardsView(string rewardId, RewardMaterialSetting materialSetting);

    void SetListItemDividerVisibility(bool isVis);

    void SetPrizeNumberText(string text);
}

/// <summary>One day's prize. A small traveller waits on the next one.</summary>
public class DripOfferListItemView : Component, IDripOfferListItemView, IDripOfferListItemView_ForController
{
    public DripOfferRewardsView? dripOfferRewardsView;
    public Label? prizeNumberText;
    public GameObject? listItemDivider;
    public GameObject? borderHighlight;

    /// <summary>Its states call <see cref="OnPrizeCollectedAnimationFinished"/> and <see cref="OnMissedDayAnimationFinished"/> at their ends.</summary>
    public Animator? animator;
    public int cardAnimLayer;
    public string collectAnimName = "";
    public string collectedIdleAnimName = "";
    public string idleAnimName = "";
    public string missAnimName = "";
    public string missedIdleAnimName = "";

    [OptionalReference]
    public GameObject? miniMokuParent;

    [OptionalReference]
    public GameObject? miniMoku;
    public int miniMokuAnimLayer;
    public string miniMokuCelebrateAnimName = "";

    private DripOfferListItemController? _controller;
    private IDripOfferRewardsViewsView? callbackView;

    public bool IsAnimatorInitialized => animator is { IsActiveAndEnabled: true };

    public void PlayCollectAnimation(IDripOfferRewardsViewsView callbackView) => PlayFor(callbackView, collectAnimName);

    public void PlayCollectedIdleAnimation(IDripOfferRewardsViewsView callbackView) => PlayFor(callbackView, collectedIdleAnimName);

    public void PlayIdleAnimation() => Play(idleAnimName, cardAnimLayer);

    public void PlayMiniMokuTravelerCelebrateAnimation() => Play(miniMokuCelebrateAnimName, miniMokuAnimLayer);

    public void PlayMissAnimation(IDripOfferRewardsViewsView callbackView) => PlayFor(callbackView, missAnimName);

    public void PlayMissedIdleAnimation(IDripOfferRewardsViewsView callbackView) => PlayFor(callbackView, missedIdleAnimName);

    public void OnPrizeCollectedAnimationFinished() => callbackView?.OnPrizeCollectedAnimationFinished();

    public void OnMissedDayAnimationFinished() => callbackView?.OnMissedDayAnimationFinished();

    public void SetAnimatorActivity(bool isActive) => animator!.Enabled = isActive;

    public void SetBorderHighlightVisibility(bool isVis) => borderHighlight!.SetActive(isVis);

    public void SetMiniMokuTravelerVisibility(bool isVis)
    {
        miniMokuParent.OrNull()?.SetActive(isVis);
        miniMoku.OrNull()?.SetActive(isVis);
    }

    public void SetVisibility(bool isVis) => GameObject.SetActive(isVis);

    public void SetRewards(string rewardId, RewardMaterialSetting materialSetting, int rewardIndex, int rewardsCount) =>
        (_controller ??= new DripOfferListItemController(this, new TextWrapper())).SetRewards(rewardId, materialSetting, rewardIndex, rewardsCount);

    public Transform? TryGetMiniMokuParentTransform() => miniMokuParent.OrNull()?.Transform;

    public void SetDripOfferRewardsView(string rewardId, RewardMaterialSetting materialSetting) =>
        dripOfferRewardsView!.SetRewards(rewardId, materialSetting);

    public void SetListItemDividerVisibility(bool isVis) => listItemDivider!.SetActive(isVis);

    public void SetPrizeNumberText(string text) => prizeNumberText!.Text = text;

    private void PlayFor(IDripOfferRewardsViewsView view, string state)
    {
        callbackView = view;
        Play(state, cardAnimLayer);
    }

    private void Play(string state, int layer) => AnimatorHelper.PlayAnimation(animator, state, layer, waitToEnableAnimator: true);
}

public interface IDripOfferListItemController
{
    void SetRewards(string rewardId, RewardMaterialSetting materialSetting, int rewardIndex, int rewardsCount);
}

public sealed class DripOfferListItemController(IDripOfferListItemView_ForController view, ITextWrapper textWrapper) : IDripOfferListItemController
{
    public void SetRewards(string rewardId, RewardMaterialSetting materialSetting, int rewardIndex, int rewardsCount)
    {
        view.SetDripOfferRewardsView(rewardId, materialSetting);
        view.SetPrizeNumberText(textWrapper.TranslateIfContains("drip_prize_number", [$"{rewardIndex + 1}"]));
        view.SetListItemDividerVisibility(rewardIndex < rewardsCount - 1);
    }
}

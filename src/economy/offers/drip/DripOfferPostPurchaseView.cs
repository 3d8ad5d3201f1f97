public interface IDripOfferPostPurchaseView
{
    void Init(IDripOfferAnnouncementPanelView announcementPanelView, IDripOffer dripOffer);

    void OnAirplaneCollectAnimationFinished();

    void OnAirplaneExitPathAnimationFinished();

    void OnAirplaneStartPathAnimationFinished();

    void OnPrizeRewardCelebrationHideStarted();

    void OnPrizeRewardCelebrationHideFinished();

    void OnPrizeRewardCelebrationShowStarted();

    void UpdateVisuals();
}

public interface IDripOfferPostPurchaseView_ForController : IDripOfferRewardsViewsView_ForController
{
    int MissedDaysBoxesCount { get; }

    bool IsAirplaneAnimatorInitialized { get; }

    bool IsAirplaneIdle { get; }

    void SetMissedDayBoxVisibility(int index, bool isVis);

    void PlayAirplaneIdleAnimation();

    void PlayAirplaneStartPathAnimation();

    void PlayMissedDayBoxMarkAnimation(int index);

    void PlayMissedDayBoxMarkedIdleAnimation(int index);

    void SetAirplaneAnimatorGlobalPositionX(float x);

    void SetAirplaneAnimatorLocalPositionX(float x);

    void SetAirplaneVisibility(bool isVis);

    void SetPrizesLeftText(string text);

    void SetTimerText(string text);
}

/// <summary>The prizes of a bought offer: an airplane comes for each, and days that were missed are crossed off.</summary>
public class DripOfferPostPurchaseView : DripOfferRewardsViewsView, IDripOfferPostPurchaseView, IDripOfferPostPurchaseView_ForController
{
    public Label? timerText;
    public Label? prizesLeftText;

    /// <summary>One for each day that may be missed.</summary>
    public DripOfferMissedDaysBoxListItem[] allowedMissedDaysBoxes = [];
    public GameObject? airplane;

    /// <summary>Its states leave alone where its own object stands.</summary>
    public Animator? airplaneAnimator;
    public string airplaneIdleAnimName = "";
    public string airplaneStartPathAnimName = "";

    private DripOfferPostPurchaseController? controller;

    public int MissedDaysBoxesCount => allowedMissedDaysBoxes.Length;

    public bool IsAirplaneAnimatorInitialized => airplaneAnimator is { IsActiveAndEnabled: true };

    public bool IsAirplaneIdle => AnimatorHelper.IsAnimationStatePlaying(airplaneAnimator, airplaneIdleAnimName);

    protected override DripOfferRewardsViewsController BaseController => Controller;

    private DripOfferPostPurchaseController Controller => controller ??= new DripOfferPostPurchaseController(Locator.Inst.GetRequiredService<IDripOfferManager>(),
        this, Locator.Inst.GetRequiredService<ITextWrapper>(), Locator.Inst.GetRequiredService<ITimerTextUtils>(),
        airplaneAnimator!.Transform.LocalPosition.x);

    public void Init(IDripOfferAnnouncementPanelView announcementPanelView, IDripOffer dripOffer)
    {
        airplaneAnimator!.GetComponent<DripOfferAirplaneAnimationCallbackHandler>()!.Init(this);
        ShowPrizes(dripOffer);
        Controller.Init(announcementPanelView);
    }

    /// <summary>Called each second by the template.</summary>
    public void OnHeartBeat() => Controller.OnHeartBeat();

    public override void OnMissedDayAnimationFinished() => Controller.OnMissedDayAnimationFinished();

    public override void OnPrizeCollectedAnimationFinished() => Controller.OnPrizeCollectedAnimationFinished();

    public void OnAirplaneCollectAnimationFinished() => Controller.OnAirplaneCollectAnimationFinished();

    public void OnAirplaneExitPathAnimationFinished() => Controller.OnAirplaneExitPathAnimationFinished();

    public void OnAirplaneStartPathAnimationFinished() => Controller.OnAirplaneStartPathAnimationFinished();

    public void OnPrizeRewardCelebrationHideStarted() => Controller.OnPrizeRewardCelebrationHideStarted();

    public void OnPrizeRewardCelebrationHideFinished() => Controller.OnPrizeRewardCelebrationHideFinished();

    public void OnPrizeRewardCelebrationShowStarted() => Controller.OnPrizeRewardCelebrationShowStarted();

    public void UpdateVisuals() => Controller.UpdateVisuals();

    public void SetMissedDayBoxVisibility(int index, bool isVis) => allowedMissedDaysBoxes[index].SetVisibility(isVis);

    public void PlayAirplaneIdleAnimation() => PlayAirplane(airplaneIdleAnimName, nameof(airplaneIdleAnimName));

    public void PlayAirplaneStartPathAnimation() => PlayAirplane(airplaneStartPathAnimName, nameof(airplaneStartPathAnimName));

    public void PlayMissedDayBoxMarkAnimation(int index) => allowedMissedDaysBoxes[index].PlayMarkAnimation(this);

    public void PlayMissedDayBoxMarkedIdleAnimation(int index) => allowedMissedDaysBoxes[index].PlayMarkedIdleAnimation(this);

    public void SetAirplaneAnimatorGlobalPositionX(float x)
    {
        var plane = airplaneAnimator!.Transform;
        plane.Position = plane.Position with { x = x };
    }

    public void SetAirplaneAnimatorLocalPositionX(float x)
    {
        var plane = airplaneAnimator!.Transform;
        plane.LocalPosition = plane.LocalPosition with { x = x };
    }

    public void SetAirplaneVisibility(bool isVis)
    {
        airplaneAnimator!.GameObject.SetActive(isVis);
        airplane!.SetActive(isVis);
    }

    public void SetPrizesLeftText(string text) => prizesLeftText!.Text = text;

    public void SetTimerText(string text) => timerText!.Text = text;

    private void PlayAirplane(string state, string field)
    {
        if (string.IsNullOrWhiteSpace(state))
            HOKU.Error($"{field} IsNullOrWhiteSpace", HOKU.Topic.DRIP_OFFER);
        else
            AnimatorHelper.PlayAnimation(airplaneAnimator, state, 0);
    }
}

public interface IDripOfferMissedDaysBoxListItem
{
    void PlayMarkAnimation(IDripOfferRewardsViewsView callbackView);

    void PlayMarkedIdleAnimation(IDripOfferRewardsViewsView callbackView);

    void SetVisibility(bool isVis);
}

/// <summary>A day that may be missed; it gets its mark when it was.</summary>
public class DripOfferMissedDaysBoxListItem : Component, IDripOfferMissedDaysBoxListItem
{
    /// <summary>Its mark calls <see cref="OnMissedDayAnimationFinished"/> at its end.</summary>
    public Animator? animator;
    public string markAnimName = "";
    public string markedIdleAnimName = "";

    private IDripOfferRewardsViewsView? callbackView;

    public void PlayMarkAnimation(IDripOfferRewardsViewsView callbackView) => Play(callbackView, markAnimName);

    public void PlayMarkedIdleAnimation(IDripOfferRewardsViewsView callbackView) => Play(callbackView, markedIdleAnimName);

    public void SetVisibility(bool isVis) => GameObject.SetActive(isVis);

    public void OnMissedDayAnimationFinished() => callbackView?.OnMissedDayAnimationFinished();

    private void Play(IDripOfferRewardsViewsView view, string state)
    {
        callbackView = view;
        AnimatorHelper.PlayAnimation(animator, state, waitToEnableAnimator: true);
    }
}

public interface IDripOfferAirplaneAnimationCallbackHandler
{
    void Init(IDripOfferPostPurchaseView dripOfferPostPurchaseView);
}

/// <summary>Stands on the airplane: its animation calls it.</summary>
public class DripOfferAirplaneAnimationCallbackHandler : Component, IDripOfferAirplaneAnimationCallbackHandler
{
    private IDripOfferPostPurchaseView? dripOfferPostPurchaseView;

    public void Init(IDripOfferPostPurchaseView dripOfferPostPurchaseView) => this.dripOfferPostPurchaseView = dripOfferPostPurchaseView;

    public void OnAirplaneCollectAnimationFinished() => dripOfferPostPurchaseView?.OnAirplaneCollectAnimationFinished();

    public void OnAirplaneExitPathAnimationFinished() => dripOfferPostPurchaseView?.OnAirplaneExitPathAnimationFinished();

    public void OnAirplaneStartPathAnimationFinished() => dripOfferPostPurchaseView?.OnAirplaneStartPathAnimationFinished();
}

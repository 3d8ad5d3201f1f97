/// <summary>The panel as its controller moves it. Nodes are counted from 0 in the order of <c>nodeViews</c>, wherever they stand.</summary>
public interface IEndlessOfferAnnouncementPanelView_ForController : IEndlessOfferAnnouncementPanelView
{
    int FullyVisibleOffersCount { get; }

    /// <summary>
    /// Time for one whole place; the old first node then takes half as long again to leave, so a
    /// slide lasts about one and a half times this.
    /// </summary>
    float NodeMovementDurationSeconds { get; }

    int NodeViewsCount { get; }

    float GetNodeViewPositionX(int nodeViewIndex);

    void InitNodeButtonView(int nodeViewIndex, IEndlessOffer endlessOffer, IEndlessOfferAnnouncementPanelView announcementPanelView);

    /// <summary>
    /// Takes a change and not a target, so the nodes keep their distances from each other.
    /// </summary>
    void MoveAllNodeViewsLocalPositionX(float deltaX);

    void MoveNodeViewLocalPositionX(int nodeViewIndex, float deltaX);

    void PlayCharacterIdleAnimation();

    void PlayCharacterPulleyAnimation();

    void SetButtonVisibility(int nodeViewIndex, bool isVis);

    /// <summary>
    /// Also makes the button visible, unlike SetButtonVisibility, which leaves its enabled state to
    /// the caller.
    /// </summary>
    void SetButtonEnabledIfUnlocked(int nodeViewIndex);

    /// <summary>
    /// Shows the button along with the new lock state. Taking the lock away does not enable the
    /// button, so SetButtonEnabledIfUnlocked comes after it.
    /// </summary>
    void SetButtonLockVisibility(int nodeViewIndex, bool isVis);

    void SetButtonsInteractable(bool isInteractable);

    /// <summary>
    /// The controller passes false when the reward celebration starts and true when it begins to
    /// hide.
    /// </summary>
    void SetDisableInRewardClaimVisibility(bool isVis);

    void SetGoldenNodeMessageText(string context, string distance);

    void SetNodeBackground(int nodeViewIndex, bool isGolden, bool isTall);

    void SetNodeButtonOfferInfo(int nodeViewIndex, string specialOfferGroupId, string rewardId);

    void SetNodeRewards(int nodeViewIndex, List<IRewardItem> rewardItems, string endlessOfferId, bool isTall, bool isFxVis);

    void SetNodeRewardsFxVisibility(int nodeViewIndex, bool isVis);

    /// <summary>
    /// Called for the nodes in array order on each show, and for the refilled node after a slide,
    /// so the sibling order follows the strip from left to right.
    /// </summary>
    void SetNodeViewAsLastSibling(int nodeViewIndex);

    /// <summary>
    /// Takes a target and not a change; the controller uses it to reset the strip and to bring a
    /// freed node round to the right end.
    /// </summary>
    void SetNodeViewLocalPositionX(int nodeViewIndex, float x);

    void SetTimerText(string text);
}

/// <summary>What the character's animation tells.</summary>
public interface IEndlessOfferAnnouncementPanelView_ForCharacterAnimationCallbackHandler
{
    /// <summary>
    /// Starts the slide. It comes from the animation and not from the call that plays it, so the
    /// animation decides when the strip begins to move.
    /// </summary>
    void OnCharacterStartsTurningPulley();
}

/// <summary>A rope with parcels: the first can be taken, and when it has gone, somebody winds the next one in.</summary>
public class EndlessOfferAnnouncementPanelView : AnnouncementPanel, IEndlessOfferAnnouncementPanelView_ForController,
    IEndlessOfferAnnouncementPanelView_ForCharacterAnimationCallbackHandler
{
    [OptionalReference]
    public Image? backgroundImage;

    /// <summary>So many nodes have room on the panel; the others wait beside it.</summary>
    public int fullyVisibleOffersCount;
    public Animator? characterAnimator;
    public EndlessOfferCharacterAnimationCallbackHandler? characterAnimationCallbackHandler;
    public string characterIdleAnimName = "";
    /// <summary>
    /// The slide is started only by this animation's callback, so with a blank name here the next
    /// parcel would stay locked.
    /// </summary>
    public string characterPulleyAnimName = "";
    public GameObject[] disableInRewardClaim = [];
    public BetterButton? exitButton;
    public Label? goldenNodeContextText;
    public Label? goldenNodeDistanceText;
    public float nodeMovementDurationSeconds;
    /// <summary>
    /// Has to run from left to right as the nodes are placed, because each show takes element 0 as
    /// the first parcel and puts the others after it in this order.
    /// </summary>
    public EndlessOfferAnnouncementNodeView[] nodeViews = [];
    public Label? timerText;

    private EndlessOfferAnnouncementPanelController? controller;

    public override IAnnouncementPanelController PanelController => Controller;

    /// <summary>
    /// Exists is asked first, so that the game object of a destroyed view isn't touched.
    /// </summary>
    public bool IsVisible => this.Exists() && GameObject.ActiveInHierarchy;

    public int FullyVisibleOffersCount => fullyVisibleOffersCount;

    public float NodeMovementDurationSeconds => nodeMovementDurationSeconds;

    public int NodeViewsCount => nodeViews.Length;

    /// <summary>
    /// Built on first use, by whichever call comes first, and the same one that PanelController
    /// hands out.
    /// </summary>
    private EndlessOfferAnnouncementPanelController Controller => controller ??= MakeController();

    /// <summary>Called each second by the template.</summary>
    public void OnHeartBeat() => Controller.OnHeartBeat();

    /// <summary>
    /// Goes through the controller, so that the hide event is sent as well.
    /// </summary>
    public void Hide() => Controller.Hide();

    public void OnCharacterStartsTurningPulley() => Controller.OnCharacterStartsTurningPulley();

    /// <summary>
    /// Comes last of the three celebration calls and starts the pulley animation that brings the
    /// next parcel.
    /// </summary>
    public void OnPrizeRewardCelebrationHideFinished() => Controller.OnPrizeRewardCelebrationHideFinished();

    public void OnPrizeRewardCelebrationHideStarted() => Controller.OnPrizeRewardCelebrationHideStarted();

    public void OnPrizeRewardCelebrationShowStarted() => Controller.OnPrizeRewardCelebrationShowStarted();

    public void PurchaseFailedOrTimedOut(PurchaseHandle? purchase) => Controller.PurchaseFailedOrTimedOut(purchase);

    public void SetExitButtonVisibility(bool isVis) => exitButton!.GameObject.SetActive(isVis);

    public float GetNodeViewPositionX(int nodeViewIndex) => nodeViews[nodeViewIndex].Transform.LocalPosition.x;

    public void InitNodeButtonView(int nodeViewIndex, IEndlessOffer endlessOffer, IEndlessOfferAnnouncementPanelView announcementPanelView) =>
        nodeViews[nodeViewIndex].InitNodeButtonView(endlessOffer, announcementPanelView);

    /// <summary>
    /// Moves the nodes beside the panel too, so the next one comes into sight as the first goes
    /// out.
    /// </summary>
    public void MoveAllNodeViewsLocalPositionX(float deltaX)
    {
        for (var node = 0; node < nodeViews.Length; node++)
            MoveNodeViewLocalPositionX(node, deltaX);
    }

    /// <summary>
    /// Starts from where the node stands now, so repeated steps add up: 100 with -25 gives 75, then
    /// 50.
    /// </summary>
    public void MoveNodeViewLocalPositionX(int nodeViewIndex, float deltaX) =>
        SetNodeViewLocalPositionX(nodeViewIndex, GetNodeViewPositionX(nodeViewIndex) + deltaX);

    public void PlayCharacterIdleAnimation() => PlayCharacterAnimation(characterIdleAnimName, nameof(characterIdleAnimName));

    public void PlayCharacterPulleyAnimation() => PlayCharacterAnimation(characterPulleyAnimName, nameof(characterPulleyAnimName));

    public void SetButtonVisibility(int nodeViewIndex, bool isVis) => nodeViews[nodeViewIndex].SetButtonVisibility(isVis);

    public void SetButtonEnabledIfUnlocked(int nodeViewIndex) => nodeViews[nodeViewIndex].SetButtonEnabledIfUnlocked();

    public void SetButtonLockVisibility(int nodeViewIndex, bool isVis) => nodeViews[nodeViewIndex].SetButtonLockVisibility(isVis);

    public void SetButtonsInteractable(bool isInteractable)
    {
        exitButton!.Interactable = isInteractable;
        Array.ForEach(nodeViews, static node => node.SetButtonEnabledIfUnlocked());
    }

    public void SetDisableInRewardClaimVisibility(bool isVis) => Array.ForEach(disableInRewardClaim, part => part.SetActive(isVis));

    public void SetGoldenNodeMessageText(string context, string distance) =>
        (goldenNodeContextText!.Text, goldenNodeDistanceText!.Text) = (context, distance);

    public void SetNodeBackground(int nodeViewIndex, bool isGolden, bool isTall) => nodeViews[nodeViewIndex].SetBackground(isGolden, isTall);

    public void SetNodeButtonOfferInfo(int nodeViewIndex, string specialOfferGroupId, string rewardId) =>
        nodeViews[nodeViewIndex].SetOfferInfo(specialOfferGroupId, rewardId);

    public void SetNodeRewards(int nodeViewIndex, List<IRewardItem> rewardItems, string endlessOfferId, bool isTall, bool isFxVis) =>
        nodeViews[nodeViewIndex].SetRewards(rewardItems, endlessOfferId, isTall, isFxVis);

    public void SetNodeRewardsFxVisibility(int nodeViewIndex, bool isVis) => nodeViews[nodeViewIndex].SetRewardParticlesVisibility(isVis);

    public void SetNodeViewAsLastSibling(int nodeViewIndex) => nodeViews[nodeViewIndex].Transform.SetAsLastSibling();

    public void SetNodeViewLocalPositionX(int nodeViewIndex, float x)
    {
        var node = nodeViews[nodeViewIndex].Transform;
        // The position is a struct behind a property, so a changed copy is written back whole,
        // with y and z as they were.
        node.LocalPosition = node.LocalPosition with { x = x };
    }

    public void SetTimerText(string text) => timerText!.Text = text;

    private EndlessOfferAnnouncementPanelController MakeController()
    {
        // Connects the animation to this panel, so the handler has to be assigned before the
        // controller is first used.
        characterAnimationCallbackHandler!.Init(this);
        // Has to come before the constructor below, which is handed requiredImagesToShow.
        SetImagesRequiredToShowAnnouncement();
        return new EndlessOfferAnnouncementPanelController(this, requiredImagesToShow, Get<IGenericDialogManager>(), Root,
            new AnnouncementPanelAnalytics(), Get<IEndlessOfferManager>(), Get<IHardwareEventUtils>(), Get<IRewardCfgDB>(), Get<ITextWrapper>(),
            Get<ITimerTextUtils>(), Get<IUpdateMgrService>());
    }

    /// <summary>
    /// Throws when the service isn't registered, so a missing one shows up when the controller is
    /// built.
    /// </summary>
    private static T Get<T>() where T : class => Locator.Inst.GetRequiredService<T>();

    /// <summary>
    /// The state is what gets played; field is only a name for the log, so that it tells which
    /// setting of the panel is blank.
    /// </summary>
    private void PlayCharacterAnimation(string state, string field)
    {
        if (string.IsNullOrWhiteSpace(state))
            HOKU.Error($"{field} IsNullOrWhiteSpace", HOKU.Topic.ENDLESS_OFFER);
        else
            AnimatorHelper.PlayAnimation(characterAnimator, state);
    }
}

public interface IEndlessOfferCharacterAnimationCallbackHandler
{
    void Init(IEndlessOfferAnnouncementPanelView_ForCharacterAnimationCallbackHandler view);
}

/// <summary>Stands on the character: its animation calls it.</summary>
public class EndlessOfferCharacterAnimationCallbackHandler : Component, IEndlessOfferCharacterAnimationCallbackHandler
{
    /// <summary>
    /// Null until the panel builds its controller; an animation event before that is passed over
    /// without an error.
    /// </summary>
    private IEndlessOfferAnnouncementPanelView_ForCharacterAnimationCallbackHandler? view;

    public void Init(IEndlessOfferAnnouncementPanelView_ForCharacterAnimationCallbackHandler view) => this.view = view;

    public void OnCharacterStartsTurningPulley() => view?.OnCharacterStartsTurningPulley();
}

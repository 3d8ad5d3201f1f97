/*
 * Draws one prize of the strip and, for sanctuary decorations, an info bubble that explains it.
 * The strip creates the view and asks for its Controller, which is made on demand and then given
 * the prize through Init. Clicks go from the view to the controller, which decides and calls back
 * into the view to play animations. Whether the bubble has been seen is kept in the sync service,
 * so the nodes of an event share that flag.
 */
using System.Collections;
using System.Globalization;

public interface IDozodUVezProgressionNodeController
{
    void Init(IRewardItem? rewardItem, RewardMaterialSetting materialSetting, int streakAmountRequired);

    void PlayRewardCollectAnim();

    void PlayRewardCollectedAnim();

    void PlayRewardCollectIdleAnim();

    void OnNodeClicked();
}

public interface IDozodUVezProgressionNodeView : IMonobehaviorView
{
    void SetStreakNodeText(string text);

    void SetNodeSingleRewardView(IRewardItem rewardItem, RewardMaterialSetting materialSetting);

    void SetInfoBubbleSingleRewardView(IRewardItem rewardItem);

    void PlayAnimation(string state);

    void PlayInfoBubbleAnimation(string state);

    void ToggleNodeBackgroundVisibility(bool isVisible);

    bool IsInfoBubbleShowing();

    DozodUVezProgressionNodeController Controller { get; }

    SingleRewardView? InfoBubbleSingleRewardView { get; }
}

/// <summary>One prize on the way, with the wins in a row that it asks for.</summary>
public class DozodUVezProgressionNodeView : MonobehaviorView, IDozodUVezProgressionNodeView
{
    public Label? streakNodeText;
    public SingleRewardView? singleRewardView;

    [OptionalReference]
    public SingleRewardView? infoBubbleSingleRewardView;
    public Animator? anim;

    [OptionalReference]
    public Animator? infoBubbleAnimator;

    [OptionalReference]
    public GameObject? nodeDecoBackgroundRoot;

    private DozodUVezProgressionNodeController? controller;

    /// <summary>
    /// Registers on demand because the strip calls Init right after instantiating the node, without
    /// waiting for the view to register by itself.
    /// </summary>
    public DozodUVezProgressionNodeController Controller
    {
        get
        {
            RegisterControllerSafelyOnce();
            return controller!;
        }
    }

    public SingleRewardView? InfoBubbleSingleRewardView => infoBubbleSingleRewardView;

    public void SetStreakNodeText(string text) => streakNodeText.OrNull()?.Text = text;

    public void SetNodeSingleRewardView(IRewardItem rewardItem, RewardMaterialSetting materialSetting) =>
        singleRewardView.OrNull()?.SetReward(rewardItem, materialSetting);

    public void SetInfoBubbleSingleRewardView(IRewardItem rewardItem) =>
        infoBubbleSingleRewardView.OrNull()?.SetReward(rewardItem, RewardMaterialSetting.Normal);

    public void PlayAnimation(string state) => AnimatorHelper.PlayAnimation(anim, state);

    public void PlayInfoBubbleAnimation(string state) => AnimatorHelper.PlayAnimation(infoBubbleAnimator, state);

    public void ToggleNodeBackgroundVisibility(bool isVisible) => nodeDecoBackgroundRoot.OrNull()?.SetActive(isVisible);

    /// <summary>
    /// The Hide state does not count, so a click while the bubble is closing opens it again.
    /// </summary>
    public bool IsInfoBubbleShowing() =>
        AnimatorHelper.IsAnimationStatePlaying(infoBubbleAnimator, "Show") || AnimatorHelper.IsAnimationStatePlaying(infoBubbleAnimator, "Idle");

    public void OnNodeClicked() => Controller.OnNodeClicked();

    protected override void RegisterController()
    {
        // The view has no injected services, so it fetches them here from their global access
        // points.
        controller = new DozodUVezProgressionNodeController(DozodUVezEventSyncService.Inst, UpdateMgr.Inst, Services.Of<ICustomLogger>());
        controller.RegisterView(this);
    }
}

public sealed class DozodUVezProgressionNodeController(IDozodUVezEventSyncService syncService, IUpdateMgrService updateMgr, ICustomLogger logger)
    : MonobehaviorViewController<IDozodUVezProgressionNodeView>, IDozodUVezProgressionNodeController
{
    /// <summary>
    /// Passed when a collected prize is redrawn dimmed, to leave the required streak on the label
    /// as it was.
    /// </summary>
    public const int IGNORE_SET_STREAK_TEXT = -1;

    private const float INFO_BUBBLE_SHOW_DURATION = 1.5f;

    /// <summary>
    /// Stays null until Init gets a prize, and IsDecoration is then false, so clicks on an empty
    /// node do nothing.
    /// </summary>
    private IRewardItem? _rewardItem;

    private bool IsDecoration => _rewardItem?.GetRewardType() == RewardType.ANIMAL_SANCTUARY_DECO;

    public void Init(IRewardItem? rewardItem, RewardMaterialSetting materialSetting, int streakAmountRequired)
    {
        // Logged and skipped, so the node keeps whatever it showed before.
        if (rewardItem == null)
        {
            logger.ErrorLog("DozodUVezProgressionNodeController.Init() - rewardItem is null", null);
            return;
        }
        // Stored before IsDecoration is asked below, since that reads this field.
        _rewardItem = rewardItem;
        if (streakAmountRequired != IGNORE_SET_STREAK_TEXT)
            _view!.SetStreakNodeText(streakAmountRequired.ToString(CultureInfo.InvariantCulture));
        _view!.SetNodeSingleRewardView(rewardItem, materialSetting);
        // Only decorations have a bubble and a background to set up.
        if (!IsDecoration)
            return;
        _view.SetInfoBubbleSingleRewardView(rewardItem);
        // The background belongs to a prize still to be won: Normal shows it, and the Dimmed
        // redraw of a collected prize hides it.
        _view.ToggleNodeBackgroundVisibility(materialSetting == RewardMaterialSetting.Normal);
    }

    public void PlayRewardCollectAnim() => _view!.PlayAnimation("hammer_reward_collect");

    public void PlayRewardCollectIdleAnim() => _view!.PlayAnimation("hammer_reward_collect_idle");

    public void PlayRewardCollectedAnim()
    {
        _view!.PlayAnimation("hammer_reward_collected");
        if (IsDecoration)
            _view.ToggleNodeBackgroundVisibility(false);
    }

    public void OnNodeClicked()
    {
        // A click while the bubble shows is ignored, so its Show animation does not restart
        // halfway.
        if (IsDecoration && !_view!.IsInfoBubbleShowing())
            ShowInfoBubble();
    }

    protected override void ViewRegistered()
    {
        // The bubble is an optional reference, so a node without one never subscribes. Waiting for
        // the decoration to finish loading avoids opening a bubble with nothing in it.
        if (_view!.InfoBubbleSingleRewardView is { } bubble && bubble.Exists())
            bubble.OnSanctuaryDecoInitFinished += ShowFirstInfoBubble;
    }

    protected override void ViewDestroyed()
    {
        if (_view!.InfoBubbleSingleRewardView is { } bubble && bubble.Exists())
            bubble.OnSanctuaryDecoInitFinished -= ShowFirstInfoBubble;
    }

    /// <summary>One shows by itself in each event.</summary>
    private void ShowFirstInfoBubble()
    {
        // The first decoration to finish sets the flag, and the others then stay closed until
        // clicked.
        if (!syncService.GetSeenInfoBubble)
            ShowInfoBubble();
    }

    private void ShowInfoBubble()
    {
        updateMgr.StartSequence(DoShowInfoBubble());
        // Set for clicks too, so a bubble the player opened himself also uses up the automatic
        // one.
        syncService.SetSeenInfoBubble(true);
    }

    /// <summary>
    /// The sequence resumes after the wait to close the bubble, so the player need not do so.
    /// </summary>
    private IEnumerator DoShowInfoBubble()
    {
        _view!.PlayInfoBubbleAnimation("Show");
        yield return INFO_BUBBLE_SHOW_DURATION;
        _view.PlayInfoBubbleAnimation("Hide");
    }
}

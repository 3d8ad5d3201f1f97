public interface IEventHubStarBonusQuestListItemView : IMonobehaviorView
{
    event Action<IStarRewardCfg>? OnViewInit;

    event Action? CollectButtonClicked;

    EventHubQuestInfoBubbleView? BubbleView { get; }

    Vector3 GetChestPosition { get; }

    void PlayAnimation(string state);

    void SetChestVisuals(GiftBoxRewardVisualData visualData);

    void SetProgressMeter(int current, int target);

    void SetBubbleButtonActive(bool active);
}

/// <summary>The star chest among the quests: how many stars it still wants.</summary>
public class EventHubStarBonusQuestListItemView : MonobehaviorView, IEventHubStarBonusQuestListItemView
{
    public Animator? Animator;
    public Image? ChestImage;
    public ProgressMeterController? ProgressMeter;
    public EventHubQuestInfoBubbleView? BubbleView;
    public GameObject? BubbleButton;

    public event Action<IStarRewardCfg>? OnViewInit;

    public event Action? CollectButtonClicked;

    EventHubQuestInfoBubbleView? IEventHubStarBonusQuestListItemView.BubbleView => BubbleView;

    public Vector3 GetChestPosition => (ChestImage.OrNull()?.Transform ?? Transform).Position;

    public void Init(IStarRewardCfg reward) => OnViewInit?.Invoke(reward);

    public void OnCollectButtonClicked() => CollectButtonClicked?.Invoke();

    public void PlayAnimation(string state) => AnimatorHelper.PlayAnimation(Animator, state, 0);

    public void SetChestVisuals(GiftBoxRewardVisualData visualData)
    {
        if (!visualData.IsValid())
            HOKU.Error("Invalid visual data for EventHubStarBonusQuestListItemView.SetChestVisuals", HOKU.Topic.EVENT_HUB);
        else if (ChestImage.Exists())
            (ChestImage.Sprite, ChestImage.Material) = (visualData.sprite, visualData.material);
    }

    public void SetProgressMeter(int current, int target) => ProgressMeter.OrNull()?.AnimateProgressBar(current, target, 0, true, true);

    public void SetBubbleButtonActive(bool active) => BubbleButton.OrNull()?.SetActive(active);

    protected override void RegisterController() => new EventHubStarBonusQuestListItemController(GiftBoxDBCfg.Inst, GiftBoxRewardData.Inst,
        StarBonusStatsSyncData.Inst, new StarRewardsHudButtonControllerWrapper(), Services.Of<IStarBonusBashProgressScreenMessenger>(),
        Services.Of<IGameStateMachine>()).RegisterView(this);
}

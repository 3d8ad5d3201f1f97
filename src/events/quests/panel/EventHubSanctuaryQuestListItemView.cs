using System.Collections;
using System.Globalization;

public interface IEventHubSanctuaryQuestListItemView : IEventHubQuestListItemView
{
    void InitSanctuaryInventory(GoalRewardData.RewardType rewardType);

    void ShowSanctuaryInventoryBeforeReward(Action? done);

    void ShowSanctuaryInventoryAfterReward(Action? done);

    void FlySanctuaryRewardFx(Action? done);

    void HideSanctuaryInventory();
}

/// <summary>A quest that pays something for the animals; while it pays, one sees what there is of it.</summary>
public class EventHubSanctuaryQuestListItemView : EventHubQuestListItemView, IEventHubSanctuaryQuestListItemView
{
    public EventHubSanctuaryQuestInventoryView sanctuaryInventory = null!;

    public void InitSanctuaryInventory(GoalRewardData.RewardType rewardType) => sanctuaryInventory.Init(rewardType);

    public void ShowSanctuaryInventoryBeforeReward(Action? done) => sanctuaryInventory.Show(done, false);

    public void ShowSanctuaryInventoryAfterReward(Action? done) => sanctuaryInventory.Show(done, true);

    public void FlySanctuaryRewardFx(Action? done) => sanctuaryInventory.FlySanctuaryRewardFx(rewardImg!.Transform, done);

    public void HideSanctuaryInventory() => sanctuaryInventory.Hide();

    protected override EventHubQuestListItemController MakeController() => new EventHubSanctuaryQuestListItemController(
        EventHubQuestCfgDb.Inst ?? new EventHubQuestCfgDb(), UpdateMgr.Inst, Services.Of<IGameStateMachine>(), CQV2Manager.Inst,
        Services.Of<IQuestDisplaySnapshotManager>(), new EventHubQuestListItemStateController(), new TextWrapper());
}

/// <summary>What the player has for the animals, and the reward on its way there.</summary>
public class EventHubSanctuaryQuestInventoryView : Component
{
    private const float ShowTime = 1;
    private const float FlyTime = 1;

    public GameObject inventoryObj = null!;
    public Image flyImage = null!;
    public Label? pawsCount;
    public Label? kibbleCount;
    public Label? cratesCount;
    public Image pawsImage = null!;
    public Image kibbleImage = null!;
    public Image cratesImage = null!;

    private GoalRewardData.RewardType _rewardType;

    public void Init(GoalRewardData.RewardType rewardType) => _rewardType = rewardType;

    public void Show(Action? done, bool afterRewardsCollected)
    {
        SetInventoryCount(afterRewardsCollected);
        inventoryObj.SetActive(true);
        UpdateMgr.Inst.StartSequence(GameObject, DoShow(done));
    }

    public void Hide()
    {
        flyImage.GameObject.SetActive(false);
        inventoryObj.SetActive(false);
    }

    public void FlySanctuaryRewardFx(Transform start, Action? done)
    {
        var target = _rewardType switch
        {
            GoalRewardData.RewardType.CRATES => cratesImage,
            GoalRewardData.RewardType.PAWS => pawsImage,
            _ => kibbleImage,
        };
        flyImage.Sprite = target.Sprite;
        inventoryObj.SetActive(true);
        flyImage.GameObject.SetActive(true);
        flyImage.Transform.Position = start.Position;
        UpdateMgr.Inst.StartSequence(GameObject, DoFly(target.Transform, done));
    }

    /// <summary>Who closes the window has no next quest to see.</summary>
    private static RunAfterCurrentCoroutine Then(Action? done) => new(reason =>
    {
        if (reason is not UpdateManagerShutdownException)
            done?.Invoke();
    });

    private static IEnumerator DoShow(Action? done)
    {
        yield return Then(done);
        yield return ShowTime;
    }

    private IEnumerator DoFly(Transform target, Action? done)
    {
        yield return Then(done);
        Tween.MoveTo(flyImage.Transform, target, FlyTime).With("sineIn");
        yield return FlyTime;
        flyImage.GameObject.SetActive(false);
    }

    private void SetInventoryCount(bool afterRewardsCollected)
    {
        var sanctuary = Services.Of<IAnimalSanctuaryManager>();
        var (paws, kibbles, crates) = (sanctuary.GetInventory("paws"), sanctuary.GetInventory("kibbles"), sanctuary.GetInventory("crates"));
        pawsCount.OrNull()?.Text = paws.ToString(CultureInfo.InvariantCulture);
        kibbleCount.OrNull()?.Text = kibbles.ToString(CultureInfo.InvariantCulture);
        cratesCount.OrNull()?.Text = crates.ToString(CultureInfo.InvariantCulture);
        if (afterRewardsCollected)
            Services.Of<IAnimalSanctuaryAnalytics>().OnSanctuaryQuestCompleted(paws, crates, kibbles);
    }
}

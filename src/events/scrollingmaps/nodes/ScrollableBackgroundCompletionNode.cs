/*
 * Puts the event's last reward at the end of the map and shows it as waiting or collected. The
 * reward id has to be set before InitLevelInfo, which builds the reward's look from it. Refresh
 * offers the node to the main view once all levels are done, and the view then claims it. Claiming
 * comes back through CheckPlayRewardObjectAnim, which shows the opened object.
 */
namespace GenericScrollableBackground;

/// <inheritdoc cref="IScrollableBackgroundCompletionNode"/>
public class ScrollableBackgroundCompletionNode : ScrollableBackgroundLevelNode, IScrollableBackgroundCompletionNode
{
    public Transform? treasureChestLoc;
    public Transform? giftBoxLoc;
    public string rewardingTreasureChestAnimName = "";
    public string rewardedIdleTreasureChestAnimName = "";
    public string rewardingGiftBoxAnimName = "";
    public string rewardedIdleGiftBoxAnimName = "";
    public EventCallback objectRewarded = new();

    /// <summary>
    /// Stays null when there is no reward id or no prefab for it. The node then works without a
    /// reward object.
    /// </summary>
    private RewardOnNode? reward;

    public string? RewardId { get; private set; }

    protected override bool CarriesMarker => false;

    public void InitCompletionDependencies(string? completionRewardId) => RewardId = completionRewardId;

    public bool HasValidCompletionReward() => !string.IsNullOrEmpty(RewardId);

    /// <summary>Its reward waits.</summary>
    public override bool IsUnlocked() => !manager.IsCompletionRewardAlreadyCollected() && manager.CompletedAllLevels();

    public override void InitLevelInfo(int levelIndex)
    {
        base.InitLevelInfo(levelIndex);
        // Leaves without a look when the id is empty or when the manager knows no object with a
        // prefab for it.
        if (!HasValidCompletionReward() || manager.TryGetRewardObject(RewardId!) is not { Prefab: { } prefab } look)
            return;
        // Anything that isn't a gift box is shown as a treasure chest. A type that is neither is
        // logged and still gets the chest's place and animations.
        var isGift = look.RewardObjectType == RewardObjectType.GIFT_BOX;
        if (!isGift && look.RewardObjectType != RewardObjectType.TREASURE_CHEST)
            HOKU.Error("GetParentLoc does not support rewardObjectData.RewardObjectType for rewardObjectData.Id", LoggingTopic,
                $"{look.RewardObjectType}", look.Id);
        reward = new RewardOnNode(prefab, isGift ? giftBoxLoc : treasureChestLoc, [treasureChestLoc, giftBoxLoc],
            isGift ? rewardingGiftBoxAnimName : rewardingTreasureChestAnimName,
            isGift ? rewardedIdleGiftBoxAnimName : rewardedIdleTreasureChestAnimName);
    }

    public override void Init()
    {
        base.Init();
        // A reward collected earlier is shown as opened right away. Without a level index the node
        // isn't placed yet, so there is nothing to show.
        if (LevelIndex != UNINITIALIZED_LEVEL_INT)
            CheckPlayRewardObjectAnim();
    }

    /// <summary>The event opens it by itself, so it is not for tapping.</summary>
    public override void Refresh()
    {
        UpdateLockedLevelNode();
        // Only leaves the node with the view. The claim follows when OpenCompletionReward runs.
        if (IsUnlocked())
            mainView?.SetPendingCompletionNode(this);
    }

    public void CheckPlayRewardObjectAnim(bool isRewarding = false)
    {
        // Goes on only when the reward is collected, has an object and isn't yet shown as opened,
        // so repeated calls don't raise the event again. A claim passes true for isRewarding,
        // while Init leaves it false.
        if (!manager.IsCompletionRewardAlreadyCollected() || reward is not { ShowsRewarded: false })
            return;
        objectRewarded.Invoke();
        reward.ShowRewarded(isRewarding);
    }

    protected override CoroutineHandle? OnAllowedClick()
    {
        // A tap waits until the reward is shown, whereas OpenCompletionReward waits until it is
        // hidden.
        if (HasValidCompletionReward())
            return mainView?.CompletionNodeClicked(this, true, false);
        HOKU.Error("IsCompletionClickAllowed() - invalid completion reward id", LoggingTopic);
        return null;
    }
}

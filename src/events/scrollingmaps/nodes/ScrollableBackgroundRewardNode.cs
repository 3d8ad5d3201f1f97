/*
 * Puts a reward behind a level on the map and keeps its look in step with what the manager says is
 * collected. InitDependencies comes first, then InitRewardDependencies, which asks the manager for
 * the config, then InitLevelInfo, which shows or hides the node and builds the reward object.
 * Refresh and UpdateUnlockedNode both end in UpdateRewardNode, and a click goes on to the main
 * view. Whether a reward is collected is asked of the manager each time and not stored here.
 */
namespace GenericScrollableBackground;

/// <inheritdoc cref="IScrollableBackgroundRewardNode"/>
public class ScrollableBackgroundRewardNode : ScrollableBackgroundLevelNode, IScrollableBackgroundRewardNode
{
    public Transform? treasureChestLoc;
    public Transform? giftBoxLoc;
    public Transform? itemRewardLoc;

    /// <summary>States of the reward's own animator: opening, and open.</summary>
    public string rewardingTreasureChestAnimName = "";
    public string rewardedIdleTreasureChestAnimName = "";
    public string rewardingGiftBoxAnimName = "";
    public string rewardedIdleGiftBoxAnimName = "";
    public EventCallback objectRewarded = new();

    private IRewardCfgDB rewardCfgDB = null!;
    private RewardOnNode? reward;
    private ISingleRewardView? itemView;

    public IPlacedRewardConfig? RewardConfig { get; private set; }

    public int RewardPlacementIndex { get; private set; }

    public IScrollableBackgroundRewardNode? PreviousRewardNode { get; private set; }

    protected override bool CarriesMarker => false;

    private bool IsCollected => manager.IsRewardAlreadyCollected(RewardPlacementIndex);

    /// <summary>
    /// Reads RewardConfig without a null check, so HasValidReward has to be asked first, as
    /// UpdateRewardNode does. With AfterLevelIndex 4, the reward is pending once level 4 is
    /// completed and until it is collected.
    /// </summary>
    private bool IsPendingRewardNode => !IsCollected && manager.HasCompletedLevel(RewardConfig!.AfterLevelIndex);

    public void InitRewardDependencies(int rewardPlacementIndex, IScrollableBackgroundRewardNode? previousRewardNode, IRewardCfgDB rewardCfgDB)
    {
        (RewardPlacementIndex, PreviousRewardNode, this.rewardCfgDB) = (rewardPlacementIndex, previousRewardNode, rewardCfgDB);
        RewardConfig = manager.GetPlacedRewardConfig(rewardPlacementIndex);
    }

    /// <summary>
    /// A config without an id, or one placed behind another level, counts as no reward: with
    /// placement index 3, AfterLevelIndex must be 3 too.
    /// </summary>
    public bool HasValidReward() => RewardConfig is { RewardId.Length: > 0 } config && config.AfterLevelIndex == RewardPlacementIndex;

    public override void InitLevelInfo(int levelIndex)
    {
        base.InitLevelInfo(levelIndex);
        // Every level has a node for a reward behind it, and most have none.
        GameObject.SetActive(HasValidReward());
        if (HasValidReward() && manager.TryGetRewardObject(RewardConfig!.RewardId) is { Prefab: not null } look)
            ShowReward(look);
    }

    public override void Init()
    {
        base.Init();
        if (LevelIndex != UNINITIALIZED_LEVEL_INT)
            CheckPlayRewardObjectAnim();
    }

    /// <summary>
    /// Doesn't call the base, so a reward node doesn't put itself forward as the current progress
    /// node.
    /// </summary>
    public override void Refresh() => UpdateRewardNode();

    public override void UpdateUnlockedNode() => UpdateRewardNode();

    /// <summary>
    /// The ShowsRewarded test keeps the event and the animation from running for an object that
    /// already shows its rewarded state. If no reward object was built, reward is null and the
    /// method ends here, too.
    /// </summary>
    public void CheckPlayRewardObjectAnim(bool isRewarding = false)
    {
        if (!HasValidReward() || !IsCollected || reward is not { ShowsRewarded: false })
            return;
        objectRewarded.Invoke();
        reward.ShowRewarded(isRewarding);
        ShowItem(true);
    }

    protected override CoroutineHandle? OnAllowedClick()
    {
        if (RewardConfig == null)
            HOKU.Error("IsRewardClickAllowed() - PlacedRewardConfig = null", LoggingTopic);
        else if (string.IsNullOrWhiteSpace(RewardConfig.RewardId))
            HOKU.Error("IsRewardClickAllowed() - PlacedRewardConfig", LoggingTopic, $"\"{RewardConfig.RewardId}\"");
        else
            return mainView?.RewardNodeClicked(this, true, false);
        return null;
    }

    private void UpdateRewardNode()
    {
        if (!HasValidReward())
            return;
        SetTappable(IsPendingRewardNode);
        if (IsPendingRewardNode)
            mainView?.SetPendingRewardNode(this);
        else if (IsCollected)
            ShowItem(true);
    }

    private void ShowReward(IRewardObjectData look)
    {
        var (holder, rewarding, rewarded) = look.RewardObjectType switch
        {
            RewardObjectType.TREASURE_CHEST => (treasureChestLoc, rewardingTreasureChestAnimName, rewardedIdleTreasureChestAnimName),
            RewardObjectType.GIFT_BOX => (giftBoxLoc, rewardingGiftBoxAnimName, rewardedIdleGiftBoxAnimName),
            RewardObjectType.ITEM => (itemRewardLoc, "", ""),
            _ => (null, "", ""),
        };
        // An unknown type has no holder. That is logged, and the reward is still built, with the
        // chest's place instead.
        if (holder == null)
            HOKU.Error("GetParentLoc does not support rewardObjectData.RewardObjectType for rewardObjectData.Id", LoggingTopic,
                $"{look.RewardObjectType}", look.Id);
        reward = new RewardOnNode(look.Prefab!, holder ?? treasureChestLoc, [treasureChestLoc, giftBoxLoc, itemRewardLoc], rewarding, rewarded);
        itemView = look.RewardObjectType == RewardObjectType.ITEM ? reward.Object.GetComponentInChildren<ISingleRewardView>(true) : null;
        // Sets the item's look for both states, since CheckPlayRewardObjectAnim returns early for
        // a reward that is still to be collected.
        ShowItem(IsCollected);
        CheckPlayRewardObjectAnim();
    }

    private void ShowItem(bool isCollected)
    {
        // Chests and gift boxes have no item view and leave here. An item whose single reward
        // isn't found keeps the look it has.
        if (itemView == null || rewardCfgDB.GetSingleReward(RewardConfig!.RewardId) is not { } item)
            return;
        itemView.SetReward(item, isCollected ? RewardMaterialSetting.Dimmed : RewardMaterialSetting.Normal);
        itemView.ToggleRewardedCheckmark(isCollected);
    }
}

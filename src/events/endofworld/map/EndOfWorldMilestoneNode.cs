using GenericScrollableBackground;

/// <inheritdoc cref="IEndOfWorldMilestoneNode"/>
public class EndOfWorldMilestoneNode : EndOfWorldLevelNode, IEndOfWorldMilestoneNode
{
    /// <summary>Stands here when nothing is known of the reward.</summary>
    public GameObject? defaultRewardObject;
    public MilestoneRewardObjectType defaultRewardObjectType;
    public Transform? treasureChestLoc;
    public Transform? giftBoxLoc;

    /// <summary>Takes touches while the reward waits; the node itself never does.</summary>
    public GameObject? claimButton;

    /// <summary>States of the reward's own animator: opening, and open.</summary>
    public string rewardingTreasureChestAnimName = "";
    public string rewardedIdleTreasureChestAnimName = "";
    public string rewardingGiftBoxAnimName = "";
    public string rewardedIdleGiftBoxAnimName = "";
    public string rewardedWheelAnimName = "";
    public EventCallback objectRewarded = new();

    private RewardOnNode? reward;

    public IEndOfWorldMilestoneConfig? MilestoneConfig { get; private set; }

    public int MilestonePlacementIndex { get; private set; }

    public IEndOfWorldMilestoneNode? PreviousMilestoneNode { get; private set; }

    protected override bool CarriesMarker => false;

    private bool IsCollected => endOfWorldManager.IsRewardAlreadyCollected(MilestonePlacementIndex);

    public void InitMilestoneDependencies(IEndOfWorldMilestoneConfig? config, int placementIndex, IEndOfWorldMilestoneNode? previousNode)
    {
        (MilestoneConfig, MilestonePlacementIndex, PreviousMilestoneNode) = (config, placementIndex, previousNode);
        var look = config == null ? null : endOfWorldManager.TryGetMilestoneRewardObject(config.RewardId);
        ShowReward(look ?? new EndOfWorldMilestoneRewardObjectData
        {
            id = "default", rewardObjectType = defaultRewardObjectType, prefab = defaultRewardObject,
        });
    }

    public override void Init()
    {
        base.Init();
        if (LevelIndex != UNINITIALIZED_LEVEL_INT)
            CheckPlayRewardObjectAnim();
    }

    /// <summary>It has no number and no stars. The map opens it by itself, and a tap helps if it didn't.</summary>
    public override void Refresh()
    {
        UpdateLockedLevelNode();
        var isPending = IsUnlocked() && !IsCollected;
        claimButton.SetActiveIfThere(isPending);
        if (!isPending)
            return;
        endOfWorldAnalytics.SendMilestoneUnlockedAnalytic();
        endOfWorldMainView?.SetPendingMilestoneNode(this);
    }

    public void CheckPlayRewardObjectAnim(bool isRewarding = false)
    {
        if (!IsCollected || reward is not { ShowsRewarded: false })
            return;
        claimButton.SetActiveIfThere(false);
        objectRewarded.Invoke();
        reward.ShowRewarded(isRewarding);
    }

    protected override CoroutineHandle? OnAllowedClick()
    {
        if (!string.IsNullOrWhiteSpace(MilestoneConfig?.RewardId))
            return endOfWorldMainView?.RewardNodeClicked(this, true, false);
        HOKU.Error("IsRewardClickAllowed() - MilestoneConfig", LoggingTopic, MilestoneConfig == null ? "null" : $"\"{MilestoneConfig.RewardId}\"");
        return null;
    }

    private void ShowReward(IEndOfWorldMilestoneRewardObjectData look)
    {
        if (look.Prefab is not { } prefab)
            return;
        var (holder, rewarding, rewarded) = look.RewardObjectType switch
        {
            MilestoneRewardObjectType.TREASURE_CHEST => (treasureChestLoc, rewardingTreasureChestAnimName, rewardedIdleTreasureChestAnimName),
            MilestoneRewardObjectType.GIFT_BOX => (giftBoxLoc, rewardingGiftBoxAnimName, rewardedIdleGiftBoxAnimName),
            MilestoneRewardObjectType.WHEEL => (treasureChestLoc, rewardedWheelAnimName, rewardedWheelAnimName),
            _ => (null, "", ""),
        };
        if (holder == null)
            HOKU.Error("GetParentLoc does not support rewardObjectData.RewardObjectType for rewardObjectData.Id", LoggingTopic, $"{look.RewardObjectType}", look.Id);
        reward = new RewardOnNode(prefab, holder ?? treasureChestLoc, [treasureChestLoc, giftBoxLoc], rewarding, rewarded);
    }
}

/// <summary>One thing that a card of a gift box gives.</summary>
[Serializable]
public class GiftboxItemCfg
{
    /// <summary>Of timers and time-locks also the reward id.</summary>
    public string? itemId;
    public string? displayName;
    public ZuvsTreasureCard.ZuvsTreasureCardReward.RewardType rewardType;
    public PowerUp.PowerUpType powerupType;
    public string? subType;
    /// <summary>
    /// The id of the box inside, which GetSubType returns when rewardType is Giftbox.
    /// </summary>
    public string? giftboxInGiftboxId;
    /// <summary>
    /// Lower end of the amount. GiftboxSimulator draws a value between this and amountMax.
    /// </summary>
    public long amountMin;
    public long amountMax;

    public GiftboxItemCfg()
    {
    }

    public GiftboxItemCfg(string? itemId, ZuvsTreasureCard.ZuvsTreasureCardReward.RewardType rewardType, PowerUp.PowerUpType powerupType,
        string? giftboxInGiftboxId, long amountMin, long amountMax)
    {
        this.itemId = itemId;
        this.rewardType = rewardType;
        this.powerupType = powerupType;
        this.giftboxInGiftboxId = giftboxInGiftboxId;
        this.amountMin = amountMin;
        this.amountMax = amountMax;
    }

    /// <summary>
    /// The other constructor doesn't take displayName and subType, so they are copied in the body.
    /// A new field has to be added here by hand, or copies lose it.
    /// </summary>
    public GiftboxItemCfg(GiftboxItemCfg other) : this(other.itemId, other.rewardType, other.powerupType, other.giftboxInGiftboxId, other.amountMin, other.amountMax)
    {
        displayName = other.displayName;
        subType = other.subType;
    }

    public RewardType GetNonTreasureCardRewardType() =>
        Locator.Inst.GetRequiredService<IZuvsTreasureRewardTypeToRewardTypeConverter>().Convert(rewardType);

    /// <summary>
    /// Derived from the reward type, without the subType field. A LevelBooster with Hook gives
    /// "Hook", a Giftbox the id of its inner box, and a ClubPointBooster its own type name, the
    /// text that a card compares with. Other types give null.
    /// </summary>
    public string? GetSubType() => rewardType switch
    {
        ZuvsTreasureCard.ZuvsTreasureCardReward.RewardType.LevelBooster => powerupType.ToString(),
        ZuvsTreasureCard.ZuvsTreasureCardReward.RewardType.Giftbox => giftboxInGiftboxId,
        ZuvsTreasureCard.ZuvsTreasureCardReward.RewardType.ClubPointBooster => rewardType.ToString(),
        _ => null,
    };
}

/// <summary>
/// Describes a reward by amount, kind and subtype, for the screens that reveal it. It is built
/// either around a gift box item or from a kind and subtype given directly. In the first case the
/// kind and subtype are worked out from the item when first read, and then kept.
/// </summary>
public interface IRewardShowCfg
{
    long Amount { get; }

    RewardType RewardType { get; }

    string? RewardSubType { get; }
}

/// <summary>One reward as the screens show it that reveal rewards: the item of a gift box, or a kind of its own.</summary>
public class RewardShowCfg : IRewardShowCfg
{
    public GiftboxItemCfg? item;
    public long amnt;
    /// <summary>
    /// False puts the lock on the card and keeps its coins from flying.
    /// </summary>
    public bool isActive = true;
    public bool isPremiumVIP;

    private RewardType _rewardType = RewardType.UNKNOWN;
    private string? _rewardSubType;

    public RewardShowCfg()
    {
    }

    public RewardShowCfg(GiftboxItemCfg? item, long amnt, bool isActive = true, bool isPremiumVIP = false)
    {
        this.item = item;
        this.amnt = amnt;
        this.isActive = isActive;
        this.isPremiumVIP = isPremiumVIP;
    }

    public RewardShowCfg(long amnt, RewardType rewardType, string? rewardSubType)
    {
        this.amnt = amnt;
        _rewardType = rewardType;
        _rewardSubType = rewardSubType;
    }

    public long Amount => amnt;

    /// <summary>
    /// UNKNOWN stands for not yet worked out. Once a kind is stored, a change of item no longer
    /// alters it.
    /// </summary>
    public RewardType RewardType => _rewardType == RewardType.UNKNOWN && item != null ? _rewardType = item.GetNonTreasureCardRewardType() : _rewardType;

    /// <summary>
    /// An empty subtype counts as missing and is asked of the item. If the item has none either,
    /// the next read asks again.
    /// </summary>
    public string? RewardSubType => string.IsNullOrEmpty(_rewardSubType) ? _rewardSubType = item?.GetSubType() : _rewardSubType;
}

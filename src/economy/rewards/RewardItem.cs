/// <summary>One thing that is paid out: its kind, which one of that kind, and how many.</summary>
public interface IRewardItem
{
    void ClaimOnClientAndShow(string sourceType, string sourceId);

    void ClaimedOnServer(string sourceType, string sourceId, bool showResultsPopup = true);

    void ChangeAmount(int amount);

    int GetAmount();

    RewardType GetRewardType();

    bool IsWrappedRandom();

    IRewardItem DeepCopy();

    string GetVisualCfgKey();

    string? GetSubType();

    string GetLocalizedName();

    string GetLocalizedDescrption();

    string GetRewardItemForAnalytic();

    string DisplayText(bool useIcon, bool useItemName, bool hideAmountIf1 = false, bool itemNameOnly = false, bool showXPrefix = false,
        bool isTMProText = false);
}

[NotBuilt]
public partial class RewardItem : IRewardItem, IEquatable<RewardItem>
{
    public const string DESCRPTION_LOCALIZATION_KEY_PREFIX = "single_item_reward_description_";

    public RewardType rewardType;
    public string? rewardSubtype;
    public int amount;
    public bool isWrappedRandom;
    public string? visualKeyOverride;
    public string? localizedNameKeyOverride;

    public void ClaimOnClientAndShow(string sourceType, string sourceId)
    {
    }

    public void ClaimedOnServer(string sourceType, string sourceId, bool showResultsPopup = true)
    {
    }

    public void ChangeAmount(int amount) => this.amount = amount;

    public int GetAmount() => amount;

    public RewardType GetRewardType() => rewardType;

    public bool IsWrappedRandom() => isWrappedRandom;

    public IRewardItem DeepCopy() => (IRewardItem)MemberwiseClone();

    public string GetVisualCfgKey() => string.IsNullOrEmpty(visualKeyOverride) ? rewardType.ToString() : visualKeyOverride;

    public string? GetSubType() => rewardSubtype;

    public string GetLocalizedName() => "";

    public string GetLocalizedDescrption() => "";

    public string GetRewardItemForAnalytic() => rewardType.ToString();

    public string DisplayText(bool useIcon, bool useItemName, bool hideAmountIf1 = false, bool itemNameOnly = false,
        bool showXPrefix = false, bool isTMProText = false) => $"{amount} {rewardType}";

    /// <summary>The amount doesn't matter: equal items are added up.</summary>
    public bool Equals(RewardItem? other) =>
        other is not null && other.rewardType == rewardType && other.rewardSubtype == rewardSubtype;

    public override bool Equals(object? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);
}

/// <summary>A reward's items as the backend takes them: three lists side by side.</summary>
public partial class RewardItemsForServer
{
    public List<string> RewardTypes { get; } = [];

    public List<string?> RewardSubtypes { get; } = [];

    public List<int> RewardAmounts { get; } = [];
}

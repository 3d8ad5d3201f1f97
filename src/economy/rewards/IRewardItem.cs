/// <summary>One thing that is paid out: its kind, which one of that kind, and how many.</summary>
public interface IRewardItem
{
    void ClaimOnClientAndShow(string sourceType, string sourceId);

    /// <summary>For what the backend has granted already.</summary>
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

/// <summary>A reward's items as the backend takes them: three lists side by side.</summary>
public partial class RewardItemsForServer
{
    public List<string> RewardTypes { get; } = [];

    public List<string?> RewardSubtypes { get; } = [];

    public List<int> RewardAmounts { get; } = [];
}

public interface IUpsellConfig
{
    bool ChestDoublerIsEnabled { get; set; }

    string CurrentChestId { get; set; }

    string CurrentRewardGuid { get; set; }

    List<string> CurrentItemIds { get; set; }

    List<RewardShowCfg> CurrentRewardList { get; set; }

    void Cleanup();

    void StoreLastUpsellOption();

    void LoadLastUpsellOption();
}

/// <summary>Whether a chest can be had twice, and what the last one gave.</summary>
public class UpsellConfig : DataAsset, IUpsellConfig
{
    public bool chestDoublerIsEnabled;

    private static UpsellConfig? current;

    public static UpsellConfig? Current { get => current ?? LorvaneGlobals.Inst?.upsellConfig; set => current = value; }

    public bool ChestDoublerIsEnabled { get => chestDoublerIsEnabled; set => chestDoublerIsEnabled = value; }

    public string CurrentChestId { get; set; } = "";

    public string CurrentRewardGuid { get; set; } = "";

    public string CurrentChestPriceTranslationCode { get; set; } = "";

    /// <summary>What the last chest gave; a doubler gives it once more.</summary>
    public List<string> CurrentItemIds { get; set; } = [];

    public List<RewardShowCfg> CurrentRewardList { get; set; } = [];

    /// <summary>What is still being paid for has to be there when the store delivers.</summary>
    public PurchaseHandle? Purchase { get; set; }

    public bool IsPurchaseOpen => Purchase is { IsTransactionFinishedAndShouldNeverRetry: false };

    public void Cleanup()
    {
        (CurrentChestPriceTranslationCode, CurrentChestId) = ("", "");
        CurrentItemIds.Clear();
        CurrentRewardList.Clear();
        if (!ChestNamespace.IsInstNull && !IsPurchaseOpen)
            StoreLastUpsellOption();
    }

    public void StoreLastUpsellOption()
    {
        var stored = ChestNamespace.Inst;
        (stored.ChestId, stored.TrackingGuid, stored.GiftConfigs) = (CurrentChestId, CurrentRewardGuid, CurrentRewardList);
    }

    public void LoadLastUpsellOption()
    {
        var stored = ChestNamespace.Inst;
        (CurrentChestId, CurrentRewardGuid, CurrentRewardList) = (stored.ChestId ?? "", stored.TrackingGuid ?? "", stored.GiftConfigs ?? []);
    }
}

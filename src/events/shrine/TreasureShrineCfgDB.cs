/// <summary>What a drop costs and what the shrine pays.</summary>
public class TreasureShrineCfgDB : DataAsset
{
    public bool TREASURE_SHRINE_ENABLED;
    public bool TREASURE_SHRINE_LIKE_ENABLED;
    public string REWARD_CFG_ID = "shrine-1";
    public TreasureShrineCfg[] shrineCfgs = [];

    public static TreasureShrineCfgDB Inst => LorvaneGlobals.Inst?.treasureShrineCgfDB ?? new();

    public int AvailableMedallions => StoreInventory.Inst.tsMedallionCount.Data;

    public TreasureShrineCfg Active => GetCfgById(REWARD_CFG_ID)!;

    public TreasureShrineCfg? GetCfgById(string id) => shrineCfgs.FirstOrDefault(cfg => cfg.id == id);

    public int GetCoinCost() => Active.coinCost;

    public string? GetJackpotAmount() => GetCfgById(REWARD_CFG_ID) is { } cfg
        ? cfg.GetRewardItem(TreasureShrineCfg.Jackpot)?.DisplayText(useIcon: true, useItemName: false)
        : "";

    public string? GetTreasureShrineImage() => Active.tsImageUrl;
}

public class TreasureShrineCfg
{
    /// <summary>The last prize.</summary>
    public const int Jackpot = 5;

    public string? id;
    public int coinCost;

    /// <summary>So many likes bring a medallion.</summary>
    public int totalLikes = 5;
    public float chance_0;
    public float chance_1;
    public float chance_2;
    public float chance_3;
    public float chance_4;
    public float chance_5;
    public string? reward_0;
    public string? reward_1;
    public string? reward_2;
    public string? reward_3;
    public string? reward_4;
    public string? reward_5;
    public string? icon_0;
    public string? icon_1;
    public string? icon_2;
    public string? icon_3;
    public string? icon_4;
    public string? text_0;
    public string? text_1;
    public string? text_2;
    public string? text_3;
    public string? text_4;

    /// <summary>Takes the place of the picture on the way in.</summary>
    public string? tsImageUrl;

    public TreasureShrineCfg Clone() => (TreasureShrineCfg)MemberwiseClone();

    public List<RewardItem> GetRewards(string rewardId) => RewardCfgDB.Inst.GetRewards(rewardId);

    public string? GetRewardIdForIndex(int index) => At(index, reward_0, reward_1, reward_2, reward_3, reward_4, reward_5);

    public RewardItem? GetRewardItem(int index) => GetRewardIdForIndex(index) is { } reward ? GetRewards(reward).FirstOrDefault() : null;

    public string? GetIconIdForIndex(int index) => At(index, icon_0, icon_1, icon_2, icon_3, icon_4);

    public string? GetPrizeTextForIndex(int index) => At(index, text_0, text_1, text_2, text_3, text_4);

    public float[] GetChances() => [chance_0, chance_1, chance_2, chance_3, chance_4, chance_5];

    private static string? At(int index, params string?[] values) => values.ElementAtOrDefault(index);
}

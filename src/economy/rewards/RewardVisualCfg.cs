/// <summary>The pictures of rewards, by visual keys in any letter case.</summary>
public class RewardVisualCfg : DataAsset
{
    public RewardVisualCfgEntry[] Configs = [];

    public static RewardVisualCfg? Inst => LorvaneGlobals.Inst?.rewardVisualCfg;
}

[Serializable]
public class RewardVisualCfgEntry : IRewardVisualCfgEntry
{
    public string key = "";
    public Sprite? sprite;

    /// <summary>What the streak of days shows instead.</summary>
    public Sprite? loginStreakSprite;
    public Material? material;
    public Material? dimmedMaterial;

    public string Key => key;

    public Sprite? Sprite => sprite;

    public Sprite? LoginStreakSprite => loginStreakSprite;

    public Material? GetMaterial(RewardMaterialSetting setting) => setting == RewardMaterialSetting.Dimmed ? dimmedMaterial : material;
}

public enum RewardMaterialSetting
{
    Normal = 0,
    Dimmed = 1,
}

/// <summary>How one kind of reward looks. Any part may be missing.</summary>
public interface IRewardVisualCfgEntry
{
    string Key { get; }

    Sprite? Sprite { get; }

    Sprite? LoginStreakSprite { get; }

    Material? GetMaterial(RewardMaterialSetting setting);
}

/// <summary>How rewards look.</summary>
public interface IRewardVisualCfg
{
    IRewardVisualCfgEntry GetConfig(string key);

    /// <summary>Null for decorations, whose pictures have to be loaded.</summary>
    IRewardVisualCfgEntry? GetConfig(IRewardItem reward);

    IRewardVisualCfgEntry GetConfig(IZuvsTreasureCard zuvsTreasureCard);

    IRewardVisualCfgEntry GetConfigForAnimalSanctuaryKibble(int amount);

    void SetImageSpriteAndMaterialForRewardItem(IRewardItem rewardItem, Image image, RewardMaterialSetting materialSetting, Action? onFinishedCallback);
}

/*
 * Finds the picture and material for a reward. The overloads for rewards, treasure cards and
 * kibble amounts reduce their input to a text key, and the lookup by key answers with an empty
 * entry when nothing matches. A decoration is the exception: its overload returns null, and its
 * icon is loaded through the sanctuary services instead. SetImageSpriteAndMaterialForRewardItem
 * picks between the two ways and runs its callback at once or when the icon has come.
 */
using Treasure = ZuvsTreasureCard.ZuvsTreasureCardReward.RewardType;

public sealed class RewardVisualCfgWrapper : LiveOpsScriptableObjectConfigWrapper<RewardVisualCfg>, IRewardVisualCfg
{
    protected override RewardVisualCfg? GlobalConfigObject => RewardVisualCfg.Inst;

    public IRewardVisualCfgEntry GetConfig(string key)
    {
        // The load check comes first because the search uses GlobalConfigObject without a null
        // test. With duplicate keys the first entry wins.
        if (IsLoaded(true) && Array.Find(GlobalConfigObject!.Configs, entry => entry.key.Equals(key, StringComparison.OrdinalIgnoreCase)) is { } found)
            return found;
        HOKU.Error("Missing reward visual config for {info1}", HOKU.Topic.REWARDS, key);
        return new RewardVisualCfgEntry();
    }

    public IRewardVisualCfgEntry? GetConfig(IRewardItem reward)
    {
        var (type, subType) = (reward.GetRewardType(), reward.GetSubType() ?? "");
        // A chest goes by the type of its gift box, CSE_FREEPLAYS becomes "cse_freeplays_default",
        // and a wrapped random booster falls through to GetVisualCfgKey, as the guard keeps it
        // from using its sub type.
        if (type != RewardType.ANIMAL_SANCTUARY_DECO)
            return GetConfig(type switch
            {
                RewardType.CHEST => GiftBoxDBCfg.Inst?.GetGiftBoxById(subType)?.giftboxType.ToString() ?? "",
                RewardType.BOOSTER when !reward.IsWrappedRandom() => subType,
                RewardType.BOOSTER_CARD or RewardType.NON_INVENTORY_REWARD or RewardType.ANIMAL_SANCTUARY_INVENTORY => subType,
                RewardType.CSE_POINTS_DOUBLER or RewardType.CSE_FREEPLAYS or RewardType.CSE_PAID_PLAYS => $"{type.ToString().ToLowerInvariant()}_default",
                _ => reward.GetVisualCfgKey(),
            });
        HOKU.Error("RewardVisualCfgWrapper.GetConfig() - Not yet supported for ANIMAL_SANCTUARY_DECO. "
            + "Try using SetImageSpriteAndMaterialForRewardItem() instead", HOKU.Topic.REWARDS);
        return null;
    }

    /// <summary>
    /// The card's own reward names differ from the keys, RedStarBooster being filed under RSB, so
    /// they are mapped by hand. A kind that isn't listed asks for "unknown", which is reported as
    /// missing unless an entry has that key.
    /// </summary>
    public IRewardVisualCfgEntry GetConfig(IZuvsTreasureCard zuvsTreasureCard) => GetConfig(zuvsTreasureCard.GetRewardType() switch
    {
        Treasure.Wild => nameof(RewardType.WILD),
        Treasure.RedStarBooster => nameof(RewardType.RSB),
        Treasure.LevelBooster => zuvsTreasureCard.GetLevelBooster().ToString(),
        Treasure.Freeplay => nameof(RewardType.ENTRY_TICKET),
        Treasure.GEM => nameof(RewardType.GEM),
        Treasure.VolcanoCard => nameof(RewardType.VOLCANO_CARD),
        Treasure.MEDALLION => nameof(RewardType.MEDALLION),
        Treasure.MoreCardsItem => nameof(RewardType.MORE_CARDS),
        Treasure.UndoItem => nameof(RewardType.UNDO),
        Treasure.ClubPointBooster => nameof(Treasure.ClubPointBooster),
        Treasure.TributeDoubler => nameof(RewardType.TRIBUTE_DOUBLE),
        _ => "unknown",
    });

    /// <summary>
    /// Tried from the top: 24 gives small, 25 to 49 medium, 50 its own picture and 51 large. Zero
    /// and negative amounts are small too.
    /// </summary>
    public IRewardVisualCfgEntry GetConfigForAnimalSanctuaryKibble(int amount) => GetConfig(amount switch
    {
        < 25 => "kibbles_small",
        < 50 => "kibbles_medium",
        50 => "kibbles_medium_2",
        _ => "kibbles_large",
    });

    public void SetImageSpriteAndMaterialForRewardItem(IRewardItem rewardItem, Image image, RewardMaterialSetting materialSetting,
        Action? onFinishedCallback)
    {
        if (rewardItem.GetRewardType() == RewardType.ANIMAL_SANCTUARY_DECO)
            LoadDecoration(rewardItem, image, materialSetting, onFinishedCallback);
        else if (GetConfig(rewardItem) is { } entry)
        {
            (image.Sprite, image.Material) = (entry.Sprite, entry.GetMaterial(materialSetting));
            onFinishedCallback?.Invoke();
        }
    }

    private static void LoadDecoration(IRewardItem reward, Image image, RewardMaterialSetting setting, Action? onFinishedCallback)
    {
        if (Services.Of<IAnimalSanctuaryUtils>().CreateDecoModelFromString(reward.GetSubType()) is not { } decoration)
        {
            // The image stays as it was, but a caller waiting for the callback still goes on.
            onFinishedCallback?.Invoke();
            return;
        }
        var indicator = new ActivityIndicatorHelper();
        // Shown before the request, so that the hide in the callback comes after it even if the
        // icon is answered at once.
        indicator.ShowIndicator();
        Services.Of<IAnimalSanctuaryManager>().GetDecoIconPrefab(decoration, icon =>
        {
            var looks = Services.Of<IAnimalSanctuaryCfgDbWrapper>().DecoRewardIconsConfig;
            if (image.Exists())
                (image.Sprite, image.Material) = (icon.OrNull()?.Sprite, setting == RewardMaterialSetting.Normal ? looks?.DecoIconEmptyMaterial : looks?.DecoIconDimmedMaterial);
            onFinishedCallback?.Invoke();
            indicator.HideIndicator();
        });
    }
}

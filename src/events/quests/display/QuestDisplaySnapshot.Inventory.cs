using QuestReward = GoalRewardData.RewardType;

public partial class QuestDisplaySnapshot
{
    public bool IsBoosted => QuestNamespace.Inst.IsBoosted(_SlotId!);

    /// <summary>What was done while a boost ran pays more also after it.</summary>
    public void ValidateBoostState()
    {
        if (isExpired && !isComplete)
            SetBoostStateToDefault();
        else if (Controllers.QuestBoost.IsBoostActive)
            SetBoostStateToActive();
        else if (!isComplete)
            SetBoostStateToDefault();
    }

    public void SetBoostStateToDefault() => QuestNamespace.Inst.SetBoostState(_SlotId!, false, 1);

    public void SetBoostStateToActive() => QuestNamespace.Inst.SetBoostState(_SlotId!, true, Controllers.QuestBoost.Multiplier);

    /// <summary>Under which item of the inventory the reward will stand.</summary>
    public InventoryItemType GetInventoryItemType() => rewardType switch
    {
        QuestReward.COINS => new(RewardType.COIN),
        QuestReward.WILD => new(RewardType.WILD),
        QuestReward.RSB => new(RewardType.RSB),
        QuestReward.FREEPLAY => new(RewardType.ENTRY_TICKET),
        QuestReward.CHEST => new(RewardType.CHEST),
        QuestReward.DEFUSER => Booster(PowerUp.PowerUpType.DynamiteDiffuser),
        QuestReward.DEFROSTER => Booster(PowerUp.PowerUpType.ASongOfIceAndFire),
        QuestReward.HOOK => Booster(PowerUp.PowerUpType.Hook),
        QuestReward.MAGIC_EYE => Booster(PowerUp.PowerUpType.MagicEye),
        QuestReward.MORE_TIME => Booster(PowerUp.PowerUpType.MoreTime),
        QuestReward.STREAK_DOUBLER => Booster(PowerUp.PowerUpType.SunShine),
        QuestReward.TRAP_TORCH => Booster(PowerUp.PowerUpType.TouristMap),
        QuestReward.WAVE_BREAKER => Booster(PowerUp.PowerUpType.WaveBreaker),
        QuestReward.GEM => new(RewardType.GEM),
        QuestReward.VOLCANO_CARD => new(RewardType.VOLCANO_CARD),
        QuestReward.MEDALLION => new(RewardType.MEDALLION),
        QuestReward.TIMELOCK => new(RewardType.TIMELOCK),
        QuestReward.MORE_CARDS => new(RewardType.MORE_CARDS),
        QuestReward.UNDO => new(RewardType.UNDO),
        _ => new(RewardType.UNKNOWN),
    };

    private static InventoryItemType Booster(PowerUp.PowerUpType type) => new(RewardType.BOOSTER, type);
}

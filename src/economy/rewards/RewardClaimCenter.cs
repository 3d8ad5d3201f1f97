/// <summary>Makes rewards the player's own: coins, what the inventory counts, timers, tracks. The texts of a claim say where it comes from.</summary>
public static partial class RewardClaimCenter
{
    /// <summary>
    /// Resolves the id, grants the items and returns those same items. Show this list rather than
    /// asking for the id again, since a second lookup could draw something else. An unknown id is
    /// only warned about and gives an empty list.
    /// </summary>
    public static List<RewardItem> ClaimRewards(string rewardId, string sourceType, string sourceId, string campaignInstanceId = "",
        string transactionId = "")
    {
        if (!RewardCfgDB.Inst.RewardIdExists(rewardId))
            HOKU.Warn($"cannot find rewardId: {rewardId}", HOKU.Topic.REWARDS);
        var rewards = RewardCfgDB.Inst.GetRewards(rewardId);
        ClaimRewards(rewards, sourceType, sourceId, campaignInstanceId, transactionId, rewardId);
        return rewards;
    }

    /// <summary>
    /// Despite the singular name this can grant and return several items, as one id may stand for
    /// many.
    /// </summary>
    public static List<RewardItem> ClaimReward(string rewardId, string sourceType, string sourceId, string campaignInstanceId = "",
        string transactionId = "") => ClaimRewards(rewardId, sourceType, sourceId, campaignInstanceId, transactionId);

    public static void ClaimRewards(List<RewardItem> rewards, string sourceType, string sourceId, string campaignInstanceId = "",
        string transactionId = "", string rewardId = "")
    {
        // Collects whether any item left the inventory unsaved, so that the whole list is saved
        // once at the end. For a coin, a booster and another coin the flag goes false, true, true,
        // and one flush follows. Coins alone cause none.
        var needFlushStore = false;
        foreach (var reward in rewards)
            needFlushStore = ClaimRewardItem(reward, sourceType, sourceId, campaignInstanceId, transactionId, rewardId, needFlushStore, false);
        if (needFlushStore)
            StoreInventory.Inst.Flush(null);
    }

    /// <summary>True when the inventory has changes that the caller must still save.</summary>
    public static bool ClaimRewardItem(IRewardItem reward, string sourceType, string sourceId, string campaignInstanceId = "",
        string transactionId = "", string rewardId = "", bool needFlushStore = false, bool flushStoreImmediately = true)
    {
        // The operator always evaluates its right side. A short-circuiting || would skip the grant
        // as soon as an earlier item had set the flag.
        needFlushStore |= Grant(reward, sourceType, sourceId, campaignInstanceId, transactionId);
        if (!needFlushStore || !flushStoreImmediately)
            return needFlushStore;
        // Saves what this item changed and also what the caller reported as pending, so false is
        // returned: nothing is left to save.
        StoreInventory.Inst.Flush(null);
        return false;
    }

    /// <summary>
    /// Names the same two kinds that Grant hands to IAnimalSanctuaryRewardService, so keep the two
    /// places in step.
    /// </summary>
    public static bool IsAnimalSanctuaryReward(IRewardItem rewardItem) =>
        rewardItem.GetRewardType() is RewardType.ANIMAL_SANCTUARY_DECO or RewardType.ANIMAL_SANCTUARY_INVENTORY;

    /// <summary>True when it left the inventory unsaved.</summary>
    private static bool Grant(IRewardItem reward, string sourceType, string sourceId, string campaignInstanceId, string transactionId)
    {
        var store = StoreInventory.Inst;
        // A missing subtype becomes an empty string, so the calls below do not receive null for
        // it.
        var (type, subtype, amount) = (reward.GetRewardType(), reward.GetSubType() ?? "", reward.GetAmount());
        switch (type)
        {
            // Coins belong to the player data and are flushed there, so the inventory has nothing
            // to save. A claim with a transaction id counts as purchased.
            case RewardType.COIN:
                PlayerData.GetPlayerData().ChangeCoins(
                    new CampaignRewardTokenAdjustment(amount, sourceType, transactionId, sourceId, campaignInstanceId), flush: true, withAnim: true,
                    withSFX: false, isPurchased: transactionId.Length > 0, noFlushLocalSave: false);
                return false;
            // From here on, a case that passes false for the flush returns true, which leaves the
            // saving to the caller. Changing one without the other loses the save or repeats it.
            case RewardType.CHEST:
                store.ApplyGiftBoxDelta(subtype, amount, sourceType, false, "", sourceId, transactionId: transactionId);
                return true;
            case RewardType.BOOSTER:
                store.ApplyBoosterDelta(subtype, amount, sourceType, false, "", sourceId, transactionId);
                return true;
            case RewardType.BOOSTER_CARD:
                store.ApplyBoosterCardDelta(subtype, amount, sourceType, false, "", sourceId, transactionId);
                return true;
            // These kinds are told apart by their type alone, so the subtype is not passed on.
            case RewardType.RSB or RewardType.ENTRY_TICKET or RewardType.WILD or RewardType.MEDALLION or RewardType.GEM or RewardType.VOLCANO_CARD
                or RewardType.MORE_CARDS or RewardType.UNDO or RewardType.TRIBUTE_DOUBLE:
                store.ApplyDeltaForRewardType(type, amount, sourceType, false, "", sourceId, transactionId, false);
                return true;
            // For the timers the subtype goes along with the amount, but the transaction id does
            // not.
            case RewardType.FREEPLAY_TIMER:
                store.ApplyFreeplayTimerDelta(subtype, amount, sourceType, false, sourceId);
                return true;
            case RewardType.TRIBUTE_TIMER:
                store.ApplyTributeTimerDelta(subtype, amount, sourceType, false, sourceId);
                return true;
            case RewardType.HOLD_CARD_TIMER:
                store.ApplyHoldCardTimerDelta(subtype, amount, sourceType, false, sourceId);
                return true;
            case RewardType.GOLDEN_MOKU_TIMER:
                store.ApplyGoldenMokuTimerDelta(subtype, amount, sourceType, false, sourceId);
                return true;
            case RewardType.MORE_CARD_TIMER:
                store.ApplyVuruCardTimerDelta(subtype, amount, sourceType, false, sourceId);
                return true;
            case RewardType.RSB_TIMER:
                store.ApplyRSBTimerDelta(subtype, amount, sourceType, false, sourceId);
                return true;
            // The call takes no flush flag, and the caller is not asked to save.
            case RewardType.TIMELOCK:
                store.ApplyTimelockDelta(subtype, amount, sourceType, sourceId);
                return false;
            // The same call as for the counted kinds above, but with the flush flag set, hence the
            // false.
            case RewardType.CSE_POINTS_DOUBLER or RewardType.CSE_FREEPLAYS or RewardType.CSE_PAID_PLAYS:
                store.ApplyDeltaForRewardType(type, amount, sourceType, true, "", sourceId, transactionId, false);
                return false;
            // The service is looked up at the moment of the claim, and GetRequiredService throws
            // if it is not registered.
            case RewardType.ANIMAL_SANCTUARY_DECO or RewardType.ANIMAL_SANCTUARY_INVENTORY:
                Locator.Inst.GetRequiredService<IAnimalSanctuaryRewardService>().ClaimRewardItem(reward, sourceType, sourceId);
                return false;
            // The unlock is kept in FlagInventory, not in the store. The amount plays no part, as
            // a track is either unlocked or not.
            case RewardType.TRACK:
                PlayfieldDataDB.TryGetTrackIdFromTrackName(subtype, out var trackId);
                FlagInventory.Inst.SetTrackUnlocked(trackId);
                return false;
            // Kinds without a case are passed over silently, so a new RewardType gives the player
            // nothing until it gets one here.
            default:
                return false;
        }
    }
}

/*
 * Pays out a quest and closes its record. CollectReward turns away a quest that has no data or was
 * paid before, then takes one of two ways: an animal reward is posted to the sanctuary, and other
 * kinds go through AddRewardToInventory if the caller wants that. When that is done, Complete
 * marks the quest as paid, ends the boost of its slot and flushes the records. Paying reads the
 * boost, so it has to come before Complete. The caller learns the outcome through the callback.
 */
using QuestReward = GoalRewardData.RewardType;

/// <summary>A finished quest pays once.</summary>
public abstract partial class GoalSyncBaseData
{
    private const string Source = "quests";
    private const string BoostedSource = "quest_booster";

    public QuestReward RewardType
    {
        get
        {
            if (GetGoalData() is not { } goal || goal.GetRewardData() is not { } reward)
            {
                HOKU.Warn("GOAL OR REWARD DATA NOT FOUND", HOKU.Topic.NONE);
                return QuestReward.COINS;
            }
            // The order matters: an unset kind is caught before the cast. Coins stored for a quest
            // that now pays none lead to a new draw, which is not written back, so two reads may
            // differ.
            return rewardType.Data switch
            {
                NoReward => GetDefaultRewardForBadRewardType(),
                (int)QuestReward.COINS when reward.coins == 0 => reward.GetRewardType(),
                _ => (QuestReward)rewardType.Data,
            };
        }
    }

    public QuestReward GetDefaultRewardForBadRewardType()
    {
        HOKU.Error(animalSanctuary.Data ? "Unset rewardType, defaulting to paws" : "Unset rewardType, defaulting to coins", HOKU.Topic.GOAL);
        return animalSanctuary.Data ? QuestReward.PAWS : QuestReward.COINS;
    }

    public void CollectReward(bool addRewardToInventory, Action<bool>? callback)
    {
        var goal = GetGoalData();
        if (goal == null)
            HOKU.Error("could not find goal data", HOKU.Topic.GOAL, Id);
        // Refusing a paid quest here is what keeps a second tap from paying twice; the callback
        // still runs, so the caller is not left waiting.
        if (goal == null || isRewarded.Data)
        {
            callback?.Invoke(false);
            return;
        }
        var reward = goal.GetRewardData();
        // A missing reward matters only if something is to be handed out; otherwise the quest can
        // still be closed without it.
        if (reward == null && addRewardToInventory)
        {
            HOKU.Error("could not find reward id", HOKU.Topic.GOAL, goal.rewardId);
            callback?.Invoke(false);
            return;
        }
        // This comes before the inventory switch, so an animal reward is posted whatever
        // addRewardToInventory says. A reward that is not a GoalAnimalRewardData becomes null in
        // the cast and is reported as not paid.
        if (goal.animalSanctuary)
        {
            // Only what the sanctuary took counts as paid; else the quest stays as it is, to be collected again.
            AddAnimalRewardToServer(reward as GoalAnimalRewardData, isPaid =>
            {
                if (isPaid)
                    Complete(goal);
                callback?.Invoke(isPaid);
            });
            return;
        }
        // The reward cannot be null here, because the check above has already returned in that
        // case.
        if (addRewardToInventory)
            AddRewardToInventory(reward!, goal);
        // Must follow the payment, as it ends the boost that AddRewardToInventory reads. The
        // callback comes last and so finds the quest already marked as paid.
        Complete(goal);
        callback?.Invoke(true);
    }

    public void SendRewardCollectedAnalytic(string rewardId) =>
        QuestAnalytics.SendRewardCollectedEvent(Id, GetGuid(false), rewardId, numTimesCompleted.Data);

    public void AddRewardToInventory(GoalRewardData rewardData, GoalBaseData goalData)
    {
        var isBoosted = QuestNamespace.Inst.IsBoosted(SlotId);
        // Without a boost the amounts count once. With a boosted multiplier of 2, a reward of 3
        // wilds adds 6, and the other source name lets the boosted ones be told apart.
        var (times, source) = isBoosted ? (QuestNamespace.Inst.BoostedMultiplier(SlotId), BoostedSource) : (1, Source);
        var type = (QuestReward)rewardType.Data;
        // The quest may give something else by now than when this was drawn.
        if (rewardData.RewardDict.GetValueOrDefault(type) is { amount: 0 })
            type = rewardData.GetRewardType();
        var (store, session) = (StoreInventory.Inst, GetGuid(false));
        switch (type)
        {
            case QuestReward.COINS:
                PlayerData.GetPlayerData().ChangeCoins(new GoalRewardTokenAdjustment(times * rewardData.coins, source, goalData.id), true, true, true, false, false);
                break;
            case QuestReward.WILD:
                store.ApplyWildDelta(times * rewardData.wilds, source, true, session, goalData.id);
                break;
            case QuestReward.RSB:
                store.ApplyRsbDelta(times * rewardData.rsb, source, true, session, goalData.id);
                break;
            case QuestReward.FREEPLAY:
                store.ApplyEntryTicketDelta(times * rewardData.freePlays, source, true, session, goalData.id);
                break;
            case QuestReward.CHEST:
                store.ApplyGiftBoxDelta(rewardData.chestId, times * rewardData.chest, source, true, "", rewardData.id, Guid.NewGuid().ToString());
                break;
            // A portrait is one step in a collection and not an amount, so the multiplier plays no
            // part.
            case QuestReward.PORTRAIT:
                CollectionSyncNamespace.Inst.GetOrCreateSyncData(goalData.id, false)?.AddProgress(1, true);
                break;
            case QuestReward.GEM:
                store.ApplyGemDelta(times * rewardData.gem, source, true, "", rewardData.id);
                break;
            case QuestReward.VOLCANO_CARD:
                store.ApplyVolcanoDelta(times * rewardData.volcanoCard, source, true, "", rewardData.id);
                break;
            case QuestReward.MEDALLION:
                store.ApplyMedallionDelta(times * rewardData.medallion, source, true, "", rewardData.id);
                break;
            case QuestReward.TIMELOCK:
                store.ApplyTimelockDelta(rewardData.timelockId, times * rewardData.timelock, Source, rewardData.id);
                break;
            case QuestReward.CLUB_POINTS:
                GiveClubPoints(times * rewardData.clubPoints, source, goalData.id);
                break;
            // Needs its own case, since its entry in RewardDict has no inventory name and the
            // general booster case below would not match it.
            case QuestReward.ClubPointBooster:
                store.ApplyBoosterCardDelta("ClubPointBooster", times * rewardData.clubPointBooster, source, true, session, goalData.id);
                break;
            // Takes every remaining kind whose entry has an inventory name: a hook amount of 2
            // with a multiplier of 2 adds 4 of "Hook". A new booster of this sort needs only its
            // entry in RewardDict, not a case here.
            case var _ when rewardData.RewardDict.GetValueOrDefault(type) is { boosterType.Length: > 0 } booster:
                store.ApplyBoosterDelta(booster.boosterType, times * booster.amount, source, true);
                break;
            default:
                HOKU.Warn($"Unknown reward type encountered. {type} = {goalData.rewardId}", HOKU.Topic.NONE);
                break;
        }
    }

    public void AddAnimalRewardToServer(GoalAnimalRewardData? rewardData, Action<bool>? callback)
    {
        const string Place = "GoalSyncBaseData.AddAnimalRewardToServer, ";
        var sanctuary = Services.Of<IAnimalSanctuaryManager>();
        var type = (QuestReward)rewardType.Data;
        var sanctuaryId = sanctuary.GetSanctuary()?.SanctuaryId;
        // Nothing has been sent at this point, so false leaves the quest open to be collected
        // later.
        if (rewardData == null || string.IsNullOrEmpty(sanctuaryId))
        {
            HOKU.Error($"{Place}{(rewardData == null ? "rewardData" : "SanctuaryId")} is null.", HOKU.Topic.ANIMAL_SANCTUARY);
            callback?.Invoke(false);
            return;
        }
        if (!rewardData.RewardDict.TryGetValue(type, out var reward))
            HOKU.Error($"{Place}un-identified GoalRewardData.RewardType.", HOKU.Topic.ANIMAL_SANCTUARY, $"{type} {rewardType.Data}");
        // The device keeps it until the backend has it, so it counts as paid from here on.
        sanctuary.PostInventoryEarned(sanctuaryId, type.ToString().ToLowerInvariant(), reward?.amount ?? 0, "quest", null);
        callback?.Invoke(true);
    }

    /// <summary>The points are noted first. If the player cannot be looked up, they wait for a better time.</summary>
    public void ApplyClubPointReward(int totalPoints, string source, string rewardGuid, string goalBaseId)
    {
        // Club points count only during a perks event; without one nothing is noted or sent.
        if (ClubPerksCfgManager.Inst.CurrentEvent is not { } perks)
            return;
        var clubs = ClubsOperationManager.Inst;
        // The id of the note goes along as requestId below, which ties the sync to the note. No
        // points means no note, and then requestId is null.
        var note = totalPoints <= 0 ? null
            : ClubPerkRecovery.Inst.SaveUnsyncedPerkProgress(perks.eventId, clubs.GetMyCachedClubIdWithoutNetworkCall() ?? "", "", 0, 0, totalPoints);
        clubs.GetMember(PlayerData.GetPlayerData().userId ?? "", true, true, (member, error) =>
        {
            if (error == null && member != null)
            {
                if (perks.coinToContribution > 0)
                    clubs.SyncClubPerks(perks.eventId, member.clubId, member.helpPerkId, TakeOver, rawPoints: totalPoints, rawReason: "quest_reward", requestId: note);
                return;
            }
            // Not being found is an expected answer for a player without a membership, so only
            // other errors are logged.
            if (error != null && error.code != ZOZNetworkError.NOT_FOUND)
                HOKU.Error("Getting club member error", HOKU.Topic.CLUBS, error.message);
            // Reached after an error and also when there is no member. No sync is started here, so
            // TakeOver will not run and nothing is left to wait for.
            LorvaneResultsManager.Inst.waitAfterPerk = false;
        }, true);
    }

    private static void TakeOver(ClubPerksModel? perks, ClubsOperationError? error)
    {
        // Model and error are looked at separately: a model is cached even if an error came with
        // it, but the report goes out only without one.
        if (perks != null)
            LorvaneResultsManager.Inst.CacheAfterGamePerkStatus(perks);
        if (error == null)
            perks?.PerksAnalyticsReport();
        else
            Services.Of<IGenericDialogManager>().Alert(error.alertTitle, error.alertMessage);
    }

    private void GiveClubPoints(int points, string source, string goalId)
    {
        // An exception let through here would leave CollectReward before Complete, and the quest
        // would stay unpaid with its callback never called. Only what is thrown before
        // ApplyClubPointReward returns is caught, not what a later callback throws.
        try
        {
            ApplyClubPointReward(points, source, GetGuid(false), goalId);
        }
        catch (Exception exception)
        {
            HOKU.Error("Error applying club points", HOKU.Topic.DAILY_QUEST, exception);
        }
    }

    private void Complete(GoalBaseData goal)
    {
        // Read before Deactivate, so that the boost is ended for the slot the quest was in,
        // whatever Deactivate does to the record.
        var slot = SlotId;
        Deactivate();
        isRewarded.Data = true;
        // Raised before the analytics event is sent, so the count in the event includes this
        // completion.
        numTimesCompleted.ApplyDelta(1);
        PCBasicProgressSyncData.ReportProgress(PCGoalTaskType.COMPLETE_DAILY_QUEST, 1);
        SendRewardCollectedAnalytic(goal.rewardId);
        QuestNamespace.Inst.SetBoostState(slot, false, 1);
        // Comes last so that the flush takes in all the changes above.
        QuestSyncController.FlushQuestNamespaces();
    }
}

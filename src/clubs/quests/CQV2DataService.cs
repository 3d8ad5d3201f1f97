using Handler = System.Action<bool, ZOZNetworkError?>;

/// <summary>Keeps the club's quest in step with the server. Whoever asks while it is being fetched hears the same answer.</summary>
public sealed class CQV2DataService(CQV2PendingProgressService pending, CQV2QuestModelCache cache)
{
    private readonly Queue<Handler?> syncHandlerQueue = new();
    private bool saveProgressInProgress;

    /// <summary>A claim was sent, and maybe paid. The next quest tells.</summary>
    private (string QuestId, GoalRewardData.RewardType Paid)? unanswered;

    public CQV2QuestDisplayModel? Quest => cache.GetQuestModel(GoalSlotKeys.CLUBS);

    public MaxedClubQuestClubMembersModel? MaxedMembers => cache._currentMaxedClubQuestMembers;

    public bool HasPendingProgress => pending.Get(Quest?.questInstanceId) != 0;

    public void ClearClubQuestInfo() => cache.RemoveQuestModel(GoalSlotKeys.CLUBS);

    /// <summary>Sends also what games have added while the server was away. Some of it may have arrived without an answer, which the quest tells.</summary>
    public void SyncClubQuest(Handler? handler)
    {
        syncHandlerQueue.Enqueue(handler);
        if (syncHandlerQueue.Count > 1)
            return;
        CQV2Network.GetUnresolvedQuest((found, error) => Take(found, error, (isFound, failure) =>
        {
            if (isFound && Quest is { } quest && !quest.IsComplete() && !quest.IsExpired() && !saveProgressInProgress && pending.Get(quest.questInstanceId) is > 0 and var progress)
                SaveProgress(quest, progress, Finish("sending pening progress, keeping pending progress"));
            else
                Finish("getting model")(isFound, failure);
        }));
    }

    /// <summary>Counts as pending until the server has answered.</summary>
    public void AddClubQuestProgress(CQV2QuestDisplayModel quest, int progress, Action onSuccess)
    {
        pending.Add(quest, progress);
        SaveProgress(quest, progress, (isSaved, _) =>
        {
            if (isSaved)
                onSuccess();
            else
                HOKU.Error("CQV2DataService.DoSaveQuestProgress non success response, keeping pending progress", HOKU.Topic.CLUB_QUEST);
        });
    }

    /// <summary>The server pays; what the player owns is read again.</summary>
    public void ResolveQuest(string questId, GoalRewardData.RewardType? paid, Handler? handler)
    {
        unanswered = null;
        CQV2Network.ResolveQuest(questId, (next, error) => Take(next, error, (isResolved, failure) =>
        {
            if (isResolved && paid is { } type)
            {
                ReadAgain(type, () => handler?.Invoke(true, null));
                return;
            }
            if (paid is { } promised && !ZOZNetworkError.IsRefusal(failure?.code))
                unanswered = (questId, promised);
            handler?.Invoke(isResolved, failure);
        }));
    }

    public void GetMaxedMembers(string questId, Action<MaxedClubQuestClubMembersModel?, ZOZNetworkError?>? handler) =>
        CQV2Network.GetMaxedClubQuestClubMembersForQuestId(questId, (found, error) =>
        {
            if (found != null)
                cache.CacheMaxedClubQuestClubMembersModel(found);
            handler?.Invoke(found, error);
        });

    private static void ReadAgain(GoalRewardData.RewardType paid, Action done)
    {
        if (paid == GoalRewardData.RewardType.COINS)
            PlayerNetwork.Inst.Get(result => End(result != PlayerNetwork.Result.FAILURE, "PlayerNetwork.Inst.Get FAILURE "), true);
        else
            LorvaneSyncNamespaces.SyncName(StoreInventory.Inst, (isRead, _) =>
            {
                if (isRead && paid == GoalRewardData.RewardType.GEM)
                    StoreInventory.Inst.SendGemCountUpdate();
                End(isRead, "Failure LorvaneSyncNamespaces.SyncName => StoreInventory.Inst ");
            });

        void End(bool isRead, string fault)
        {
            if (!isRead)
                HOKU.Error("CQV2DataService => ResolveQuest => " + fault, HOKU.Topic.CLUB_QUEST);
            done();
        }
    }

    private void SaveProgress(CQV2QuestDisplayModel quest, int progress, Handler handler)
    {
        saveProgressInProgress = true;
        CQV2Network.SaveQuestProgress(quest.questInstanceId, progress, (answer, error) =>
        {
            saveProgressInProgress = false;
            Take(answer, error, handler);
        });
    }

    private void Take(CQV2QuestDisplayModel? found, ZOZNetworkError? error, Handler handler)
    {
        if (found != null)
        {
            pending.Sync(found);
            cache.CacheQuestModel(GoalSlotKeys.CLUBS, found);
            if (unanswered is { } claim && claim.QuestId != found.questInstanceId)
            {
                unanswered = null;
                ReadAgain(claim.Paid, static () => { });
            }
        }
        handler(found != null, found == null ? error ?? new ZOZNetworkError() : null);
    }

    /// <param name="step">For the log, if it fails.</param>
    private Handler Finish(string step) => (isSynced, error) =>
    {
        if (!isSynced)
            HOKU.Error("CQV2DataService.SyncClubQuest non success " + step, HOKU.Topic.CLUB_QUEST, error?.code);
        var waiting = syncHandlerQueue.ToArray();
        syncHandlerQueue.Clear();
        foreach (var handler in waiting)
            handler?.Invoke(isSynced, error);
    };
}

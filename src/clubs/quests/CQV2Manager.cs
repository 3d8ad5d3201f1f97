/// <summary>The task on which the club works together, as the rest of the game sees it.</summary>
public interface ICQV2Manager
{
    /// <summary>Asks the others for help, once in some hours. The callback runs once, whatever happens.</summary>
    void SendCallToAction(Action? callback);

    bool HasOfflineProgress();

    bool ShouldDisplayClubQuest();

    CQV2QuestDisplayModel? GetClubQuestModel();

    void SyncClubQuest(Action<bool, ZOZNetworkError?>? handler);

    bool IsAnEventQuest();

    bool ContributingInAnotherClub();

    bool WasRewardedInAnotherClub();

    /// <summary>Takes the reward or puts a missed quest away; the next one comes.</summary>
    void ResolveQuest(IQuestDisplaySnapshot? questSnap, Action<bool, ZOZNetworkError?>? handler);

    bool IsEligible();
}

/// <inheritdoc cref="ICQV2Manager"/>
public class CQV2Manager : ICQV2Manager
{
    private static CQV2Manager? inst;

    private readonly CQV2DataService data = new(new CQV2PendingProgressService(Services.Of<IOwnPrefsService>()), CQV2QuestModelCache.Load());

    // A host that starts is a new run of the program.
    static CQV2Manager() => Locator.AddReset(static () => inst = null);

    public static CQV2Manager Inst => inst ??= new();

    private static GoalDataDB? Goals => GoalDataDB.Inst;

    private static ClubModel? Club => ClubsCachedDataCenter.Inst.MyClub;

    public bool IsEligible() => string.IsNullOrEmpty(Goals?.CLUB_QUEST_COHORT_NAME) || string.IsNullOrEmpty(Goals.CLUB_QUEST_AB_TEST_NAME)
        || Club?.IsInClubCohort(Goals.CLUB_QUEST_AB_TEST_NAME, Goals.CLUB_QUEST_COHORT_NAME) != false;

    public bool ShouldDisplayClubQuest() => IsOpen() && HasClubQuest();

    public bool HasClubQuest() => !string.IsNullOrEmpty(data.Quest?.questInstanceId);

    public CQV2QuestDisplayModel? GetClubQuestModel() => data.Quest;

    public string? GetClubQuestGoalId() => data.Quest?.goalId;

    public string? GetClubQuestGuid() => data.Quest?.questInstanceId;

    public int GetPlayerContribution() => data.Quest?.playerContribution ?? 0;

    public bool HasOfflineProgress() => data.HasPendingProgress;

    public bool IsAnEventQuest() => data.Quest?.IsAnEventQuest() == true;

    public bool ContributingInAnotherClub() => data.Quest?.contributingInAnotherClub == true;

    public bool WasRewardedInAnotherClub() => data.Quest?.wasRewardedInAnotherClub == true;

    public bool CanAddClubQuestProgress() => data.Quest is { } quest && !quest.IsComplete() && !quest.IsExpired();

    public MaxedClubQuestClubMembersModel? GetMaxedClubQuestMembersModel(string questId) => data.MaxedMembers is { } known && known.questId == questId ? known : null;

    public void SyncMaxedClubQuestClubMembersModel(string questId, Action<MaxedClubQuestClubMembersModel?, ZOZNetworkError?>? handler) =>
        data.GetMaxedMembers(questId, (found, error) =>
        {
            TellIfOffline(error);
            handler?.Invoke(found, error);
        });

    public void SyncClubQuest(Action<bool, ZOZNetworkError?>? handler)
    {
        if (IsOpen())
        {
            data.SyncClubQuest(handler);
            return;
        }
        if (ClubsCachedDataCenter.Inst.IsMyClubTold)
            data.ClearClubQuestInfo();
        handler?.Invoke(false, null);
    }

    /// <summary>A game has brought the quest on, if it is of this kind.</summary>
    public void AddClubQuestProgress(string goalId, int delta, bool debugOverride)
    {
        if (!HasClubQuest() || data.Quest is not { } quest || quest.goalId != goalId || !CanAddClubQuestProgress())
            return;
        QuestAnalytics.SendClubQuestPostProgressEvent(goalId, quest.questInstanceId, quest.currentProgress, quest.targetProgress, delta);
        data.AddClubQuestProgress(quest, delta, () =>
        {
            if (data.Quest is { } now && now.playerContribution >= now.playerMax)
                GoalSyncNamespace.Inst.SetLastPlayerMaxedClubQuestTimeInSecs();
        });
    }

    public void ShowClubQuestOfflineAlert() => Alert("cq_alert_offline_progress_title", "cq_alert_offline_progress_msg");

    public void SendCallToAction(Action? callback)
    {
        if (!HasClubQuest() || data.Quest is not { } quest)
        {
            callback?.Invoke();
            return;
        }
        if (Club is not { } club || (CurrentTime.Now() - club.CTATime).TotalHours <= club.ctaCoolDown)
        {
            QuestAnalytics.SendCallToActionCooldownEvent(quest.goalId, quest.questInstanceId);
            Alert("cta_alert_title", "cta_alert_cooldown");
            callback?.Invoke();
            return;
        }
        ClubsOperationManager.Inst.CallToActionForQuest(club.clubId, quest.goalId, "CLUB_QUEST_CTA", (_, error) =>
        {
            if (error == null)
            {
                QuestAnalytics.SendCallToActionSuccessEvent(quest.goalId, quest.questInstanceId);
                Alert("cta_alert_title", "cta_alert_success");
            }
            else
                Alert(error.alertTitle, error.alertMessage);
            callback?.Invoke();
        });
    }

    public void ResolveQuest(IQuestDisplaySnapshot? questSnap, Action<bool, ZOZNetworkError?>? handler)
    {
        var isPaid = questSnap is ClubQuestDisplaySnapshot { isComplete: true, PlayerContribution: > 0 } && !WasRewardedInAnotherClub();
        data.ResolveQuest(GetClubQuestGuid() ?? "", isPaid ? ((ClubQuestDisplaySnapshot)questSnap!).rewardType : null, (isResolved, error) =>
        {
            TellIfOffline(error);
            handler?.Invoke(isResolved, error);
        });
    }

    private void TellIfOffline(ZOZNetworkError? error)
    {
        if (error != null && !CQV2Network.IsInternetConnected())
            ShowClubQuestOfflineAlert();
    }

    private static void Alert(string title, string message) => Services.Of<IGenericDialogManager>().Alert(title, message);

    private bool IsOpen() => Club != null && Goals is { CLUB_QUESTS_ENABLED: true } && IsEligible();
}

/// <summary>The club's quest as the server tells it.</summary>
public partial class ClubQuestModel : ZOZMetaDataModel
{
    public string? curQuestId;
    public string? preQuestId;
    public string? curQuestStartTime;
    public string? clubId;
    public string? extraInfo;
    public int dailyCount;
}

[GameService]
public interface ICQV2Manager
{
    void SendCallToAction(Action? callback);

    bool HasOfflineProgress();

    bool ShouldDisplayClubQuest();

    CQV2QuestDisplayModel? GetClubQuestModel();

    bool IsAnEventQuest();

    bool ContributingInAnotherClub();

    bool WasRewardedInAnotherClub();

    void ResolveQuest(IQuestDisplaySnapshot? questSnap, Action<bool, ZOZNetworkError?>? handler);

    bool IsEligible();
}

[NotBuilt]
public partial class CQV2Manager : ICQV2Manager
{
    public static CQV2Manager Inst { get; } = new();

    public void SendCallToAction(Action? callback) => callback?.Invoke();

    public bool HasOfflineProgress() => false;

    public bool ShouldDisplayClubQuest() => false;

    public CQV2QuestDisplayModel? GetClubQuestModel() => null;

    public bool IsAnEventQuest() => false;

    public bool ContributingInAnotherClub() => false;

    public bool WasRewardedInAnotherClub() => false;

    public void ResolveQuest(IQuestDisplaySnapshot? questSnap, Action<bool, ZOZNetworkError?>? handler) => handler?.Invoke(false, null);

    public bool IsEligible() => false;

    public string? GetClubQuestGoalId() => null;

    public string? GetClubQuestGuid() => null;

    public int GetPlayerContribution() => 0;

    public bool CanAddClubQuestProgress() => false;

    public void AddClubQuestProgress(string goalId, int delta, bool debugOverride)
    {
    }

    public void SyncClubQuest(Action<bool, ZOZNetworkError?>? handler) => handler?.Invoke(true, null);

    public void ShowClubQuestOfflineAlert()
    {
    }
}

public interface IClubQuestDisplaySnapshot
{
    int PlayerContribution { get; }
}

/// <summary>The club's quest, described for display.</summary>
[NotBuilt]
public partial class ClubQuestDisplaySnapshot : QuestDisplaySnapshot, IClubQuestDisplaySnapshot
{
    public int PlayerContribution => 0;

    public override bool Init(string slotId) => false;
}

[NotBuilt]
public static partial class CQV2Network
{
    public static bool IsInternetConnected() => true;
}

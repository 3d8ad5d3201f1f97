public partial class CQV2QuestDisplayModel : ZOZMetaDataModel, IStorable
{
    public string questInstanceId = "";
    public string eventId = "";
    public string goalId = "";
    public string title = "";
    public int currentProgress;
    public int targetProgress;
    public int endTime;
    public int minReqMembers;
    public int difficulty;
    public string rewardId = "";
    public int playerContribution;
    public bool contributingInAnotherClub;
    public bool wasRewardedInAnotherClub;
    public int playerMax;
    public int nextQuestTimeStamp;
    public int dailyQuestsCompleted;
    public bool isBoosted;
    public int boostMultiplier;
    public string error = "";

    public IStorable Clone() => (IStorable)MemberwiseClone();

    public bool IsComplete() => currentProgress >= targetProgress;

    public TimeSpan GetTimeRemaining() => DateTime.UnixEpoch.AddSeconds(endTime) - CurrentTime.Now();

    public bool IsExpired() => endTime >= 1 && GetTimeRemaining() <= TimeSpan.Zero;

    public bool IsAnEventQuest() => !string.IsNullOrEmpty(eventId);
}

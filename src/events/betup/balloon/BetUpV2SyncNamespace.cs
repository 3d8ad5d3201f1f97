using System.Globalization;

public interface IBetUpV2SyncNamespace
{
    /// <summary>A prize was reached and not collected.</summary>
    bool IsPendingReward { get; }

    int GamesPlayed { get; }

    /// <summary>The points of the last prize that was reached.</summary>
    int LastReachedRewardTier { get; }

    int TotalPointsEarned { get; }

    string LastSeenEventId { get; }

    void ApplyPoints(int delta);

    void SetOptInEvent(string? eventId);

    void ApplyGamePlayed(int delta);

    void SetPendingReward(int pointsNeeded);

    void SetRewardCollected();

    void ResetData();
}

/// <summary>How far the player is in the balloon's event.</summary>
public sealed class BetUpV2SyncNamespace : SyncDataPlayerNamespace, IBetUpV2SyncNamespace
{
    private static BetUpV2SyncNamespace? inst;

    public SyncPrimitiveData<int> lastRewardTier = new();
    public SyncPrimitiveData<int> rewardCollected = new();
    public SyncPrimitiveData<string> optInEventId = new();
    public SyncPrimitiveData<string> optInTimeUtc = new();
    public SyncPrimitiveData<int> gamesPlayed = new();
    public SyncPrimitiveData<int> pointsEarned = new();

    public static BetUpV2SyncNamespace Inst => Loaded(ref inst);

    public bool IsPendingReward => lastRewardTier.Data >= 1 && rewardCollected.Data == 0;

    public int GamesPlayed => gamesPlayed.Data;

    public int LastReachedRewardTier => lastRewardTier.Data;

    public int TotalPointsEarned => pointsEarned.Data;

    public string LastSeenEventId => optInEventId.Data ?? "";

    public void ApplyPoints(int delta)
    {
        pointsEarned.Data += delta;
        Flush();
    }

    public void SetOptInEvent(string? eventId)
    {
        if (string.IsNullOrEmpty(eventId) || eventId == LastSeenEventId)
            return;
        (optInEventId.Data, optInTimeUtc.Data) = (eventId, CurrentTime.NowUTC().ToString(CultureInfo.InvariantCulture));
        Flush();
    }

    public void ApplyGamePlayed(int delta)
    {
        gamesPlayed.Data += delta;
        Flush();
    }

    public void SetPendingReward(int pointsNeeded)
    {
        (lastRewardTier.Data, rewardCollected.Data) = (pointsNeeded, 0);
        Flush();
    }

    public void SetRewardCollected()
    {
        rewardCollected.Data = 1;
        Flush();
    }

    public void ResetData()
    {
        lastRewardTier.Data = pointsEarned.Data = rewardCollected.Data = gamesPlayed.Data = 0;
        optInEventId.Data = "";
        Flush();
    }
}

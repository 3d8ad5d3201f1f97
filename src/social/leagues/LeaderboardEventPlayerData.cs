/// <summary>Somebody whose red stars can be counted.</summary>
public interface IRedStarCountSupplier
{
    long RedStarCount { get; }
}

/// <summary>
/// The player in the running league event: his place, and on which levels he has won red stars. Each level gives three, once an event.
/// </summary>
public partial class LeaderboardEventPlayerData : IRedStarCountSupplier
{
    public string eventId = "";
    public string bucketId = "";
    public string leagueId = "";
    public long score;

    /// <summary>Won since the server last answered.</summary>
    public long scoreDelta;
    public long redStarBoosterTimeStamp;
    public int rank;
    public bool rewarded;

    /// <summary>The older form; where it is there, it counts.</summary>
    public List<RedStarLevel>? redStarLevels;
    public PlayerModelLevelTrack[]? levelData;
    public PlayerModelLevelTrack? endOfWorldLevelData;
    public ClubMVPPlayerData? clubMVPPlayerData;

    /// <summary>A new season has begun behind the last island, and the server doesn't know yet.</summary>
    public bool resetEndOfWorldLevelData;

    /// <summary>Posts say of the booster even when none counts.</summary>
    public bool pending;
    public string userId = "";
    public int numGamesPlayed;
    public long tokensLost;
    public long tokensGained;
    public long tokensStart;
    public long eventSpent;
    public int numRsbUsed;

    private bool locallyResetEndOfWorldRedStarsWhileWaitingForSync;

    public long RedStarCount => score;

    /// <summary>Takes what the server knows. What either side has won stays won.</summary>
    public void SyncServerData(LeaderboardServerPlayer? serverPlayer)
    {
        if (serverPlayer == null)
            return;
        var beyond = locallyResetEndOfWorldRedStarsWhileWaitingForSync ? null : serverPlayer.endOfWorldLevelData;
        locallyResetEndOfWorldRedStarsWhileWaitingForSync = false;
        (bucketId, rank, score, scoreDelta) = (serverPlayer.bucketId ?? "", serverPlayer.rank, serverPlayer.eventPoints, 0);
        var isSamePlayer = userId == "" || userId == serverPlayer.playerId;
        if (!isSamePlayer)
            (levelData, endOfWorldLevelData, redStarBoosterTimeStamp) = (null, null, 0);
        foreach (var track in serverPlayer.levelData ?? [])
            if (track != null)
                CheckForDiffAndUpdateLocalTrack(track, PlayerModelLevelTrack.GetTrack(levelData, track.trackId), false);
        if (beyond != null)
            CheckForDiffAndUpdateLocalTrack(beyond, endOfWorldLevelData, true);
        (redStarsCache, endOfWorldRedStarsCache) = (null, null);
        redStarBoosterTimeStamp = Math.Max(redStarBoosterTimeStamp, serverPlayer.redStarBoosterTimestamp);
        (userId, clubMVPPlayerData) = (serverPlayer.playerId ?? "", serverPlayer.clubMVPPlayerData);
        if (serverPlayer.updated && !LeaderboardV2Manager.DoNotTryFixZudizazsRedStarBug)
            resetEndOfWorldLevelData = false;
    }

    /// <summary>A new season behind the last island has new stars to win.</summary>
    public void ResetEndOfWorldRedStarsLevelData()
    {
        (endOfWorldLevelData, endOfWorldRedStarsCache, resetEndOfWorldLevelData) = (null, null, true);
        locallyResetEndOfWorldRedStarsWhileWaitingForSync |= LeaderboardV2Network.IsWaitingForSync();
    }

    private void CheckForDiffAndUpdateLocalTrack(PlayerModelLevelTrack serverTrack, PlayerModelLevelTrack? localTrack, bool isEndOfWorldTrack)
    {
        if (localTrack == null)
            AddTrack(new PlayerModelLevelTrack { trackId = serverTrack.trackId, unlocked = serverTrack.unlocked }, isEndOfWorldTrack);
        else
            localTrack.MergeProgress(serverTrack.unlocked);
    }
}

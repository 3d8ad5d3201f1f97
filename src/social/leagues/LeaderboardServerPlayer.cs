/// <summary>A player of a league as the server tells him.</summary>
public class LeaderboardServerPlayer : ZOZMetaDataModel, IRedStarCountSupplier
{
    public string? bucketId;
    public string? playerId;
    public string? facebookId;

    [WrittenByPlayers]
    public string? displayName;
    public string? picId;
    public int rank;
    public int pointsEarned;
    public long eventPoints;
    public long redStarBoosterTimestamp;
    public int redStarBooster;
    public int version;

    /// <summary>The server has heard of the new season behind the last island.</summary>
    public bool updated;
    public ClubMVPPlayerData? clubMVPPlayerData;
    public PlayerModelLevelTrack[]? levelData;
    public PlayerModelLevelTrack? endOfWorldLevelData;

    public long RedStarCount => eventPoints;
}

public class LeaderboardV2ServerError
{
    public string errorMsg = "";
}

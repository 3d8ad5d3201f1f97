/// <summary>What the server hears of the player's red stars.</summary>
public class UpdateScoreRequest
{
    public long startDate;
    public long endDate;
    public string eventGroupId = "";
    public string leagueId = "";
    public string? playerId;
    public long pointsEarned;
    public string? facebookId;
    public string? displayName;
    public string? picId;
    public int redStarBooster;
    public long redStarBoosterTimestamp;
    public Dictionary<string, object>? jsonData;
    public PlayerModelLevelTrack[]? levelData;
    public PlayerModelLevelTrack? endOfWorldLevelData;
    public ClubMVPPlayerData? clubMVPPlayerData;
    public bool resetEndOfWorldLevelData;
    public int version;
}

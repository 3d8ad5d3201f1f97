[NotBuilt]
public partial class UpdateScoreRequest : ZOZMetaDataModel
{
    /// <summary>
    /// Strings here start empty and not null, numbers at zero and the flag at false, so an unset
    /// number looks like a real zero.
    /// </summary>
    public long startDate;
    public long endDate;
    public string eventGroupId = "";
    public string leagueId = "";
    public string playerId = "";
    public long pointsEarned;
    public string facebookId = "";
    public string displayName = "";
    public string picId = "";
    public int redStarBooster;
    public long redStarBoosterTimestamp;
    public bool resetEndOfWorldLevelData;
    public int version;
}

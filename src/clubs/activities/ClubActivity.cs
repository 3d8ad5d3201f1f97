public enum PlayerMetricsType
{
    COLLECT_TRIBUTES = 0,
    EARN_CLUB_POINTS = 1,
}

/// <summary>A task with an end, for some of a club's members.</summary>
public class ClubActivity : ZOZMetaDataModel
{
    public string clubId = "";
    public string activityId = "";

    /// <summary>What is counted for each of them.</summary>
    public PlayerMetricsType playerMetricType;
    public int numPlayersAllowed;
    public DateTime startTime;
    public DateTime endTime;
    public List<ClubActivityMember> clubActivitiesMember = [];
}

public class ClubActivityMember : ZOZMetaDataModel
{
    public string clubActivitiesKey = "";
    public string tuid = "";
    public int total;
}

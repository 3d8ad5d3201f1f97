[NotBuilt]
public partial class ClubActivity : ZOZMetaDataModel
{
    public string clubId = "";
    public string activityId = "";
    /// <summary>
    /// Stays 0 until it is filled in, since only the strings here have a start value.
    /// </summary>
    public int numPlayersAllowed;
}

public partial class ClubActivityMember : ZOZMetaDataModel
{
    public string clubActivitiesKey = "";
    public string tuid = "";
    public int total;
}

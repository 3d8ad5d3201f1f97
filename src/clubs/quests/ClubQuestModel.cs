/// <summary>The club's quest as the server told it once.</summary>
public class ClubQuestModel : ZOZMetaDataModel
{
    public string? curQuestId;
    public string? preQuestId;
    public string? curQuestStartTime;
    public string? clubId;
    public string? extraInfo;
    public int dailyCount;
}

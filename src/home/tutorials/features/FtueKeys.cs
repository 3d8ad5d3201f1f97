/// <summary>
/// Names tutorials; FtueDataMgr compares CLUB_HOUSE to take over old progress.
/// </summary>
public static class FtueKeys
{
    public static readonly string CLUB_HOUSE = "CLUB_HOUSE";
    public static readonly string SEASONAL_EVENTS = "SEASONAL_EVENTS";
}

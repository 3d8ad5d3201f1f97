/// <summary>How much the player plays, as the server works it out.</summary>
public sealed class PlayerStatsData
{
    public List<int>? movingAvgGamesWindow;
    public string? lastWindowDay;
    public double playerActivenessPercent;
    public bool isNewClubPlayer;
    public long playerMMROfLastTwoEvents;
    public int playerMaxleagueId;

    /// <summary>
    /// Leaves the list and the day null and the numbers at zero. It has to be declared because the
    /// other constructor takes away the implicit one.
    /// </summary>
    public PlayerStatsData()
    {
    }

    /// <summary>
    /// Keeps the list it is given and not a copy, so later changes by the caller show here.
    /// </summary>
    public PlayerStatsData(List<int>? movingAvgGamesWindow, string? lastWindowDay, double playerActivenessPercent, bool isNewClubPlayer,
        long playerMMROfLastTwoEvents, int playerMaxleagueId)
    {
        this.movingAvgGamesWindow = movingAvgGamesWindow;
        this.lastWindowDay = lastWindowDay;
        this.playerActivenessPercent = playerActivenessPercent;
        this.isNewClubPlayer = isNewClubPlayer;
        this.playerMMROfLastTwoEvents = playerMMROfLastTwoEvents;
        this.playerMaxleagueId = playerMaxleagueId;
    }
}

public sealed class DebugPlayerData : IStorable
{
    public int DeltaUserAge;

    /// <summary>
    /// A shallow copy is enough for a single number; a list added here would be shared by both
    /// copies.
    /// </summary>
    public IStorable Clone() => (IStorable)MemberwiseClone();
}

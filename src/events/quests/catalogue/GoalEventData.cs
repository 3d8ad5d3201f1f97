/// <summary>Days between which a quest is meant, on the player's own calendar. Kept for the live configuration, which still names them.</summary>
public sealed class GoalEventData
{
    public string goalId = "";
    public int startMonth;
    public int startDay;
    public int startYear;
    public int endMonth;
    public int endDay;
    public int endYear;

    public DateTime StartDate => new(startYear, startMonth, startDay);

    public DateTime EndDate => new(endYear, endMonth, endDay, 23, 59, 59);

    public bool IsInTimeWindow()
    {
        var now = CurrentTime.Now().ToLocalTime();
        return now >= StartDate && now <= EndDate;
    }
}

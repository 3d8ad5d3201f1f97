/// <summary>One week of the leagues.</summary>
public class LeaderboardV2Event
{
    public string eventGroupId = "";
    public string startTimeStr = "";
    public string endTimeStr = "";
    public int rewardsBoostMultiplier = 1;

    private (string Text, DateTime Time) start;
    private (string Text, DateTime Time) end;

    public DateTime Start => Parsed(ref start, startTimeStr);

    public DateTime End => Parsed(ref end, endTimeStr);

    /// <summary>
    /// The start belongs to the event and the end doesn't. The clock is read once, so both
    /// comparisons see the same moment.
    /// </summary>
    public bool IsEligible => CurrentTime.Now() is var now && now >= Start && now < End;

    public bool IsRewardsBoostEnabled => rewardsBoostMultiplier > 1;

    /// <summary>The live configuration writes new texts into an event that is known already.</summary>
    private static DateTime Parsed(ref (string Text, DateTime Time) known, string text)
    {
        // Parses only when the text differs from the one last parsed. The ref writes the result
        // into the caller's own field, start or end.
        if (known.Text != text)
            known = (text, TimeUtils.GetDateTimeFromString(text, TimeUtils.DefaultTimeZone.Pacific, TimeUtils.DefaultTime.Min));
        return known.Time;
    }
}

namespace Server;

/// <summary>Every fourth week begins with two days on which new levels bring a club twice as many points.</summary>
public sealed class ClubPointsMultiplied : Happening
{
    public override string Kind => "clubdouble";
    public override TimeSpan Stays => TimeSpan.Zero;

    public override IEnumerable<Occasion> In(Week week) => week.Letter == 'C' ? [Days(week, DayOfWeek.Monday, DayOfWeek.Tuesday)] : [];

    public override void Tell(Occasion occasion, Sheet sheet)
    {
        sheet.SetDuring(occasion, "multiplierEventCfg", new
        {
            isEnabled = true, endDate = occasion.EndText, eventType = "CLUB_POINTS", eventMultiplier = 2, minLevel = ClubRecord.FirstLevel,
        });
        new News("multiplierEvent_CLUB_POINTS_title", "multiplierEvent_CLUB_POINTS_new_levels", "hud/club-twice", News.FirstLevel, News.ToNextLevel,
            News.InClub).Tell(occasion, sheet);
    }
}

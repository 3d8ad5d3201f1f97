namespace Server;

/// <summary>From the first Monday of December on, the game welcomes its players for four weeks with lights in the palms.</summary>
public sealed class HolidayWelcome : Happening
{
    public override string Kind => "holidaywelcome";
    public override TimeSpan Stays => TimeSpan.Zero;

    public override IEnumerable<Occasion> In(Week week) => week.Monday is { Month: 12, Day: <= 7 } ? [Days(week, DayOfWeek.Monday, DayOfWeek.Sunday, 3)] : [];

    public override void Tell(Occasion occasion, Sheet sheet) => sheet.Add("splashScreenConfigDb", "splashScreenConfigs[id]", new
    {
        id = "holidays", imageToggle = true, startDatePST = occasion.StartText, endDatePST = occasion.EndText, minLevelRequirement = 12, priority = 5,
    });
}

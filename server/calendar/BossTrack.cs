namespace Server;

/// <summary>Twelve days for thirty levels with bosses on the way. The sceneries take turns.</summary>
public sealed class BossTrack : Happening
{
    private static readonly string[] Sceneries = ["butterfly", "ice"];

    public override string Kind => "bosstrack";

    public override IEnumerable<Occasion> In(Week week) => week.Letter == 'D' ? [Days(week, DayOfWeek.Wednesday, DayOfWeek.Sunday, 1)] : [];

    public override void Tell(Occasion occasion, Sheet sheet) => sheet.Add("vidoruvurevConfigDb", "events[eventId]", new
    {
        eventId = occasion.Id, startTimePST = occasion.StartText, endTimePST = occasion.EndText,
        generalId = Week.Of(occasion.Start).Turn(Sceneries), finalRewardId = "GoldBox", minLevelReq = 72,
    });
}

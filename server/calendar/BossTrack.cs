namespace Server;

/// <summary>Thirty levels with bosses on the way: a short week of them, and a long one two weeks later. The sceneries take turns.</summary>
public sealed class BossTrack : Happening
{
    private static readonly string[] Sceneries = ["ice", "butterfly"];

    public override string Kind => "bosstrack";

    public override IEnumerable<Occasion> In(Week week) => week.Letter switch
    {
        'A' => [Days(week, DayOfWeek.Monday, DayOfWeek.Sunday)],
        'D' => [Days(week, DayOfWeek.Wednesday, DayOfWeek.Sunday, 1)],
        _ => [],
    };

    public override void Tell(Occasion occasion, Sheet sheet) => sheet.Add("vidoruvurevConfigDb", "events[eventId]", new
    {
        eventId = occasion.Id, startTimePST = occasion.StartText, endTimePST = occasion.EndText,
        generalId = Sceneries[Week.Of(occasion.Start).Letter == 'A' ? 0 : 1], finalRewardId = "GoldBox", minLevelReq = 72,
    });
}

namespace Server;

/// <summary>Twelve days for thirty levels with bosses on the way. The sceneries take turns.</summary>
public sealed class BossTrack : Happening
{
    private const int FromLevel = 72;

    private static readonly string[] Sceneries = ["butterfly", "ice"];

    public override string Kind => "bosstrack";

    public override IEnumerable<Occasion> In(Week week) => week.Letter == 'D' ? [Days(week, DayOfWeek.Wednesday, DayOfWeek.Sunday, 1)] : [];

    public override void Tell(Occasion occasion, Sheet sheet)
    {
        var scenery = Week.Of(occasion.Start).Turn(Sceneries);
        sheet.Add("vidoruvurevConfigDb", "events[eventId]", new
        {
            eventId = occasion.Id, startTimePST = occasion.StartText, endTimePST = occasion.EndText, generalId = scenery,
            finalRewardId = "GoldBox", minLevelReq = FromLevel,
        });
        new News("vidoruvurev_title", $"vidoruvurev_intro_subtitle_{scenery}", scenery == "ice" ? "bosstrack/octopus-jeers" : "bosstrack/pig-jeers", FromLevel,
            "VidoruvurevHudButtonView.OpenMainScreenFromLiveOps()", "VidoruvurevMainUIEntranceFlow.IS_DIPS_ELIGIBLE_TO_SHOW()").Tell(occasion, sheet);
    }
}

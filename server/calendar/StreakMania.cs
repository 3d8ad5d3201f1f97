namespace Server;

/// <summary>A game against the clock on a stage of its own, with eight prizes. The game knows what they are; here stands when it runs.</summary>
public sealed class StreakMania : Happening
{
    private const int FromLevel = 46;

    /// <summary>In turn, one of its prizes is a decoration for one of the animals' homes.</summary>
    private static readonly string[] Homes = ["panda", "lion", "seal"];

    private static readonly int[] Seconds = [90, 85, 80, 75, 75, 70, 70, 65];

    public override string Kind => "mania";

    public override IEnumerable<Occasion> In(Week week) => week.Letter == 'B' ? [Days(week, DayOfWeek.Thursday, DayOfWeek.Sunday)] : [];

    public override void Tell(Occasion occasion, Sheet sheet)
    {
        sheet.Add("dadideZevuzCfg", "dadideZevuzEventConfig[eventId]", new
        {
            eventId = occasion.Id, startTimeStr = occasion.StartText, endTimeStr = occasion.EndText, minLevelReq = FromLevel, entryCostPerLevel = 500,
            levelTimerDataInSeconds = Seconds,
            rewardsData = Enumerable.Range(1, Seconds.Length).Select(tier => tier == 6 ? $"tier6-{Week.Of(occasion.Start).Turn(Homes)}" : $"tier{tier}"),
        });
        new News("dadideZevuz_title", "news_mania", "hud/stage", FromLevel, News.Service("IDadideZevuzMainUiEntranceFlow") + ".EnterDadideZevuzMainUi(\"dips\")",
            "DadideZevuzMainController.IS_DIPS_ELIGIBLE_TO_SHOW()").Tell(occasion, sheet);
    }
}

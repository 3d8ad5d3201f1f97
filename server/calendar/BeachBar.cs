namespace Server;

/// <summary>
/// Four days on which nine guests come to the beach bar, one after the other. The fruit for their drinks lies below cards, and the last one leaves a gift.
/// Two companies take turns, each with a taste of its own.
/// </summary>
public sealed class BeachBar : Happening
{
    private const int FromLevel = 46, Guests = 9;

    public override string Kind => "bar";

    public override IEnumerable<Occasion> In(Week week) => week.Letter is 'A' or 'C' ? [Days(week, DayOfWeek.Thursday, DayOfWeek.Sunday)] : [];

    public override void Tell(Occasion occasion, Sheet sheet)
    {
        var (first, fruit) = Week.Of(occasion.Start).Letter == 'A' ? (1, new[] { "a", "b", "c" }) : (1 + Guests, ["d", "e", "f"]);
        sheet.Add("mokuBarConfig", "eventConfig[eventId]", new
        {
            eventId = occasion.Id, startTimeStr = occasion.StartText, endTimeStr = occasion.EndText, minLevelReq = FromLevel, entryCostPerLevel = 500,
            levelTimerDataInSeconds = new[] { 60, 45 }, customerIds = Enumerable.Range(first, Guests).Select(static one => $"guest-{one}").ToArray(),
            ingredientProbabilityGroupIds = fruit, finalRewardId = "GoldBox",
        });
        new News("moku_bar_name", "news_bar", "hud/bar", FromLevel, News.Service("IMokuBarMainUiEntranceFlow") + ".EnterMokuBarMainUi(\"dips\")",
            "MokuBarMainController.IS_DIPS_ELIGIBLE_TO_SHOW()").Tell(occasion, sheet);
    }
}

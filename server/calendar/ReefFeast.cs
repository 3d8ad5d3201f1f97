namespace Server;

/// <summary>
/// The seasonal event, two weeks in every four. Its own levels give points, and with them the player feeds ten clams, each of which gives a reward.
/// The last four wake in the second week. Every other time it is a mosaic of ten pieces that is put together instead.
/// </summary>
public sealed class ReefFeast : Happening
{
    /// <summary>The game's table of these events has the same.</summary>
    private const int FromLevel = 58;

    private static readonly string Button = News.Service("ISeasonalEventHudButtonAlternateController");

    /// <summary>The clams in their order, with the points that each wants after the one before.</summary>
    private static readonly Clam[] Clams =
    [
        new("coins_300", 0, "FREE"), new("MagicEye", 20, "EASY"), new("coins_500", 30, "EASY"), new("WoodBox", 40, "EASY"), new("wild_1", 50, "NORMAL"),
        new("prize-match-beach", 60, "NORMAL"), new("wild_2", 80, "HARD", 1), new("GoldBox", 100, "HARD", 1), new("prize-match-beach", 120, "EXTREME", 1),
        new("AncientBox", 150, "EXTREME", 1),
    ];

    private static readonly Form[] Forms = [new("reef", "seasonal_event_name", "news_reef"), new("mosaic", "seasonal_mosaic_name", "news_mosaic")];

    public override string Kind => "reef";

    public override IEnumerable<Occasion> In(Week week) => week.Letter == 'B' ? [Days(week, DayOfWeek.Monday, DayOfWeek.Sunday, 1)] : [];

    public override void Tell(Occasion occasion, Sheet sheet)
    {
        var form = Week.Of(occasion.Start).Turn(Forms);
        sheet.Add("seasonalEventConfigDB", "seasonalEventCalendar[id]", new
        {
            id = occasion.Id, trackId = occasion.Id, startTimePST = occasion.StartText, endTimePST = occasion.EndText, configId = form.Id, pointsConfig = "reef",
        });
        foreach (var (place, clam) in Clams.Index())
            sheet.Add("seasonalEventConfigDB", "seasonalEventMilestones[id]", new
            {
                id = $"{occasion.Id}-{place}", trackId = occasion.Id, rewardId = clam.Reward, pointsRequired = clam.Points, difficulty = clam.Difficulty,
                unlockTimePST = Week.Text(WakesAt(occasion, clam)),
            });
        new News(form.Name, form.News, $"hud/{form.Id}", FromLevel, Button + ".ProcessGotoButtonActionForDipsAnnouncement()",
            Button + ".CanTriggerGotoButtonActionForDipsAnnouncement()").Tell(occasion, sheet);
    }

    /// <summary>The reward behind a milestone, and the points that lead there from the start; null for a milestone that isn't there or still sleeps.</summary>
    public static (string Reward, int Points)? Reached(Occasion occasion, int milestone, DateTimeOffset now) =>
        milestone >= 0 && milestone < Clams.Length && now > WakesAt(occasion, Clams[milestone])
            ? (Clams[milestone].Reward, Clams.Take(milestone + 1).Sum(static clam => clam.Points)) : null;

    private static DateTimeOffset WakesAt(Occasion occasion, Clam clam) => Week.Of(occasion.Start).After(clam.Week).At(DayOfWeek.Monday);

    private sealed record Clam(string Reward, int Points, string Difficulty, int Week = 0);

    /// <param name="Id">Its row in the game's table, and its picture.</param>
    private sealed record Form(string Id, string Name, string News);
}

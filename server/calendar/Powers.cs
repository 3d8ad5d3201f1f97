namespace Server;

/// <summary>The power streak: each new level won in a row brings one more special card into the next game. One loss takes them all.</summary>
public sealed class Powers : NewLevelsEvent
{
    internal const int FromLevel = 88;

    /// <summary>For each win in a row one more. The rows take turns.</summary>
    private static readonly string[][] Cards =
    [
        ["streak_red", "streak_boomerang", "streak_split", "streak_golden", "streak_volcano"],
        ["streak_extra", "streak_kangaroo", "streak_blossom", "streak_golden", "streak_volcano"],
        ["streak_red", "streak_black", "streak_split", "streak_wild", "streak_volcano"],
        ["streak_extra", "streak_black", "streak_blossom", "streak_wild", "streak_volcano"],
    ];

    public override string Kind => "powers";

    protected override int LowestLevel => FromLevel;

    internal static bool RunsIn(Week week) => week.Letter is 'B' or 'D';

    public override IEnumerable<Occasion> In(Week week) => RunsIn(week) ? [Days(week, DayOfWeek.Monday, DayOfWeek.Wednesday)] : [];

    public override void Tell(Occasion occasion, Sheet sheet)
    {
        var cards = Cards[(Week.Of(occasion.Start).Count / 2 % Cards.Length + Cards.Length) % Cards.Length];
        Offer(occasion, sheet, "powerStreakEventConfigs", new
        {
            streaks = new[] { 1, 2, 3, 4, 5 }, benefits = cards, benefitsPositions = Array.ConvertAll(cards, static _ => "FRONT"),
            stackPowerUps = true, addStockCards = true, durationHours = 0, iconImageUrl = "content:hub/powers", backgroundImageUrl = "content:hub/powers",
        });
        Invite(occasion, sheet, new
        {
            content = "event_powers_words", callForActionText = "event_join",
            btnCommand = $"EventHubMessenger.TriggerPowerStreakEventFromLiveOps(\"{occasion.Id}\")",
        });
    }

    protected override string MayJoin(string id) => $"PowerStreakCardController.IS_ELIGIBLE_FOR_DIPS_SHOW(\"{id}\")";
}

namespace Server;

/// <summary>Each season has two portraits that are won only while it lasts. The album shows them until it comes again: who has won them keeps them.</summary>
public sealed class SeasonPortraits : Happening
{
    private const int Months = 3;

    /// <summary>By their first months, each with the suit that looks like it.</summary>
    private static readonly Dictionary<int, (string Name, Demand Suit)> Seasons = new()
    {
        [3] = ("spring", Demand.Clubs), [6] = ("summer", Demand.Hearts), [9] = ("autumn", Demand.Spades), [12] = ("winter", Demand.Diamonds),
    };

    public override string Kind => "portraits";
    public override TimeSpan Stays => TimeSpan.Zero;
    public override int LongestWeeks => 53;
    /// <summary>The game hears of the next one a week before it begins, which then stands for the old one.</summary>
    public override IEnumerable<Occasion> In(Week week) => Seasons.ContainsKey(week.Monday.Month) && week.Monday.Day <= 7
        ? [new Occasion(Kind, week.At(DayOfWeek.Monday), Week.Of(Begin(week.Monday.AddMonths(12))).After(-WeeksAhead).At(DayOfWeek.Monday))] : [];

    public override void Tell(Occasion occasion, Sheet sheet)
    {
        var first = Week.ToPacific(occasion.Start);
        var last = Week.ToPacific(Begin(first.DateTime.AddMonths(Months)).AddSeconds(-1));
        var (name, suit) = Seasons[first.Month];
        Tell("wins", Demand.Wins, 50);
        Tell("cards", suit, 100);

        void Tell(string which, Demand task, int games) => sheet.Add("goalDb", "specialEventGoals[id]", new
        {
            id = $"{name}-{which}", slotId = "album_slot", requiresOptIn = true, activationWeight = 0, maxCompletions = 1, target = task.In(games), rewardId = "portrait",
            progressType = task.Progress, titleStrId = task.Title,
            startYear = first.Year, startMonth = first.Month, startDay = first.Day, endYear = last.Year, endMonth = last.Month, endDay = last.Day,
        });
    }

    /// <summary>A season begins with the first Monday of its first month.</summary>
    private static DateTimeOffset Begin(DateTime inMonth)
    {
        var first = new DateTime(inMonth.Year, inMonth.Month, 1);
        return Week.InPacific(first.AddDays((8 - (int)first.DayOfWeek) % 7));
    }
}

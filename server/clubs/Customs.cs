namespace Server;

/// <summary>
/// What is the same in all clubs: how people speak, what the perks need, and when it is night. Members are neighbours: their night is the player's.
/// </summary>
internal sealed class Customs(string? configurationFolder, string? tablesFolder, TimeZoneInfo zone)
{
    private const int Step = 600, MostKnown = 3000;

    private readonly Dictionary<(int Club, long Until), long> known = [];

    private static readonly TimeSpan Morning = TimeSpan.FromHours(7), Bedtime = TimeSpan.FromHours(23.5), GettingUp = TimeSpan.FromHours(2.5);

    public Voices Voices { get; } = new(configurationFolder);

    public PerkKind[] Perks { get; } = PerkKind.Read(tablesFolder);

    /// <summary>What the best of a club get besides, by the club's league.</summary>
    public Dictionary<int, string> ChestsOfTheBest { get; } = ConfigurationFiles.ReadTable(tablesFolder, "clubMVPCfg")["clubMVPRewardCfgDB"]!.AsArray()
        .ToDictionary(static one => (int)one!["leagueId"]!, static one => (string)one!["giftBoxId"]!);

    /// <summary>What the people of one of the islands' clubs have made in a perk week. It is worked out for every tenth minute, and kept for a while.</summary>
    public long PointsOf(int club, Occasion week, DateTimeOffset now)
    {
        var until = Math.Min(now.ToUnixTimeSeconds(), week.End.ToUnixTimeSeconds()) / Step * Step;
        if (known.TryGetValue((club, until), out var points)) return points;
        if (known.Count > MostKnown) known.Clear();
        return known[(club, until)] = People.OfClub(club).Sum(one => (long)Server.Perks.PointsIn(one, week.Start, Club.Time(until)));
    }

    /// <summary>What fills all perks.</summary>
    public long PerkPoints => Perks.Sum(static one => (long)one.Max);

    public bool IsNight(DateTimeOffset time) => TimeZoneInfo.ConvertTime(time, zone).TimeOfDay is var hour && (hour < Morning || hour >= Bedtime);

    /// <summary>The time itself by day, and by night one in the morning after it.</summary>
    public DateTimeOffset ByDay(DateTimeOffset time)
    {
        if (!IsNight(time)) return time;
        var here = TimeZoneInfo.ConvertTime(time, zone);
        var day = here.TimeOfDay < Morning ? here.Date : here.Date.AddDays(1);
        var morning = day + Morning + GettingUp * Dice.Roll("gets up", 0, time.ToUnixTimeSeconds());
        return Club.Time(new DateTimeOffset(morning, zone.GetUtcOffset(morning)).ToUnixTimeSeconds());
    }
}

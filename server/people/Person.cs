using System.Text.Json.Nodes;

namespace Server;

/// <summary>
/// One of the other people of the islands. What there is to know follows from the number and the time: nobody plays in the background, and still
/// everybody has played when somebody looks.
/// </summary>
public sealed class Person
{
    /// <summary>How many games a day such a part of the people plays at most.</summary>
    private static readonly (double Part, double Games)[] Paces = [(0, 2), (0.5, 10), (0.95, 65), (1, 250)];

    private static readonly string[] Languages = ["en", "en", "en", "de", "de", "fr", "it", "es"];
    private static readonly TimeSpan LongestBreak = TimeSpan.FromDays(30);

    /// <summary>So long before and after the usual hours a message finds somebody.</summary>
    private const double HoursAbout = 1.5;

    private const double NewLevels = 0.2;
    private const int LowestLevel = 10;

    private const double ShowingIslands = 0.4, ShowingRare = 0.2;
    private const string Gold = "_gold";

    private readonly double[] hours;
    private readonly TimeSpan perGame;
    private readonly double restDays;

    internal Person(int number, int? club)
    {
        (Number, Club) = (number, club);
        Id = Dice.Id("id", number);
        Name = PeopleNames.Of(number);
        Language = Dice.Pick(Languages, "language", number);
        Pace = PaceOf(Dice.Roll("pace", number));
        Skill = Dice.Between(0.4, 0.85, "skill", number);
        Level = (int)Dice.Between(LowestLevel, Islands.LevelBehindAll, "level", number);
        if (club != null && Level < ClubRecord.FirstLevel) Level += ClubRecord.FirstLevel - LowestLevel;
        hours = [.. Enumerable.Range(0, Pace > 20 || Dice.Roll("hours", number) < 0.5 ? 3 : 2).Select(each => Dice.Between(0, 24, "hour", number, each))];
        perGame = TimeSpan.FromSeconds(Dice.Between(80, 170, "speed", number));
        restDays = Dice.Between(0, 0.25, "rest", number);
    }

    public int Number { get; }
    public string Id { get; }
    public string Name { get; }
    public string FirstName => PeopleNames.FirstOf(Number);
    public string Language { get; }

    /// <summary>The highest level of the map that is open.</summary>
    public int Level { get; }

    /// <summary>Games on a usual day.</summary>
    public double Pace { get; }

    /// <summary>The part of the games that are won.</summary>
    public double Skill { get; }

    /// <summary>From 0 to <see cref="People.Clubs"/> - 1; null for none.</summary>
    public int? Club { get; }

    /// <summary>How much of something is in this person, from 0 to 1: warmth, a taste, whatever a feature wants to know. It never changes.</summary>
    public double Trait(string name) => Dice.Roll(name, Number);

    /// <summary>One that this person has won; that of an island shines in gold for who has all its stars. It changes every few months.</summary>
    public string Portrait(DateTimeOffset now)
    {
        var daysWithOne = 60 + Number % 90;
        var time = (Day(now) + Number) / daysWithOne;
        var islands = (Level - 1) / Islands.LevelsOfEach;
        if (islands == 0 || Dice.Roll("shows an island", Number, time) >= ShowingIslands)
            return Dice.Pick(islands > 0 && Dice.Roll("shows a rare one", Number, time) < ShowingRare ? PeopleNames.RarePortraits : PeopleNames.Portraits, "portrait", Number, time);
        var island = (int)(Dice.Number("shown island", Number, time) % (ulong)islands);
        return PeopleNames.IslandPortraits[island] + (HasAllStarsOf(island + 1) ? Gold : "");
    }

    /// <summary>The games that ended in that time. Parts of a time add up to the whole.</summary>
    public int Games(DateTimeOffset from, DateTimeOffset to)
    {
        var games = 0;
        // What begins late in the evening may last until the next day, and a day may begin before midnight.
        for (var day = Day(from) - 1; day <= Day(to) + 1; day++)
            foreach (var sitting in Sittings(day)) games += sitting.GamesBy(to) - sitting.GamesBy(from);
        return games;
    }

    public int Score(Contest contest, DateTimeOffset now)
    {
        var last = now < contest.RivalsRest ? now : contest.RivalsRest;
        return last <= contest.Start ? 0 : (int)(Games(contest.Start, last) * Skill * contest.PerWin);
    }

    /// <summary>When this person next sits at the game, and so may answer.</summary>
    public DateTimeOffset NextOnline(DateTimeOffset after)
    {
        var next = after + LongestBreak;
        for (var day = Day(after) - 1; day <= Day(next) + 1; day++)
            foreach (var sitting in Sittings(day))
                if (sitting.End > after && sitting.Start < next) next = sitting.Start;
        return next > after ? next : after;
    }

    /// <summary>When this person does what somebody asked for: within minutes near the usual hours, else with the next game. Null for never.</summary>
    /// <param name="matter">What was asked, and by whom: the same question always has the same answer.</param>
    /// <param name="willing">How many would do it.</param>
    public DateTimeOffset? Answers(string matter, DateTimeOffset asked, double willing = 1)
    {
        var second = asked.ToUnixTimeSeconds();
        if (Dice.Roll(matter, Number, second) >= willing) return null;
        var reached = IsAbout(asked) ? second : NextOnline(asked).ToUnixTimeSeconds();
        return DateTimeOffset.FromUnixTimeSeconds(reached + (long)Dice.Between(60, 540, matter + " minutes", Number, second));
    }

    /// <summary>When this person does something unasked, such as giving or asking: at most once a day, after a game.</summary>
    /// <param name="often">On how many of the days with games.</param>
    public IEnumerable<DateTimeOffset> Does(string deed, DateTimeOffset after, DateTimeOffset until, double often)
    {
        for (var day = Day(after) - 1; day <= Day(until) + 1; day++)
            if (Dice.Roll(deed, Number, day) < often && Sittings(day).ToList() is { Count: > 0 } sittings
                && Dice.Pick(sittings, deed, Number, day).End is var time && time > after && time <= until)
                yield return time;
    }

    /// <summary>Whether a message would be read at once.</summary>
    internal bool IsAbout(DateTimeOffset time) =>
        Array.Exists(hours, hour => Math.Abs(Math.IEEERemainder(time.UtcDateTime.TimeOfDay.TotalHours - hour, 24)) < HoursAbout);

    /// <summary>Tells of the times at the game that end between two moments.</summary>
    internal void TellVisits(DateTimeOffset after, DateTimeOffset until, Action<DateTimeOffset, int> tell)
    {
        for (var day = Day(after) - 1; day <= Day(until) + 1; day++)
            foreach (var sitting in Sittings(day))
                if (sitting.End > after && sitting.End <= until) tell(sitting.End, sitting.Games);
    }

    /// <summary>How far somebody has come who has been known since then: one game in five is a new level.</summary>
    public int LevelAfter(DateTimeOffset known, DateTimeOffset now) =>
        Math.Min(Islands.LevelBehindAll, Level + (int)(Games(known, now) * Skill * NewLevels));

    /// <summary>As others see a player's record.</summary>
    /// <param name="trailStars">Of somebody who has won all islands.</param>
    public JsonObject Profile(DateTimeOffset now, int level, int trailStars)
    {
        return new JsonObject
        {
            ["uuid"] = Id, ["playerName"] = Name, ["picId"] = Portrait(now), ["created"] = "2024-01-01T00:00:00Z",
            ["leaderboardEventId"] = Level >= RedStarWeek.FromLevel ? EventCalendar.Running(RedStarWeek.KindName, now)?.Id : null,
            ["thanksCount"] = (int)(Trait("warmth") * 300), ["totalZudizazStarsEarned"] = trailStars,
            ["levelData"] = new JsonArray([.. Islands.Worlds.Where(world => world.Won(level) > 0 || world.Before == 0).Select(world => Levels(world, level))]),
        };
    }

    private JsonObject Levels(Islands.World world, int next)
    {
        var bits = world.Won(next) * 3;
        var won = new byte[(bits + 10) / 8];
        for (var bit = 0; bit < bits; bit++)
            if (bit % 3 == 0 || HasAllStarsOf((world.Before + bit / 3) / Islands.LevelsOfEach + 1)) won[bit / 8] |= (byte)(0x80 >> (bit % 8));
        return new JsonObject { ["trackId"] = world.Track, ["unlocked"] = Convert.ToBase64String(won) };
    }

    /// <summary>Few play an island until every star is theirs.</summary>
    public bool HasAllStarsOf(int island) =>
        island <= (Level - 1) / Islands.LevelsOfEach && Dice.Roll("all stars", Number, island) < Trait("collector") / 2;

    private static double PaceOf(double part)
    {
        var next = Array.FindIndex(Paces, one => one.Part > part);
        var (from, to) = (Paces[next - 1], Paces[next]);
        return from.Games * Math.Pow(to.Games / from.Games, (part - from.Part) / (to.Part - from.Part));
    }

    private static long Day(DateTimeOffset time) => time.UtcTicks / TimeSpan.TicksPerDay;

    private IEnumerable<Sitting> Sittings(long day)
    {
        if (Dice.Roll("rests", Number, day) < restDays) yield break;
        var games = Math.Max(1, (int)Math.Round(Pace * Dice.Between(0.6, 1.4, "games", Number, day)));
        for (var i = 0; i < hours.Length; i++)
        {
            var part = games * (i + 1) / hours.Length - games * i / hours.Length;
            var start = new DateTimeOffset(day * TimeSpan.TicksPerDay, TimeSpan.Zero)
                .AddHours(hours[i] + Dice.Between(-0.7, 0.7, "late", Number, day * hours.Length + i));
            if (part > 0) yield return new Sitting(start, part, perGame);
        }
    }

    private readonly record struct Sitting(DateTimeOffset Start, int Games, TimeSpan PerGame)
    {
        public DateTimeOffset End => Start + Games * PerGame;

        public int GamesBy(DateTimeOffset time) => (int)Math.Clamp((time - Start).Ticks / PerGame.Ticks, 0, Games);
    }
}

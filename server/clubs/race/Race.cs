using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Server;

/// <summary>
/// Five boats from the first game to the last. Like a club, a race lives from look to look: whoever sails plays at his hours, and what comes of it is always
/// the same. The player's own games come between.
/// </summary>
internal sealed class Race
{
    public const int Boats = 5;

    /// <summary>Two thirds of the members come along.</summary>
    private const double Qualifying = 0.67;

    private const int MostGamesAtOnce = 2;
    private const double Travelling = 0.6, Defending = 0.8;

    private static readonly double[] Stars = [0.15, 0.5, 0.8, 1];
    private static readonly TimeSpan Day = TimeSpan.FromDays(1);

    public required string Id { get; init; }
    public required List<Boat> Fleet { get; init; }

    /// <summary>Until when it has been worked out.</summary>
    public DateTimeOffset Now { get; set; }

    public long Entries { get; set; }

    /// <summary>Players who have qualified.</summary>
    public Dictionary<string, Sailor> Sailors { get; init; } = [];

    /// <summary>What each member of the player's club has won, by kind.</summary>
    public Dictionary<string, RacePoints> Earned { get; init; } = [];

    /// <summary>In their first race nobody attacks a club.</summary>
    public bool IsFirst { get; init; }

    private Occasion Occasion => EventCalendar.Find(Id)!;

    /// <summary>The one that runs, or else the last.</summary>
    public static Race Of(Club club)
    {
        var week = Week.Of(club.Now);
        var occasion = Enumerable.Range(-4, 5).SelectMany(distance => new BoatRace().In(week.After(distance))).Last(one => one.Start <= club.Now);
        var known = club.Store.One<string>($"select race from club_race where club = {club.Id} and event = {occasion.Id}");
        var race = known?.StartsWith('{') == true ? JsonSerializer.Deserialize(known, RaceText.Default.Race)! : Begin(club, occasion, known);
        race.LiveUntil(club.Now);
        return race;
    }

    /// <summary>While no player comes along, all follows from who does.</summary>
    public void Keep(Club club) => club.Store.Run($"""
        insert or replace into club_race values ({club.Id}, {Id}, {(Sailors.Count == 0 ? string.Join(' ', Own.Crew) : JsonSerializer.Serialize(this, RaceText.Default.Race))})
        """);

    private static Race Begin(Club club, Occasion occasion, string? knownCrew)
    {
        var crew = knownCrew?.Split(' ', StringSplitOptions.RemoveEmptyEntries).ToList()
            ?? Volunteers(occasion.Id, club.Members.Where(static one => one.Person != null).Select(static one => one.Person!));
        var isFirst = club.Store.One<long>($"select count(*) from club_race where club = {club.Id} and event < {occasion.Id}") == 0;
        if (knownCrew == null) SettleBefore(club, occasion);
        return Against(occasion, new Boat { Club = club.Id, Name = club.Record.Name, Crew = crew }, isFirst);
    }

    private static void SettleBefore(Club club, Occasion next)
    {
        var last = club.Store.One<string>($"select race from club_race where club = {club.Id} and event < {next.Id} order by event desc limit 1");
        if (last?.StartsWith('{') != true) return;
        var race = JsonSerializer.Deserialize(last, RaceText.Default.Race)!;
        race.LiveUntil(club.Now);
        foreach (var (who, sailor) in race.Sailors.Where(one => !one.Value.IsRewarded && club.Find(one.Key) != null))
        {
            ClubPrizes.Owe(club.Store, who, race.Id, new JsonObject { [race.ChestFor(sailor)] = 1 });
            sailor.IsRewarded = true;
        }
        race.Keep(club);
    }

    /// <summary>Who sails against a club follows from the race.</summary>
    internal static Race Against(Occasion occasion, Boat own, bool isFirst)
    {
        var rivals = Array.FindAll(Dice.Shuffle(People.Clubs, occasion.Id + own.Club), one => ClubRecord.IdOf(one) != own.Club)[..(Boats - 1)];
        return new Race
        {
            Id = occasion.Id, Now = occasion.Start, Entries = (occasion.Start.ToUnixTimeSeconds() / 604800) * 1000, IsFirst = isFirst,
            Fleet = [own, .. Array.ConvertAll(rivals, Rival)],
        };

        // About as many as sail for the club, and the player.
        Boat Rival(int number) => new()
        {
            Club = ClubRecord.IdOf(number), Name = ClubNames.Of(number).Name,
            Crew = [.. Volunteers(occasion.Id, People.OfClub(number)).Take(own.Crew.Count + 1)],
        };
    }

    [JsonIgnore]
    public Boat Own => Fleet[0];

    [JsonIgnore]
    public double Length => RaceTrack.LengthFor(Own.Crew.Count);

    /// <summary>When the race is over. Whoever only came along gets something, too.</summary>
    public string ChestFor(Sailor sailor) => sailor.HasPlayed
        ? RaceTrack.BoxFor(RaceTrack.TierFor(Sailors.Count + Own.Crew.Count), Own.Rank) : RaceTrack.Consolation;

    /// <summary>All that people have done up to a moment, in its order.</summary>
    internal void LiveUntil(DateTimeOffset time)
    {
        var (start, end) = (BoatRace.SailingStart(Occasion), Occasion.End);
        if (Now < start && time >= start) SetSail(start);
        var until = time < end ? time : end;
        var visits = new List<Visit>();
        if (until > start)
            foreach (var boat in Fleet)
                foreach (var one in boat.Crew)
                    People.Get(one)!.TellVisits(Now > start ? Now : start, until, (when, games) => visits.Add(new Visit(when, boat, People.Get(one)!, games)));
        visits.Sort(static (one, other) => one.Time == other.Time ? one.Who.Number.CompareTo(other.Who.Number) : one.Time.CompareTo(other.Time));
        foreach (var (when, boat, who, games) in visits)
            for (var game = 0; game < Math.Min(MostGamesAtOnce, 1 + games / 8); game++) Play(boat, who, when, game);
        if (time >= end && Now < end) Rank();
        if (time > Now) Now = time;
    }

    /// <summary>Somebody has played for the boat.</summary>
    public RaceGame Play(Boat boat, string who, string name, string portrait, DateTimeOffset time, RaceGame game, int stars, double bonus, string shield)
    {
        var points = RaceTrack.PointsFor(stars) * (1 + bonus);
        var doing = new Doing(++Entries, time, who, name, portrait, RaceDeed.None)
        {
            Played = game, Points = points, From = boat.Way, To = boat.Way, HadEncounter = bonus > 0,
        };
        if (boat.IsDamaged) game = RaceGame.Repair;
        else if (game == RaceGame.Repair) game = RaceGame.Travel;
        if (boat == Own)
        {
            if (!Earned.TryGetValue(who, out var earned)) Earned.Add(who, earned = new RacePoints());
            earned.Add(game, points);
        }
        boat.Write(game switch
        {
            RaceGame.Defense => MakeShields(boat, doing, shield),
            RaceGame.Attack => Attack(boat, doing),
            RaceGame.Repair => Repair(boat, doing),
            _ => Move(boat, doing),
        });
        return game;
    }

    internal static List<string> Volunteers(string race, IEnumerable<Person> people) =>
        [.. people.Where(one => Dice.Roll(race, one.Number) < Qualifying).Select(static one => one.Id)];

    private void Play(Boat boat, Person who, DateTimeOffset time, int number)
    {
        var (dice, second) = (Id + number, time.ToUnixTimeSeconds());
        var kind = Dice.Roll(dice, who.Number, second);
        var game = kind < Travelling ? RaceGame.Travel : kind < Defending ? RaceGame.Defense : RaceGame.Attack;
        var luck = Dice.Roll(dice, who.Number, second + 1);
        Play(boat, who.Id, who.Name, who.Portrait(time), time, game, Array.FindIndex(Stars, one => luck < one), 0,
            Dice.Pick(RaceTrack.Kinds, dice, who.Number, second + 2).Shield);
    }

    public static double HeadStartOf(string race, string person) => RaceTrack.PointsFor((int)Dice.Between(0, 4, race, People.Get(person)!.Number, 7)) / 4;

    /// <summary>What was won while qualifying is the head start.</summary>
    private void SetSail(DateTimeOffset time)
    {
        foreach (var boat in Fleet)
        {
            var points = boat.Crew.Sum(one => HeadStartOf(Id, one));
            if (boat == Own) points += Sailors.Values.Sum(static one => one.HeadStart);
            boat.Way = Math.Round(points * RaceTrack.Scale, 1);
            boat.Write(new Doing(++Entries, time, "", "", "", RaceDeed.Qualified) { Points = points, To = boat.Way });
        }
    }

    private Doing Move(Boat boat, Doing doing)
    {
        var to = boat.Way + doing.Points * RaceTrack.Scale;
        var next = RaceTrack.HazardsOf(Id, Length).FirstOrDefault(one => one.Place > boat.Way && one.Place <= to && !boat.Met.ContainsKey(one.Key));
        var deed = RaceDeed.Moved;
        if (next != null)
        {
            var shield = Array.Find(RaceTrack.Kinds, one => one.Hazard == next.Kind).Shield;
            if (boat.Shields.GetValueOrDefault(shield) > 0) (deed, boat.Shields[shield]) = (RaceDeed.HazardCleared, boat.Shields[shield] - 1);
            else if (Dice.Roll(Id + boat.Club + next.Key, 0, doing.Time.ToUnixTimeSeconds()) < next.Chance)
                (deed, to) = (RaceDeed.HazardHit, next.Place - RaceTrack.SetbackPoints * RaceTrack.Scale);
            else deed = RaceDeed.HazardMissed;
            boat.Met[next.Key] = deed == RaceDeed.HazardHit ? 'h' : deed == RaceDeed.HazardCleared ? 'c' : 'm';
            doing = doing with { Hazard = next.Key, HazardKind = next.Kind, HazardPlace = next.Place, Shield = deed == RaceDeed.HazardCleared ? shield : null };
        }
        boat.Way = to;
        if (to >= Length && boat.Rank == 0) boat.Rank = 1 + Fleet.Count(static one => one.Rank > 0);
        return doing with { Deed = deed, To = to };
    }

    private static Doing MakeShields(Boat boat, Doing doing, string shield)
    {
        boat.ShieldPoints += doing.Points;
        var progress = boat.ShieldProgress.GetValueOrDefault(shield) + doing.Points;
        var made = (int)(progress / RaceTrack.ShieldPoints);
        boat.ShieldProgress[shield] = progress - made * RaceTrack.ShieldPoints;
        boat.Shields[shield] = boat.Shields.GetValueOrDefault(shield) + made;
        return doing with { Deed = RaceDeed.ShieldsMade, Shield = shield, ShieldsAdded = made };
    }

    private Doing Attack(Boat boat, Doing doing)
    {
        boat.AttackPoints += doing.Points;
        if (boat.AttackPoints < RaceTrack.AttackPoints) return doing with { Deed = RaceDeed.Attacking };
        if (doing.Time < boat.Armed) return doing with { Deed = RaceDeed.Attacking, Failure = 1 };
        if (Target(boat, doing.Time) is not { } target) return doing with { Deed = RaceDeed.Attacking, Failure = 2 };
        (boat.AttackPoints, boat.Armed, target.LastAttacked) = (0, doing.Time + RaceTrack.AttackPause, doing.Time);
        var shield = target.Shields.Keys.FirstOrDefault(one => target.Shields[one] > 0);
        if (shield != null) target.Shields[shield]--;
        else (target.IsDamaged, target.RepairPoints) = (true, 0);
        target.Write(doing with
        {
            Number = ++Entries, Deed = shield == null ? RaceDeed.WasHit : RaceDeed.HasBlocked, Other = boat.Club, Shield = shield, From = target.Way, To = target.Way,
        });
        return doing with { Deed = shield == null ? RaceDeed.HasHit : RaceDeed.WasBlocked, Other = target.Club, Shield = shield };
    }

    /// <summary>Boats in front are likelier to be chosen. The player's is attacked once a day at most.</summary>
    private Boat? Target(Boat from, DateTimeOffset time)
    {
        var (order, second) = (Fleet.OrderByDescending(static one => one.Way).ToList(), time.ToUnixTimeSeconds());
        return Fleet.Where(one => one != from && !one.IsDamaged && one.Rank == 0 && (one != Own || (!IsFirst && time > one.LastAttacked + Day)))
            .MaxBy(one => Dice.Roll(Id + from.Club + one.Club, 0, second) * RaceTrack.Weights[order.IndexOf(one)] * (one.WasRepaired ? 0.5 : 1));
    }

    private static Doing Repair(Boat boat, Doing doing)
    {
        boat.RepairPoints += doing.Points;
        if (boat.RepairPoints < RaceTrack.RepairPoints) return doing with { Deed = RaceDeed.Repairing };
        (boat.IsDamaged, boat.WasRepaired, boat.RepairPoints) = (false, true, 0);
        return doing with { Deed = RaceDeed.Repaired };
    }

    private void Rank()
    {
        foreach (var boat in Fleet.Where(static one => one.Rank == 0).OrderByDescending(static one => one.Way).ToList())
            boat.Rank = 1 + Fleet.Count(static one => one.Rank > 0);
    }

    private sealed record Visit(DateTimeOffset Time, Boat Boat, Person Who, int Games);
}

/// <summary>What somebody has earned for the boat, by the kind of game.</summary>
internal sealed class RacePoints
{
    public double Travel { get; set; }
    public double Defense { get; set; }
    public double Attack { get; set; }
    public double Repair { get; set; }

    [JsonIgnore]
    public double Sum => Travel + Defense + Attack + Repair;

    public void Add(RaceGame game, double points)
    {
        if (game == RaceGame.Defense) Defense += points;
        else if (game == RaceGame.Attack) Attack += points;
        else if (game == RaceGame.Repair) Repair += points;
        else Travel += points;
    }
}

/// <summary>A player's part in a race.</summary>
internal sealed class Sailor
{
    public double HeadStart { get; set; }

    /// <summary>Games begun on each day of the race, and those of each kind whose stars haven't come yet.</summary>
    public int[] Played { get; init; } = new int[RaceTrack.Days];

    public Dictionary<RaceGame, int> Open { get; init; } = [];
    public DateTimeOffset Begun { get; set; }
    public bool[] HadEncounter { get; init; } = new bool[RaceTrack.Days];
    public RaceGame LastGame { get; set; }
    public double LastTotal { get; set; }
    public double LastBonus { get; set; }
    public bool IsRewarded { get; set; }

    /// <summary>A game whose stars came too late is one, too.</summary>
    [JsonIgnore]
    public bool HasPlayed => Played.Any(static games => games > 0);
}

/// <summary>How races are kept, known before the first one is read.</summary>
[JsonSerializable(typeof(Race))]
internal sealed partial class RaceText : JsonSerializerContext;

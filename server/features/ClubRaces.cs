using System.Text.Json.Nodes;

namespace Server;

/// <summary>The race of the player's club: the running one, or else the last, with the date of the next. Each game counts once, each prize is paid once.</summary>
internal sealed class ClubRaces : Feature
{
    private const double SafeBonus = 0.15;
    private const int Encounters = 6;

    /// <summary>The game looks them up by these numbers.</summary>
    private const int Qualifying = 2, Waiting = 3, Sailing = 4, Over = 5;

    private static readonly TimeSpan LongestSilence = TimeSpan.FromMinutes(1);

    private static readonly string[] Skies = ["Original", "Night"];

    private ClubBook book = null!;
    private GiftBoxes boxes = null!;

    public override IReadOnlyList<string> Schema =>
    [
        "create table club_race (club text, event text, race text not null, primary key (club, event)) without rowid",
        "create table past_club_race as select * from club_race where 0",
    ];

    public override void Map(Routes routes, Backend backend)
    {
        (book, boxes) = (ClubBook.Of(backend), new GiftBoxes(backend.Options.TablesFolder));
        routes.Get("club_race", call => Answer(call, static (_, _, _) => null));
        routes.Post("club_race/qualification", call => Answer(call, Qualify));
        routes.Post("club_race/stars_earned_qualification", call => Answer(call, static (call, race, who) =>
        {
            if (StateOf(race) != Qualifying || !race.Sailors.TryGetValue(who.Id, out var sailor)) return "ended";
            sailor.HeadStart = Math.Max(sailor.HeadStart, RaceTrack.PointsFor((int?)call.Body["starsEarned"] ?? 0));
            (sailor.LastGame, sailor.LastTotal, sailor.LastBonus) = (RaceGame.Travel, sailor.HeadStart, 0);
            return null;
        }));
        routes.Post("club_race/play_used", call => Answer(call, BeginGame));
        routes.Post("club_race/stars_earned_travel", call => Answer(call, static (call, race, who) => EndGame(call, race, who, RaceGame.Travel)));
        routes.Post("club_race/stars_earned_attack", call => Answer(call, static (call, race, who) => EndGame(call, race, who, RaceGame.Attack)));
        routes.Post("club_race/stars_earned_repair", call => Answer(call, static (call, race, who) => EndGame(call, race, who, RaceGame.Repair)));
        routes.Post("club_race/stars_earned_shield_progress", call => Answer(call, static (call, race, who) => EndGame(call, race, who, RaceGame.Defense)));
        routes.Post("club_race/collect_reward", CollectReward);
    }

    public override void Remember(Store store) => store.Run($"delete from past_club_race; insert into past_club_race select * from club_race");

    /// <summary>Races go on from where they were, but for those whose chests were given.</summary>
    public override void SetBack(Call call, TimeSpan by) => call.Store.Run($"""
        delete from club_race where race not like '%"{nameof(Sailor.IsRewarded)}":true%';
        insert or ignore into club_race select * from past_club_race;
        """);

    /// <param name="work">Gives what speaks against it; null for nothing.</param>
    private Reply Answer(Call call, Func<Call, Race, Member, string?> work) => WithRace(call, (club, race, who) =>
    {
        var error = call.Text("eventId") is not "" and var id && id != race.Id ? "ended" : work(call, race, who);
        return new JsonObject { ["clubRace"] = Tell(club, race, who), ["error"] = error ?? "" };
    });

    private Reply WithRace(Call call, Func<Club, Race, Member, Reply> work)
    {
        if (ClubBook.OfMember(call.Store, call.Caller) is not { } record) return new JsonObject { ["error"] = "not found" };
        return book.Visit(call, record, club =>
        {
            var race = Race.Of(club);
            var reply = work(club, race, club.Find(call.Caller)!);
            race.Keep(club);
            return reply;
        });
    }

    private static string? Qualify(Call call, Race race, Member who)
    {
        if (StateOf(race) != Qualifying) return "ended";
        race.Sailors.TryAdd(who.Id, new Sailor());
        return null;
    }

    private static string? BeginGame(Call call, Race race, Member who)
    {
        if (StateOf(race) != Sailing || !race.Sailors.TryGetValue(who.Id, out var sailor)) return "ended";
        var game = (RaceGame)(int)call.Body["gameType"]!;
        // The answer was lost or came too late, and who has found his way back asks for the same game.
        if (sailor.Open.GetValueOrDefault(game) > 0 && race.Now - sailor.Begun < LongestSilence) return null;
        if (sailor.Played[DayOf(race)] >= RaceTrack.PlaysADay) return "no plays";
        sailor.Played[DayOf(race)]++;
        sailor.Begun = race.Now;
        sailor.Open[game] = sailor.Open.GetValueOrDefault(game) + 1;
        return null;
    }

    /// <summary>Stars without a game that was begun are those of a game that has counted already: their answer was lost.</summary>
    private static string? EndGame(Call call, Race race, Member who, RaceGame game)
    {
        if (StateOf(race) != Sailing || !race.Sailors.TryGetValue(who.Id, out var sailor)) return "ended";
        if (sailor.Open.GetValueOrDefault(game) == 0) return null;
        sailor.Open[game]--;
        var (stars, bonus, day) = ((int?)call.Body["starsEarned"] ?? 0, 0.0, DayOf(race));
        if ((bool?)call.Body["encounterGame"] == true && !sailor.HadEncounter[day])
        {
            // One may have chosen the safe way or the other, whose end was settled beforehand.
            var claimed = (double?)call.Body["encounterBonus"] ?? 0;
            bonus = Math.Abs(claimed - SafeBonus) < 0.001 ? SafeBonus : Math.Min(Math.Max(claimed, 0), RiskyBonus(race, who.Id));
            sailor.HadEncounter[day] = true;
        }
        var shield = call.Text("shieldId") is var sent && Array.Exists(RaceTrack.Kinds, one => one.Shield == sent) ? sent : RaceTrack.Kinds[0].Shield;
        var player = Players.Find(call.Store, who.Id)?.Record;
        var counted = race.Play(race.Own, who.Id, (string?)player?["playerName"] ?? "", (string?)player?["picId"] ?? "", race.Now, game, stars, bonus, shield);
        var points = RaceTrack.PointsFor(stars);
        (sailor.LastGame, sailor.LastTotal, sailor.LastBonus) = (counted, points * (1 + bonus), points * bonus);
        EventScores.Keep(call.Store, who.Id, race.Id, (int)race.Earned[who.Id].Sum);
        return null;
    }

    /// <summary>Who asks again hears the same, and is paid once.</summary>
    private Reply CollectReward(Call call) => WithRace(call, (club, race, who) =>
    {
        if (race.Own.Rank == 0 || race.Id != call.Text("eventId")
            || !race.Sailors.TryGetValue(who.Id, out var sailor)) return new JsonObject { ["success"] = false, ["error"] = "not qualified" };
        var box = race.ChestFor(sailor);
        var contents = boxes.Draw(box, race.Id + who.Id);
        if (!sailor.IsRewarded)
            foreach (var item in contents) RewardRecords.Pay(call, who.Id, item);
        sailor.IsRewarded = true;
        return new JsonObject
        {
            ["success"] = true, ["error"] = "", ["participant"] = TellSailor(club, race, who.Id), ["giftBoxId"] = box, ["consolationReward"] = box == RaceTrack.Consolation,
            ["rewardsToDisplay"] = new JsonArray([.. contents.Select(static item =>
                (JsonNode)new JsonObject { ["rewardType"] = item.Kind, ["rewardSubtype"] = item.Subtype, ["rewardNum"] = item.Amount })]),
        };
    });

    private static JsonObject Tell(Club club, Race race, Member who)
    {
        var occasion = EventCalendar.Find(race.Id)!;
        // Who has just come finds the time for qualifying still before him.
        var start = who.Since.AddSeconds(1) is var joined && joined > occasion.Start && joined < BoatRace.QualifyingEnd(occasion) ? joined : occasion.Start;
        var told = new JsonObject
        {
            ["state"] = StateOf(race), ["eventId"] = race.Id, ["qualificationStartDateTime"] = ClubRecord.DateText(start),
            ["qualificationEndDateTime"] = ClubRecord.DateText(BoatRace.QualifyingEnd(occasion)),
            ["raceStartDateTime"] = ClubRecord.DateText(BoatRace.SailingStart(occasion)), ["raceEndDateTime"] = ClubRecord.DateText(occasion.End),
            ["nextQualificationStartDateTime"] = ClubRecord.DateText(Next(club.Now).Start),
            ["themeId"] = Skies[Week.Of(occasion.Start).Letter % Skies.Length], ["consolationRewards"] = true,
            ["clubRaceTrack"] = RaceTrack.Tell(race.Id, club.Id, race.Length, Participants(race).Count), ["rewardConfigs"] = RaceTrack.TellRewards(),
            ["clubs"] = new JsonArray([.. race.Fleet.Select(boat => (JsonNode)boat.Tell(race.Id, Dice.Id(race.Id + club.Id)))]),
            ["clubShields"] = new JsonObject(race.Fleet.Select(boat => KeyValuePair.Create(boat.Club, (JsonNode?)boat.TellShields(race.Id)))),
            ["participants"] = new JsonObject(Participants(race).Select(one => KeyValuePair.Create(one, (JsonNode?)TellSailor(club, race, one)))),
        };
        if (StateOf(race) == Sailing && race.Sailors.TryGetValue(who.Id, out var sailor)
            && !sailor.HadEncounter[DayOf(race)]) told["encounter"] = TellEncounter(race, who.Id);
        return told;
    }

    private static JsonObject TellSailor(Club club, Race race, string id)
    {
        var sailor = race.Sailors.GetValueOrDefault(id);
        var writer = ClubChat.Writer(club.Store, club, id);
        var (points, start) = (race.Earned.GetValueOrDefault(id) ?? new RacePoints(), BoatRace.SailingStart(EventCalendar.Find(race.Id)!));
        var told = new JsonObject
        {
            ["eventId"] = race.Id, ["clubId"] = club.Id, ["tuid"] = id, ["playerName"] = (string?)writer["username"], ["picId"] = (string?)writer["picId"],
            ["fbId"] = (string?)writer["facebookId"],
            ["travelPoints"] = points.Travel + (sailor?.HeadStart ?? Race.HeadStartOf(race.Id, id)), ["defensePoints"] = points.Defense,
            ["attackPoints"] = points.Attack, ["repairPoints"] = points.Repair,
            ["playedGames"] = sailor?.HasPlayed ?? race.Earned.ContainsKey(id), ["rewarded"] = sailor?.IsRewarded ?? false,
            ["gamesAllowed"] = new JsonArray([.. Enumerable.Range(0, RaceTrack.Days).Select(day => (JsonNode)new JsonObject
            {
                ["startUTC"] = ClubRecord.DateText(start.AddDays(day)), ["endUTC"] = ClubRecord.DateText(start.AddDays(day + 1)),
                ["gamesAllowed"] = RaceTrack.PlaysADay,
                ["gamesPlayed"] = sailor?.Played[day] ?? 0, ["encountersAllowed"] = 1, ["encountersUsed"] = sailor?.HadEncounter[day] == true ? 1 : 0,
            })]),
        };
        if (sailor == null) return told;
        told["showEncounter"] = !sailor.HadEncounter[DayOf(race)];
        foreach (var game in new[] { RaceGame.Travel, RaceGame.Defense, RaceGame.Attack, RaceGame.Repair })
            (told[$"lastGame{game}PointsTotal"], told[$"lastGame{game}PointsBonus"]) = sailor.LastGame == game ? (sailor.LastTotal, sailor.LastBonus) : (0, 0);
        return told;
    }

    private static JsonObject TellEncounter(Race race, string who)
    {
        var (bonus, key) = (RiskyBonus(race, who), $"cr_enc_{Dice.Number(race.Id + who, 0, DayOf(race)) % Encounters + 1}");
        return new JsonObject
        {
            ["encounterSetId"] = race.Id, ["encounterId"] = key, ["encounterTextKey"] = key + "_text", ["riskyChoice"] = 2, ["riskyChoiceTextKey"] = key + "_risky",
            ["riskyOutcomeTextKey"] = key + (bonus > 0 ? "_risky_good" : "_risky_bad"), ["riskyOutcomeBonus"] = bonus, ["riskyLowestBonus"] = 0,
            ["riskyHighestBonus"] = 1,
            ["safeChoice"] = 1, ["safeChoiceTextKey"] = key + "_safe", ["safeOutcomeTextKey"] = key + "_safe_done", ["safeOutcomeBonus"] = SafeBonus,
        };
    }

    private static double RiskyBonus(Race race, string who) => Dice.Roll(race.Id + who, 1, DayOf(race)) < 0.5 ? 0 : 1;

    private static List<string> Participants(Race race) => [.. race.Sailors.Keys, .. race.Own.Crew.Where(one => HasQualified(race, EventCalendar.Find(race.Id)!, one))];

    private static bool HasQualified(Race race, Occasion occasion, string who) =>
        race.Now >= occasion.Start + (BoatRace.QualifyingEnd(occasion) - occasion.Start) * Dice.Roll(race.Id + " qualifies", People.Get(who)!.Number);

    private static int StateOf(Race race)
    {
        var occasion = EventCalendar.Find(race.Id)!;
        return race.Now >= occasion.End ? Over : race.Now >= BoatRace.SailingStart(occasion) ? Sailing
            : race.Now >= BoatRace.QualifyingEnd(occasion) ? Waiting : Qualifying;
    }

    private static int DayOf(Race race) => Math.Clamp((race.Now - BoatRace.SailingStart(EventCalendar.Find(race.Id)!)).Days, 0, RaceTrack.Days - 1);

    private static Occasion Next(DateTimeOffset now) =>
        Enumerable.Range(0, 5).SelectMany(distance => new BoatRace().In(Week.Of(now).After(distance))).First(one => one.Start > now);
}

/*
 * Answers for a club's gold digging, from qualifying through playing and digging to the gems at
 * the end. Requests pass through WithClub, which needs the caller to be a member. The handlers
 * change the state through Digging first and then build the answer from it, so the order within
 * them matters. Standings are not stored but worked out anew from the club's gold and the
 * simulated rivals of RivalsOf. The table club_gems records who has had his gems, and Earn uses it
 * so that Collect and Settle can't both grant them.
 */
using System.Text.Json.Nodes;

namespace Server;

/// <summary>The gold digging of five clubs: the running one, or else the last, with the date of the next. Gems are paid once.</summary>
internal sealed class ClubCompetitions : Feature
{
    /// <summary>
    /// The rivals and the player's own club together must not outnumber the entries of Gems, which
    /// is indexed by place.
    /// </summary>
    private const int Rivals = 4, MostMembers = 14, GamesADay = 4;

    /// <summary>What a rival's game brings, in gold.</summary>
    private const double GoldPerGame = 1.5;

    /// <summary>
    /// One of a rival's people takes part when his roll is below this.
    /// </summary>
    private const double Taking = 0.6;

    /// <summary>From the first place on.</summary>
    internal static readonly int[] Gems = [8, 6, 5, 4, 3];

    private ClubBook book = null!;

    /// <summary>
    /// A row means that the gems have been granted, and the key allows one for each player and
    /// digging. is_seen tells whether the reward has been displayed.
    /// </summary>
    public override IReadOnlyList<string> Schema =>
        ["create table club_gems (owner text, event text, gems integer not null, is_seen integer not null, primary key (owner, event)) without rowid"];

    public override void Map(Routes routes, Backend backend)
    {
        book = ClubBook.Of(backend);
        routes.Get("club_competition/club_competition", call =>
            WithClub(call, call["clubId"], call["tuid"], (club, who) => new JsonObject { ["currentEvent"] = TellEvent(club, who), ["nextEvent"] = TellNext(club) }));
        routes.Get("club_competition/participants", call => WithClub(call, call["clubId"], call.Caller, static (club, _) => TellAll(club)));
        Post("qualify", Qualify);
        Post("play", static (call, club, who) =>
        {
            if (Digging.StateOf(club) != DiggingState.Active) return Error("ERROR_EVENT_NOT_ACTIVE");
            if (!Digging.IsIn(club, who.Id) || Digging.GamesLeft(club, who.Id) <= 0) return Error("ERROR_NO_PLAYS");
            // The game is counted when it begins. credit_play takes one off the count again, and
            // play_result brings in the shovels.
            Digging.Play(club, who.Id, 1);
            return new JsonObject { ["participantModel"] = Tell(club, who.Id) };
        });
        Post("credit_play", static (_, club, who) =>
        {
            Digging.Play(club, who.Id, -1);
            return new JsonObject { ["participantModel"] = Tell(club, who.Id) };
        });
        Post("play_result", static (call, club, who) =>
        {
            Digging.End(club, who, (int?)call.Body["totalShovelsEarned"] ?? 0);
            // EarnedBy is read after End, so that the score kept includes the game just finished.
            EventScores.Keep(call.Store, who.Id, Digging.Of(club).Id, Digging.EarnedBy(club, who.Id));
            return TellAll(club);
        });
        Post("dig", Dig);
        Post("reward_displayed", static (call, club, who) =>
        {
            // Without a row for this player nothing changes, and the answer is the same list.
            call.Store.Run($"update club_gems set is_seen = 1 where owner = {who.Id} and event = {Digging.Of(club).Id}");
            return TellAll(club);
        });
        routes.Post("club_competition_v2/collect_reward", call => WithClub(call, call.Text("clubId"), call.Text("tuid"), (club, who) => Collect(call, club, who)));

        // Wraps the handlers that act on the current digging: a request naming another event, such
        // as the one before, gets an error and changes nothing. Collecting is mapped apart from
        // these and compares the event itself.
        void Post(string path, Func<Call, Club, Member, JsonObject> answer) =>
            routes.Post("club_competition/" + path, call => WithClub(call, call.Text("clubId"), call.Text("tuid"),
                (club, who) => call.Text("eventId") == Digging.Of(club).Id ? answer(call, club, who) : Error("ERROR_EVENT_NOT_ACTIVE")));
    }

    private static JsonObject Error(string error) => new() { ["error"] = error };

    /// <summary>
    /// Someone who isn't a member gets an error object in the form that the other answers here use.
    /// </summary>
    private Reply WithClub(Call call, string id, string player, Func<Club, Member, JsonObject> work) =>
        book.AsMember(call, player, id, (club, who) => work(club, who), Error("auth failure"));

    /// <summary>It comes when a game begins, and again with what the game has brought. By then the digging itself may have begun.</summary>
    private static JsonObject Qualify(Call call, Club club, Member who)
    {
        // Once the digging is active, only those already in it may still bring shovels, so nobody
        // joins at that point.
        if (Digging.StateOf(club) != DiggingState.Qualifying && !(Digging.StateOf(club) == DiggingState.Active && Digging.IsIn(club, who.Id)))
            return Error("ERROR_EVENT_NOT_ACTIVE");
        Digging.Qualify(club, who, (int?)call.Body["totalShovelsEarned"] ?? 0);
        return new JsonObject { ["clubCompetitionParticipant"] = Tell(club, who.Id), ["clubCompetitionClubModel"] = TellClub(club) };
    }

    /// <summary>Who digs where he has dug last has not heard the answer; nothing is taken for it.</summary>
    private static JsonObject Dig(Call call, Club club, Member who)
    {
        // Rows and columns are told from 1, while places count from 0, row by row: row 1, column 1
        // is place 0, and row 2, column 1 is place GoldField.Columns. TellField turns this round.
        var place = ((int)call.Body["row"]! - 1) * GoldField.Columns + (int)call.Body["column"]! - 1;
        if (place is < 0 or >= GoldField.Cells) return Error("missing parameter");
        // The first case that fits decides. Null means dig, and an empty text means success
        // without digging, for a repeated request. That case stands before depth and shovels
        // because the first dig may have emptied the cell or used up the last shovel, and the
        // repetition would then be told of an error.
        var error = Digging.StateOf(club) != DiggingState.Active || !Digging.IsEnough(club) ? "ERROR_EVENT_NOT_ACTIVE"
            : Digging.LastAt(club, place) == who.Id ? ""
            : Digging.DigsAt(club, place) >= Digging.Places(club)[place].Depth ? "ERROR_CELL_ALREADY_AWARDED"
            : Digging.ShovelsOf(club, who.Id) <= 0 ? "ERROR_NO_SHOVELS" : null;
        if (error == null) Digging.DigAsPlayer(club, who, place);
        return new JsonObject
        {
            ["error"] = error ?? "", ["clubCompetitionClubModel"] = TellClub(club), ["otherClubsClubModels"] = TellRivals(club),
            ["clubCompetitionPlayField"] = TellField(club),
            ["clubCompetitionParticipantModel"] = Tell(club, who.Id),
        };
    }

    private static JsonObject Collect(Call call, Club club, Member who)
    {
        if (call.Text("eventId") != Digging.Of(club).Id || Digging.StateOf(club) != DiggingState.Over) return Error("ERROR_EVENT_NOT_ACTIVE");
        if (!HasEarned(club, who.Id)) return Error("ERROR_NO_AWARD");
        // Earn gives a positive number only the first time. A second request pays nothing and gets
        // the same answer without an error.
        if (Earn(club, who, false) is > 0 and var gems) RewardRecords.Pay(call, who.Id, new RewardItem("GEM", "", gems));
        return Error("");
    }

    /// <summary>The next digging is about to begin.</summary>
    public static void Settle(Club club)
    {
        // Covers players who earned gems but didn't collect them. Who has collected has a row
        // already, so Earn gives 0 and nothing is owed to him. The row is marked as seen at once,
        // as the gems go out as a prize instead.
        foreach (var who in club.Members.Where(one => one.Person == null && HasEarned(club, one.Id)))
            if (Earn(club, who, true) is > 0 and var gems) ClubPrizes.Owe(club.Store, who.Id, Digging.Of(club).Id, new JsonObject { ["gem"] = gems });
    }

    /// <summary>None if they have been paid.</summary>
    private static int Earn(Club club, Member who, bool isSeen)
    {
        // The place counts from 0, so the first club takes the 8 at the front and the fifth the 3
        // at the end.
        var gems = Gems[Standings(club).FindIndex(one => one.Club == club.Id)];
        // An existing row makes the insert change nothing, and the count of changed rows then
        // tells that the gems were granted before.
        return club.Store.Run($"insert or ignore into club_gems values ({who.Id}, {Digging.Of(club).Id}, {gems}, {(isSeen ? 1 : 0)})") > 0 ? gems : 0;
    }

    /// <summary>
    /// Three things are needed: enough members in the digging, at least one shovel used by this
    /// player, and some gold for the club.
    /// </summary>
    private static bool HasEarned(Club club, string who) => Digging.IsEnough(club) && Digging.UsedBy(club, who) > 0 && Digging.GoldOf(club) > 0;

    /// <summary>
    /// The start told is one second after the member joined if that falls between the digging's
    /// start and the beginning of the active part; otherwise it is the real start.
    /// </summary>
    private static JsonObject TellEvent(Club club, Member who)
    {
        var digging = Digging.Of(club);
        // Who has just come finds the day for qualifying still before him.
        var start = who.Since.AddSeconds(1) is var joined && joined > digging.Start && joined < GoldDigging.DiggingStart(digging) ? joined : digging.Start;
        return new JsonObject
        {
            ["clubCompetitionEventConfig"] = TellDates(digging, start), ["clubCompetitionClubModel"] = TellClub(club), ["otherClubsClubModels"] = TellRivals(club),
            ["clubCompetitionParticipants"] = TellAll(club)["participantModels"]!.DeepClone(), ["clubCompetitionPlayField"] = TellField(club),
            ["clubCompetitionStatus"] = Digging.StateOf(club) switch
            {
                DiggingState.Qualifying => "QUALIFICATION", DiggingState.Active => "ACTIVE", _ => "EVENT_RESULTS",
            },
        };
    }

    private static JsonObject TellNext(Club club)
    {
        var week = Week.Of(club.Now);
        // Looks through this week and the four after it. A digging that has begun already is
        // passed over, even if it is still running.
        var next = Enumerable.Range(0, 5).SelectMany(distance => new GoldDigging().In(week.After(distance))).First(one => one.Start > club.Now);
        return new JsonObject { ["clubCompetitionEventConfig"] = TellDates(next, next.Start), ["clubCompetitionStatus"] = "NO_EVENT" };
    }

    private static JsonObject TellDates(Occasion digging, DateTimeOffset start) => new()
    {
        ["eventId"] = digging.Id, ["signUpStartTime"] = ClubRecord.DateText(start),
        ["eventActiveStartTime"] = ClubRecord.DateText(GoldDigging.DiggingStart(digging)),
        ["eventActiveEndTime"] = ClubRecord.DateText(digging.End),
    };

    private static JsonObject TellAll(Club club) =>
        new() { ["participantModels"] = new JsonArray([.. club.Members.Where(one => Digging.IsIn(club, one.Id)).Select(one => (JsonNode)Tell(club, one.Id))]) };

    private static JsonObject Tell(Club club, string who)
    {
        // Without a row this is the default pair, 0 and false, which reads below as neither
        // rewarded nor displayed.
        var paid = club.Store.All($"select gems, is_seen from club_gems where owner = {who} and event = {Digging.Of(club).Id}", static row =>
            (Gems: row.GetInt32(0), IsSeen: row.GetInt64(1) != 0)).FirstOrDefault();
        return new JsonObject
        {
            ["eventId"] = Digging.Of(club).Id, ["clubId"] = club.Id, ["tuid"] = who, ["totalShovelsEarned"] = Digging.EarnedBy(club, who),
            ["totalShovelsUsed"] = Digging.UsedBy(club, who),
            ["totalPlays"] = Digging.GamesOf(club), ["totalPlaysUsed"] = Digging.PlayedBy(club, who), ["isRewarded"] = paid.Gems > 0,
            ["isRewardDisplayed"] = paid.IsSeen,
            ["noAward"] = Digging.StateOf(club) == DiggingState.Over && !HasEarned(club, who), ["numGemsRewarded"] = paid.Gems,
        };
    }

    private static JsonObject TellField(Club club)
    {
        var (places, id) = (Digging.Places(club), Digging.Of(club).Id);
        return new JsonObject
        {
            ["numPlays"] = Digging.GamesWon(club),
            ["cellModels"] = new JsonArray([.. places.Select((place, number) => (JsonNode)new JsonObject
            {
                ["eventId"] = id, ["clubId"] = club.Id, ["row"] = number / GoldField.Columns + 1, ["column"] = number % GoldField.Columns + 1,
                ["currentDigs"] = Digging.DigsAt(club, number),
                ["lastDigTuid"] = Digging.LastAt(club, number), ["numDigsRequired"] = place.Depth, ["numGoldBarsToReward"] = place.Gold,
                ["numPlaysToReward"] = place.Games,
            })]),
        };
    }

    private static JsonObject TellClub(Club club) =>
        Describe(club, club.Record, Digging.GoldOf(club), Digging.MembersIn(club),
            club.Members.Sum(one => Digging.EarnedBy(club, one.Id)));

    /// <summary>
    /// Rivals have no shovels of their own, so the number is worked back from their gold at two for
    /// each game: 16 gold gives 16 / 1.5 * 2, cut to 21.
    /// </summary>
    private static JsonArray TellRivals(Club club) =>
        [.. RivalsOf(club).Select(one => (JsonNode)Describe(club, one.Club, one.Gold, one.Members, (int)(one.Gold / GoldPerGame * 2)))];

    private static JsonObject Describe(Club club, ClubRecord one, long gold, int members, int shovels)
    {
        // Standings puts the player's club in front before a stable sort, which is how it wins
        // ties. The same list serves the club and its rivals, so the places told agree with the
        // gems that Earn grants.
        var place = Standings(club).FindIndex(other => other.Club == one.Id);
        // groupId is made from the digging and the player's club, not from the club described, so
        // all clubs of one answer share it. With too few members a club is QUALIFYING at first and
        // FAILED_TO_QUALIFY afterwards; with enough it is QUALIFIED until the end and then has
        // RESULTS.
        return new JsonObject
        {
            ["eventId"] = Digging.Of(club).Id, ["clubId"] = one.Id, ["groupId"] = Dice.Id(Digging.Of(club).Id + club.Id), ["name"] = one.Name,
            ["iconId"] = (string?)one.Fields["iconId"],
            ["numParticipants"] = members, ["numQualifyingTributes"] = 0, ["numGoldBars"] = gold, ["totalShovelsEarned"] = shovels, ["ranking"] = place + 1,
            ["numGemsToAwardForCurrentRanking"] = Gems[place],
            ["clubCompetitionClubStatus"] = Digging.StateOf(club) switch
            {
                DiggingState.Qualifying when members < Digging.FewestMembers => "QUALIFYING",
                DiggingState.Over when members >= Digging.FewestMembers => "RESULTS",
                _ => members < Digging.FewestMembers ? "FAILED_TO_QUALIFY" : "QUALIFIED",
            },
        };
    }

    /// <summary>Ties go to the player's club.</summary>
    private static List<(string Club, long Gold)> Standings(Club club) =>
        [.. RivalsOf(club).Select(static one => (one.Club.Id, one.Gold)).Prepend((club.Id, Digging.GoldOf(club))).OrderByDescending(static one => one.Item2)];

    /// <summary>Other clubs, with what their people's games have brought by now.</summary>
    private static IEnumerable<(ClubRecord Club, int Members, long Gold)> RivalsOf(Club club)
    {
        var digging = Digging.Of(club);
        // Games count up to now, and no further than the end, so the rivals' gold grows during the
        // digging and then stands still.
        var (start, until) = (GoldDigging.DiggingStart(digging), club.Now < digging.End ? club.Now : digging.End);
        // The order is drawn from the digging and the club, not from the time, so that the rivals
        // don't hang on when somebody asks. The club's own number is left out.
        foreach (var number in Dice.Shuffle(People.Clubs, digging.Id + club.Id).Where(one => one != club.Record.Number).Take(Rivals))
        {
            var people = People.OfClub(number).Where(one => Dice.Roll("digs", one.Number, digging.Start.ToUnixTimeSeconds()) < Taking).Take(MostMembers).ToList();
            // Each person counts for at most 4 games during the first day and 8 in all after it.
            // On the first day, people with 3, 6 and 5 games bring 3 + 4 + 4 = 11, which is 16.5
            // gold, cut to 16 below. Before the digging starts it is 0.
            var games = until <= start ? 0 : people.Sum(one => Math.Min(one.Games(start, until), until < start.AddDays(1) ? GamesADay : 2 * GamesADay));
            yield return (ClubRecord.Original(number), people.Count, (long)(games * GoldPerGame));
        }
    }
}

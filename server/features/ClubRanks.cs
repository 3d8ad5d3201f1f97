using System.Globalization;
using System.Text.Json.Nodes;

namespace Server;

/// <summary>Where clubs stand in a perk week: among all, and in their league. The league's place is paid to every member who helped, once.</summary>
internal sealed class ClubRanks : Feature
{
    private const int PageSize = 10, LargestPage = 50;

    private ClubBook book = null!;

    public override IReadOnlyList<string> Schema =>
    [
        """
        create table club_league_week (club text, week text, league integer not null, place integer not null, primary key (club, week)) without rowid;
        create table club_rank_claim (owner text, week text, primary key (owner, week)) without rowid;
        """,
        "create table club_rank_told (owner text, week text, primary key (owner, week)) without rowid",
        "drop table club_rank_told",
    ];

    public override void Map(Routes routes, Backend backend)
    {
        book = ClubBook.Of(backend);
        routes.Get("clubs/perks/rank", call => ClubBook.Find(call.Store, call["clubId"]) is { } club ? TellRank(call, club) : Reply.Refusal("not found"));
        routes.Get("clubs/perks/rank/top", ListTop);
        routes.Get("clubs/perks/rank/aroundme/v2", ListAround);
        routes.Get("clubs/perks/rank/aroundme/abovepoints", call => ListFrom(call, call["upCursor"], call.Number("upLimit", PageSize), true));
        routes.Get("clubs/perks/rank/aroundme/belowequalpoints", call => ListFrom(call, call["belowCursor"], call.Number("belowLimit", PageSize), false));
        routes.Get("clubs/perks/event_rank_reward/v2", call => call.IsFrom(call["userId"]) ? DescribeReward(call, false) : Reply.Refusal("auth failure"));
        routes.Get("clubs/perks/event_rank_reward/v2/members", call => call.IsFrom(call["userId"]) ? DescribeReward(call, true) : Reply.Refusal("auth failure"));
        // With the older request the game itself pays.
        routes.Post("clubs/perks/event_rank_claim", call => Claim(call, false));
        routes.Post("clubs/perks/event_rank_claim/v2", call => Claim(call, true));
        routes.Get("clubLeagues/seasonStatus", TellSeason);
        routes.Get("clubs/check_for_recommended_club_changeV2", AdviseChange);
    }

    private Reply TellSeason(Call call)
    {
        if (ClubBook.OfMember(call.Store, call.Caller) is not { } record || record.Id != call["clubId"]) return Reply.Refusal("not found");
        return book.Visit(call, record, club =>
        {
            var table = ClubLeague.Table(club, club.Now);
            var (place, points, week) = (ClubLeague.PlaceOf(club, club.Now), Perks.PointsOf(club), PerkWeek.At(club.Now));
            var told = new JsonObject
            {
                ["clubId"] = club.Id, ["eventGroupId"] = week.Id, ["leagueId"] = ClubLeague.Of(club), ["rank"] = place, ["totalPoints"] = points,
                ["pointsToQualify"] = ClubLeague.PointsToQualify, ["endDate"] = ClubRecord.DateText(week.End),
            };
            if (call["getRankings"] != "true") return told;
            var group = ClubLeague.GroupOf(club);
            var rows = table.Select(one => (Club: ClubRecord.Original(one.Club), one.Points)).ToList();
            rows.Insert(rows.Count(one => one.Points > points), (record, points));
            told["rankings"] = new JsonArray([.. rows.Select((one, row) => (JsonNode)Row(call, one.Club, one.Points, week, row + 1, row + 1, group))]);
            return told;
        });
    }

    /// <param name="group">In which the club has its place; its league is told in any case.</param>
    private JsonObject Row(Call call, ClubRecord club, long points, Occasion week, int rank, int groupRank = -1, string group = "") => new()
    {
        ["club"] = book.Tell(call, club, ClubBook.CountMembers(call.Store, club)),
        ["perk"] = PerkDocument.Tell(club, book.Customs, week, WorldClock.Now(call), points,
            group == "" ? ClubLeague.GroupOf(call.Store, club, week, points) : group),
        ["rank"] = rank, ["bucketId"] = group, ["bucketRank"] = groupRank,
    };

    private Reply TellRank(Call call, ClubRecord club)
    {
        var (week, clubs) = Ranking(call);
        var place = clubs.FindIndex(one => one.Club.Id == club.Id);
        if (place < 0) return Reply.Refusal("not found");
        var row = Row(call, club, clubs[place].Points, week, place + 1);
        if (ClubBook.OfMember(call.Store, call.Caller)?.Id != club.Id || !week.IsOn(WorldClock.Now(call))) return row;
        row["perk"] = book.TellPerks(call, club);
        (row["bucketId"], row["bucketRank"]) = book.Visit(call, club, static inside =>
            (ClubLeague.GroupOf(inside), ClubLeague.PlaceOf(inside, inside.Now) is > 0 and var own ? own : -1));
        return row;
    }

    private Reply ListTop(Call call)
    {
        var (week, clubs) = Ranking(call);
        var start = call["cursorStr"] == "" ? call.Number("startRank", 1) - 1 : call.Number("cursorStr", 0);
        var page = clubs.Skip(start).Take(Math.Min(LargestPage, call.Number("limit", LargestPage))).ToList();
        if (page.Count == 0) return Reply.Refusal("not found");
        return new JsonObject
        {
            ["array"] = new JsonArray([.. page.Select((one, place) => (JsonNode)Row(call, one.Club, one.Points, week, start + place + 1))]),
            ["cursorStr"] = start + page.Count < clubs.Count ? (start + page.Count).ToString(CultureInfo.InvariantCulture) : null,
        };
    }

    private Reply ListAround(Call call)
    {
        var place = Ranking(call).Clubs.FindIndex(one => one.Club.Id == call["clubId"]);
        return place < 0 ? Reply.Refusal("not found") : Slice(call, place - call.Number("upLimit", PageSize), place + call.Number("botLimit", PageSize) + 1);
    }

    /// <summary>Cursors are places; without one the points tell where to begin.</summary>
    private Reply ListFrom(Call call, string cursor, int size, bool isAbove)
    {
        var points = long.TryParse(call["totalPoints"], NumberStyles.None, CultureInfo.InvariantCulture, out var sent) ? sent : 0;
        var place = int.TryParse(cursor, NumberStyles.None, CultureInfo.InvariantCulture, out var known) ? known
            : Ranking(call).Clubs.Count(one => one.Points > points);
        return isAbove ? Slice(call, place - size, place) : Slice(call, place, place + size);
    }

    private JsonObject Slice(Call call, int first, int end)
    {
        var (week, clubs) = Ranking(call);
        (first, end) = (Math.Clamp(first, 0, clubs.Count), Math.Clamp(end, 0, clubs.Count));
        return new JsonObject
        {
            ["clubs"] = new JsonArray([.. clubs[first..Math.Max(first, end)]
                .Select((one, place) => (JsonNode)Row(call, one.Club, one.Points, week, first + place + 1))]),
            ["upCursor"] = first.ToString(CultureInfo.InvariantCulture), ["belowCursor"] = end.ToString(CultureInfo.InvariantCulture),
            ["noUpClubs"] = first == 0, ["noBelowClubs"] = end == clubs.Count,
        };
    }

    /// <summary>All clubs in a week, the best first.</summary>
    private (Occasion Week, List<(ClubRecord Club, long Points)> Clubs) Ranking(Call call, string group = "eventGroupId")
    {
        var now = WorldClock.Now(call);
        var week = EventCalendar.Find(call[group]) is { Kind: PerkWeek.KindName } asked ? asked : PerkWeek.At(now);
        if (ClubBook.OfMember(call.Store, call.Caller) is { } home) book.Visit(call, home, static _ => 0);
        var known = new Dictionary<string, long>();
        if (week.IsOn(now)) call.Store.All($"select club, value from club_count where name = {Perks.All}", row => known[row.GetString(0)] = row.GetInt64(1));
        else call.Store.All($"select club, total from club_week where week = {week.Id}", row => known[row.GetString(0)] = row.GetInt64(1));
        return (week, [.. ClubBook.All(call.Store)
            .Select(one => (one, known.TryGetValue(one.Id, out var points) ? points : one.Number is { } number ? book.Customs.PointsOf(number, week, now) : 0))
            .OrderByDescending(static one => one.Item2)]);
    }

    /// <param name="isAny">Also when nothing is to be paid.</param>
    private Reply DescribeReward(Call call, bool isAny)
    {
        if (Find(call, call["eventGroupId"]) is not var (result, league, place)
            || (!isAny && Prize(call, call["eventGroupId"], league, place) == null)) return Reply.Refusal("not found");
        var (club, week) = (ClubBook.Find(call.Store, result.Club)!, EventCalendar.Find(call["eventGroupId"])!);
        var rank = Row(call, club, result.Total, week, Ranking(call).Clubs.FindIndex(one => one.Club.Id == club.Id) + 1, place,
            $"LeagueBucket_{league}_1_{week.Id}");
        var points = ClubWeeks.PointsOf(call.Store, club.Id, week.Id);
        var members = book.MembersOf(call, club).Select(one =>
        {
            var told = ClubMembers.Describe(call.Store, one, club, WorldClock.Now(call));
            (told["coinContribution"], told["tributeContribution"]) = (points.GetValueOrDefault(one.Id), 0);
            return (JsonNode)told;
        });
        return new JsonObject { ["rank"] = rank, ["members"] = new JsonArray([.. members]) };
    }

    /// <summary>The prize of which the game has never heard. What it has heard of stands in its document, and waits there.</summary>
    public static RewardItem? TakeUntold(Store store, string who, string club, string week)
    {
        if (Documents.Load(store, who, "ClubLeaderboardSyncData")?["clubLBRewards"]?[week] != null
            || store.Run($"insert or ignore into club_rank_claim values ({who}, {week})") == 0) return null;
        return store.All($"select league, place from club_league_week where club = {club} and week = {week}",
            static row => ClubLeague.PrizeFor(row.GetInt32(0), row.GetInt32(1))).FirstOrDefault();
    }

    private Reply Claim(Call call, bool isPaidHere)
    {
        if (!call.IsFrom(call.Text("userId"))) return Reply.Refusal("auth failure");
        var week = call.Text("eventGroupId");
        if (Find(call, week) is not var (_, league, place) || Prize(call, week, league, place) is not { } prize) return Reply.Refusal("invalid target");
        call.Store.Run($"insert into club_rank_claim values ({call.Caller}, {week})");
        if (isPaidHere) RewardRecords.Pay(call, call.Caller, prize);
        return new JsonObject();
    }

    private (WeekResult Result, int League, int Place)? Find(Call call, string week)
    {
        if (ClubBook.OfMember(call.Store, call.Caller) is { } home) book.Visit(call, home, static _ => 0);
        if (ClubWeeks.Of(call.Store, call.Caller, week) is not { } result) return null;
        return call.Store.All($"select league, place from club_league_week where club = {result.Club} and week = {week}", row =>
            ((WeekResult, int, int)?)(result, row.GetInt32(0), row.GetInt32(1))).FirstOrDefault();
    }

    private static RewardItem? Prize(Call call, string week, int league, int place) =>
        call.Store.One<long>($"select 1 from club_rank_claim where owner = {call.Caller} and week = {week}") == 1 ? null : ClubLeague.PrizeFor(league, place);

    /// <summary>Whoever does more than most in one of the weakest clubs would be happier elsewhere.</summary>
    private Reply AdviseChange(Call call)
    {
        if (!call.IsFrom(call["userId"]) || Find(call, call["prevEventGroupId"])?.Result is not { } result)
            return new JsonObject { ["recommendClubChange"] = false };
        var clubs = Ranking(call, "prevEventGroupId").Clubs;
        var isWeak = clubs.FindIndex(one => one.Club.Id == result.Club) >= clubs.Count * 3 / 4;
        return new JsonObject { ["recommendClubChange"] = isWeak && result.Place <= result.Members / 2 };
    }
}

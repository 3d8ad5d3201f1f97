using System.Text.Json.Nodes;

namespace Server;

/// <summary>The score of the club's season, and who has brought how much of it. Each game counts once.</summary>
internal sealed class ClubSeasons : Feature
{
    /// <summary>No game brings more.</summary>
    private const int MostPoints = 1000;

    private const int Stars = 3, LeastMembers = 5;

    private ClubBook book = null!;

    public override IReadOnlyList<string> Schema =>
    [
        """
        create table club_season (club text, event text, who text, score integer not null, total integer not null, primary key (club, event, who)) without rowid;
        create table club_season_game (session text primary key, owner text not null) without rowid;
        """,
    ];

    public override void Map(Routes routes, Backend backend)
    {
        book = ClubBook.Of(backend);
        routes.Get("club_seasonal_event/club_status", call =>
            book.AsMember(call, call.Caller, call["clubId"], (club, _) => Tell(call, club, call["eventId"], call["dailyContributorStartTimeFromEpoch"])));
        routes.Post("club_seasonal_event/post_score", call =>
            book.AsMember(call, call.Text("tuid"), call.Text("clubId"), (club, who) => Count(call, club, who), Error("auth failure")));
        routes.Get("club_seasonal_event/player/leaderboard", call =>
            book.AsMember(call, call.Caller, call["clubId"], (club, _) => List(call, club, call["eventId"])));
    }

    private static JsonObject Error(string error) => new() { ["error"] = error };

    /// <param name="since">Where the day began on which the game looks; 0 when it asks for a season that is over.</param>
    private static JsonObject Tell(Call call, Club club, string season, string since) => new()
    {
        ["clubScore"] = season == Season.IdOf(club) ? Season.ScoreOf(club)
            : call.Store.One<long>($"select max(total) from club_season where club = {club.Id} and event = {season}"),
        ["dailyContributors"] = long.TryParse(since, out var start) && start > 0
            ? new JsonArray([.. Season.ContributorsSince(club, DateTimeOffset.FromUnixTimeMilliseconds(start)).Select(static one => (JsonNode)one)]) : [],
    };

    private static JsonObject Count(Call call, Club club, Member who)
    {
        var season = call.Text("eventId");
        if (season != Season.IdOf(club) || !Season.IsOn(club)) return Error("ended");
        var session = call.Text("levelSessionId");
        if (session == "") return Error("missing parameter");
        if (call.Store.Run($"insert or ignore into club_season_game values ({session}, {who.Id})") > 0)
        {
            // The player's own total also has the games that never arrived here.
            var missing = ((long?)call.Body["clientTotalScore"] ?? 0) - Season.ScoreOf(club, who);
            Season.Add(club, who, (int)Math.Clamp(Math.Max((int?)call.Body["score"] ?? 0, missing), 0, MostPoints));
            EventScores.Keep(call.Store, who.Id, season, Season.ScoreOf(club, who));
        }
        var told = Tell(call, club, season, call.Body["dailyContributorStartTimeFromEpoch"]?.ToString() ?? "");
        told["error"] = "";
        return told;
    }

    private static JsonObject List(Call call, Club club, string season)
    {
        var places = season == Season.IdOf(club) ? Season.Places(club)
            : call.Store.All($"select who, score from club_season where club = {club.Id} and event = {season} order by score desc", static row =>
                (row.GetString(0), row.GetInt64(1)));
        return new JsonObject
        {
            ["playerRankings"] = new JsonArray([.. places.Select(one =>
            {
                var writer = ClubChat.Writer(club.Store, club, one.Item1);
                return (JsonNode)new JsonObject
                {
                    ["tuid"] = one.Item1, ["facebookId"] = (string?)writer["facebookId"] ?? "", ["playerName"] = (string?)writer["username"],
                    ["picId"] = (string?)writer["picId"], ["score"] = one.Item2,
                };
            })]),
        };
    }

    /// <summary>The best three of a season wear its star in the next, and keep count of them. A handful of people has to take part.</summary>
    internal static JsonObject? StarOf(Store store, string club, string who)
    {
        var won = store.All($"""
            select event, (select count(*) from club_season other where other.club = one.club and other.event = one.event and other.score > one.score) as better
                from club_season one where club = {club} and who = {who} and better < {Stars}
                and (select count(*) from club_season other where other.club = one.club and other.event = one.event) >= {LeastMembers} order by event desc
            """, static row => (Event: row.GetString(0), Better: row.GetInt32(1)));
        return won is not [var last, ..] ? null : new JsonObject
        {
            ["lifetimeMvpCount"] = won.Count, ["lastEventRank"] = last.Better + 1, ["lastEventId"] = last.Event, ["lastEventClubId"] = club,
        };
    }
}

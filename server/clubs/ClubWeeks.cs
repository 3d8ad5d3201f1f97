using System.Text.Json.Nodes;

namespace Server;

/// <summary>How the perk weeks of a club ended, for who comes to fetch his chests.</summary>
internal static class ClubWeeks
{
    public static void Keep(Club club, string week, IReadOnlyList<Member> places)
    {
        var progress = string.Join(' ', Enumerable.Range(0, club.Customs.Perks.Length).Select(perk => Perks.ProgressOf(club, perk)));
        club.Store.Run($"insert or replace into club_week values ({club.Id}, {week}, {Perks.PointsOf(club)}, {club.Members.Count}, {progress})");
        for (var place = 0; place < places.Count; place++)
            if (places[place].Person == null || place < 3)
                club.Store.Run($"insert or ignore into club_week_member values ({club.Id}, {week}, {places[place].Id}, {places[place].Points}, {place + 1}, 0)");
    }

    /// <summary>The game fetches what the last week has brought. Before another one takes its place, the rest goes out.</summary>
    public static void SettleBefore(Club club, string week)
    {
        foreach (var (who, last) in club.Store.All($"select who, week from club_week_member where club = {club.Id} and week < {week} and paid = 0",
            static row => (row.GetString(0), row.GetString(1))))
        {
            if (People.Get(who) == null && Of(club.Store, who, last) is { } result)
            {
                var prize = ClubPerks.ChestsFor(club.Store, club.Customs, result, last);
                if (ClubRanks.TakeUntold(club.Store, who, result.Club, last) is { } won) prize[won.Kind == "GEM" ? "gem" : "Coins"] = won.Amount;
                if (prize.Count > 0) ClubPrizes.Owe(club.Store, who, last, prize);
                if (result.IsMvp) ClubPerks.NameMvp(club.Store, who, last, result);
            }
            MarkPaid(club.Store, who, last);
        }
    }

    /// <summary>What somebody has taken part in; null for nothing.</summary>
    public static WeekResult? Of(Store store, string who, string week) => store.All($"""
        select club, total, members, progress, points, place, paid from club_week_member join club_week using (club, week)
            where who = {who} and week = {week} order by points desc
        """, static row => new WeekResult(row.GetString(0), row.GetInt64(1), row.GetInt32(2), [.. row.GetString(3).Split(' ').Select(int.Parse)], row.GetInt32(4), row.GetInt32(5), row.GetInt64(6) != 0))
        .FirstOrDefault();

    /// <summary>What the best and the players gave in a week.</summary>
    public static Dictionary<string, int> PointsOf(Store store, string club, string week) =>
        store.All($"select who, points from club_week_member where club = {club} and week = {week}", static row => (row.GetString(0), row.GetInt32(1))).ToDictionary();

    /// <summary>What a player gave in all weeks that have ended.</summary>
    public static long PointsSoFar(Store store, string club, string who) =>
        store.One<long>($"select coalesce(sum(points), 0) from club_week_member where club = {club} and who = {who}");

    /// <summary>Who was among the best of his club in the last week, as the game keeps it of its own player; null for the others.</summary>
    public static JsonObject? HonourOf(Store store, string club, string who, DateTimeOffset now)
    {
        var week = PerkWeek.At(now.AddDays(-7)).Id;
        return Of(store, who, week) is { IsMvp: true } result && result.Club == club
            ? new JsonObject { ["lifetimeClubMVPCount"] = 1, ["lastClubPerkEventRank"] = result.Place, ["lastClubPerkEventId"] = week } : null;
    }

    public static JsonObject? HonourOf(Store store, string who, DateTimeOffset now) =>
        ClubBook.OfMember(store, who) is { } club ? HonourOf(store, club.Id, who, now) : null;

    /// <summary>The clock was ahead, and weeks have ended that go on. Who has taken his chests has had them.</summary>
    public static void SetBack(Store store, DateTimeOffset now) =>
        store.Run($"delete from club_week_member where week >= {PerkWeek.At(now).Id} and paid = 0");

    public static void MarkPaid(Store store, string who, string week) => store.Run($"update club_week_member set paid = 1 where who = {who} and week = {week}");
}

/// <param name="Progress">Of each perk.</param>
/// <param name="Place">Among the club's members.</param>
internal sealed record WeekResult(string Club, long Total, int Members, int[] Progress, int Points, int Place, bool IsPaid)
{
    private const int Honoured = 3, Crowd = 15;

    public bool IsMvp => Place <= Honoured && Members >= Crowd;
}

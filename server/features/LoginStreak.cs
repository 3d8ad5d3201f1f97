using System.Globalization;
using System.Text.Json.Nodes;

namespace Server;

/// <summary>
/// The days on which a player came back in a row. The first claim of a day pays, and all others get the same answer until the next midnight of the
/// place where he claimed; so neither a lost answer nor another time zone brings a second gift.
/// </summary>
internal sealed class LoginStreak : Feature
{
    /// <summary>How many days the game's belt has room for.</summary>
    private const int Places = 6;
    private const double MostHours = 12;

    /// <summary>Two days, one of which has lost its hour in spring.</summary>
    private const int TwoDays = 47 * 3600;

    public override IReadOnlyList<string> Schema =>
    [
        """
        create table login_streak (owner text primary key, day integer not null, record integer not null, local_date text not null,
            next_time integer not null, answer text not null) without rowid
        """,
        """
        create table past_login_streak as select owner, day, local_date from login_streak where 0;
        create table login_streak_date (owner text, date text, primary key (owner, date)) without rowid;
        """,
    ];

    public override void Map(Routes routes, Backend backend)
    {
        var rewards = new RewardRecords(backend.Options.TablesFolder);
        var timers = new StreakTimers(backend.Options.TablesFolder);
        var days = new StreakDays(backend.Options.TablesFolder);
        routes.Get("loginstreak", call => ForOwner(call, last => last.IsOver(call.Now) ? Offer(call, last, days) : last.Answer));
        routes.Post("loginstreak", call => ForOwner(call, last => last.IsOver(call.Now) ? Claim(call, last, days, rewards, timers) : last.Answer));
    }

    public override void Remember(Store store) =>
        store.Run($"delete from past_login_streak; insert into past_login_streak select owner, day, local_date from login_streak");

    /// <summary>What was claimed by the wrong clock counts as today's, and has broken no streak.</summary>
    public override void SetBack(Call call, TimeSpan by)
    {
        var (today, yesterday) = (DateText(DateOnly.FromDateTime(call.Now.UtcDateTime)), DateText(DateOnly.FromDateTime(call.Now.UtcDateTime.AddDays(-1))));
        call.Store.Run($"""
            update login_streak set day = max(login_streak.day, past.day + iif(past.local_date < {today}, 1, 0)) from past_login_streak past
                where past.owner = login_streak.owner and past.local_date >= {yesterday} and login_streak.local_date > {today};
            update login_streak set record = max(record, day), answer = json_set(answer, '$.bonusDay', day);
            """);
    }

    private static Reply ForOwner(Call call, Func<Collected, JsonNode> answer)
    {
        if (call.Caller == "" || call["playerId"] != call.Caller) return new JsonObject { ["error"] = "auth failure" };
        return (JsonObject)answer(Corrected(call, call.Store.All($"select day, record, local_date, next_time, answer from login_streak where owner = {call.Caller}", static row =>
            new Collected((int)row.GetInt64(0), (int)row.GetInt64(1), DateOnly.Parse(row.GetString(2), CultureInfo.InvariantCulture), row.GetInt64(3),
                JsonNode.Parse(row.GetString(4))!)).FirstOrDefault() ?? new Collected(0, 0, DateOnly.MinValue, 0, new JsonObject())));
    }

    private static JsonObject Offer(Call call, Collected last, StreakDays days)
    {
        var day = NextDay(call, last);
        var isBroken = day <= last.Day;
        IEnumerable<int> shown = isBroken && last.Day > 3 ? [1, 2, 3, .. Enumerable.Range(last.Day, Places - 3)]
            : Enumerable.Range(isBroken ? 1 : Math.Max(1, day - 2), Places);
        return Answer(day, last.Day, last.NextTime, Math.Max(1, last.Record), [.. shown.Append(days.MilestoneAfter(day)).Select(days.Describe)]);
    }

    private static JsonObject Claim(Call call, Collected last, StreakDays days, RewardRecords rewards, StreakTimers timers)
    {
        var day = NextDay(call, last);
        var reward = days.RewardOf(day);
        if (!timers.Begin(call, rewards.Find(reward)))
            rewards.Pay(call, call.Caller, new JsonObject { [reward] = 1 });
        var (local, record) = (Local(call), Math.Max(last.Record, day));
        var midnight = MidnightAfter(local);
        var answer = Answer(day, last.Day, midnight, record, [days.Describe(day)]);
        var kind = rewards.IsCoins(reward) ? "coin" : "inventory";
        (answer["rewardTypeGiven"], answer["rewardGiven"]) = (kind, kind);
        Keep(call, new Collected(day, record, DayOfVisit(local), midnight, answer));
        call.Store.Run($"insert or ignore into login_streak_date values ({call.Caller}, {DateText(DateOnly.FromDateTime(local.Date))})");
        return answer;
    }

    private static void Keep(Call call, Collected last) => call.Store.Run($"""
        insert or replace into login_streak values ({call.Caller}, {last.Day}, {last.Record}, {DateText(last.Date)},
            {last.NextTime}, {Reply.Write(last.Answer)})
        """);

    private static string DateText(DateOnly date) => date.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    /// <summary>
    /// No midnight is more than a day away: of two clocks one was wrong, and the claim counts as today's. Who comes while a clock is behind has been here
    /// on the day after his last claim, so that it breaks no streak. A day that was claimed by a clock that was ahead pays nothing when it comes.
    /// </summary>
    private static Collected Corrected(Call call, Collected last)
    {
        var today = DateOnly.FromDateTime(Local(call).Date);
        // Where summer time has begun since the last claim, midnight comes an hour before it was told.
        if (today > last.Date && !last.IsOver(call.Now) && last.IsOver(call.Now.AddHours(1))) last = last with { NextTime = call.Now.ToUnixTimeSeconds() };
        var isTaken = last.IsOver(call.Now) && call.Store.One<long>($"select 1 from login_streak_date where owner = {call.Caller} and date = {DateText(today)}") == 1;
        if (!isTaken && last.NextTime <= call.Now.AddDays(1).ToUnixTimeSeconds()) return last.IsOver(call.Now) ? last : Visited(call, last);
        var isBehind = last.Date.DayNumber > today.DayNumber + 1;
        last = last with { NextTime = MidnightAfter(Local(call)), Date = isBehind ? last.Date.AddDays(1) : last.Date };
        last.Answer["nextCollectTime"] = last.NextTime;
        Keep(call, last);
        return last;
    }

    /// <summary>The next day may begin before there is something to claim, and who comes then has been here on it.</summary>
    private static Collected Visited(Call call, Collected last)
    {
        var day = DayOfVisit(Local(call));
        if (day <= last.Date) return last;
        last = last with { Date = day };
        Keep(call, last);
        return last;
    }

    /// <summary>The game tells of 12 hours at most. Where clocks are 13 or 14 ahead, what seems to be a day's end is the next one already.</summary>
    private static DateOnly DayOfVisit(DateTimeOffset local) => DateOnly.FromDateTime((local.Offset.TotalHours == MostHours ? local.AddHours(2) : local).Date);

    private static long MidnightAfter(DateTimeOffset local) => new DateTimeOffset(local.Date.AddDays(1), local.Offset).ToUnixTimeSeconds();

    /// <summary>One more than the last, or the first again after a whole day without a visit. Who flies west over the date line never had the day between.</summary>
    private static int NextDay(Call call, Collected last)
    {
        var local = Local(call);
        // A clock that is 13 hours ahead in summer counts as 12, so that a day seems to be left out when summer time ends.
        if (local.Offset.TotalHours == MostHours) local = local.AddHours(-1);
        var isNext = DateOnly.FromDateTime(local.Date).DayNumber - last.Date.DayNumber <= 1 || MidnightAfter(local) - last.NextTime < TwoDays;
        return last.Day > 0 && isNext ? last.Day + 1 : 1;
    }

    private static DateTimeOffset Local(Call call)
    {
        var hours = double.TryParse(call["utcTimezoneOffset"], CultureInfo.InvariantCulture, out var wanted) ? Math.Clamp(wanted, -MostHours, MostHours) : 0;
        return call.Now.ToOffset(TimeSpan.FromMinutes(Math.Round(hours * 60)));
    }

    private static JsonObject Answer(int day, int lastDay, long nextTime, int record, JsonNode[] shown) => new()
    {
        ["bonusDay"] = day, ["lastBonusDay"] = lastDay, ["nextCollectTime"] = nextTime, ["recordStreak"] = record,
        ["bonusDays"] = new JsonArray(shown), ["error"] = "",
    };

    /// <summary>The last claim, and what was answered to it.</summary>
    private sealed record Collected(int Day, int Record, DateOnly Date, long NextTime, JsonNode Answer)
    {
        public bool IsOver(DateTimeOffset now) => now.ToUnixTimeSeconds() >= NextTime;
    }
}

using System.Text.Json.Nodes;

namespace Server;

/// <summary>
/// Which days' coins were taken: one claim for each calendar day of this machine, and never for one before the last, so that a clock set back opens
/// nothing. One that was ahead took today's, and those of its own day. The game adds the coins itself, so who asks again under the same number hears the same.
/// </summary>
internal sealed class DailyBonus : Feature
{
    public override IReadOnlyList<string> Schema =>
    [
        "create table daily_bonus (owner text primary key, day integer not null) without rowid",
        "alter table daily_bonus add column request text not null default ''",
        "create table daily_bonus_day (owner text, day integer, primary key (owner, day)) without rowid",
    ];

    public override void Map(Routes routes, Backend backend)
    {
        routes.Post("player/dailybonus", static call =>
        {
            var today = call.Body.DeepClone().AsObject();
            (today["dailyCoinClaimed"], today["dailyPerkClaimed"]) = (IsClaimed(call), !ClubPerks.HasDailyGift(call));
            return today;
        });
        routes.Post("player/dailybonus/claim", static call =>
        {
            var request = call.Text("requestId");
            if (request != "" && call.Store.One<string>($"select request from daily_bonus where owner = {call.Caller}") == request) return new JsonObject();
            if (IsClaimed(call)) return new JsonObject { ["__CODE"] = "not qualified", ["__MESSAGE"] = "The coins of this day were taken." };
            call.Store.Run($"insert or replace into daily_bonus values ({call.Caller}, {Today(call)}, {request})");
            call.Store.Run($"insert into daily_bonus_day values ({call.Caller}, {Today(call)})");
            return new JsonObject();
        });
    }

    public override void SetBack(Call call, TimeSpan by) => call.Store.Run($"update daily_bonus set day = min(day, {Today(call)})");

    private static bool IsClaimed(Call call) => call.Caller == ""
        || call.Store.One<long>($"select count(*) from daily_bonus where owner = {call.Caller} and day >= {Today(call)}") > 0
        || call.Store.One<long>($"select count(*) from daily_bonus_day where owner = {call.Caller} and day = {Today(call)}") > 0;

    private static long Today(Call call) => DateOnly.FromDateTime(call.Now.ToLocalTime().Date).DayNumber;
}

using System.Text.Json.Nodes;

namespace Server;

/// <summary>
/// Which days' coins were taken: one claim for each calendar day of this machine, and never for one before the last, so that a clock set back opens
/// nothing. One that ran days ahead took today's. The game adds the coins itself, so who asks again under the same number hears the same.
/// </summary>
internal sealed class DailyBonus : Feature
{
    public override IReadOnlyList<string> Schema =>
    [
        "create table daily_bonus (owner text primary key, day integer not null) without rowid",
        "alter table daily_bonus add column request text not null default ''",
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
            return new JsonObject();
        });
    }

    private static bool IsClaimed(Call call)
    {
        if (call.Caller == "") return true;
        // Elsewhere it may be tomorrow already.
        call.Store.Run($"update daily_bonus set day = {Today(call)} where owner = {call.Caller} and day > {Today(call) + 1}");
        return call.Store.One<long>($"select count(*) from daily_bonus where owner = {call.Caller} and day >= {Today(call)}") > 0;
    }

    private static long Today(Call call) => DateOnly.FromDateTime(call.Now.ToLocalTime().Date).DayNumber;
}

using System.Text.Json.Nodes;

namespace Server;

/// <summary>
/// The chest of free coins belongs to the player, in however many programs he plays. The game adds the coins itself, maybe long before anybody hears of it.
/// Of two that emptied the same chest the first to tell keeps what was in it, as often as it asks.
/// </summary>
internal sealed class FreeCoins : Feature
{
    private static readonly TimeSpan Memory = TimeSpan.FromDays(30);

    /// <summary>Players count by their own clocks: elsewhere it may be tomorrow already. What was taken later than that was taken by a clock that was wrong.</summary>
    private static readonly TimeSpan Lag = TimeSpan.FromDays(1);

    public override IReadOnlyList<string> Schema =>
        ["create table free_coins (owner text, number text, taken integer not null, primary key (owner, number)) without rowid"];

    public override void Map(Routes routes, Backend backend) => routes.Post("player/freecoins", static call =>
    {
        if (call.Caller == "") return Reply.Refusal("auth failure");
        call.Store.Run($"delete from free_coins where owner = {call.Caller} and taken not between {(call.Now - Memory).UtcTicks} and {(call.Now + Lag).UtcTicks}");
        var refused = call.Body["takings"]!.AsArray().Where(taking => !Take(call, (string)taking!["number"]!, (long)taking["since"]!, (long)taking["taken"]!));
        return new JsonObject { ["refused"] = new JsonArray([.. refused.Select(static taking => taking!["number"]!.DeepClone())]), ["emptied"] = Emptied(call) };
    });

    /// <param name="since">When the chest was emptied before, as far as that program knew.</param>
    private static bool Take(Call call, string number, long since, long taken) =>
        call.Store.One<long>($"select count(*) from free_coins where owner = {call.Caller} and number = {number}") > 0
        || since >= Emptied(call) && call.Store.Run($"insert into free_coins values ({call.Caller}, {number}, {taken})") > 0;

    private static long Emptied(Call call) => call.Store.One<long>($"select max(taken) from free_coins where owner = {call.Caller}");
}

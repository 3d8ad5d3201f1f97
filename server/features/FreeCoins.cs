using System.Text.Json.Nodes;

namespace Server;

/// <summary>
/// The chest of free coins belongs to the player, in however many programs he plays. Each taking names the one before it: of two that followed the same one
/// the first to tell is paid, as often as it asks.
/// </summary>
internal sealed class FreeCoins : Feature
{
    /// <summary>So many takings of a player may be asked for again.</summary>
    private const int Memory = 50;

    public override IReadOnlyList<string> Schema =>
        ["create table free_coins (id integer primary key, owner text, number text, taken integer not null, unique (owner, number))"];

    public override void Map(Routes routes, Backend backend) => routes.Post("player/freecoins", static call =>
    {
        if (call.Caller == "") return Reply.Refusal("auth failure");
        var refused = call.Body["takings"]!.AsArray().Where(taking => !Take(call, (string)taking!["number"]!, (string)taking["after"]!, (long)taking["taken"]!)).ToArray();
        call.Store.Run($"delete from free_coins where owner = {call.Caller} and id not in (select id from free_coins where owner = {call.Caller} order by id desc limit {Memory})");
        var (last, emptied) = Last(call);
        return new JsonObject { ["refused"] = new JsonArray([.. refused.Select(static taking => taking!["number"]!.DeepClone())]), ["last"] = last, ["emptied"] = emptied };
    });

    private static bool Take(Call call, string number, string after, long taken) =>
        call.Store.One<long>($"select count(*) from free_coins where owner = {call.Caller} and number = {number}") > 0
        || Last(call).Number is var last && (last == "" || last == after)
        && call.Store.Run($"insert into free_coins (owner, number, taken) values ({call.Caller}, {number}, {taken})") > 0;

    private static (string Number, long Taken) Last(Call call) => call.Store
        .All($"select number, taken from free_coins where owner = {call.Caller} order by id desc limit 1", static row => (row.GetString(0), row.GetInt64(1)))
        .FirstOrDefault(("", 0));
}

using System.Text.Json.Nodes;

namespace Server;

/// <summary>How the players' banks ended: bought, or expired.</summary>
internal sealed class PiggyBanks : Feature
{
    public override IReadOnlyList<string> Schema =>
    [
        "create table piggy_bank (owner text not null, time integer not null, status text not null, bank text not null, coins integer not null)",
    ];

    public override void Map(Routes routes, Backend backend) => routes.Post("piggy_bank/log_purchase", call =>
    {
        if (call.Caller == "" || (string?)call.Body["tuid"] != call.Caller) return new JsonObject { ["error"] = "auth failure" };
        call.Store.Run($"""
            insert into piggy_bank values ({call.Caller}, {call.Now.ToUnixTimeSeconds()}, {(string?)call.Body["status"] ?? ""},
                {(string?)call.Body["id"] ?? ""}, {(long?)call.Body["currentValue"] ?? 0})
            """);
        return new JsonObject { ["error"] = "" };
    });
}

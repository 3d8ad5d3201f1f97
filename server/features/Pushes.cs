using System.Collections.Concurrent;
using System.Text.Json.Nodes;

namespace Server;

/// <summary>Messages to players who are in the game right now. Where somebody is reached holds for one run of his game, so it isn't stored.</summary>
internal sealed class Pushes : Feature
{
    private readonly ConcurrentDictionary<string, string> tokens = new();

    private Backend backend = null!;

    public override void Map(Routes routes, Backend backend)
    {
        this.backend = backend;
        routes.Post("firebase/token", Register);
        routes.Post("push/testclient", SendTest);
    }

    private Reply Register(Call call)
    {
        if (!call.IsFrom(call.Text("tuid"))) return Reply.Refusal("auth failure", "Nobody registers for somebody else.", 403);
        tokens[call.Caller] = call.Text("fcmToken");
        return new JsonObject();
    }

    /// <summary>Only to oneself.</summary>
    private Reply SendTest(Call call)
    {
        if (!tokens.TryGetValue(call.Caller, out var token)) return Reply.Text("This player can't be reached.");
        var kind = call.Text("notification");
        backend.Push(token, new JsonObject
        {
            ["title"] = "Lorvane", ["body"] = kind,
            ["data"] = new JsonObject
            {
                ["notificationType"] = kind, ["transactionGuid"] = $"{Guid.NewGuid()}", ["fromTuid"] = call.Caller, ["toTuid"] = call.Caller,
            },
        });
        return Reply.Text($"{kind} is on its way.");
    }
}

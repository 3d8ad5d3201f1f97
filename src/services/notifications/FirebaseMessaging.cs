using System.Text.Json.Nodes;

/// <param name="OpenedApp">The player has touched it, and so come into the game.</param>
public sealed record FirebaseMessage(string? Title, string? Body, bool OpenedApp, IReadOnlyDictionary<string, string> Data)
{
    /// <summary>What came with the text: "notificationType", "transactionGuid", "fromTuid" and "toTuid".</summary>
    public string this[string key] => Data.GetValueOrDefault(key, "unknown");
}

/// <summary>
/// Brings messages to this installation. Desktops have no service for them, so those of the backend inside the program come straight from there, and
/// only while it runs.
/// </summary>
public static class FirebaseMessaging
{
    public static event Action<FirebaseMessage>? MessageReceived;

    /// <summary>The address of this run. Whoever knows it can write to its player, so it is neither logged nor kept.</summary>
    public static string Token { get; } = $"{Guid.NewGuid()}";

    /// <summary>May be called from any thread.</summary>
    public static void Deliver(string token, JsonObject message)
    {
        if (token != Token)
            return;
        var data = message["data"]?.AsObject().ToDictionary(static one => one.Key, static one => $"{one.Value}") ?? [];
        var told = new FirebaseMessage((string?)message["title"], (string?)message["body"], false, data);
        MainThread.Post(() => MessageReceived?.Invoke(told));
    }
}

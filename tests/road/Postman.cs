/*
 * Puts letters into the inbox table of a backend opened on the player's folder, all in one
 * transaction.
 */
using Server;

namespace Tests.Road;

/// <summary>Brings letters while nobody plays.</summary>
internal static class Postman
{
    /// <param name="to">Or the only player whom the backend knows.</param>
    public static void Bring(string folder, IEnumerable<(string Type, string Data)> letters, string? to = null)
    {
        using var backend = new Backend(new BackendOptions { DataFolder = Path.Combine(folder, "backend") });
        backend.Transact(store =>
        {
            var owner = to ?? store.One<string>($"select uuid from player");
            // The values stand unquoted in the statement, so Run has to bind them as parameters.
            // Each letter gets its own id, but all share one time.
            foreach (var (type, data) in letters)
                store.Run($"insert into inbox values ({Guid.NewGuid().ToString("N")}, {owner}, {type}, {RoadPlayer.Evening.GetUtcNow().ToUnixTimeSeconds()}, {data}, {null}, 0, 0)");
            return 0;
        });
    }
}

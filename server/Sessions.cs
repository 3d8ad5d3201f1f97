using System.Security.Cryptography;
using System.Text;

namespace Server;

/// <summary>Access tokens. The store holds only their digests; the text goes to the game once, when it is made.</summary>
public static class Sessions
{
    internal static readonly string[] Schema =
    [
        "create table session (token blob primary key, player text not null) without rowid",
    ];

    public static string Open(Store store, string player)
    {
        var token = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(16));
        store.Run($"insert into session values ({Digest(token)}, {player})");
        return token;
    }

    internal static string PlayerOf(Request request, Store store)
    {
        var fields = request.Header("X-VEXO-LorvaneAccessToken").Split(',')
            .Select(field => field.Split('=', 2)).Where(field => field.Length == 2)
            .ToLookup(field => field[0], field => field[1]);
        var player = fields["tuid"].FirstOrDefault("");
        var token = fields["lorvaneAccessToken"].FirstOrDefault("");
        return token != "" && store.One<string>($"select player from session where token = {Digest(token)}") == player ? player : "";
    }

    private static byte[] Digest(string token) => SHA256.HashData(Encoding.UTF8.GetBytes(token));
}

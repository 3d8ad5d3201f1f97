using System.Security.Cryptography;
using System.Text;

/// <summary>Stands for an access token in events: the same for the same token, and worth nothing to whoever reads it.</summary>
public static class AccessTokenMark
{
    public const string Unknown = "unknown";

    private const int Bytes = 8;

    private static (string Token, string Mark) last = ("", "");

    public static string? Of(string? token)
    {
        if (token is null or "" or Unknown)
            return token;
        if (last.Token != token)
            last = (token, Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(token)).AsSpan(0, Bytes)));
        return last.Mark;
    }
}

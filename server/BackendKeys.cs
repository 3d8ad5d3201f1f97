using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;

namespace Server;

/// <summary>
/// The keys that the backend and the game share: made at the first run, kept in the player's data folder,
/// readable by the player alone.
/// </summary>
public sealed class BackendKeys : IDisposable
{
    private const int SigningKeyLength = 34;
    private const string Characters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";

    // The game reads a key of this size; it guards configuration on one machine, not money.
    private const int RsaBits = 1024;

    private readonly RSA rsa;

    private BackendKeys(RSA rsa, string signingKey)
    {
        this.rsa = rsa;
        SigningKey = signingKey;
        PublicKeyXml = rsa.ToXmlString(false);
    }

    /// <summary>With this the game signs its requests.</summary>
    public string SigningKey { get; }

    /// <summary>With this the game checks the signed answers: the live-ops payload and the time.</summary>
    public string PublicKeyXml { get; }

    /// <summary>Reads the keys of a data folder and makes them if there are none. A damaged file is kept aside.</summary>
    public static BackendKeys Open(string dataFolder)
    {
        var file = Path.Combine(dataFolder, "keys.json");
        if (!Path.Exists(file)) return Create(file);
        try
        {
            return Read(file);
        }
        catch (Exception)
        {
            Aside.Keep(file);
            return Create(file);
        }
    }

    /// <summary>A signature that the game can check with the public key, as Base64.</summary>
    public string Sign(string text) =>
        Convert.ToBase64String(rsa.SignData(Encoding.UTF8.GetBytes(text), HashAlgorithmName.SHA1, RSASignaturePadding.Pkcs1));

    /// <summary>Whether the request comes from the game and reached us unchanged.</summary>
    public bool IsSigned(Request request)
    {
        var target = request.Target.Replace("[", "%5B").Replace("]", "%5D");
        byte[] message = [.. Encoding.UTF8.GetBytes(target), .. request.Body];
        var expected = Convert.ToHexStringLower(HMACSHA256.HashData(Encoding.UTF8.GetBytes(SigningKey), message));
        return SameText(expected, request.Header("X-VEXO-RequestSignature-v2"));
    }

    public void Dispose() => rsa.Dispose();

    internal static bool SameText(string left, string right) =>
        CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(left), Encoding.UTF8.GetBytes(right));

    private static BackendKeys Read(string file)
    {
        var stored = JsonNode.Parse(File.ReadAllText(file))!;
        var rsa = RSA.Create();
        rsa.FromXmlString((string)stored["rsa"]!);
        return new BackendKeys(rsa, (string)stored["signing"]!);
    }

    private static BackendKeys Create(string file)
    {
        var keys = new BackendKeys(RSA.Create(RsaBits), RandomNumberGenerator.GetString(Characters, SigningKeyLength));
        var text = new JsonObject { ["signing"] = keys.SigningKey, ["rsa"] = keys.rsa.ToXmlString(true) }.ToJsonString();
        // The game hears the keys at each start, so a half written file costs nothing: others take its place.
        var access = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) access.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using var stream = new FileStream(file, access);
        stream.Write(Encoding.UTF8.GetBytes(text));
        stream.Flush(true);
        return keys;
    }
}

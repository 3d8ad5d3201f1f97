using System.Security.Cryptography;
using System.Text;

namespace Halcyra.Networking;

/// <summary>
/// Signs the escaped path and query together with the body as it is before packing. The key is kept in two halves, its even and its odd
/// characters, and put together for each signature only.
/// </summary>
public sealed class SignatureProvider : ISignatureProvider
{
    private const string None = "none";

    private readonly char[] dataA;
    private readonly char[] dataB;
    private readonly string signatureHeader;
    private readonly SignatureHeader[] fixedHeaders;

    public SignatureProvider(string key, string appId, string appVersion, HeaderKeys headerKeys = default, params SignatureHeader[] additionalHeaders)
        : this(Half(key, 0), Half(key, 1), appId, appVersion, headerKeys, additionalHeaders)
    {
    }

    /// <summary>The app's id or version may be "none", which leaves out its header.</summary>
    public SignatureProvider(char[] dataA, char[] dataB, string appId, string appVersion, HeaderKeys headerKeys = default,
        params SignatureHeader[] additionalHeaders)
    {
        this.dataA = Validation.CheckArray(dataA, nameof(dataA));
        this.dataB = Validation.CheckArray(dataB, nameof(dataB));
        Validation.CheckString(appId, nameof(appId));
        Validation.CheckString(appVersion, nameof(appVersion));
        signatureHeader = Or(headerKeys.Signature, "X-VEXO-RequestSignature-v2");
        fixedHeaders =
        [
            .. appId == None ? [] : new[] { new SignatureHeader(Or(headerKeys.AppId, "X-VEXO-APP-ID"), appId) },
            .. appVersion == None ? [] : new[] { new SignatureHeader(Or(headerKeys.AppVersion, "X-VEXO-AppVersion"), appVersion) },
            .. additionalHeaders.Where(static header => header.IsValid()),
        ];
    }

    public IReadOnlyList<SignatureHeader> GenerateSignature(Uri uri, ReadOnlySpan<byte> body)
    {
        Validation.CheckNotNull(uri, nameof(uri));
        var target = uri.PathAndQuery.Replace("[", "%5B").Replace("]", "%5D");
        using var hash = IncrementalHash.CreateHMAC(HashAlgorithmName.SHA256, GenerateKey());
        hash.AppendData(Encoding.UTF8.GetBytes(target));
        hash.AppendData(body);
        return [new SignatureHeader(signatureHeader, Convert.ToHexStringLower(hash.GetHashAndReset())), .. fixedHeaders];
    }

    private static char[] Half(string key, int first) => [.. key.Where((_, index) => index % 2 == first)];

    private static string Or(string? name, string standard) => string.IsNullOrWhiteSpace(name) ? standard : name;

    private byte[] GenerateKey()
    {
        var key = new char[dataA.Length + dataB.Length];
        for (var i = 0; i < key.Length; i++)
            key[i] = (i % 2 == 0 ? dataA : dataB)[i / 2];
        return Encoding.UTF8.GetBytes(key);
    }

    /// <summary>Names for the headers; blank ones keep the usual name.</summary>
    public readonly record struct HeaderKeys(string? Signature, string? AppId, string? AppVersion);
}

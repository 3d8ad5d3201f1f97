using System.Diagnostics.CodeAnalysis;
using System.Security.Cryptography;
using System.Text;
using Halcyra.Utils.Json;

/// <summary>
/// Checks what the backend has signed, and decodes its disguised texts. A signature is made over the UTF-8 bytes of the text exactly as it
/// was received, with RSA, SHA-1 and PKCS #1 v1.5 padding, and travels as Base64.
/// </summary>
public static class Signature
{
    private const int FirstPrintable = 32;
    private const int Printables = 95;

    /// <summary>The parsed text as a <typeparamref name="T"/>, or the failed value.</summary>
    public static T Verify<T>(string json, string? signature, T failedValue, string? publicKeyXml)
    {
        if (!JsonText.TryParse(json, out var value, WholeNumbers.AlwaysLong) || value == null)
        {
            Log.Error("Invalid data");
            return failedValue;
        }
        if (string.IsNullOrEmpty(signature) || string.IsNullOrEmpty(publicKeyXml) || !IsSigned(json, signature, publicKeyXml))
            return failedValue;
        var parsed = value.GetType();
        if (CastUtils.ConvertToType(ref value, typeof(T)))
            return (T)value!;
        Log.Error($"Failed to convert {parsed} to {typeof(T)}");
        return failedValue;
    }

    /// <summary>
    /// The older form: one object with the signed text and its signature as two members. Throws where a member is absent or unreadable;
    /// a signature that does not match gives no reason.
    /// </summary>
    public static bool TryLegacyVerify<T>([MaybeNullWhen(false)] out T returnValue, out string? failureReason, string json,
        out string outSignature, string signatureName, string dataName)
    {
        returnValue = default;
        outSignature = "";
        failureReason = null;
        if (!JsonText.TryParse(json, out var parsed, WholeNumbers.AlwaysLong) || parsed is not IDictionary<string, object?> members
            || members[signatureName] is not string signature || members[dataName] is not string data)
        {
            failureReason = "Invalid data";
            return false;
        }
        if (!IsSigned(data, signature, DeploymentSettings.Inst.serverPublicKey))
            return false;
        outSignature = signature;
        returnValue = (T)JsonText.Parse(data, WholeNumbers.AlwaysLong)!;
        return true;
    }

    public static T LegacyVerify<T>(string json, T failedValue, string signatureName, string dataName) =>
        LegacyVerify(json, failedValue, out _, signatureName, dataName);

    public static T LegacyVerify<T>(string json, T failedValue, out string outSignature, string signatureName, string dataName)
    {
        if (TryLegacyVerify<T>(out var value, out var failureReason, json, out outSignature, signatureName, dataName))
            return value;
        if (!string.IsNullOrEmpty(failureReason))
            Log.Error(failureReason);
        return failedValue;
    }

    /// <summary>For tools that make signed data; the game itself never signs.</summary>
    public static string CreateSignature(string json, string privateKeyXml)
    {
        using var rsa = RSA.Create();
        rsa.FromXmlString(privateKeyXml);
        return Convert.ToBase64String(rsa.SignData(Encoding.UTF8.GetBytes(json), HashAlgorithmName.SHA1, RSASignaturePadding.Pkcs1));
    }

    /// <summary>Turns each printable character back by the text's length and its own place.</summary>
    [return: NotNullIfNotNull(nameof(compressedData))]
    public static string? DecompressData(string? compressedData)
    {
        if (string.IsNullOrEmpty(compressedData))
            return compressedData;
        return string.Create(compressedData.Length, compressedData, static (text, source) =>
        {
            for (var i = 0; i < text.Length; i++)
                text[i] = source[i] is >= (char)FirstPrintable and < (char)(FirstPrintable + Printables) and var c
                    ? (char)Wrap(c - source.Length - i, FirstPrintable, FirstPrintable + Printables)
                    : source[i];
        });
    }

    public static int Wrap(int x, int minInclusive, int maxExclusive)
    {
        var range = maxExclusive - minInclusive;
        return minInclusive + ((x - minInclusive) % range + range) % range;
    }

    private static bool IsSigned(string text, string signature, string publicKeyXml)
    {
        using var rsa = RSA.Create();
        rsa.FromXmlString(publicKeyXml);
        return rsa.VerifyData(Encoding.UTF8.GetBytes(text), Convert.FromBase64String(signature), HashAlgorithmName.SHA1, RSASignaturePadding.Pkcs1);
    }
}

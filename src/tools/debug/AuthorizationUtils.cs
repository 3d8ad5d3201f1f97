/*
 * Makes the random values for a browser sign-in's address and reads the parameters that come back.
 * GatlinOktaOAuth2 sends a RandomDataBase64Url result as the state and compares it with the one
 * ParseQueryString finds in the answer.
 */
using System.Collections.Specialized;
using System.Security.Cryptography;
using System.Text;

namespace Tessick.Authorization;

public static class AuthorizationUtils
{
    private const int NonceSize = 20;
    private const int VerifierSize = 32;

    public static string Nonce => Convert.ToBase64String(RandomNumberGenerator.GetBytes(NonceSize));

    /// <summary>Nobody needs its verifier afterwards: the token comes at once, not for a code.</summary>
    public static string CodeChallenge => Base64Url(SHA256.HashData(Encoding.ASCII.GetBytes(RandomDataBase64Url(VerifierSize))));

    /// <summary>
    /// The length counts bytes, not characters: 32 bytes give 43 characters.
    /// </summary>
    public static string RandomDataBase64Url(int length) => Base64Url(RandomNumberGenerator.GetBytes(length));

    /// <summary>Parts without a value are left out.</summary>
    public static NameValueCollection ParseQueryString(string text)
    {
        var values = new NameValueCollection();
        // Only a part with no "=" is dropped: "a=" gives an empty value, and "a=b=c" gives b.
        foreach (var part in text.Split('&'))
            if (part.Split('=') is [var key, var value, ..])
                values.Add(key.Trim('?', ' '), value.Trim());
        return values;
    }

    private static string Base64Url(byte[] data) => Convert.ToBase64String(data).Replace('+', '-').Replace('/', '_').TrimEnd('=');
}

using System.Security.Cryptography;
using System.Text;

namespace Tessick.Authorization;

/// <summary>Encrypts what the preferences keep of a sign-in. The key is made at the first use, in a file that only the user can read.</summary>
internal static class TokenVault
{
    private const string Mark = "sealed:";
    private const int KeySize = 32;
    private const int NonceSize = 12;
    private const int TagSize = 16;

    private static string KeyFile => Path.Combine(Application.DataFolder, "operator.key");

    public static string Seal(string text)
    {
        var clear = Encoding.UTF8.GetBytes(text);
        var box = new byte[NonceSize + TagSize + clear.Length];
        var nonce = box.AsSpan(0, NonceSize);
        RandomNumberGenerator.Fill(nonce);
        using var cipher = new AesGcm(ReadKey() ?? MakeKey(), TagSize);
        cipher.Encrypt(nonce, clear, box.AsSpan(NonceSize + TagSize), box.AsSpan(NonceSize, TagSize));
        return Mark + Convert.ToBase64String(box);
    }

    /// <summary>Earlier versions kept the text as it is. Nothing, if it was changed or its key is gone.</summary>
    public static string Open(string stored)
    {
        if (!stored.StartsWith(Mark, StringComparison.Ordinal))
            return stored;
        try
        {
            var box = Convert.FromBase64String(stored[Mark.Length..]);
            if (box.Length < NonceSize + TagSize || ReadKey() is not { } key)
                return "";
            var clear = new byte[box.Length - NonceSize - TagSize];
            using var cipher = new AesGcm(key, TagSize);
            cipher.Decrypt(box.AsSpan(0, NonceSize), box.AsSpan(NonceSize + TagSize), box.AsSpan(NonceSize, TagSize), clear);
            return Encoding.UTF8.GetString(clear);
        }
        catch (Exception exception) when (exception is CryptographicException or FormatException)
        {
            return "";
        }
    }

    private static byte[]? ReadKey() => File.Exists(KeyFile) && File.ReadAllBytes(KeyFile) is { Length: KeySize } key ? key : null;

    private static byte[] MakeKey()
    {
        var key = RandomNumberGenerator.GetBytes(KeySize);
        SafeFile.Write(KeyFile, key);
        return key;
    }
}

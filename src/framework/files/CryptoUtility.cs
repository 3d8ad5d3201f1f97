using System.Security.Cryptography;
using System.Text;

namespace Halcyra.Utils;

/// <summary>MD5 digests of files, and texts encrypted with a password.</summary>
public static class CryptoUtility
{
    private const int Iterations = 1000;
    private const int KeySize = 32;
    private const int BlockSize = 16;

    /// <summary>Part of the format: stored texts can be read with no other.</summary>
    private static readonly byte[] Salt = "Quartz Lemony"u8.ToArray();

    /// <summary>Digests from the stream's position to its end.</summary>
    public static byte[] ComputeMd5Hash(Stream stream) => MD5.HashData(stream);

    public static byte[] ComputeMd5Hash(FileInfo fileInfo) => ComputeMd5HashOfFile(fileInfo.FullName);

    public static byte[] ComputeMd5HashOfFile(string filePath)
    {
        using var file = new FileStream(filePath, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        return ComputeMd5Hash(file);
    }

    public static string ComputeMd5HashString(Stream stream) => ByteArrayToHexString(ComputeMd5Hash(stream));

    public static string ComputeMd5HashStringOfFile(string filePath) => ByteArrayToHexString(ComputeMd5HashOfFile(filePath));

    /// <summary>In lower case.</summary>
    public static string ByteArrayToHexString(byte[] arrInput) => Convert.ToHexStringLower(arrInput);

    public static byte[] Encrypt(byte[] clearData, byte[] Key, byte[] IV)
    {
        using var aes = Aes.Create();
        aes.Key = Key;
        return aes.EncryptCbc(clearData, IV);
    }

    public static byte[] Decrypt(byte[] cipherData, byte[] Key, byte[] IV)
    {
        using var aes = Aes.Create();
        aes.Key = Key;
        return aes.DecryptCbc(cipherData, IV);
    }

    /// <summary>The result is Base64. Equal texts give equal results, and nothing tells whether one was changed.</summary>
    public static string Encrypt(string clearText, string Password)
    {
        var (key, iv) = Derive(Password);
        return Convert.ToBase64String(Encrypt(Encoding.Unicode.GetBytes(clearText), key, iv));
    }

    public static string Decrypt(string cipherText, string Password)
    {
        var (key, iv) = Derive(Password);
        return Encoding.Unicode.GetString(Decrypt(Convert.FromBase64String(cipherText), key, iv));
    }

    private static (byte[] Key, byte[] IV) Derive(string password)
    {
        var bytes = Rfc2898DeriveBytes.Pbkdf2(password, Salt, Iterations, HashAlgorithmName.SHA1, KeySize + BlockSize);
        return (bytes[..KeySize], bytes[KeySize..]);
    }
}

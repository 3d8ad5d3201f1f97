using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Halcyra.Utils;

/// <summary>
/// Files that end with a checksum of their content. A write goes through a temporary copy, so that a crash never leaves half of it: the
/// next read takes up a complete copy and passes over a broken one. The folder must exist.
/// </summary>
public static class FileIOHelper
{
    private const string TemporaryEnding = "._temp_";
    private const int ChecksumSize = MD5.HashSizeInBytes;

    public static DateTime GetCreationTime(string folder) => Directory.GetCreationTime(folder);

    public static void WriteFile(string filePath, string data) =>
        WriteFile(filePath, data == null ? null! : MemoryMarshal.AsBytes(data.AsSpan()).ToArray());

    public static void WriteFile(string filePath, byte[] fileBytes)
    {
        if (string.IsNullOrEmpty(filePath))
            throw new ArgumentException("parameter is null or empty", nameof(filePath));
        Validation.CheckNotNull(fileBytes, nameof(fileBytes));
        var temporaryFile = filePath + TemporaryEnding;
        File.WriteAllBytes(temporaryFile, [.. fileBytes, .. MD5.HashData(fileBytes)]);
        FinishWriteFile(temporaryFile, filePath);
    }

    /// <exception cref="InvalidDataException">Neither the file nor a copy of it passes its check.</exception>
    public static byte[] ReadFile(string filePath)
    {
        if (!File.Exists(filePath))
            throw new FileNotFoundException(null, filePath);
        var temporaryFile = filePath + TemporaryEnding;
        if (File.Exists(temporaryFile) && TryReadFileWithChecksum(temporaryFile, out var interrupted))
        {
            FinishWriteFile(temporaryFile, filePath);
            return interrupted;
        }
        if (new FileInfo(filePath).Length < ChecksumSize)
            throw new OverflowException($"{filePath} is too short to hold a checksum");
        return TryReadFileWithChecksum(filePath, out var content) ? content : throw new InvalidDataException($"failed checksum for {filePath}");
    }

    public static string ReadFileAsString(string filePath)
    {
        var bytes = ReadFile(filePath);
        return bytes.Length % sizeof(char) == 0
            ? new string(MemoryMarshal.Cast<byte, char>(bytes))
            : throw new ArgumentException($"{filePath} holds no text");
    }

    private static void FinishWriteFile(string temporaryFile, string filePath)
    {
        // Copied, not moved: until the target is whole, the copy can stand in for it.
        SafeFile.Insist(() => File.Copy(temporaryFile, filePath, true));
        SafeFile.Insist(() => File.Delete(temporaryFile));
    }

    private static bool TryReadFileWithChecksum(string fileName, out byte[] fileBytes)
    {
        fileBytes = [];
        try
        {
            var all = File.ReadAllBytes(fileName);
            if (all.Length < ChecksumSize)
                return false;
            fileBytes = all[..^ChecksumSize];
            return MD5.HashData(fileBytes).AsSpan().SequenceEqual(all.AsSpan(^ChecksumSize..));
        }
        catch (IOException exception)
        {
            Log.Warning(exception);
            return false;
        }
    }
}

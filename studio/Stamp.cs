using System.Security.Cryptography;
using System.Text;

namespace Studio;

/// <summary>
/// Remembers from which inputs something was built. Files are told apart by time and size, so that a start with nothing
/// to do costs a few milliseconds; what really changed is found out later, by content.
/// </summary>
internal sealed class Stamp(string file, IEnumerable<string> inputs)
{
    private readonly string wanted = Of(inputs);

    /// <summary>False from the call on until <see cref="Save"/>, so that a build that was broken off begins anew.</summary>
    public bool IsFresh()
    {
        if (!File.Exists(file))
            return false;
        if (File.ReadAllText(file) == wanted)
            return true;
        File.Delete(file);
        return false;
    }

    public void Save()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, wanted);
    }

    public static string Hash(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)).AsSpan(0, 16));

    private static string Of(IEnumerable<string> inputs)
    {
        var text = new StringBuilder(typeof(Stamp).Module.ModuleVersionId.ToString());
        foreach (var input in inputs.Order(StringComparer.Ordinal))
        {
            var info = new FileInfo(input);
            text.Append('\n').Append(input).Append(' ').Append(info.Exists ? info.Length : -1).Append(' ').Append(info.LastWriteTimeUtc.Ticks);
        }
        return Hash(text.ToString());
    }
}

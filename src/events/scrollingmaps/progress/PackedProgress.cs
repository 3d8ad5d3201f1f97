using static GenericScrollableBackground.LevelStatusRecord;

namespace GenericScrollableBackground;

/// <summary>The progress on a map as text: the records of its levels, one behind the other.</summary>
internal static class PackedProgress
{
    /// <summary>A record that was cut off doesn't count.</summary>
    public static byte[] Read(string? encodedProgress)
    {
        var bytes = encodedProgress.ReadBase64();
        return bytes[..^(bytes.Length % BYTE_COUNT)];
    }
}

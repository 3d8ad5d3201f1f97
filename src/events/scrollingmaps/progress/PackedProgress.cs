using static GenericScrollableBackground.LevelStatusRecord;

namespace GenericScrollableBackground;

/// <summary>The progress on a map as text: the records of its levels, one behind the other.</summary>
internal static class PackedProgress
{
    /// <summary>Text that is none means no progress, and a record that was cut off doesn't count.</summary>
    public static byte[] Read(string? encodedProgress)
    {
        if (string.IsNullOrEmpty(encodedProgress))
            return [];
        var bytes = new byte[encodedProgress.Length];
        if (!Convert.TryFromBase64String(encodedProgress, bytes, out var count))
            HOKU.Error("The progress on a map cannot be read", HOKU.Topic.SCROLLABLE_BACKGROUND, encodedProgress);
        return bytes[..(count - count % BYTE_COUNT)];
    }
}

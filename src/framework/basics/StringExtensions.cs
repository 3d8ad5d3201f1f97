public static class StringExtensions
{
    private const int ShortLength = 8;

    /// <summary>Enough of an id for a human to tell it from others.</summary>
    public static string AbbreviateGuid(this string? str, bool useEllpsis = false)
    {
        if (string.IsNullOrEmpty(str) || str.Length <= ShortLength)
            return str ?? "";
        return useEllpsis ? str[..ShortLength] + "..." : str[..ShortLength];
    }

    /// <summary>Text that is no Base64 counts as none: what was sent or stored once must not fail ever after.</summary>
    public static byte[] ReadBase64(this string? text)
    {
        if (string.IsNullOrEmpty(text))
            return [];
        var bytes = new byte[text.Length];
        if (Convert.TryFromBase64String(text, bytes, out var count))
            return bytes[..count];
        HOKU.Error("A packed text cannot be read", HOKU.Topic.NONE, text);
        return [];
    }
}

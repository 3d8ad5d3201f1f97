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
}

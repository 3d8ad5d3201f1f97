using System.Globalization;

/// <summary>Names of things are written as within a sentence.</summary>
public static class Headings
{
    /// <summary>One that stands alone begins with a capital.</summary>
    public static string AsHeading(this string? name) => name is [var first, .. var rest] ? char.ToUpper(first, CultureInfo.CurrentCulture) + rest : "";
}

using System.Text.RegularExpressions;

namespace Engine;

/// <summary>The program writes "1,000", "$1.99" and "20%" everywhere; what is drawn follows the reader's language.</summary>
public static partial class DigitGroups
{
    private const char Written = ',';
    private const int Length = 3;

    /// <summary>What stands between thousands.</summary>
    public static char Separator { get; set; } = Written;

    /// <summary>What stands before parts of one. A language that has a point between thousands or a space there writes a comma.</summary>
    public static char Point => Separator == Written ? '.' : ',';

    /// <summary>Whether a blank stands between a number and its percent sign.</summary>
    public static bool SetsPercentApart { get; set; }

    /// <param name="isRich">A plain text may still be typed, and the cursor counts its letters.</param>
    internal static string Localize(string text, bool isRich)
    {
        if (SetsPercentApart && isRich && text.Contains('%'))
            text = Percents.Replace(text, "\u00A0");
        if (Separator == Written)
            return text;
        if (text.Contains('$'))
            text = Dollars.Replace(text, "$1,$2\u00A0$$");
        if (!text.Contains(Written))
            return text;
        return string.Create(text.Length, text, static (letters, text) =>
        {
            for (var i = 0; i < letters.Length; i++)
                letters[i] = text[i] == Written && IsBetweenGroups(text, i) ? Separator : text[i];
        });
    }

    [GeneratedRegex(@"\$(\d+)\.(\d\d)(?!\d)")]
    private static partial Regex Dollars { get; }

    /// <summary>The place before each sign, but for those in tags and addresses.</summary>
    [GeneratedRegex(@"(?<=\d)(?=%(?![>\w]))")]
    private static partial Regex Percents { get; }

    private static bool IsBetweenGroups(string text, int at)
    {
        if (at == 0 || at + Length >= text.Length || !char.IsAsciiDigit(text[at - 1]))
            return false;
        for (var i = at + 1; i <= at + Length; i++)
            if (!char.IsAsciiDigit(text[i]))
                return false;
        return at + Length + 1 == text.Length || !char.IsAsciiDigit(text[at + Length + 1]);
    }
}

using System.Text.RegularExpressions;

/// <summary>
/// Marks names and words that players have typed. They are read without markup, and only so far, so that nobody writes on the screens of others.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed partial class WrittenByPlayersAttribute : Attribute
{
    private const int Longest = 500;

    public static string Plain(string words) => Markup().Replace(words.Length > Longest ? words[..Longest] : words, "");

    [GeneratedRegex(@"[<>]|\[(?=\[)")]
    private static partial Regex Markup();
}

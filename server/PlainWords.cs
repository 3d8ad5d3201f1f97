using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Server;

/// <summary>Players' words as others may read them: without markup, and with stars for what nobody should have to read.</summary>
internal sealed partial class PlainWords
{
    private readonly HashSet<string> refused = [];

    /// <param name="tablesFolder">The game's lists of words lie beside its tables.</param>
    public PlainWords(string? tablesFolder)
    {
        var list = tablesFolder == null ? null : Path.Combine(Path.GetDirectoryName(tablesFolder)!, "words", "general.json");
        if (!File.Exists(list)) return;
        foreach (var word in ConfigurationFiles.ReadObject(list)["Words"]!.AsArray()) refused.Add(Simple((string)word!));
    }

    public static PlainWords Of(Backend backend) => backend.Common(() => new PlainWords(backend.Options.TablesFolder));

    public string Read(string text, int longest)
    {
        var plain = Markup().Replace(text, "").Trim();
        // A letter of two halves fits whole or not at all.
        if (plain.Length > longest) plain = plain[..(char.IsSurrogatePair(plain, longest - 1) ? longest - 1 : longest)];
        return Words().Replace(plain, word => refused.Contains(Simple(word.Value)) ? new string('*', word.Length) : word.Value);
    }

    /// <summary>Without capitals and accents.</summary>
    private static string Simple(string word) => string.Concat(word.ToLowerInvariant().Normalize(NormalizationForm.FormD)
        .Where(static letter => CharUnicodeInfo.GetUnicodeCategory(letter) != UnicodeCategory.NonSpacingMark));

    /// <summary>Tags, and pictures in double brackets.</summary>
    [GeneratedRegex(@"[<>\p{Cc}]|\[(?=\[)")]
    private static partial Regex Markup();

    [GeneratedRegex(@"\p{L}+")]
    private static partial Regex Words();
}

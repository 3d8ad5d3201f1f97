namespace Studio;

/// <summary>Reads the files of texts, and asks the fonts for every letter.</summary>
internal static class TextCheck
{
    private static readonly string[] Fonts = ["display", "text", "text-bold"];

    /// <summary>Adds what is wrong, and returns how many files there are.</summary>
    public static int Run(ISet<string> faults)
    {
        var files = new TextFiles();
        var count = files.ReadFolder();
        foreach (var fault in files.Faults)
            faults.Add(fault.Message);
        var letters = new HashSet<System.Text.Rune>();
        foreach (var row in files.Rows)
            foreach (var text in (string?[])[row.English, row.French, row.German, row.Italian, row.Spanish])
                foreach (var letter in text?.EnumerateRunes() ?? default)
                    if (letter.Value >= ' ' && letters.Add(letter))
                        foreach (var font in Fonts)
                            if (!Resources.Load<Font>(font).CanDraw(letter.Value))
                                faults.Add($"The font '{font}' has no '{letter}' (U+{letter.Value:X4}), which '{row.ID}' needs");
        return count;
    }
}

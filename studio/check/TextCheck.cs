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
        var needs = files.Rows
            .SelectMany(static row => string.Concat(row.English, row.French, row.German, row.Italian + row.Spanish).EnumerateRunes().Select(letter => (letter, row.ID)))
            .Where(static need => need.letter.Value >= ' ')
            .DistinctBy(static need => need.letter);
        foreach (var (letter, key) in needs)
            foreach (var font in Fonts)
                if (!Resources.Load<Font>(font).CanDraw(letter.Value))
                    faults.Add($"The font '{font}' has no '{letter}' (U+{letter.Value:X4}), which '{key}' needs");
        return count;
    }
}

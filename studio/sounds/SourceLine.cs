namespace Studio.Sounds;

/// <summary>One line of a sound or music text, split into words, that can say where it stands when it is wrong.</summary>
internal sealed record SourceLine(string File, int Number, bool Indented, string[] Words)
{
    public string Head => Words[0];

    /// <summary>All lines that say something; a word that begins with # starts a comment.</summary>
    public static IEnumerable<SourceLine> Read(string file, string text)
    {
        var number = 0;
        foreach (var line in text.Split('\n'))
        {
            number++;
            var words = line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)
                .TakeWhile(word => !word.StartsWith('#'))
                .ToArray();
            if (words.Length > 0)
                yield return new SourceLine(file, number, char.IsWhiteSpace(line[0]), words);
        }
    }

    public ContentException Fault(string message) => new(File, Number, message);

    /// <summary>The only word after the head, for lines like "tempo 96".</summary>
    public string Argument => Words.Length == 2
        ? Words[1]
        : throw Fault($"'{Head}' takes one value");

    public double NumberArgument() => ParseNumber(Argument);

    public double ParseNumber(string word) => double.TryParse(word, out var value)
        ? value
        : throw Fault($"'{word}' is not a number");
}

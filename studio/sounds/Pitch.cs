namespace Studio.Sounds;

/// <summary>Note names ("C4" is middle C) as MIDI keys and frequencies.</summary>
internal static class Pitch
{
    private const string Letters = "C D EF G A B";

    public static double Frequency(double key) => 440 * Math.Pow(2, (key - 69) / 12);

    /// <summary>The place in the octave of a note name without its octave, such as "Bb", or -1.</summary>
    public static int Class(string name)
    {
        var step = name.Length > 0 && name[0] != ' ' ? Letters.IndexOf(name[0]) : -1;
        return step < 0 ? -1 : name[1..] switch
        {
            "" => step,
            "#" => (step + 1) % 12,
            "b" => (step + 11) % 12,
            _ => -1,
        };
    }

    public static bool TryKey(string word, out int key)
    {
        key = 0;
        if (word.Length < 2 || !char.IsAsciiDigit(word[^1]) || Class(word[..^1]) < 0)
            return false;
        var accidental = word.Length == 2 ? 0 : word[1] == '#' ? 1 : -1;
        key = 12 * (word[^1] - '0' + 1) + Letters.IndexOf(word[0]) + accidental;
        return true;
    }
}

/*
 * Parse turns one word of a pattern into a Step, and Keys later turns its notes into key numbers
 * for a track and a chord. Parse refuses notes that the track cannot play, and Keys relies on
 * that, so both must get the same track.
 */
namespace Studio.Sounds;

internal enum StepKind
{
    Rest,
    Hold,
    Strike,
}

/// <summary>One step of a pattern: a rest, a longer last note, or notes with their strength.</summary>
internal readonly record struct Step(StepKind Kind, string Notes, double Strength)
{
    private const double Soft = 0.5;
    private const double Plain = 0.7;
    private const double Strong = 0.9;

    public static Step Parse(SourceLine line, Track track, string word)
    {
        if (word == ".")
            return new Step(StepKind.Rest, "", 0);
        if (word == "-")
            return new Step(StepKind.Hold, "", 0);
        // "1+5!" becomes the notes "1+5" at 0.9, while "x" has no mark and stays whole at 0.7.
        var strength = word[^1] switch { '!' => Strong, ',' => Soft, _ => Plain };
        var notes = strength == Plain ? word : word[..^1];
        // A lone "!" has no notes left once the mark is cut off, so it is refused here as well.
        if (notes.Length == 0 || !notes.Split('+').All(note => IsNote(track, note)))
            throw line.Fault($"'{word}' is nothing that '{track.Name}' can play");
        return new Step(StepKind.Strike, notes, strength);
    }

    /// <summary>The keys to strike, in the order in which the fingers reach them.</summary>
    public IEnumerable<int> Keys(Track track, Chord chord) => Notes switch
    {
        "x" when track.Drum is { } drum => [drum],
        "x" => chord.Upwards(track.From).Take(track.Voices),
        "u" => chord.Upwards(track.From).Take(track.Voices).Reverse().Take(3),
        _ => Notes.Split('+').Select(note => Key(track, chord, note)),
    };

    private static bool IsNote(Track track, string note) => track.Drum is not null
        ? note == "x"
        : note is "x" or "u" or "R" or "V" or [>= '1' and <= '9'] || Pitch.TryKey(note, out _);

    /// <summary>
    /// Digits count chord tones from 1, so "3" takes ElementAt(2). With root 7, "V" looks for (7 +
    /// 7) % 12 = 2.
    /// </summary>
    private static int Key(Track track, Chord chord, string note) => note switch
    {
        "R" => Chord.AtOrAbove(track.From, chord.Bass),
        "V" => Chord.AtOrAbove(track.From, (chord.Root + 7) % 12),
        [var digit] => chord.Upwards(track.From).ElementAt(digit - '1'),
        _ => Pitch.TryKey(note, out var key) ? key : 0,
    };
}

namespace Studio.Sounds;

/// <summary>A chord by its usual name, such as "Am7" or "C/E".</summary>
internal sealed record Chord(int Root, int[] Tones, int Bass)
{
    private static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["6"] = [0, 4, 7, 9],
        ["m6"] = [0, 3, 7, 9],
        ["9"] = [0, 2, 4, 10],
        ["add9"] = [0, 2, 4, 7],
        ["sus4"] = [0, 5, 7],
        ["sus2"] = [0, 2, 7],
        ["dim"] = [0, 3, 6],
        ["5"] = [0, 7],
    };

    public static Chord Parse(SourceLine line, string name)
    {
        var parts = name.Split('/');
        var rootLength = parts[0].Length > 1 && parts[0][1] is '#' or 'b' ? 2 : 1;
        var root = Pitch.Class(parts[0][..rootLength]);
        var bass = parts.Length > 1 ? Pitch.Class(parts[1]) : root;
        return root >= 0 && bass >= 0 && Kinds.TryGetValue(parts[0][rootLength..], out var tones)
            ? new Chord(root, tones, bass)
            : throw line.Fault($"unknown chord '{name}'");
    }

    /// <summary>The lowest key of a pitch class that isn't below the given one.</summary>
    public static int AtOrAbove(int from, int pitchClass) => from + ((pitchClass - from) % 12 + 12) % 12;

    /// <summary>The chord's tones upwards from a key, without end.</summary>
    public IEnumerable<int> Upwards(int from)
    {
        var first = Tones.Select(tone => AtOrAbove(from, (Root + tone) % 12)).Order().ToArray();
        for (var octave = 0; ; octave += 12)
            foreach (var key in first)
                yield return key + octave;
    }
}

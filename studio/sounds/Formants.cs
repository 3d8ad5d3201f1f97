namespace Studio.Sounds;

/// <summary>The resonances of a mouth that moves from vowel to vowel.</summary>
internal sealed class Formants(string vowels)
{
    // A small creature has a short throat: its resonances lie a third above a man's.
    private const double Smallness = 1.35;
    private const int TuneEvery = 32;

    private static readonly Dictionary<char, double[]> Mouths = new()
    {
        ['a'] = [800, 1250, 2700],
        ['e'] = [450, 1900, 2500],
        ['i'] = [300, 2200, 3000],
        ['o'] = [460, 850, 2600],
        ['u'] = [330, 700, 2500],
    };

    private static readonly double[] Strengths = [1, 0.6, 0.25];

    private readonly Filter[] filters = [.. Strengths.Select(_ => new Filter(FilterKind.Band, 7))];
    private int count;

    public static bool Knows(char vowel) => Mouths.ContainsKey(vowel);

    public double Next(double input, double progress)
    {
        if (count++ % TuneEvery == 0)
            for (var i = 0; i < filters.Length; i++)
                filters[i].Tune(new Glide([.. vowels.Select(vowel => Mouths[vowel][i])]).At(progress) * Smallness);
        var sum = 0.0;
        for (var i = 0; i < filters.Length; i++)
            sum += filters[i].Next(input) * Strengths[i];
        return sum;
    }
}

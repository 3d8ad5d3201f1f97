namespace Studio.Sounds;

/// <summary>Samples of one or two channels of equal length.</summary>
internal sealed record Sound(float[][] Channels)
{
    public const int Rate = 44100;

    public int Length => Channels[0].Length;
    public double Seconds => (double)Length / Rate;
    public float Peak => Channels.Max(channel => channel.Length == 0 ? 0 : channel.Max(Math.Abs));

    public static int Samples(double seconds) => (int)Math.Round(seconds * Rate);

    /// <summary>Cuts to the given length and adds what rang on after it to the beginning, so that the end meets the start.</summary>
    public Sound Wrapped(int length) => new([.. Channels.Select(channel =>
    {
        var wrapped = new float[length];
        for (var i = 0; i < channel.Length; i++)
            wrapped[i % length] += channel[i];
        return wrapped;
    })]);

    /// <summary>Cuts the silence at both ends and lets the last moment fade.</summary>
    public Sound Trimmed()
    {
        var start = FirstLouderThan(Peak * 0.02f, 0, 1);
        var end = FirstLouderThan(Peak * 0.001f, Length - 1, -1) + 1;
        var fade = Math.Min(Samples(0.02), (end - start) / 4);
        return new([.. Channels.Select(channel =>
        {
            var kept = channel[start..end];
            for (var i = 0; i < fade; i++)
                kept[^(i + 1)] *= (float)i / fade;
            return kept;
        })]);
    }

    private int FirstLouderThan(float level, int from, int step)
    {
        var place = from;
        while (place >= 0 && place < Length && Channels.All(channel => Math.Abs(channel[place]) <= level))
            place += step;
        return Math.Clamp(place, 0, Length - 1);
    }
}

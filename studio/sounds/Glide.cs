namespace Studio.Sounds;

/// <summary>A value that may move: "400" stays, "400>900>600" passes its points at even distances.</summary>
internal readonly struct Glide(params double[] points)
{
    private readonly double[] points = points;

    public double At(double progress)
    {
        if (points.Length == 1)
            return points[0];
        var place = Math.Clamp(progress, 0, 1) * (points.Length - 1);
        var left = Math.Min((int)place, points.Length - 2);
        var (from, to, part) = (points[left], points[left + 1], place - left);
        // Ears hear ratios, so frequencies and levels move by factors wherever both ends allow it.
        return from > 0 && to > 0 ? from * Math.Pow(to / from, part) : from + (to - from) * part;
    }

    public static Glide Parse(SourceLine line, string word) => new([.. word.Split('>').Select(line.ParseNumber)]);

    /// <summary>As <see cref="Parse"/>, in Hertz, with note names allowed.</summary>
    public static Glide ParseFrequency(SourceLine line, string word) => new([.. word.Split('>').Select(point =>
        Pitch.TryKey(point, out var key) ? Pitch.Frequency(key) : line.ParseNumber(point))]);
}

namespace Studio.Sounds;

/// <summary>Loudness as ears weigh it (ITU-R BS.1770), and the one level that everything is brought to.</summary>
internal static class Loudness
{
    /// <summary>Of an effect's loudest moment, in LUFS.</summary>
    public const double Effects = -18;

    /// <summary>Of a whole piece of music, in LUFS.</summary>
    public const double Music = -20;

    private const double Ceiling = 0.84;
    private const double Knee = 0.6;
    private const double MostDrive = 1.8;
    private const int Passes = 3;
    private const double Moment = 0.15;
    private const double Block = 0.4;
    private const double Silence = -70;

    /// <summary>The loudest 150 ms, about as long as an ear adds up a short sound.</summary>
    public static double OfEffect(Sound sound) => Blocks(sound, Moment).Max();

    /// <summary>The mean over all blocks that aren't far quieter than the rest.</summary>
    public static double OfMusic(Sound sound)
    {
        var heard = Blocks(sound, Block).Where(block => block > Silence).ToList();
        var gate = Mean(heard) - 10;
        return Mean(heard.Where(block => block > gate));
    }

    /// <summary>Amplifies to the level; peaks that would not fit are rounded off, never cut.</summary>
    public static Sound Levelled(Sound sound, Func<Sound, double> measure, double level)
    {
        var most = MostDrive * Ceiling / sound.Peak;
        var gain = 1.0;
        var levelled = sound;
        for (var pass = 0; pass < Passes; pass++)
        {
            gain = Math.Min(most, gain * Math.Pow(10, (level - measure(levelled)) / 20));
            levelled = new([.. sound.Channels.Select(channel => channel.Select(sample => Rounded(sample * (float)gain)).ToArray())]);
        }
        return levelled;
    }

    private static float Rounded(float sample)
    {
        var size = Math.Abs(sample);
        return size <= Knee ? sample : (float)(Math.Sign(sample) * (Knee + (Ceiling - Knee) * Math.Tanh((size - Knee) / (Ceiling - Knee))));
    }

    private static double Mean(IEnumerable<double> blocks) =>
        Decibels(blocks.Select(block => Math.Pow(10, (block + 0.691) / 10)).DefaultIfEmpty(0).Average());

    private static double Decibels(double power) => power > 0 ? 10 * Math.Log10(power) - 0.691 : double.NegativeInfinity;

    private static List<double> Blocks(Sound sound, double seconds)
    {
        var length = Sound.Samples(seconds);
        var step = length / 4;
        var steps = new double[sound.Length / step + 1];
        foreach (var channel in sound.Channels)
        {
            var weigh = Weighting();
            for (var i = 0; i < channel.Length; i++)
                steps[i / step] += Math.Pow(weigh(channel[i]), 2);
        }
        // One channel is heard from both speakers.
        var channels = sound.Channels.Length == 1 ? 2 : 1;
        return [.. Enumerable.Range(0, Math.Max(1, steps.Length - 3))
            .Select(first => Decibels(channels * steps.Skip(first).Take(4).Sum() / length))];
    }

    private static Func<double, double> Weighting()
    {
        var head = new Biquad(1.53084123005035, -2.65097999515473, 1.16907907992159, -1.66365511325602, 0.71259542807323);
        var bass = new Biquad(1, -2, 1, -1.98916967362980, 0.98919903578704);
        return sample => bass.Next(head.Next(sample));
    }

    /// <summary>The standard's two filters, with their coefficients for 44.1 kHz.</summary>
    private sealed class Biquad(double b0, double b1, double b2, double a1, double a2)
    {
        private double first, second;

        public double Next(double input)
        {
            var output = b0 * input + first;
            first = b1 * input - a1 * output + second;
            second = b2 * input - a2 * output;
            return output;
        }
    }
}

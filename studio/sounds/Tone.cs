namespace Studio.Sounds;

/// <summary>A source of one note, asked sample by sample with the frequency of the moment.</summary>
internal abstract class Tone
{
    // Partials of struck and plucked things: frequency ratio, strength, and decay compared with the lowest.
    private static readonly Dictionary<string, (double Ratio, double Strength, double Decay)[]> Struck = new()
    {
        ["wood"] = [(1, 1, 1), (3.93, 0.22, 0.3), (9.4, 0.07, 0.12)],
        ["glass"] = [(1, 1, 1), (2.32, 0.3, 0.55), (4.25, 0.16, 0.3), (6.63, 0.07, 0.2)],
        ["metal"] = [(1, 1, 1), (1.99, 0.3, 0.85), (2.76, 0.4, 0.65), (5.4, 0.2, 0.35), (8.93, 0.07, 0.2)],
        ["skin"] = [(1, 1, 1), (1.59, 0.45, 0.5), (2.14, 0.3, 0.4), (2.65, 0.16, 0.3)],
        ["pluck"] = [(1, 1, 1), (2, 0.55, 0.7), (3, 0.32, 0.5), (4, 0.18, 0.36), (5, 0.1, 0.28), (6, 0.06, 0.2)],
    };

    private static readonly Dictionary<string, Func<double, double>> Waves = new()
    {
        ["sine"] = phase => Math.Sin(phase * Math.Tau),
        ["triangle"] = phase => 1 - 4 * Math.Abs(phase - 0.5),
        ["saw"] = phase => 2 * phase - 1,
        ["square"] = phase => phase < 0.5 ? 1 : -1,
    };

    public static bool Exists(string shape) => shape is "noise" or "vowel" || Waves.ContainsKey(shape) || Struck.ContainsKey(shape);

    public static Tone Create(Layer layer, Random random) => layer.Shape switch
    {
        "noise" => new Noise(random),
        "vowel" => new Voice(layer.Vowels, random),
        _ when Struck.TryGetValue(layer.Shape, out var partials) => new Body(partials),
        _ => new Wave(Waves[layer.Shape]),
    };

    /// <summary>The next sample; progress runs from 0 to 1 over the note.</summary>
    public abstract double Next(double hertz, double progress);

    private sealed class Wave(Func<double, double> shape) : Tone
    {
        private double phase;

        public override double Next(double hertz, double progress)
        {
            phase = (phase + hertz / Sound.Rate) % 1;
            return shape(phase);
        }
    }

    private sealed class Noise(Random random) : Tone
    {
        // A filter leaves only a little of it, so it starts stronger than a tone.
        private const double Strength = 2.5;

        public override double Next(double hertz, double progress) => (random.NextDouble() * 2 - 1) * Strength;
    }

    private sealed class Body((double Ratio, double Strength, double Decay)[] partials) : Tone
    {
        private double phase;

        public override double Next(double hertz, double progress)
        {
            phase += hertz / Sound.Rate;
            var sum = 0.0;
            foreach (var (ratio, strength, decay) in partials)
                if (hertz * ratio < Sound.Rate * 0.45)
                    sum += strength * Math.Sin(phase * ratio * Math.Tau) * Math.Exp(-Envelope.Fall * progress * (1 / decay - 1));
            return sum;
        }
    }

    /// <summary>A small creature's voice: breathy pulses through the resonances of a mouth.</summary>
    private sealed class Voice(string vowels, Random random) : Tone
    {
        private readonly Formants formants = new(vowels);
        private double phase;

        public override double Next(double hertz, double progress)
        {
            phase = (phase + hertz / Sound.Rate) % 1;
            var pulse = Math.Pow(1 - phase, 3) * 2 - 0.5 + (random.NextDouble() - 0.5) * 0.08;
            return formants.Next(pulse, progress);
        }
    }
}

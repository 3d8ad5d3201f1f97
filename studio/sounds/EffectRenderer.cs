/*
 * Renders an effect by mixing its layers' notes into one mono buffer. Hits spreads a layer into
 * single strokes, Add sends each stroke through its source, filters and envelope, and Render then
 * adds the room and softens the whole. Chance is derived from the text alone, so the same effect
 * draws the same random numbers on each run. A layer's strokes share one generator, so the order
 * in which they draw from it shapes the sound.
 */
namespace Studio.Sounds;

/// <summary>Turns a written effect into samples, always the same ones.</summary>
internal static class EffectRenderer
{
    /// <summary>
    /// Filters follow their glide in steps of this many samples. Sample 0 is one of them, so a
    /// filter is tuned before its first use.
    /// </summary>
    private const int TuneEvery = 16;

    // No effect has an edge above this frequency, so that nothing tires the ear.
    private const double Warmth = 5500;

    public static Sound Render(Effect effect)
    {
        // The list is needed because the hits are gone through twice, and a second pass over the
        // bare sequence would draw new random numbers.
        var hits = effect.Layers.SelectMany(layer => Hits(layer, Chance(effect, layer))).ToList();
        var end = hits.Max(hit => hit.At + hit.Layer.Length);
        // Leaves space behind the last hit for the room's answer to die away.
        var samples = new float[Sound.Samples(end + effect.Room.Seconds)];
        foreach (var hit in hits)
            Add(samples, hit);
        Room.Add(samples, effect.Room.Amount, effect.Room.Seconds);
        Warm(samples);
        var sound = new Sound([samples]);
        return effect.Loop > 0 ? sound.Wrapped(Sound.Samples(effect.Loop)) : sound.Trimmed();
    }

    private static void Warm(float[] samples)
    {
        var filter = new Filter(FilterKind.Low, 0.7);
        filter.Tune(Warmth);
        for (var i = 0; i < samples.Length; i++)
            samples[i] = (float)filter.Next(samples[i]);
    }

    /// <summary>
    /// At already includes the stray, and Factor is the detuning as a ratio of frequencies.
    /// </summary>
    private sealed record Hit(Layer Layer, string Note, double At, double Level, double Factor, Random Random);

    private static IEnumerable<Hit> Hits(Layer layer, Random random)
    {
        // Two notes with times 2 make four hits, in the order first, second, first, second.
        var count = layer.Notes.Count * layer.Times;
        for (var i = 0; i < count; i++)
        {
            // Both numbers are drawn even when a setting is 0, so changing Loose or Detune doesn't
            // shift the draws that follow. Loose 0.5 with Every 0.1 strays by up to 0.05 s either
            // way.
            var stray = layer.Loose * layer.Every * (random.NextDouble() - 0.5) * 2;
            var detune = layer.Detune * (random.NextDouble() - 0.5) * 2;
            yield return new Hit(
                layer,
                layer.Notes[i % layer.Notes.Count],
                Math.Max(0, layer.At + i * layer.Every + stray),
                layer.Level.At(count > 1 ? (double)i / (count - 1) : 0),
                Math.Pow(2, detune / 12),
                random);
        }
    }

    private static void Add(float[] samples, Hit hit)
    {
        var layer = hit.Layer;
        var count = Sound.Samples(layer.Length);
        var start = Sound.Samples(hit.At);
        var source = Instrument.Exists(layer.Shape) ? Recorded(hit, count) : Synthetic(hit, count);
        // New filters for each hit, so nothing rings over from the one before. They work one after
        // another, in the order written.
        var filters = layer.Filters.Select(filter => (filter.Hertz, Filter: new Filter(filter.Kind, filter.Resonance))).ToArray();
        for (var i = 0; i < count; i++)
        {
            var value = source(i);
            foreach (var (hertz, filter) in filters)
            {
                // Detuning moves the filters along with the pitch.
                if (i % TuneEvery == 0)
                    filter.Tune(hertz.At((double)i / count) * hit.Factor);
                value = filter.Next(value);
            }
            var seconds = (double)i / Sound.Rate;
            // Swings between 1 - Depth and 1, starting at the quiet end: depth 0.5 begins at half
            // level.
            var tremble = 1 - layer.Tremolo.Depth * (0.5 + 0.5 * Math.Cos(seconds * layer.Tremolo.Hertz * Math.Tau));
            samples[start + i] += (float)(value * Envelope.At(layer, seconds) * tremble * hit.Level);
        }
    }

    private static Func<int, double> Synthetic(Hit hit, int count)
    {
        var pitch = Glide.ParseFrequency(hit.Layer.Line, hit.Note);
        var tone = Tone.Create(hit.Layer, hit.Random);
        var (depth, rate) = hit.Layer.Vibrato;
        return i =>
        {
            // Depth is in semitones to either side: a depth of 1 reaches a factor of about 1.06 at
            // the top.
            var sway = depth == 0 ? 1 : Math.Pow(2, depth / 12 * Math.Sin(i * rate * Math.Tau / Sound.Rate));
            var progress = (double)i / count;
            return tone.Next(pitch.At(progress) * hit.Factor * sway, progress);
        };
    }

    /// <summary>
    /// Plays the note in full beforehand and then hands out its samples by index. The band's reverb
    /// is off because Render adds the room itself.
    /// </summary>
    private static Func<int, double> Recorded(Hit hit, int count)
    {
        var instrument = Instrument.Named(hit.Layer.Shape);
        var band = new Band(reverb: false);
        band.Play(band.Seat(instrument), instrument.Key(hit.Layer.Line, hit.Note), 0.8, 0, hit.Layer.Length);
        var played = band.Render((double)count / Sound.Rate);
        // Sampled instruments are recorded lower than the full swing of the built-in shapes.
        return i => (played.Channels[0][i] + played.Channels[1][i]) * 3;
    }

    private static Random Chance(Effect effect, Layer layer)
    {
        // Counting from the effect's first line keeps the sound the same when the effect moves
        // within its file. Renaming it or putting a line before the layer changes the seed.
        var seed = layer.Line.Number - effect.Line.Number;
        // Hashed by hand because .NET's own string hashes differ from run to run. For "ab" with
        // the layer one line down: 1 * 31 + 97 = 128, then 128 * 31 + 98 = 4066.
        foreach (var letter in effect.Name)
            seed = unchecked(seed * 31 + letter);
        return new Random(seed);
    }
}

/*
 * Renders a song by handing timed strokes to a band. Render seats the tracks, then walks the
 * sections in playing order; Strokes turns each part into strokes measured in beats from its
 * section's start, and Play turns these into seconds, strength and single keys. Bars are counted
 * across sections to place each one after the last. The finished sound is wrapped for a loop or
 * trimmed otherwise.
 */
namespace Studio.Sounds;

/// <summary>Lets a band play a song, with a human's small unevenness but always the same.</summary>
internal static class SongRenderer
{
    private const double Strum = 0.011;
    private const double Unsteadiness = 0.006;
    private const double Unevenness = 0.06;
    private const double Shortest = 0.05;
    private const double Tail = 4;

    public static Sound Render(Song song)
    {
        var band = new Band(reverb: true);
        // The fixed seed makes renderings repeatable. Numbers are drawn in playing order, so one
        // added note changes the unevenness of those after it.
        var random = new Random(1);
        var bars = 0;
        var seats = song.Tracks.Values.ToDictionary(
            track => track.Name,
            track => band.Seat(track.Instrument, track.Drum is null ? track.Volume : 1, track.Pan, track.Room));
        foreach (var section in song.Order)
        {
            foreach (var (name, part) in section.Parts)
                foreach (var stroke in Strokes(song, section, part, song.Tracks[name]))
                    Play(stroke, song.Tracks[name], seats[name], bars * song.Beats);
            // The chords alone set how long a section lasts, not its parts.
            bars += section.Chords.Length;
        }
        var seconds = Seconds(song, bars * song.Beats);
        var sound = band.Render(seconds + Tail);
        // A loop is cut at the last beat and its ringing tail added to the beginning, which keeps
        // the beat steady across the seam.
        return song.Loops ? sound.Wrapped(Sound.Samples(seconds)) : sound.Trimmed();

        void Play(Stroke stroke, Track track, int seat, int firstBeat)
        {
            // Strokes come up to 6 ms late, never early, so none starts before time zero.
            var at = Seconds(song, firstBeat + stroke.Beat) + random.NextDouble() * Unsteadiness;
            var end = Seconds(song, firstBeat + stroke.Beat + Math.Max(stroke.Length, track.Ring));
            // The kits share a channel, so a drum's volume lies in its strokes; loudness grows with their square.
            var volume = track.Drum is null ? 1 : Math.Sqrt(track.Volume);
            foreach (var key in stroke.Step.Keys(track, stroke.Chord))
            {
                var strength = stroke.Step.Strength + (random.NextDouble() - 0.5) * Unevenness;
                band.Play(seat, key, strength * volume, at, Math.Max(Shortest, end - at));
                // Keys of a chord start 11 ms apart but share one end, which is why a short stroke
                // may need the minimum length.
                at += Strum;
            }
        }
    }

    private sealed record Stroke(Step Step, Chord Chord, double Beat)
    {
        public double Length { get; set; }
    }

    /// <summary>What a part plays in its section, with holds added to the strokes that they prolong.</summary>
    private static List<Stroke> Strokes(Song song, Section section, Part part, Track track)
    {
        var strokes = new List<Stroke>();
        Stroke? sounding = null;
        for (var bar = 0; bar < section.Chords.Length; bar++)
        {
            // A part of two bars under four bars of chords plays 0, 1, 0, 1; bars beyond the
            // section's length are not played.
            var steps = part.Bars[bar % part.Bars.Length];
            var chords = section.Chords[bar];
            var length = (double)song.Beats / steps.Length;
            for (var i = 0; i < steps.Length; i++)
            {
                var step = Step.Parse(part.Line, track, steps[i]);
                // Chords share the bar evenly: with 8 steps and 2 chords, steps 0 to 3 take the
                // first and 4 to 7 the second.
                if (step.Kind == StepKind.Strike)
                    strokes.Add(sounding = new Stroke(step, chords[i * chords.Length / steps.Length], bar * song.Beats + i * length));
                else if (step.Kind == StepKind.Rest)
                    sounding = null;
                // A strike counts its own step here, and a hold adds one more, even across a bar
                // line. After a rest there is nothing to prolong.
                if (sounding is not null)
                    sounding.Length += length;
            }
        }
        return strokes;
    }

    private static double Seconds(Song song, double beat)
    {
        var whole = Math.Floor(beat);
        var part = beat - whole;
        // Stretches the first half of a beat and squeezes the second: with a swing of 0.66, 0.25
        // becomes 0.33, 0.5 becomes 0.66 and 0.75 becomes 0.83. Whole beats stay in place.
        var swung = part < 0.5 ? part * 2 * song.Swing : song.Swing + (part - 0.5) * 2 * (1 - song.Swing);
        return (whole + swung) * 60 / song.Tempo;
    }
}

/*
 * Turns notes into stereo sound by sending timed MIDI events to a software synthesizer. Seat sets
 * up a channel and returns its number, Play stores a note for that channel, and Render plays the
 * stored notes and collects the samples. Seat's settings reach the synthesizer at once, outside
 * the timeline, so they must be made before Render.
 */
using MeltySynth;

namespace Studio.Sounds;

/// <summary>Plays notes on the instruments of a General MIDI sound font.</summary>
internal sealed class Band
{
    /// <summary>
    /// General MIDI keeps channel 10 for drums, which is 9 when counted from zero.
    /// </summary>
    private const int DrumChannel = 9;
    private static readonly string[] Places =
    [
        "/usr/share/sounds/sf2/FluidR3_GM.sf2",
        "/usr/share/soundfonts/FluidR3_GM.sf2",
        "/usr/share/soundfonts/FluidR3_GM2-2.sf2",
    ];

    /// <summary>
    /// Loaded when the first band is made and then shared by later ones.
    /// </summary>
    private static readonly Lazy<SoundFont> Font = new(Load);

    private readonly Synthesizer synthesizer;
    private readonly List<Note> notes = [];
    private int channels;

    public Band(bool reverb) => synthesizer = new Synthesizer(
        Font.Value,
        new SynthesizerSettings(Sound.Rate) { EnableReverbAndChorus = reverb, MaximumPolyphony = 128 });

    /// <summary>Gives an instrument a channel of its own; all kits share the one for drums.</summary>
    public int Seat(Instrument instrument, double volume = 1, double pan = 0, double reverb = 0)
    {
        var channel = instrument.IsKit ? DrumChannel : channels++;
        // Steps over the drum channel: nine instruments take 0 to 8, and the tenth gets 10.
        if (!instrument.IsKit && channels == DrumChannel)
            channels++;
        if (channel >= 16)
            throw new StudioException("More than 15 instruments play at once.");
        // In MIDI a bank choice takes effect with the next program change, so it has to be sent
        // first.
        Control(channel, 0, instrument.Bank);
        synthesizer.ProcessMidiMessage(channel, 0xC0, instrument.Program, 0);
        // By General MIDI convention loudness follows the square of this controller, and the root
        // evens that out: volume 1 gives 100, and 0.25 gives 50.
        Control(channel, 7, Math.Min(127, (int)(Math.Sqrt(volume) * 100)));
        // Pan runs from -1 to 1, which becomes 1 to 127 with 64 in the middle.
        Control(channel, 10, (int)(64 + pan * 63));
        Control(channel, 91, (int)(reverb * 127));
        Control(channel, 93, 0);
        return channel;
    }

    public void Play(int channel, int key, double velocity, double at, double seconds)
    {
        // At least 1, because MIDI reads a note-on with velocity 0 as a note-off.
        var strength = Math.Clamp((int)Math.Round(velocity * 127), 1, 127);
        notes.Add(new Note(channel, key, strength, Sound.Samples(at), Sound.Samples(at + seconds)));
    }

    public Sound Render(double seconds)
    {
        var left = new float[Sound.Samples(seconds)];
        var right = new float[left.Length];
        var done = 0;
        foreach (var (sample, play) in Events().OrderBy(entry => entry.Sample))
        {
            // Events before the start move to it, and those after the end add no samples. The
            // lower bound done keeps the range from running backwards.
            var next = Math.Clamp(sample, done, left.Length);
            // The stretch up to the event is rendered before the event is played, so that a change
            // is heard from its own sample on.
            synthesizer.Render(left.AsSpan(done..next), right.AsSpan(done..next));
            done = next;
            play();
        }
        synthesizer.Render(left.AsSpan(done), right.AsSpan(done));
        return new Sound([left, right]);
    }

    private IEnumerable<(int Sample, Action Play)> Events()
    {
        // Only notes on the same channel and key can cut each other short. If one runs from 0 to
        // 1000 and the next starts at 600, the first is released at 599.
        foreach (var key in notes.GroupBy(note => (note.Channel, note.Key)))
        {
            var inOrder = key.OrderBy(note => note.Start).ToArray();
            for (var i = 0; i < inOrder.Length; i++)
            {
                var note = inOrder[i];
                // A string that is struck again stops what rang on it, and not the new note later.
                var end = i + 1 < inOrder.Length ? Math.Min(note.End, inOrder[i + 1].Start - 1) : note.End;
                yield return (note.Start, () => synthesizer.NoteOn(note.Channel, note.Key, note.Strength));
                yield return (end, () => synthesizer.NoteOff(note.Channel, note.Key));
            }
        }
    }

    /// <summary>
    /// Start and End are in samples, not seconds.
    /// </summary>
    private sealed record Note(int Channel, int Key, int Strength, int Start, int End);

    private void Control(int channel, int controller, int value) => synthesizer.ProcessMidiMessage(channel, 0xB0, controller, value);

    private static SoundFont Load()
    {
        // A file named in SOUNDFONT replaces the usual places; if it doesn't exist, they are not
        // tried.
        var asked = Environment.GetEnvironmentVariable("SOUNDFONT");
        var file = (asked is null ? Places : [asked]).FirstOrDefault(File.Exists)
            ?? throw new StudioException("No General MIDI sound font: install fluid-soundfont-gm, or name a file in SOUNDFONT.");
        return new SoundFont(file);
    }
}

/*
 * Turns the names that song texts use into bank and program numbers, and notes or drum names into
 * MIDI keys. Two word lists carry the numbers by their order, and the tables are built from them
 * once, when the type is first used. Callers ask Exists before Named, then let the instrument
 * itself read its notes through Key.
 */
namespace Studio.Sounds;

/// <summary>A voice of the General MIDI sound font, by the names that the texts use.</summary>
internal sealed record Instrument(int Bank, int Program, bool IsKit = false)
{
    /// <summary>
    /// A word's place in this list is its program number, counted from 0: piano is 0, celesta 8,
    /// violin 40. Inserting, removing or moving a word therefore shifts the sound of all names
    /// after it.
    /// </summary>
    private const string Programs = """
        piano bright-piano electric-grand honky-tonk electric-piano electric-piano-2 harpsichord clavinet
        celesta glockenspiel music-box vibraphone marimba xylophone tubular-bells dulcimer
        drawbar-organ percussive-organ rock-organ church-organ reed-organ accordion harmonica bandoneon
        nylon-guitar steel-guitar jazz-guitar clean-guitar muted-guitar overdriven-guitar distorted-guitar guitar-harmonics
        acoustic-bass finger-bass pick-bass fretless-bass slap-bass slap-bass-2 synth-bass synth-bass-2
        violin viola cello contrabass tremolo-strings pizzicato harp timpani
        strings slow-strings synth-strings synth-strings-2 choir voice-oohs synth-voice orchestra-hit
        trumpet trombone tuba muted-trumpet french-horn brass synth-brass synth-brass-2
        soprano-sax alto-sax tenor-sax baritone-sax oboe english-horn bassoon clarinet
        piccolo flute recorder pan-flute bottle shakuhachi whistle ocarina
        square-lead saw-lead calliope chiff-lead charang-lead voice-lead fifths-lead bass-lead
        new-age-pad warm-pad polysynth-pad choir-pad bowed-pad metallic-pad halo-pad sweep-pad
        rain soundtrack crystal atmosphere brightness goblins echoes sci-fi
        sitar banjo shamisen koto kalimba bagpipe fiddle shanai
        tinkle-bell agogo steel-drums woodblock taiko melodic-tom synth-drum reverse-cymbal
        fret-noise breath-noise seashore bird telephone helicopter applause gunshot
        """;

    private const int FirstDrum = 35;
    /// <summary>
    /// Order counts here too: the first word has key 35 and each further word the next key, so
    /// snare, at index 3, is key 38.
    /// </summary>
    private const string Drums = """
        low-kick kick stick snare clap rim low-floor-tom closed-hat high-floor-tom pedal-hat low-tom open-hat
        low-mid-tom high-mid-tom crash high-tom ride china ride-bell tambourine splash cowbell crash-2 vibraslap ride-2
        high-bongo low-bongo muted-conga open-conga low-conga high-timbale low-timbale high-agogo low-agogo
        cabasa maracas short-whistle long-whistle short-guiro long-guiro claves high-woodblock low-woodblock
        muted-cuica open-cuica muted-triangle triangle shaker jingle-bell bell-tree castanets muted-surdo open-surdo
        """;

    /// <summary>
    /// The names appended by hand lie outside the plain count, in other banks or as kits. A name
    /// that occurs twice makes ToDictionary throw, and then the type can't be used at all.
    /// </summary>
    private static readonly Dictionary<string, Instrument> All = Words(Programs)
        .Select((name, program) => KeyValuePair.Create(name, new Instrument(0, program)))
        .Append(new("ukulele", new(8, 24)))
        .Append(new("hawaiian-guitar", new(8, 26)))
        .Append(new("mandolin", new(16, 25)))
        .Append(new("kit", new(0, 0, IsKit: true)))
        .Append(new("brush-kit", new(0, 40, IsKit: true)))
        .ToDictionary();

    private static readonly string[] DrumNames = Words(Drums);

    public static bool Exists(string name) => All.ContainsKey(name);

    /// <summary>
    /// Throws KeyNotFoundException for an unknown name, without a line to blame, so check with
    /// Exists first.
    /// </summary>
    public static Instrument Named(string name) => All[name];

    /// <summary>The key of a note, or of a drum by its name.</summary>
    public int Key(SourceLine line, string note)
    {
        if (!IsKit)
            return Pitch.TryKey(note, out var key) ? key : throw line.Fault($"'{note}' is no note");
        var drum = Array.IndexOf(DrumNames, note);
        return drum >= 0 ? FirstDrum + drum : throw line.Fault($"unknown drum '{note}'");
    }

    /// <summary>
    /// Splits at any white space and drops empty pieces, so line breaks and indentation in the
    /// lists don't disturb the numbering.
    /// </summary>
    private static string[] Words(string text) => text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
}

/*
 * Builds a Song from the lines of a text in one pass. Unindented lines set up the song, its
 * tracks, patterns and sections, while indented ones add chords or parts to the section opened
 * last. Tracks, patterns and model sections must therefore stand above the lines that use them;
 * only the playing order is resolved at the end, by Finish. Mistakes are thrown as faults of the
 * line at hand.
 */
namespace Studio.Sounds;

/// <summary>Reads music from text; content/sounds/music/README.md describes the format.</summary>
internal sealed class SongText
{
    private readonly Song song;
    private readonly Dictionary<string, string[]> patterns = [];
    /// <summary>
    /// The section that indented lines go to; it stays open until the next section line, even if
    /// other settings come between.
    /// </summary>
    private Section? section;
    private SourceLine? order;

    private SongText(string file) => song = new Song(file);

    public static Song Read(string file, string text)
    {
        var reader = new SongText(file);
        foreach (var line in SourceLine.Read(file, text))
        {
            // Recording hashes these lines to tell whether a rendered file still matches its text.
            reader.song.Lines.Add(line);
            if (line.Indented)
                reader.AddPart(line);
            else
                reader.AddLine(line);
        }
        return reader.Finish();
    }

    private Song Finish()
    {
        if (order is null)
            throw new ContentException(song.File, 0, "no line 'play SECTION ...'");
        // Names are looked up after all lines are read, so the play line may stand above the
        // sections it names. A name given twice puts the same Section object in the order twice.
        song.Order = [.. order.Words.Skip(1).Select(name => SectionNamed(order, name))];
        // Only played sections need chords; one that merely serves as a model may lack them.
        foreach (var played in song.Order)
            if (played.Chords.Length == 0)
                throw played.Line.Fault("the section has no chords");
        return song;
    }

    private void AddLine(SourceLine line)
    {
        switch (line.Head)
        {
            case "tempo":
                song.Tempo = line.NumberArgument();
                break;
            case "beats":
                // The cast drops any fraction, so 3.9 gives 3 beats.
                song.Beats = (int)line.NumberArgument();
                break;
            case "swing":
                song.Swing = line.NumberArgument();
                break;
            case "loop":
                song.Loops = true;
                break;
            case "play":
                // Kept for Finish; a later play line replaces an earlier one.
                order = line;
                break;
            // A track line with fewer than three words fails this guard and ends in the default
            // case as an unknown line.
            case "track" when line.Words.Length >= 3:
                song.Tracks[line.Words[1]] = ReadTrack(line);
                break;
            case "pattern" when line.Words.Length >= 3:
                patterns[line.Words[1]] = line.Words[2..];
                break;
            case "section":
                // ReadSection runs before the new section is stored, so "section A as A" copies an
                // earlier A, or fails if there is none.
                section = song.Sections[line.Words.ElementAtOrDefault(1) ?? throw line.Fault("a section needs a name")] = ReadSection(line);
                break;
            default:
                throw line.Fault($"unknown line '{line.Head}'");
        }
    }

    private static Track ReadTrack(SourceLine line)
    {
        if (!Instrument.Exists(line.Words[2]))
            throw line.Fault($"unknown instrument '{line.Words[2]}'");
        var track = new Track(line.Words[1], Instrument.Named(line.Words[2]));
        // Settings follow the instrument as pairs of name and value. A kit first takes the drum to
        // strike: in "track beat kit kick volume 0.5" the drum is word 3 and the pairs begin at
        // word 4.
        var place = 3;
        if (track.Instrument.IsKit)
            track.Drum = track.Instrument.Key(line, Word(place++));
        for (; place < line.Words.Length; place += 2)
            Set(track, line, line.Words[place], Word(place + 1));
        return track;

        // Reports a value missing at the end of the line, such as a last "volume" with no number
        // after it.
        string Word(int index) => line.Words.ElementAtOrDefault(index) ?? throw line.Fault($"'{line.Words[^1]}' lacks a value");
    }

    private static void Set(Track track, SourceLine line, string name, string value)
    {
        switch (name)
        {
            case "from":
                track.From = Pitch.TryKey(value, out var key) ? key : throw line.Fault($"'{value}' is no note");
                break;
            case "voices":
                track.Voices = (int)line.ParseNumber(value);
                break;
            case "volume":
                track.Volume = line.ParseNumber(value);
                break;
            case "pan":
                track.Pan = line.ParseNumber(value);
                break;
            case "room":
                track.Room = line.ParseNumber(value);
                break;
            case "ring":
                track.Ring = line.ParseNumber(value);
                break;
            default:
                throw line.Fault($"unknown setting '{name}'");
        }
    }

    /// <summary>"section NAME" starts empty, "section NAME as OTHER" with all that the other plays.</summary>
    private Section ReadSection(SourceLine line)
    {
        if (line.Words is not [_, _, "as", var model])
            return line.Words.Length == 2 ? new Section(line) : throw line.Fault("expected 'section NAME' or 'section NAME as OTHER'");
        var other = SectionNamed(line, model);
        // The parts are copied, so changes to the new section leave its model alone, and parts
        // added to the model later don't reach it. The chords can be shared because AddPart
        // replaces the whole array instead of changing it.
        return new Section(line) { Chords = other.Chords, Parts = new(other.Parts) };
    }

    private Section SectionNamed(SourceLine line, string name) =>
        song.Sections.TryGetValue(name, out var found) ? found : throw line.Fault($"unknown section '{name}'");

    private void AddPart(SourceLine line)
    {
        if (section is null)
            throw line.Fault("a part stands before the first section");
        // Tested before the track names, so a track called "chords" could never be given a part.
        if (line.Head == "chords")
            section.Chords = [.. Bars(line).Select(bar => bar.Select(name => Chord.Parse(line, name)).ToArray())];
        else if (!song.Tracks.TryGetValue(line.Head, out var track))
            throw line.Fault($"unknown track '{line.Head}'");
        else if (line.Words is [_, "rests"])
            section.Parts.Remove(line.Head);
        else
            section.Parts[line.Head] = new Part(line, Checked(line, track, Bars(line)));
    }

    /// <summary>Splits at the bar lines, with "@name" replaced by the pattern of that name.</summary>
    private string[][] Bars(SourceLine line)
    {
        // Starts with one open bar, and each bar line opens another: "a b | c" gives [a, b] and
        // [c]. Patterns are expanded first, so a bar line inside a pattern splits as well.
        var bars = new List<List<string>> { new() };
        foreach (var word in line.Words.Skip(1).SelectMany(word => Expanded(line, word)))
        {
            if (word == "|")
                bars.Add([]);
            else
                bars[^1].Add(word);
        }
        // A bar line at either end, two in a row, or a line without any steps leaves an empty bar.
        // Refusing it here keeps the renderer from dividing a bar by zero steps.
        return bars.All(bar => bar.Count > 0)
            ? [.. bars.Select(bar => bar.ToArray())]
            : throw line.Fault("an empty bar");
    }

    private string[] Expanded(SourceLine line, string word)
    {
        if (word[0] != '@')
            return [word];
        return patterns.TryGetValue(word[1..], out var words) ? words : throw line.Fault($"unknown pattern '{word[1..]}'");
    }

    /// <summary>
    /// Parses the steps and drops the results, so that a step that can't be parsed stops the
    /// reading here and not the later rendering, which parses them again.
    /// </summary>
    private static string[][] Checked(SourceLine line, Track track, string[][] bars)
    {
        foreach (var step in bars.SelectMany(bar => bar))
            Step.Parse(line, track, step);
        return bars;
    }
}

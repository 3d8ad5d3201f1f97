/*
 * Parses sound effects from lines of text, where an unindented line begins an effect and the
 * indented ones below it fill it in. Read hands these to Begin and Continue, and Continue passes
 * whatever is neither room nor loop to ReadLayer. There the words are a shape, then notes, then
 * settings, which the Settings table applies to the layer. Mistakes are thrown as faults of the
 * line they stand on, so a list that is returned holds effects with at least one layer each.
 */
namespace Studio.Sounds;

/// <summary>Reads effects from text; content/sounds/README.md describes the format.</summary>
internal static class EffectText
{
    /// <summary>
    /// Each call of next takes one more word from the line and throws if none is left, so a setting
    /// decides for itself how many values it has.
    /// </summary>
    private delegate void Setting(Layer layer, SourceLine line, Func<string> next);

    /// <summary>
    /// These names also end the list of notes in a layer, so a new one must not be spelled like a
    /// note. Repeating a filter adds another, while repeating any other setting replaces its value.
    /// Where two values are read, C# evaluates them from left to right, which fixes their order in
    /// the text.
    /// </summary>
    private static readonly Dictionary<string, Setting> Settings = new()
    {
        ["at"] = (layer, line, next) => layer.At = line.ParseNumber(next()),
        ["attack"] = (layer, line, next) => layer.Attack = line.ParseNumber(next()),
        ["hold"] = (layer, line, next) => layer.Hold = line.ParseNumber(next()),
        ["decay"] = (layer, line, next) => layer.Decay = line.ParseNumber(next()),
        ["level"] = (layer, line, next) => layer.Level = Glide.Parse(line, next()),
        ["every"] = (layer, line, next) => layer.Every = line.ParseNumber(next()),
        ["times"] = (layer, line, next) => layer.Times = (int)line.ParseNumber(next()),
        ["loose"] = (layer, line, next) => layer.Loose = line.ParseNumber(next()),
        ["detune"] = (layer, line, next) => layer.Detune = line.ParseNumber(next()),
        ["vibrato"] = (layer, line, next) => layer.Vibrato = (line.ParseNumber(next()), line.ParseNumber(next())),
        ["tremolo"] = (layer, line, next) => layer.Tremolo = (line.ParseNumber(next()), line.ParseNumber(next())),
        ["vowels"] = (layer, line, next) => layer.Vowels = Vowels(line, next()),
        ["low"] = (layer, line, next) => layer.Filters.Add((FilterKind.Low, Glide.ParseFrequency(line, next()), 0.7)),
        ["high"] = (layer, line, next) => layer.Filters.Add((FilterKind.High, Glide.ParseFrequency(line, next()), 0.7)),
        ["band"] = (layer, line, next) =>
            layer.Filters.Add((FilterKind.Band, Glide.ParseFrequency(line, next()), line.ParseNumber(next()))),
    };

    public static List<Effect> Read(string file, string text)
    {
        var effects = new List<Effect>();
        foreach (var line in SourceLine.Read(file, text))
        {
            if (!line.Indented)
                effects.Add(Begin(line, effects));
            else if (effects.Count == 0)
                throw line.Fault("a layer stands before the first 'sound NAME'");
            else
                Continue(effects[^1], line);
        }
        // Can be checked only now, as an effect's layers come on the lines after its first.
        foreach (var effect in effects)
            if (effect.Layers.Count == 0)
                throw effect.Line.Fault($"sound '{effect.Name}' has no layers");
        return effects;
    }

    private static Effect Begin(SourceLine line, List<Effect> before)
    {
        if (line.Head != "sound")
            throw line.Fault($"expected 'sound NAME', found '{line.Head}'");
        if (before.Any(effect => effect.Name == line.Argument))
            throw line.Fault($"a second sound '{line.Argument}'");
        return new Effect(line.Argument, line);
    }

    private static void Continue(Effect effect, SourceLine line)
    {
        // Room and loop lines are kept too, since a change to them changes the sound.
        effect.Lines.Add(line);
        switch (line.Head)
        {
            // With any other number of words the line goes on to ReadLayer, which refuses it
            // unless a shape or instrument has that name.
            case "room" when line.Words.Length == 3:
                effect.Room = (line.ParseNumber(line.Words[1]), line.ParseNumber(line.Words[2]));
                break;
            case "loop":
                effect.Loop = line.NumberArgument();
                break;
            default:
                effect.Layers.Add(ReadLayer(line));
                break;
        }
    }

    /// <summary>
    /// In "noise 800 decay 0.4 vibrato 0.5 6" the shape is noise, 800 is its note, decay takes one
    /// value and vibrato two.
    /// </summary>
    private static Layer ReadLayer(SourceLine line)
    {
        if (!Tone.Exists(line.Head) && !Instrument.Exists(line.Head))
            throw line.Fault($"unknown shape or instrument '{line.Head}'");
        var layer = new Layer(line, line.Head);
        // Starts behind the shape's name. The function given to a setting moves this same
        // variable, so the loop below goes on after the values already taken.
        var place = 1;
        // A misspelt first setting is taken for a note here, and so is checked as one.
        while (place < line.Words.Length && !Settings.ContainsKey(line.Words[place]))
            layer.Notes.Add(CheckedNote(line, line.Words[place++]));
        while (place < line.Words.Length)
        {
            var name = line.Words[place++];
            if (!Settings.TryGetValue(name, out var set))
                throw line.Fault($"unknown setting '{name}'");
            set(layer, line, () => place < line.Words.Length
                ? line.Words[place++]
                : throw line.Fault($"'{name}' lacks a value"));
        }
        // Noise can do without a note and gets this frequency; other shapes and instruments
        // cannot.
        if (layer.Notes.Count == 0)
            layer.Notes.Add(line.Head == "noise" ? "1000" : throw line.Fault($"'{line.Head}' needs a note or a frequency"));
        return layer;
    }

    /// <summary>
    /// The parsed result is dropped and the text kept, because the renderer parses it again. Doing
    /// it here brings up a bad note while reading. Instruments are asked first, as in the renderer,
    /// so both read a note the same way.
    /// </summary>
    private static string CheckedNote(SourceLine line, string note)
    {
        if (Instrument.Exists(line.Head))
            Instrument.Named(line.Head).Key(line, note);
        else
            Glide.ParseFrequency(line, note);
        return note;
    }

    private static string Vowels(SourceLine line, string vowels) => vowels.All(Formants.Knows)
        ? vowels
        : throw line.Fault($"'{vowels}' holds a letter that is no vowel");
}

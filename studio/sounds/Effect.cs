namespace Studio.Sounds;

/// <summary>A sound effect as written: layers that sound together.</summary>
internal sealed record Effect(string Name, SourceLine Line)
{
    /// <summary>All that was written of it, to tell whether it changed.</summary>
    public List<SourceLine> Lines { get; } = [Line];

    public List<Layer> Layers { get; } = [];

    /// <summary>Share and length in seconds of the room's answer.</summary>
    public (double Amount, double Seconds) Room { get; set; } = (0.12, 0.35);

    /// <summary>Length in seconds of a sound that repeats without a seam; 0 for one that ends.</summary>
    public double Loop { get; set; }
}

/// <summary>A source of sound with its notes, envelope and filter. Times are in seconds.</summary>
internal sealed record Layer(SourceLine Line, string Shape)
{
    public List<string> Notes { get; } = [];
    public double At { get; set; }
    public double Attack { get; set; } = 0.002;
    public double Hold { get; set; }
    public double Decay { get; set; } = 0.25;

    /// <summary>Moves from the first note to the last.</summary>
    public Glide Level { get; set; } = new(1);
    public double Every { get; set; } = 0.1;
    public int Times { get; set; } = 1;

    /// <summary>How far notes may stray from their time, as a share of <see cref="Every"/>.</summary>
    public double Loose { get; set; }

    /// <summary>How far notes may stray from their pitch, in semitones.</summary>
    public double Detune { get; set; }
    public (double Semitones, double Hertz) Vibrato { get; set; }
    public (double Depth, double Hertz) Tremolo { get; set; }
    public List<(FilterKind Kind, Glide Hertz, double Resonance)> Filters { get; } = [];
    public string Vowels { get; set; } = "a";

    public double Length => Attack + Hold + Decay;
}

namespace Studio.Sounds;

/// <summary>A piece of music as written: tracks that play patterns over the chords of sections.</summary>
internal sealed record Song(string File)
{
    public List<SourceLine> Lines { get; } = [];
    public double Tempo { get; set; } = 100;
    public int Beats { get; set; } = 4;

    /// <summary>Where the second half of a beat falls: 0.5 is straight, 0.66 a shuffle.</summary>
    public double Swing { get; set; } = 0.5;

    /// <summary>The end leads into the beginning.</summary>
    public bool Loops { get; set; }
    public List<Section> Order { get; set; } = [];
    public Dictionary<string, Track> Tracks { get; } = [];
    public Dictionary<string, Section> Sections { get; } = [];
}

/// <summary>An instrument with its place in the band.</summary>
internal sealed record Track(string Name, Instrument Instrument)
{
    /// <summary>What a track of a kit strikes where its pattern says x.</summary>
    public int? Drum { get; set; }

    /// <summary>The lowest key that chords are laid out from.</summary>
    public int From { get; set; } = 60;
    public int Voices { get; set; } = 4;
    public double Volume { get; set; } = 0.8;
    public double Pan { get; set; }
    public double Room { get; set; } = 0.3;

    /// <summary>Notes sound for at least so many beats.</summary>
    public double Ring { get; set; }
}

internal sealed record Section(SourceLine Line)
{
    public Chord[][] Chords { get; set; } = [];
    public Dictionary<string, Part> Parts { get; init; } = [];
}

/// <summary>What a track plays in a section: bars of equal steps, repeated until the section ends.</summary>
internal sealed record Part(SourceLine Line, string[][] Bars);

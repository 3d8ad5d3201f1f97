namespace Engine;

/// <summary>How a particle system behaves, as data. Every system has its own copy, so that code may change one alone.</summary>
public sealed class ParticleEffect
{
    public string Name { get; internal init; } = "";

    /// <summary>Seconds for which it emits, after the delay.</summary>
    public float Duration { get; set; } = 1;

    public float Delay { get; set; }

    public bool Loops { get; set; }

    /// <summary>No more particles than this live at a time.</summary>
    public int MaxParticles { get; set; } = 500;

    /// <summary>Particles stay where they are when the object moves on.</summary>
    public bool InWorld { get; set; } = true;

    public bool UsesRealTime { get; set; }

    /// <summary>Adds light instead of covering.</summary>
    public bool Glows { get; set; }

    /// <summary>The pictures to choose from; without any, particles are soft round dots.</summary>
    public string[] Pictures { get; set; } = [];

    /// <summary>0 for another chance at each start.</summary>
    public uint Seed { get; set; }

    /// <summary>Particles a second.</summary>
    public float Rate { get; set; }

    public Burst[] Bursts { get; set; } = [];

    public EmissionShape Shape { get; set; }

    public float Radius { get; set; }

    /// <summary>Width and height of a rectangle.</summary>
    public Vector2 Area { get; set; }

    /// <summary>How far directions stray from up, in degrees to both sides.</summary>
    public float Angle { get; set; }

    public Between Life { get; set; } = 1;

    /// <summary>Multiplies all lives.</summary>
    public float LifeFactor { get; set; } = 1;

    public Between Speed { get; set; } = 1;

    public Between Size { get; set; } = 0.2f;

    public Between Rotation { get; set; }

    public Between Spin { get; set; }

    /// <summary>Each particle takes one of these.</summary>
    public Color[] Colors { get; set; } = [Color.white];

    /// <summary>Multiplies the pull of 9.81 units a second, each second.</summary>
    public float Gravity { get; set; }

    public Vector3 Force { get; set; }

    /// <summary>The part of the speed that is lost in a second.</summary>
    public float Drag { get; set; }

    public OverLife? SizeOverLife { get; set; }

    public OverLife? ColorOverLife { get; set; }

    public OverLife? AlphaOverLife { get; set; }

    public OverLife? SpeedOverLife { get; set; }

    public OverLife? SpinOverLife { get; set; }

    public ParticleEffect Clone()
    {
        var copy = (ParticleEffect)MemberwiseClone();
        copy.Bursts = [.. Bursts];
        return copy;
    }
}

namespace Engine;

/// <summary>One live particle. Code may change all of it; its place is in the system's own space unless the effect lives in the world.</summary>
public struct Particle
{
    public Vector3 Position;
    public Vector3 Velocity;

    /// <summary>In degrees, and degrees a second.</summary>
    public float Rotation;
    public float Spin;

    public float Size;
    public Color Color;
    public float Age;

    /// <summary>The age at which it goes.</summary>
    public float Life;

    /// <summary>Its own random number, the same for its whole life.</summary>
    public uint Seed;
}

/// <summary>A number drawn anew each time between two others.</summary>
public readonly record struct Between(float From, float To)
{
    public float At(float share) => From + (To - From) * share;

    public static implicit operator Between(float both) => new(both, both);
}

/// <summary>Particles that come all at once, several times if wished.</summary>
public record struct Burst(float Time, Between Count, int Cycles = 1, float Interval = 0.1f);

public enum EmissionShape
{
    /// <summary>One place, all directions.</summary>
    Point,

    /// <summary>The area of a circle, outwards.</summary>
    Circle,

    /// <summary>A circle's area, up within an angle.</summary>
    Cone,

    /// <summary>The area of a rectangle, up within an angle.</summary>
    Rectangle,

    /// <summary>The edge of a rectangle, outwards.</summary>
    Edge,
}

namespace Studio.Levels;

/// <summary>Where one card lies: turned counter-clockwise by degrees, on a layer that counts from the bottom.</summary>
internal readonly record struct Spot(float X, float Y, int Layer, float Turn = 0)
{
    public Spot Mirrored => this with { X = -X, Turn = -Turn };
}

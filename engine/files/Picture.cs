namespace Engine;

/// <summary>Distances from the four edges of a picture, in its own pixels.</summary>
public readonly record struct Borders(float Left, float Top, float Right, float Bottom);

/// <summary>
/// Where a picture lies and how large it is meant to be. Its transparent rim is cut off in the sheet:
/// <see cref="Width"/> and <see cref="Height"/> are what is left, <see cref="TrimX"/> and <see cref="TrimY"/>
/// what was cut at the left and at the top, <see cref="FullWidth"/> and <see cref="FullHeight"/> the whole.
/// A shadow or a glow may reach out of the whole: then the trim is negative there, and layout goes by the whole alone.
/// </summary>
public sealed record Picture
{
    /// <summary>As many interface units make one unit of the world.</summary>
    public const float InterfaceUnits = 100;

    /// <summary>Path under the pictures folder, without ending: "cards/back".</summary>
    public required string Name { get; init; }

    public required PictureSheet Sheet { get; init; }

    public required int X { get; init; }

    public required int Y { get; init; }

    public required int Width { get; init; }

    public required int Height { get; init; }

    public required int FullWidth { get; init; }

    public required int FullHeight { get; init; }

    public int TrimX { get; init; }

    public int TrimY { get; init; }

    /// <summary>0 is the left edge of the whole picture, 1 the right one.</summary>
    public float PivotX { get; init; } = 0.5f;

    /// <summary>0 is the lower edge of the whole picture, 1 the upper one.</summary>
    public float PivotY { get; init; } = 0.5f;

    /// <summary>What keeps its size when the picture is stretched; measured from the edges of the whole picture.</summary>
    public Borders Borders { get; init; }

    /// <summary>Pixels for one interface unit.</summary>
    public float Scale { get; init; } = 1;

    public float PixelsPerUnit => Scale * InterfaceUnits;
}

/// <summary>One texture with many pictures, or with a single one that repeats.</summary>
public sealed record PictureSheet(string File, int Width, int Height, bool Repeats);

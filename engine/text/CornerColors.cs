using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>A colour for each corner of a letter; written as "top bottom" or as all four, the upper ones first.</summary>
public readonly record struct CornerColors(Color TopLeft, Color TopRight, Color BottomLeft, Color BottomRight) : IParsable<CornerColors>
{
    public CornerColors(Color top, Color bottom) : this(top, top, bottom, bottom)
    {
    }

    /// <summary>The blend at a place that counts from 0, 0 at the lower left to 1, 1.</summary>
    public Color At(float x, float y) =>
        Color.LerpUnclamped(Color.LerpUnclamped(BottomLeft, BottomRight, x), Color.LerpUnclamped(TopLeft, TopRight, x), y);

    public static CornerColors Parse(string text, IFormatProvider? provider = null) =>
        TryParse(text, provider, out var colors) ? colors : throw new FormatException($"'{text}' is not two or four colours");

    public static bool TryParse([NotNullWhen(true)] string? text, IFormatProvider? provider, out CornerColors result)
    {
        result = default;
        var parts = text?.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries) ?? [];
        var colors = new Color[4];
        if (parts.Length is not (2 or 4))
            return false;
        for (var i = 0; i < 4; i++)
            if (!Color.TryParse(parts[i * parts.Length / 4], out colors[i]))
                return false;
        result = new CornerColors(colors[0], colors[1], colors[2], colors[3]);
        return true;
    }
}

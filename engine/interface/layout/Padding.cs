using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Engine;

/// <summary>
/// Space between the edges of a rectangle and what lies in it; written as "left top right bottom", or as one number for all.
/// </summary>
public record struct Padding(float Left, float Top, float Right, float Bottom) : IParsable<Padding>
{
    public readonly float Along(int axis) => axis == 0 ? Left + Right : Top + Bottom;

    public readonly float Before(int axis) => axis == 0 ? Left : Top;

    public static Padding Parse(string text, IFormatProvider? provider = null) =>
        TryParse(text, provider, out var padding) ? padding : throw new FormatException($"'{text}' is not one or four numbers");

    public static bool TryParse([NotNullWhen(true)] string? text, IFormatProvider? provider, out Padding result)
    {
        result = default;
        var parts = text?.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries) ?? [];
        Span<float> sides = stackalloc float[4];
        if (parts.Length is not (1 or 4))
            return false;
        for (var i = 0; i < 4; i++)
            if (!float.TryParse(parts[i % parts.Length], NumberStyles.Float, CultureInfo.InvariantCulture, out sides[i]))
                return false;
        result = new Padding(sides[0], sides[1], sides[2], sides[3]);
        return true;
    }
}

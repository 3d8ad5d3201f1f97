/*
 * Holds a colour as four floats and turns it to and from hex text. Parsing gathers the digits into
 * one number and splits that into parts, while ToHex rounds each part to a byte and so loses what
 * lies outside 0 to 1. The operators work on all four parts, alpha included, and clamp nothing.
 */
using System.Globalization;

namespace Engine;

/// <summary>A colour with straight alpha, each part from 0 to 1. Parts above 1 are kept and clamp when drawn.</summary>
public struct Color(float r, float g, float b, float a) : IEquatable<Color>
{
    public float r = r;
    public float g = g;
    public float b = b;
    public float a = a;

    public Color(float r, float g, float b) : this(r, g, b, 1)
    {
    }

    public static Color white => new(1, 1, 1, 1);
    public static Color black => new(0, 0, 0, 1);
    public static Color clear => new(0, 0, 0, 0);
    public static Color red => new(1, 0, 0, 1);
    public static Color green => new(0, 1, 0, 1);
    public static Color blue => new(0, 0, 1, 1);
    public static Color yellow => new(1, 0.92f, 0.016f, 1);
    public static Color gray => new(0.5f, 0.5f, 0.5f, 1);

    public readonly Color WithAlpha(float alpha) => new(r, g, b, alpha);

    public static Color Lerp(Color from, Color to, float t) => LerpUnclamped(from, to, Math.Clamp(t, 0, 1));

    /// <summary>
    /// A t outside 0 to 1 goes on past the two colours.
    /// </summary>
    public static Color LerpUnclamped(Color from, Color to, float t) => new(
        from.r + (to.r - from.r) * t, from.g + (to.g - from.g) * t, from.b + (to.b - from.b) * t, from.a + (to.a - from.a) * t);

    /// <summary>Reads "RGB", "RRGGBB" or "RRGGBBAA", with or without a leading "#".</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        // A refused text leaves this value, with all parts 0.
        color = default;
        text = text.TrimStart('#');
        // Eight hex digits just fill a uint, so no text of an allowed length overflows.
        if (text.Length is not (3 or 6 or 8) || !uint.TryParse(text, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var bits))
            return false;
        // A digit over 15 equals the doubled digit over 255 (8 / 15 = 136 / 255), so "F80" reads
        // like "FF8800". Six digits move up a byte to make room for full alpha: FF8000 becomes
        // FF8000FF.
        color = text.Length switch
        {
            3 => new Color((bits >> 8 & 15) / 15f, (bits >> 4 & 15) / 15f, (bits & 15) / 15f),
            6 => FromBytes(bits << 8 | 255),
            _ => FromBytes(bits),
        };
        return true;
    }

    public static Color FromHex(string text) =>
        TryParse(text, out var color) ? color : throw new FormatException($"'{text}' is no colour; write RRGGBB or RRGGBBAA");

    public readonly string ToHex() => $"{Byte(r):X2}{Byte(g):X2}{Byte(b):X2}{Byte(a):X2}";

    private static Color FromBytes(uint rgba) =>
        new((rgba >> 24) / 255f, (rgba >> 16 & 255) / 255f, (rgba >> 8 & 255) / 255f, (rgba & 255) / 255f);

    /// <summary>
    /// Clamping keeps the result to two hex digits; 0.5 gives 127.5, which rounds to 128 and is
    /// written 80.
    /// </summary>
    private static int Byte(float part) => (int)MathF.Round(Math.Clamp(part, 0, 1) * 255);

    public static Color operator *(Color a, Color b) => new(a.r * b.r, a.g * b.g, a.b * b.b, a.a * b.a);
    /// <summary>
    /// Alpha shrinks too: white * 0.5 is a half transparent grey.
    /// </summary>
    public static Color operator *(Color a, float s) => new(a.r * s, a.g * s, a.b * s, a.a * s);
    public static Color operator +(Color a, Color b) => new(a.r + b.r, a.g + b.g, a.b + b.b, a.a + b.a);
    public static Color operator -(Color a, Color b) => new(a.r - b.r, a.g - b.g, a.b - b.b, a.a - b.a);
    public static bool operator ==(Color a, Color b) => a.Equals(b);
    public static bool operator !=(Color a, Color b) => !a.Equals(b);

    /// <summary>
    /// Compares exactly, but takes NaN as equal to NaN, unlike == on floats.
    /// </summary>
    public readonly bool Equals(Color other) => r.Equals(other.r) && g.Equals(other.g) && b.Equals(other.b) && a.Equals(other.a);
    public override readonly bool Equals(object? obj) => obj is Color other && Equals(other);
    public override readonly int GetHashCode() => HashCode.Combine(r, g, b, a);
    public override readonly string ToString() => string.Create(CultureInfo.InvariantCulture, $"RGBA({r:0.000}, {g:0.000}, {b:0.000}, {a:0.000})");
}

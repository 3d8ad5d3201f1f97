using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What the graphics card gets of each corner. The colour is premultiplied; <see cref="Extra"/> belongs to the material.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex(Vector3 position, Vector2 uv, uint color, Vector4 extra = default)
{
    public Vector3 Position = position;
    public Vector2 Uv = uv;
    public uint Color = color;
    public Vector4 Extra = extra;

    /// <summary>Premultiplies and packs a colour, clamping what is brighter than white.</summary>
    public static uint Pack(Color color)
    {
        var a = Math.Clamp(color.a, 0, 1);
        return Byte(color.r * a) | Byte(color.g * a) << 8 | Byte(color.b * a) << 16 | Byte(a) << 24;
    }

    /// <summary>Tints a packed colour.</summary>
    public static uint Multiply(uint packed, Color tint)
    {
        var bright = tint.a / 255;
        return Byte((packed & 255) * tint.r * bright)
            | Byte((packed >> 8 & 255) * tint.g * bright) << 8
            | Byte((packed >> 16 & 255) * tint.b * bright) << 16
            | Byte((packed >> 24) * bright) << 24;
    }

    private static uint Byte(float part) => (uint)(Math.Clamp(part, 0, 1) * 255 + 0.5f);
}

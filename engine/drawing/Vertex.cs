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
    public static uint Pack(Color color) => Multiply(uint.MaxValue, color);

    /// <summary>Tints a packed colour, clamping what would be brighter than white.</summary>
    public static uint Multiply(uint packed, Color tint)
    {
        var alpha = Math.Clamp(tint.a, 0, 1);
        var opacity = (packed >> 24) * alpha;
        return Byte((packed & 255) * tint.r * alpha, opacity)
            | Byte((packed >> 8 & 255) * tint.g * alpha, opacity) << 8
            | Byte((packed >> 16 & 255) * tint.b * alpha, opacity) << 16
            | Byte(opacity, 255) << 24;
    }

    private static uint Byte(float value, float most) => (uint)(Math.Clamp(value, 0, most) + 0.5f);
}

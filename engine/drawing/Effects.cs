namespace Engine;

/// <summary>What the effects read, from the corners of a shape and from its material.</summary>
public static class Effects
{
    private const float IrisSoftness = 1 / 512f;

    private static readonly string[][] Names =
    [
        [], [], ["_Amount"], ["_AlphaThreshold", "_SubTex"], ["_Edge", "_MaskSize"], ["_Shine"], [], ["_Offset", "_MainTex_ST"],
    ];

    /// <summary>For pictures: the corner's place in the whole shape, from 0, 0 at the lower left to 1, 1, and the shape's size.</summary>
    public static Vector4 Within(Rect whole, float x, float y) => new(
        whole.width == 0 ? 0 : (x - whole.x) / whole.width,
        whole.height == 0 ? 0 : (y - whole.y) / whole.height,
        MathF.Abs(whole.width),
        MathF.Abs(whole.height));

    /// <summary>
    /// For letters: how far the shape reaches beyond the letter's edge and how soft it ends, both from 0 to 1, 1 being as far as the font's
    /// distances reach (an eighth of the letter). A text draws its shadows, then its outlines, then its letters: one quad for
    /// each, in its own colour, all with the same material.
    /// </summary>
    public static Vector4 Lettering(float outline = 0, float softness = 0) => new(outline, softness, 0, 0);

    internal static bool Reads(Effect effect, string name) => Array.IndexOf(Names[(int)effect], name) >= 0;

    internal static Vector4 DefaultOf(string name) => name switch
    {
        "_Amount" => new Vector4(1, 0, 0, 0),
        "_MainTex_ST" => new Vector4(1, 1, 0, 0),
        _ => default,
    };

    /// <summary>The shader that paints an effect; light and moving textures come from the corners alone.</summary>
    internal static Effect ShaderOf(Effect effect) => effect is Effect.Glow or Effect.Scroll ? Effect.Tint : effect;

    /// <summary>The one value that a shader gets beside the corners.</summary>
    internal static Vector4 SettingOf(Material material)
    {
        switch (material.Effect)
        {
            case Effect.Grey:
                return material.GetVector("_Amount");
            case Effect.Wipe:
                return new Vector4(material.GetFloat("_AlphaThreshold"), material.GetTexture("_SubTex").Exists() ? 1 : 0, 0, 0);
            case Effect.Iris when material.IsSet("_Edge"):
                var edge = material.GetVector("_Edge");
                return new Vector4(1 - edge.x, edge.y, 0, 0);
            case Effect.Iris:
                return new Vector4(material.GetFloat("_MaskSize"), IrisSoftness, 0, 0);
            case Effect.Shine:
                return material.GetVector("_Shine");
            default:
                return default;
        }
    }
}

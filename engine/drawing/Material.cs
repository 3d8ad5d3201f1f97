namespace Engine;

/// <summary>How pixels are coloured. Each effect reads its own values from the material or from <see cref="Vertex.Extra"/>.</summary>
public enum Effect
{
    /// <summary>Picture times colour.</summary>
    Tint,

    /// <summary>Distance-field lettering; see <see cref="Effects.Lettering"/> for outlines and shadows.</summary>
    Letters,

    /// <summary>Without colour, as far as "_Amount" says.</summary>
    Grey,

    /// <summary>
    /// Wipes a picture in while "_AlphaThreshold" goes from 1 to 0: "_SubTex" over the drawn one, or without it the drawn one over nothing.
    /// </summary>
    Wipe,

    /// <summary>
    /// A picture with a round hole. "_MaskSize" is its radius, 1 reaching the corners of a square. Where "_Edge" is set, its x is 1 less
    /// that radius, and its y the softness.
    /// </summary>
    Iris,

    /// <summary>A gleam that crosses the picture while "_Shine" goes from 0 to 1.</summary>
    Shine,

    /// <summary>Adds light instead of covering.</summary>
    Glow,

    /// <summary>A repeating texture, scaled and moved by "_MainTex_ST" (scale x, y, offset x, y) and moved by "_Offset".</summary>
    Scroll,
}

/// <summary>Shared between all that draw with it; take a <see cref="Clone"/> to change one alone.</summary>
public sealed class Material(Effect effect) : EngineObject
{
    private static readonly Dictionary<string, Vector4> Shared = [];

    private readonly Dictionary<string, Vector4> values = [];
    private readonly Dictionary<string, Texture?> textures = [];

    public static Material Default { get; } = new(Effect.Tint) { Name = "Default" };

    public static Material Letters { get; } = new(Effect.Letters) { Name = "Letters" };

    public Effect Effect { get; set; } = effect;

    /// <summary>Also "_Color". Multiplies what is drawn; what gets brighter than white clamps.</summary>
    public Color Color { get; set; } = Color.white;

    /// <summary>Also "_MainTex": what meshes and lines are drawn with.</summary>
    public Texture? Texture { get; set; }

    /// <summary>What sprite renderers show that have no picture of their own.</summary>
    public Sprite? Picture { get; set; }

    /// <summary>Moves everything drawn with this material before or behind its neighbours of the same sorting order.</summary>
    public int RenderQueue { get; set; }

    /// <summary>Names of variants that are switched on, for those who ask; the effect alone decides the look.</summary>
    public List<string> Keywords { get; } = [];

    /// <summary>Whether the effect reads a value of that name, or somebody has set one.</summary>
    public bool Has(string name) =>
        name is "_Color" or "_MainTex" || values.ContainsKey(name) || textures.ContainsKey(name) || Effects.Reads(Effect, name);

    public float GetFloat(string name) => GetVector(name).x;

    public void SetFloat(string name, float value) => SetVector(name, new Vector4(value, 0, 0, 0));

    public Vector4 GetVector(string name) =>
        name == "_Color" ? new Vector4(Color.r, Color.g, Color.b, Color.a)
        : values.TryGetValue(name, out var value) ? value
        : Shared.TryGetValue(name, out value) ? value
        : Effects.DefaultOf(name);

    /// <summary>For all materials that don't set it themselves.</summary>
    public static void SetForAll(string name, Vector4 value) => Shared[name] = value;

    public void SetVector(string name, Vector4 value)
    {
        if (name == "_Color")
            Color = new Color(value.x, value.y, value.z, value.w);
        else
            values[name] = value;
    }

    public Texture? GetTexture(string name) => name == "_MainTex" ? Texture : textures.GetValueOrDefault(name);

    public void SetTexture(string name, Texture? texture)
    {
        if (name == "_MainTex")
            Texture = texture;
        else
            textures[name] = texture;
    }

    public Material Clone()
    {
        var copy = new Material(Effect) { Name = Name, Color = Color, Texture = Texture, Picture = Picture, RenderQueue = RenderQueue };
        copy.Keywords.AddRange(Keywords);
        foreach (var (name, value) in values)
            copy.values.Add(name, value);
        foreach (var (name, texture) in textures)
            copy.textures.Add(name, texture);
        return copy;
    }

    internal bool IsSet(string name) => values.ContainsKey(name);
}

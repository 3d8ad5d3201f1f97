namespace Engine;

/// <summary>How pixels are coloured. Each effect reads its own values from the material or from <see cref="Vertex.Extra"/>.</summary>
public enum Effect
{
    /// <summary>Picture times colour.</summary>
    Tint,

    /// <summary>Distance-field lettering with outline and shadow.</summary>
    Letters,

    /// <summary>Without colour, as "_Amount" says.</summary>
    Grey,

    /// <summary>Shows where the grey of "_SubTex" is below "_AlphaThreshold".</summary>
    Wipe,

    /// <summary>A colour with a round hole of radius "_MaskSize" and a soft "_Edge".</summary>
    Iris,

    /// <summary>A gleam that moves across the picture by "_Shine".</summary>
    Shine,

    /// <summary>Adds light instead of covering.</summary>
    Glow,

    /// <summary>A picture that repeats and moves by "_Offset".</summary>
    Scroll,
}

/// <summary>Shared between all that draw with it; take a <see cref="Clone"/> to change one alone.</summary>
public sealed class Material(Effect effect) : EngineObject
{
    private readonly Dictionary<string, Vector4> values = [];
    private readonly Dictionary<string, Texture?> textures = [];

    public static Material Default { get; } = new(Effect.Tint) { Name = "Default" };

    public static Material Letters { get; } = new(Effect.Letters) { Name = "Letters" };

    public Effect Effect { get; set; } = effect;

    public Color Color
    {
        get => values.TryGetValue("_Color", out var v) ? new Color(v.x, v.y, v.z, v.w) : Color.white;
        set => values["_Color"] = new Vector4(value.r, value.g, value.b, value.a);
    }

    /// <summary>Moves everything drawn with this material before or behind its neighbours of the same sorting order.</summary>
    public int RenderQueue { get; set; }

    public bool Has(string name) => values.ContainsKey(name) || textures.ContainsKey(name);

    public float GetFloat(string name) => values.GetValueOrDefault(name).x;

    public void SetFloat(string name, float value) => values[name] = new Vector4(value, 0, 0, 0);

    public Vector4 GetVector(string name) => values.GetValueOrDefault(name);

    public void SetVector(string name, Vector4 value) => values[name] = value;

    public Texture? GetTexture(string name) => textures.GetValueOrDefault(name);

    public void SetTexture(string name, Texture? texture) => textures[name] = texture;

    public Material Clone()
    {
        var copy = new Material(Effect) { Name = Name, RenderQueue = RenderQueue };
        foreach (var (name, value) in values)
            copy.values.Add(name, value);
        foreach (var (name, texture) in textures)
            copy.textures.Add(name, texture);
        return copy;
    }
}

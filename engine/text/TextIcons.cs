namespace Engine;

/// <summary>Pictures that texts name, as [[name]] or as a sprite tag.</summary>
public static class TextIcons
{
    /// <summary>Gives the picture of a name, or nothing; set by the program.</summary>
    public static Func<string, Sprite?> Source { get; set; } = static _ => null;
}

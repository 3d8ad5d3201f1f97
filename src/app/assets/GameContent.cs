/// <summary>Opens the packaged content the same way for the game, the studio and the tests.</summary>
public static class GameContent
{
    /// <summary>
    /// Its length also cuts the prefix off: after 8 characters, letters/FFE97A leaves FFE97A.
    /// </summary>
    private const string Lettering = "letters/";
    private const string Colourless = "grey";

    /// <summary>
    /// Each Provide call tells Resources how to make one type of asset from its name, with null for
    /// a name that it does not have. They must come before the first load of their type.
    /// </summary>
    public static void Open()
    {
        TypeNames.Include(typeof(GameContent).Assembly);
        GameLayers.Name();
        SceneManager.BuildScenes = ["BlackScreen", "PreOpening"];
        Pictures.Open(Path.Combine(Resources.BuiltFolder, "pictures"));
        // The file is looked for first, so that an unknown name gives null and does not reach
        // FontData.Load.
        Resources.Provide(static name => FontFile(name) is var file && File.Exists(file) ? new Font(FontData.Load(file)) { Name = name } : null);
        Resources.Provide(static name => Resources.HasFile($"sounds/{name}.ogg") ? AudioClip.Load(name) : null);
        // The lettering prefix and the grey name are tested before pictures, so a picture named
        // grey cannot be had as a tinted material.
        Resources.Provide(MaterialOf);
        Resources.Provide(static name => new Anim2dFigure(AnimatorStates.Load(name)));
        Resources.Provide(static name => name == "Text" ? TextFiles.Load() : null);
        // Needs the font provider registered above.
        Font.Default = Resources.Load<Font>("display");
        // The icon chart goes first; a sprite of the same name is used only when the chart has
        // none.
        TextIcons.Source = static name => IconChart.Picture(name) ?? Resources.Find<Sprite>(name);
    }

    /// <summary>A picture is a material, <c>grey</c> takes the colour away, and <c>letters/FFE97A</c> is lettering in that colour.</summary>
    private static Material? MaterialOf(string name) =>
        name.StartsWith(Lettering, StringComparison.Ordinal) ? new Material(Effect.Letters) { Name = name, Color = Color.FromHex(name[Lettering.Length..]) }
        : name == Colourless ? new Material(Effect.Grey) { Name = name }
        : Resources.Find<Sprite>(name) is { } picture ? new Material(Effect.Tint) { Name = name, Picture = picture }
        : null;

    private static string FontFile(string name) => Path.Combine(Resources.BuiltFolder, "fonts", name + FontData.Ending);
}

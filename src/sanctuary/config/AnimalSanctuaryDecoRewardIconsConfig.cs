/// <summary>
/// Supplies the sprites and materials with which decoration rewards are drawn. Backgrounds and
/// habitat icons are lists of id and sprite searched by text, while the remaining values are
/// returned directly. A lookup that finds no entry gives null, so callers have to be ready for a
/// missing sprite.
/// </summary>
public interface IAnimalSanctuaryDecoRewardIconsConfig
{
    Sprite? HabitatXpIcon { get; }

    Sprite? GetDecoBackgroundSpriteByRarity(AnimalSanctuaryDecoModel.Rarity rarity, bool getCircleBackground);

    Sprite? GetHabitatIconSpriteByHabitatType(string? habitatType);

    Material? DecoIconEmptyMaterial { get; }

    Material? DecoIconDimmedMaterial { get; }
}

/// <summary>How decorations look where they are rewards.</summary>
[Serializable]
public class AnimalSanctuaryDecoRewardIconsConfig : IAnimalSanctuaryDecoRewardIconsConfig
{
    public Material? decoIconEmptyMaterial;
    public Material? decoIconDimmedMaterial;

    /// <summary>By rarity.</summary>
    public SpriteConfig[] squareDecoCellBackgrounds = [];

    /// <inheritdoc cref="squareDecoCellBackgrounds"/>
    public SpriteConfig[] circleDecoCellBackgrounds = [];
    public Sprite? habitatXpIcon;

    /// <summary>By type.</summary>
    public SpriteConfig[] habitatIcons = [];

    public Sprite? HabitatXpIcon => habitatXpIcon;

    public Material? DecoIconEmptyMaterial => decoIconEmptyMaterial;

    public Material? DecoIconDimmedMaterial => decoIconDimmedMaterial;

    /// <summary>
    /// The name of the enum member is the key, so renaming a rarity breaks the lookup until the Ids
    /// in both background lists are changed too.
    /// </summary>
    public Sprite? GetDecoBackgroundSpriteByRarity(AnimalSanctuaryDecoModel.Rarity rarity, bool getCircleBackground) =>
        Find(getCircleBackground ? circleDecoCellBackgrounds : squareDecoCellBackgrounds, rarity.ToString());

    public Sprite? GetHabitatIconSpriteByHabitatType(string? habitatType) => Find(habitatIcons, habitatType);

    /// <summary>
    /// Compares exactly, including case, and takes the first match. An entry without a sprite gives
    /// null just as a missing entry does.
    /// </summary>
    private static Sprite? Find(SpriteConfig[] sprites, string? id) => Array.Find(sprites, one => one.Id == id)?.Sprite;

    [Serializable]
    public class SpriteConfig
    {
        /// <summary>
        /// Holds a rarity name in the background lists and a habitat type in the icon list.
        /// </summary>
        public string Id = "";
        public Sprite? Sprite;
    }
}

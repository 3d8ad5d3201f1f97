using System.Globalization;
using Gender = AnimalSanctuaryAnimalModel.AnimalGender;

/// <summary>An old friend.</summary>
public class AnimalSanctuaryReleasedAnimalsListItemView : Component
{
    public Label? nameText;
    public Label? rarityText;
    public Label? dateText;
    public Image? genderImage;
    public Image? rarityImage;
    public Image? pandaImage;
    public Sprite? maleIconSprite;
    public Sprite? femaleIconSprite;

    /// <summary>By rarity.</summary>
    public Sprite[] raritySprites = [];

    /// <summary>Three for him and three for her, by rarity, as of the other animals.</summary>
    public Sprite[] pandaRaritySprites = [];
    public Sprite[] lionRaritySprites = [];
    public Sprite[] sealRaritySprites = [];

    public void SetData(IAnimalSanctuaryAnimalModel animal)
    {
        var (isMale, rarity) = (animal.Gender == Gender.male, (int)animal.AnimalRarity);
        nameText.OrNull()?.Text = animal.AnimalName;
        rarityText.OrNull()?.Text = Text.Inst.ConvertToTitleCase(Text.Inst.TranslateIfContains($"as_habitatinfo_rarity_{animal.AnimalRarity}"));
        dateText.OrNull()?.Text = DateTime.SpecifyKind(animal.ReleasedDate, DateTimeKind.Utc).ToLocalTime().ToString("M/d/yyyy", CultureInfo.InvariantCulture);
        genderImage.OrNull()?.Sprite = isMale ? maleIconSprite : femaleIconSprite;
        rarityImage.OrNull()?.Sprite = raritySprites[rarity];
        var faces = animal.HabitatType switch { "lion" => lionRaritySprites, "seal" => sealRaritySprites, _ => pandaRaritySprites };
        pandaImage.OrNull()?.Sprite = faces[isMale ? rarity : rarity + 3];
    }
}

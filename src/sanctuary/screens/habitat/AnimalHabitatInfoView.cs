/*
 * Holds the labels, slider and lists of the habitat info panel and writes into them what its
 * controller works out. Init passes the habitat's id to the controller, which calls back through
 * IAnimalHabitatInfoView with finished texts. The lines for the rarities are already in place and
 * are found by their rarity, whereas the rewards of the next level are copied from a template.
 * Most setters pass over a reference that isn't there, so a panel may do without some of its
 * parts.
 */
using AdultRarity = AnimalSanctuaryAnimalModel.AdultRarity;

public interface IAnimalHabitatInfoView
{
    void Init(string habitatId);

    void SetHabitatName(string name);

    void SetHabitatLevel(string level);

    void SetHabitatCurrentLevel(string level);

    void SetHabitatNextLevel(string level);

    void SetLevelProgress(float progress);

    void SetNextLevelInfo(string desc);

    void CreateNextLevelRewardListItem(string desc, Sprite sprite);

    void SetRarityXPInfo(AdultRarity rarity, string xp, Sprite? rewardSprite);

    void SetXpInfo(string desc);
}

/// <summary>What the next level of a habitat brings, and how to get there.</summary>
public class AnimalHabitatInfoView : Component, IAnimalHabitatInfoView
{
    public Label? habitatName;
    public Label? habitatLevel;
    public Label? currentLevel;
    public Label? nextLevel;
    /// <summary>
    /// Takes the announcement of the next level from SetNextLevelInfo and is empty at the top
    /// level; the XP numbers go to xpDesc.
    /// </summary>
    public Label? levelProgressDesc;
    public Label? xpDesc;
    public Slider? levelProgressSlider;
    public Transform? rewardListContainer;
    public AnimalHabitatInfoRewardListItemView? rewardTemplate;
    public AnimalHabitatInfoRarityXpListItemView[] rarityXpListItems = [];

    /// <summary>
    /// Made on first use with this view as its argument, then kept, so later calls of Init reach
    /// the same controller.
    /// </summary>
    private AnimalHabitatInfoController Controller => field ??= Services.Make<AnimalHabitatInfoController>(this);

    public void Init(string habitatId) => Controller.Init(habitatId);

    public void SetHabitatName(string name) => habitatName.OrNull()?.Text = name;

    public void SetHabitatLevel(string level) => habitatLevel.OrNull()?.Text = level;

    public void SetHabitatCurrentLevel(string level) => currentLevel.OrNull()?.Text = level;

    public void SetHabitatNextLevel(string level) => nextLevel.OrNull()?.Text = level;

    /// <summary>
    /// Passed on as it comes from the manager, without scaling or clamping.
    /// </summary>
    public void SetLevelProgress(float progress) => levelProgressSlider.OrNull()?.Value = progress;

    public void SetNextLevelInfo(string desc) => levelProgressDesc.OrNull()?.Text = desc;

    /// <summary>
    /// Adds one more line to the container with each call. Unlike the labels, the template has to
    /// be assigned.
    /// </summary>
    public void CreateNextLevelRewardListItem(string desc, Sprite sprite)
    {
        // The copy is created under the container, so the position and scale set next are relative
        // to it.
        var item = Instantiate(rewardTemplate!, rewardListContainer);
        (item.Transform.LocalPosition, item.Transform.LocalScale) = (Vector3.zero, Vector3.one);
        item.Init(desc, sprite);
    }

    public void SetRarityXPInfo(AdultRarity rarity, string xp, Sprite? rewardSprite)
    {
        // Several lines of the same rarity are all filled, and a rarity without a line is passed
        // over.
        foreach (var line in rarityXpListItems.Where(line => line.GetRarity() == rarity))
        {
            line.Init(xp);
            line.SetReward(rewardSprite);
        }
    }

    public void SetXpInfo(string desc) => xpDesc.OrNull()?.Text = desc;
}

/// <summary>What an animal of one rarity brings when it is set free.</summary>
public class AnimalHabitatInfoRarityXpListItemView : Component
{
    public Label? pointsText;

    [OptionalReference]
    public Image? itemImage;
    public Image? rewardImage;
    /// <summary>
    /// Decides which values the line gets, so it has to be set before the panel is filled.
    /// </summary>
    public AdultRarity rarity;

    public void Init(string xp) => SetPointsText(xp);

    /// <summary>
    /// The word comes from the texts, with "Points" as the fallback; "25" then becomes "25 Points".
    /// </summary>
    public void SetPointsText(string xp) => pointsText.OrNull()?.Text = $"{xp} {Text.Inst.TranslateWithFallback("as_points", "Points")}";

    public void SetReward(Sprite? sprite)
    {
        // Without a sprite the present picture stays; it is neither emptied nor hidden.
        if (sprite.Exists())
            rewardImage.OrNull()?.Sprite = sprite;
    }

    public AdultRarity GetRarity() => rarity;
}

/// <summary>One thing that the next level brings.</summary>
public class AnimalHabitatInfoRewardListItemView : Component
{
    public Label? itemText;
    public Image? itemImage;

    /// <summary>
    /// The text arrives ready-made, sign and line break included, as in "+2 \n" for two more
    /// animals.
    /// </summary>
    public void Init(string desc, Sprite rewardSprite)
    {
        SetItemText(desc);
        SetRewardImage(rewardSprite);
    }

    public void SetItemText(string desc) => itemText.OrNull()?.Text = desc;

    public void SetRewardImage(Sprite rewardSprite) => itemImage.OrNull()?.Sprite = rewardSprite;
}

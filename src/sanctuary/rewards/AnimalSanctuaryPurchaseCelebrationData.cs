/// <summary>What a celebration in the sanctuary shows.</summary>
public class AnimalSanctuaryPurchaseCelebrationData
{
    public string titleText = "";
    public string habitatType = "";
    public string decoId = "";
    public string? productId;
    public string slotId = "";
    /// <summary>
    /// Above zero, the view flies the points into the meter and needs the levels and progress
    /// below; at zero it skips the meter.
    /// </summary>
    public int decoXp;
    public float xpBefore;
    public float xpAfter;
    public int levelBefore;
    public int levelAfter;
    public Sprite? rewardSprite;
    public Material? rewardMat;
    public Sprite? habitatTypeSprite;
    public AnimalSanctuaryDecoModel.Rarity rarity;
    public List<RewardItem> rewards = [];
    /// <summary>
    /// Also called when the view can't be loaded.
    /// </summary>
    public Action? onStartHide;
    public bool hideRewardName;
}

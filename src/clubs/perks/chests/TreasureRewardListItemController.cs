/// <summary>A perk with its chest. A touch tells what the chest holds.</summary>
public class TreasureRewardListItemController : Component
{
    public PerkStoneView? stone;
    public Image? chestTypeImg;

    /// <summary>Lies over the chest until its perk is full.</summary>
    public GameObject? inactiveBadge;
    public GameObject? treasureRewardOpenPrefab;
    public Color waitingColor = Color.white;

    private PerkModel? perk;

    public void Initialize(ClubPerksModel perks, PerkModel perk)
    {
        this.perk = perk;
        stone!.Show(perks, perk, null, false);
        inactiveBadge!.SetActive(!perk.IsComplete);
        if (TreasureRewardsOpenManager.ChestOf(perk) is not { } chest)
            return;
        chestTypeImg!.Sprite = GiftBoxRewardData.Inst.OrNull()?.GetGiftboxImage(chest.giftboxType);
        chestTypeImg.Color = perk.IsComplete ? Color.white : waitingColor;
    }

    /// <summary>Wired to the item.</summary>
    public void OnClickListItem()
    {
        var dialog = Instantiate(treasureRewardOpenPrefab!).GetComponent<TreasureRewardsOpenManager>()!;
        dialog.Perk = perk;
        dialog.Show();
    }
}

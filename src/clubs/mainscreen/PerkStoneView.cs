/// <summary>A perk as a stone: golden when it is full, warm while the club works on it, and grey before that or when the volcano has put it out.</summary>
public class PerkStoneView : Component
{
    private const float FadedSign = 0.55f;

    public Image? stone;
    public Image? perkStoneImg;
    public GameObject? tick;
    public Sprite? doneSprite;
    public Sprite? nowSprite;
    public Sprite? laterSprite;

    public void Show(ClubPerksModel? perks, PerkModel? perk, string? nextPerkId, bool isErupted)
    {
        GameObject.SetActive(perk != null);
        if (perks == null || perk == null)
            return;
        var isLit = !isErupted && (perk.IsComplete || perk.perkId == nextPerkId);
        stone!.Sprite = !isLit ? laterSprite : perk.IsComplete ? doneSprite : nowSprite;
        perkStoneImg!.Sprite = PerkNumeralData.Inst?.FindSprite(perks, perk);
        perkStoneImg.Color = perkStoneImg.Color with { a = isLit ? 1 : FadedSign };
        tick!.SetActive(perk.IsComplete);
    }
}

/// <summary>A perk in the list: what it gives every member, how full it is, and who helps it.</summary>
public class ClubPerkListItem : Component
{
    public PerkStoneView? stone;
    public Label? descriptionText;
    public Label? difficultyTextUI;

    /// <summary>Tells more about the benefit, where there is more to tell.</summary>
    public InfoBubbleUICaller? helpBubble;

    /// <summary>The guide lights it by its name.</summary>
    public GameObject? highlightRectGo;
    public PerkMeterUIController? perkMeterUIController;
    public InfoChestBubbleUICaller? chestInfoBubble;
    public GameObject? helpGO;
    public GameObject? helpButtonGO;
    public GameObject? helpingGO;
    public GameObject? helpingNumGO;
    public Label? helpingNumTextUI;

    public GameObject? orderGO;
    public BetterButton? movePerkUpButton;
    public BetterButton? movePerkDownButton;
    public GameObject? perkHighlightGO;

    private PerkModel? perk;

    /// <summary>Wired to the button.</summary>
    public void HelpButtonClicked() => ClubPerkIslandUIController.Inst?.OnHelpPerkButtonClicked(perk!.perkId);

    /// <summary>Wired to the chest at the end of its bar.</summary>
    public void OnChestClicked() => chestInfoBubble!.SetGiftBoxAndShowBubble(perk?.GetCfg()?.giftboxId ?? "");

    /// <summary>Wired to the arrows.</summary>
    public void MovePerkUpButtonClicked() => ClubPerkIslandUIController.Inst?.MovePerk(perk!, true);

    public void MovePerkDownButtonClicked() => ClubPerkIslandUIController.Inst?.MovePerk(perk!, false);

    public void ShowReorderPerksUI(bool isReordering, bool isFirstPerk, bool isLastPerk, bool isHighlightedPerk)
    {
        orderGO!.SetActive(isReordering);
        perkHighlightGO!.SetActive(isReordering && isHighlightedPerk);
        (movePerkUpButton!.Interactable, movePerkDownButton!.Interactable) = (!isFirstPerk, !isLastPerk);
        if (isReordering)
            helpGO!.SetActive(false);
    }

    public void Setup(ClubPerksModel perks, PerkModel perk, int helpNum, bool helping, bool volcanoErupted, bool needAnimation)
    {
        this.perk = perk;
        if (perk.GetCfg() is not { } definition)
        {
            HOKU.Error("Can't find the corresponding perk:", HOKU.Topic.PERKS, $"perkId = {perk.perkId}");
            return;
        }
        highlightRectGo!.Name = $"highlight_PerkListItemtItem_{perks.GetNumeralDataForPerkId(perk.perkId) + 1}";
        stone!.Show(perks, perk, helping ? perk.perkId : null, volcanoErupted);
        var benefits = definition.benefitIds.Select(static id => BenefitsDBCfg.Inst?.GetBenefitCfgById(id)).OfType<BenefitCfg>().ToList();
        descriptionText!.Text = string.Join('\n', benefits.Select(static benefit => benefit.GetDescription()));
        helpBubble!.bubbleText = benefits.Find(static benefit => benefit.infoBubbleKey.Length > 0)?.infoBubbleKey ?? "";
        helpBubble.GameObject.SetActive(helpBubble.bubbleText.Length > 0);
        difficultyTextUI!.Text = Text.Inst.TranslateIfContains(volcanoErupted ? "Inactive" : perk.IsComplete ? "perk_full" : $"perk_difficulty_{Math.Clamp(definition.difficulty, 1, 5)}");
        helpingNumTextUI!.Text = $"{helpNum}";
        helpingNumGO!.SetActive(helpNum > 0);
        helpGO!.SetActive(!perk.IsComplete);
        helpButtonGO!.SetActive(!volcanoErupted && !helping);
        helpingGO!.SetActive(!volcanoErupted && helping);
        perkMeterUIController!.Setup(perk.ProgressInPercentage, volcanoErupted, definition, needAnimation);
    }
}

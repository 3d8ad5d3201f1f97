/// <summary>
/// Separates the cell's controller from the engine objects it draws with. The calls are mostly
/// plain orders, and the controller reads back only Icon and gameObject, to see whether an icon is
/// needed and the cell still exists. Order matters for the button: ShowButton and HideButton also
/// set whether it can be pressed, so SetPriceButtonInteractable has to follow them. OnViewDestroyed
/// is the controller's sign to let go.
/// </summary>
public interface IAnimalSanctuaryDecoSelectionCellView
{
    event Action? OnViewDestroyed;

    GameObject gameObject { get; }

    void SetVisibility(bool isVisible);

    void SetRarityName(string text);

    void SetDecoName(string text);

    void SetPlacedText(string text);

    void CreateIcon(AnimalSanctuaryDecoIconView iconTemplate, IAnimalSanctuaryDecoModel model);

    void SetComingSoonIcon();

    IAnimalSanctuaryDecoIconView? Icon { get; set; }

    void DestroyIcon();

    void SetBackgroundImage(AnimalSanctuaryDecoModel.Rarity rarity, AnimalSanctuaryDecoModel.DecoState state, bool selected);

    void SetBottomColor(AnimalSanctuaryDecoModel.Rarity rarity, AnimalSanctuaryDecoModel.DecoState state);

    void SetDecoPrice(string text);

    void SetBadgeActive(bool isActive);

    void EnableSelectText();

    void DisableSelectText();

    void EnablePawsIcon();

    void DisablePawsIcon();

    void EnablePriceText();

    void DisablePriceText();

    void SetPriceButtonInteractable(bool isInteractable);

    void SetPriceButtonSpriteDisabled();

    void SetPriceButtonSpriteEnabled();

    void ShowButton();

    void HideButton();

    void ToggleEventInfoBubbleVisibility(bool isVisible);

    void ToggleHabitatXpBadge(bool isVisible);

    void SetHabitatXpText(string text);

    void CreateHighlightObj();

    void DestroyHighlightObj();

    IAnimalSanctuaryDecoModel? DecoModel { get; }
}

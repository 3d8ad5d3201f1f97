/*
 * Holds the labels, images and buttons of one decoration cell and carries out the simple orders
 * that its controller gives. OnCreated makes the controller, so it has to run before SetData,
 * which passes the model on together with the event view's controller. From there the controller
 * calls back into the setters here, and button presses go the other way. On destruction
 * OnViewDestroyed tells the controller to let go. The two small views at the end choose the plate
 * and the bar colour from state and rarity.
 */
using static AnimalSanctuaryDecoModel;

/// <inheritdoc cref="IAnimalSanctuaryDecoSelectionCellView"/>
public class AnimalSanctuaryDecoSelectionCellView : Component, IAnimalSanctuaryDecoSelectionCellView
{
    public GameObject root = null!;
    public Transform iconRoot = null!;
    public Label decoNameText = null!;
    public Label placedText = null!;
    public Label decoRarityText = null!;
    public AnimalSanctuaryDecoBgView bgView = null!;
    public AnimalSanctuaryDecoBottomBarView bottomView = null!;
    public AnimalSanctuaryDecoEventView eventView = null!;
    public BetterButton selectBtn = null!;
    public Image buttonImage = null!;
    public Sprite? greenSprite;
    public Sprite? silverSprite;
    public Image pawsPriceIconImage = null!;
    public Label buttonPriceText = null!;
    public Label buttonSelectText = null!;
    public GameObject badgeObj = null!;
    public GameObject? habitatXpObj;
    public Label? xpText;

    /// <summary>
    /// Used for the icon of a decoration that is coming soon. It is handed on as it is, even when
    /// null.
    /// </summary>
    [OptionalReference]
    public Material? comingSoonDecoMaterial;
    public Transform? ftueFingerLocator;

    [OptionalReference]
    public FtueFingerTapManager? ftueFingerTemplate;
    public GameObject? animalSanctuaryDecoEventInfoBubbleObj;

    /// <summary>
    /// Both are set by CreateHighlightObj and cleared by DestroyHighlightObj. There is room for one
    /// pair only, so remove the old pair before making a new one.
    /// </summary>
    private GameObject? _highlightObj;
    private FtueFingerTapManager? _ftueFinger;
    private AnimalSanctuaryDecoSelectionCellController _controller = null!;

    public event Action? OnViewDestroyed;

    public GameObject gameObject => GameObject;

    /// <summary>
    /// Null means that there is room for a new icon: the controller creates one only then, and
    /// DestroyIcon brings the cell back to that state.
    /// </summary>
    public IAnimalSanctuaryDecoIconView? Icon { get; set; }

    public IAnimalSanctuaryDecoModel? DecoModel { get; private set; }

    /// <summary>
    /// The model is null for cells beyond the end of the list, as in the last row; the controller
    /// then hides the cell.
    /// </summary>
    public void SetData(int dataIndex, IAnimalSanctuaryDecoModel? model, IAnimalSanctuaryDecoSelectionController decoSelection,
        IAnimalHabitatDecoSlotView slotView)
    {
        DecoModel = model;
        _controller.Init(model, decoSelection, slotView, eventView.Controller);
    }

    /// <summary>Wired to its button.</summary>
    public void OnClickDecoButton() => _controller.OnClickDecoButton();

    /// <inheritdoc cref="OnClickDecoButton"/>
    public void OnDecoEventInfoButtonClicked() => _controller.OnClickDecoEventInfoButton();

    public void SetVisibility(bool isVisible) => root.SetActive(isVisible);

    public void SetRarityName(string text) => decoRarityText.Text = text;

    public void SetDecoName(string text) => decoNameText.Text = text;

    public void SetPlacedText(string text) => placedText.Text = text;

    /// <summary>
    /// Position and scale are set anew because the copy may bring the template's own values along.
    /// The model is put on the icon so that the controller can later compare its DecoId and keep
    /// the icon.
    /// </summary>
    public void CreateIcon(AnimalSanctuaryDecoIconView iconTemplate, IAnimalSanctuaryDecoModel model)
    {
        var icon = Instantiate(iconTemplate, iconRoot);
        (icon.Transform.LocalPosition, icon.Transform.LocalScale) = (Vector3.zero, Vector3.one);
        icon.Model = model;
        Icon = icon;
    }

    public void SetComingSoonIcon() => Icon?.SetDecoIconMaterial(comingSoonDecoMaterial);

    public void DestroyIcon()
    {
        // The icon's object may have been destroyed already, so that is checked first. Icon is
        // cleared in both cases, or the controller would take the place as filled.
        if (Icon != null && Icon.gameObject.Exists())
            Destroy(Icon.gameObject);
        Icon = null;
    }

    public void SetBackgroundImage(Rarity rarity, DecoState state, bool selected) => bgView.SetBackgroundImage(rarity, state, selected);

    public void SetBottomColor(Rarity rarity, DecoState state) => bottomView.SetBottomColor(rarity, state);

    public void SetDecoPrice(string text) => buttonPriceText.Text = text;

    public void SetBadgeActive(bool isActive) => badgeObj.SetActive(isActive);

    public void EnableSelectText() => buttonSelectText.GameObject.SetActive(true);

    public void DisableSelectText() => buttonSelectText.GameObject.SetActive(false);

    public void EnablePawsIcon() => pawsPriceIconImage.GameObject.SetActive(true);

    public void DisablePawsIcon() => pawsPriceIconImage.GameObject.SetActive(false);

    public void EnablePriceText() => buttonPriceText.GameObject.SetActive(true);

    /// <summary>
    /// Hides the paws icon too, while EnablePriceText leaves it alone. A store price therefore
    /// appears without paws, and a price in paws needs EnablePawsIcon as well.
    /// </summary>
    public void DisablePriceText()
    {
        buttonPriceText.GameObject.SetActive(false);
        DisablePawsIcon();
    }

    /// <summary>
    /// Changes only whether the button can be pressed, not whether its image is seen. Call it after
    /// ShowButton or HideButton, which set both.
    /// </summary>
    public void SetPriceButtonInteractable(bool isInteractable) => selectBtn.Interactable = isInteractable;

    public void SetPriceButtonSpriteDisabled() => buttonImage.Sprite = silverSprite;

    public void SetPriceButtonSpriteEnabled() => buttonImage.Sprite = greenSprite;

    public void ShowButton() => SwitchButton(true);

    public void HideButton() => SwitchButton(false);

    public void ToggleEventInfoBubbleVisibility(bool isVisible) => animalSanctuaryDecoEventInfoBubbleObj.OrNull()?.SetActive(isVisible);

    public void ToggleHabitatXpBadge(bool isVisible) => habitatXpObj.OrNull()?.SetActive(isVisible);

    public void SetHabitatXpText(string text) => xpText.OrNull()?.Text = text;

    /// <summary>
    /// Renames the button while the mark is there, and DestroyHighlightObj gives it the usual name
    /// back. The finger stays null when there is no template for it.
    /// </summary>
    public void CreateHighlightObj()
    {
        selectBtn.GameObject.Name = "highlight_deco_icon_button";
        _highlightObj = GuideMark.Create("highlight_deco_icon", Transform);
        _ftueFinger = GuideMark.Point(ftueFingerTemplate, ftueFingerLocator, "ftue_finger_deco_icon");
    }

    public void DestroyHighlightObj()
    {
        // The button may be gone already when the cell is being torn down, but the mark and finger
        // are removed all the same.
        if (selectBtn.Exists())
            selectBtn.GameObject.Name = "deco_icon_button";
        GuideMark.Remove(ref _highlightObj, ref _ftueFinger);
    }

    protected override void OnCreated() => _controller = Services.Make<AnimalSanctuaryDecoSelectionCellController>(this);

    protected override void OnDestroyed()
    {
        // Comes before DestroyIcon, so the controller has stopped its sequences and subscriptions
        // by then. Its handler unsubscribes itself during this call, which is allowed, as a
        // delegate's list of handlers doesn't change while it is invoked.
        OnViewDestroyed?.Invoke();
        DestroyIcon();
    }

    private void SwitchButton(bool on)
    {
        selectBtn.Interactable = on;
        buttonImage.GameObject.SetActive(on);
    }
}

/// <summary>The plate behind a decoration. What can't be had is grey.</summary>
public class AnimalSanctuaryDecoBgView : Component
{
    public Image? backgroundImage;
    public Sprite? commonRaritySprite;
    public Sprite? commonRaritySelectedSprite;
    public Sprite? uncommonRaritySprite;
    public Sprite? uncommonRaritySelectedSprite;
    public Sprite? rareRaritySprite;
    public Sprite? rareRaritySelectedSprite;
    public Sprite? lockedSprite;

    /// <summary>
    /// The locked states are tried first and outweigh rarity: a rare decoration that is coming soon
    /// gets lockedSprite, while a rare one in preview gets a rare sprite, selected or not. An
    /// unlisted rarity keeps the present sprite. The right side isn't evaluated when the image is
    /// missing, so the last case can't meet null.
    /// </summary>
    public void SetBackgroundImage(Rarity rarity, DecoState state, bool selected) => backgroundImage.OrNull()?.Sprite = (state, rarity) switch
    {
        (DecoState.unavailable or DecoState.comingSoon, _) => lockedSprite,
        (_, Rarity.common) => selected ? commonRaritySelectedSprite : commonRaritySprite,
        (_, Rarity.uncommon) => selected ? uncommonRaritySelectedSprite : uncommonRaritySprite,
        (_, Rarity.rare) => selected ? rareRaritySelectedSprite : rareRaritySprite,
        _ => backgroundImage!.Sprite,
    };
}

/// <summary>The bar below it. It is grey for what can be seen, but not be had yet.</summary>
public class AnimalSanctuaryDecoBottomBarView : Component
{
    public Image? backgroundImage;
    public Color commonRarityColor;
    public Color uncommonRarityColor;
    public Color rareRarityColor;
    public Color lockedColor;

    /// <summary>
    /// State comes before rarity here too: a common decoration in preview gets lockedColor. The
    /// cell controller passes available for what is owned, so that keeps the colour of its rarity.
    /// </summary>
    public void SetBottomColor(Rarity rarity, DecoState state) => backgroundImage.OrNull()?.Color = (state, rarity) switch
    {
        (DecoState.unavailable or DecoState.preview or DecoState.eventReward, _) => lockedColor,
        (_, Rarity.common) => commonRarityColor,
        (_, Rarity.uncommon) => uncommonRarityColor,
        (_, Rarity.rare) => rareRarityColor,
        _ => backgroundImage!.Color,
    };
}

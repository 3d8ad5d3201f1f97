/// <summary>Gives a button template its colour, its caption and what a click does.</summary>
public class BetterButtonView : Component
{
    public Label? buttonText;

    /// <summary>Its least width is that of the button.</summary>
    public LayoutElement? layoutElement;

    [OptionalReference]
    public HorizontalLayoutGroup? horzLayoutGroup;
    public LocalizeTextMeshProText? localize;
    public Image? buttonImage;
    public Sprite? greenSprite;
    public Sprite? goldSprite;
    public Sprite? blueSprite;
    public Sprite? silverSprite;

    /// <summary>Its place among the buttons of its owner, for reports.</summary>
    public int buttonNumber;

    [NotStored]
    public BetterButtonConfig? config;

    public void Setup(int buttonNumber, BetterButtonConfig config)
    {
        this.buttonNumber = buttonNumber;
        Setup(config);
    }

    public void Setup(BetterButtonConfig config)
    {
        this.config = config;
        buttonImage!.Sprite = config.color switch
        {
            BetterButtonColor.GOLD => goldSprite,
            BetterButtonColor.BLUE => blueSprite,
            BetterButtonColor.SILVER => silverSprite,
            _ => greenSprite,
        };
        ChangeTextBasedUponLocalizationKey(config.defaultText);
    }

    public float ButtonWidth() => layoutElement!.GameObject.RectTransform.Rect.width;

    public void SetButtonWidth(float width) => layoutElement!.MinWidth = width;

    public void ChangeTextBasedUponLocalizationKey(string localizationKey) => localize!.ChangeTextBasedUponLocalizationKey(localizationKey);

    public void ChangeTextNoFormatting(string newText) => localize!.ChangeTextNoFormatting(newText);

    public void OnClicked()
    {
        if (config?.onClicked is { } callback)
            callback.Invoke();
        else
            HOKU.Error("BetterButtonView does not have config or config.onClicked", HOKU.Topic.MISC, buttonNumber.ToString());
    }

    public void OnClickStarted()
    {
    }

    public void OnClickCancelled()
    {
    }
}

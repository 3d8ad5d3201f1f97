/// <summary>A text that rises from where something was won or spent.</summary>
public class PerkRisingTextFX : Component
{
    [OptionalReference]
    public RectTransform? rectTransform;
    public Label? textField;

    [OptionalReference]
    public Animator? animator;
}

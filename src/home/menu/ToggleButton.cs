/// <summary>A button with a picture for each of its two states.</summary>
public class ToggleButton : Component
{
    public Sprite? onSprite;
    public Sprite? offSprite;

    public void TurnOn(Dispatcher? sender = null) => Show(onSprite);

    public void TurnOff(Dispatcher? sender = null) => Show(offSprite);

    public void Turn(bool on) => Show(on ? onSprite : offSprite);

    private void Show(Sprite? sprite) => GetComponent<Image>()!.Sprite = sprite;
}

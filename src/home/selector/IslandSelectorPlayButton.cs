/// <summary>Leads to a place that opens late. Until then it only tells what is missing, and looks like it.</summary>
public sealed class IslandSelectorPlayButton : Component
{
    public Image? face;
    public Sprite? openSprite;
    public Sprite? lockedSprite;
    public GameObject? lockObj;

    public void Show(bool isOpen)
    {
        face.OrNull()?.Sprite = isOpen ? openSprite : lockedSprite;
        lockObj.OrNull()?.SetActive(!isOpen);
    }
}

/// <summary>A picture of a card from behind: it has the back that the cards on the table have.</summary>
public class CardBackPicture : Component
{
    protected override void OnEnabled()
    {
        var type = Services.Of<ICardBackManager>().GetCurrentCardBackTextureType();
        if (LorvaneGlobals.Inst?.cardGlobals?.GetCardTypeData(type).backMaterial?.Picture is { } back)
            GetComponent<Image>()?.Sprite = back;
    }
}

[NotBuilt]
public partial class ThreeOffersPopupButtonController : Component
{
    public bool hudButtonIsAllowedToBeShown;

    public static ThreeOffersPopupButtonController? Inst { get; protected set; }

    public void Hide()
    {
    }
}

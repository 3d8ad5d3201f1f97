[NotBuilt]
public partial class ThreeOffersPopupButtonController : Component
{
    public bool hudButtonIsAllowedToBeShown;
    public GameObject? panel;
    public GameObject? coinParticles;

    public static ThreeOffersPopupButtonController? Inst { get; protected set; }

    public void Hide()
    {
    }
}

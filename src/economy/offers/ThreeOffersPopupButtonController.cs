[NotBuilt]
public partial class ThreeOffersPopupButtonController : Component
{
    public bool hudButtonIsAllowedToBeShown;
    public GameObject? panel;
    public GameObject? coinParticles;

    /// <summary>
    /// Null until an instance is set, which only this class and those derived from it can do, so
    /// callers must check it.
    /// </summary>
    public static ThreeOffersPopupButtonController? Inst { get; protected set; }

    /// <summary>Null for none.</summary>
    public string? GetSpecialOfferTypeForAnalytics() => null;

    public void SetOfferTypeFromCurrentActiveOffers()
    {
    }

    public void Hide()
    {
    }
}

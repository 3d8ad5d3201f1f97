/// <summary>The flyers on a flying card.</summary>
[NotBuilt]
public partial class HazardFlyingCardView : Component
{
    public void EnableFlyingCardGOs(Card card, bool enable)
    {
    }

    public void FlipToFaceDown()
    {
    }

    public void PlayFlyingCardHazardDisplay()
    {
    }
}

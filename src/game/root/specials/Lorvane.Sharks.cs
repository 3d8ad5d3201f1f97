using System.Collections;

/// <summary>The shark takes its bait, and both leave the table.</summary>
public partial class Lorvane
{
    public IEnumerator DoSharkHazardClear(Card sharkCard, Card sharkBaitCard, bool wasBaitClicked)
    {
        const string input = "DoSharkHazardClear";
        var (clicked, other) = wasBaitClicked ? (sharkBaitCard, sharkCard) : (sharkCard, sharkBaitCard);
        hazardFlyingService.AboutToStartClearingMultiplePFCards(2);
        RemoveCardFromMyPlayField(other);
        RemoveCardFromMyPlayField(clicked);
        myClearedCards.Add(other);

        yield return new RunAfterCurrentCoroutine(_ => CheckInputOn(input));
        CheckInputOff(input);
        PlaySound("SFX_sharkMatch");
        var lunge = MoveCardAsync(sharkCard, sharkBaitCard.root.LocalPosition + new Vector3(0, 0, -0.1f), 3, -0.75f, 1.5f, 0, true, false);
        while (lunge is { IsDone: false })
            yield return null;
        Splash(sharkBaitCard.root.Position);
        yield return 0.3f;

        Leave(sharkCard, -1);
        Leave(sharkBaitCard, 1);
        yield return 0.1f;
        FlipOpenCoveredCards(other);
        FlipOpenCoveredCards(clicked);

        void Leave(Card card, int side)
        {
            card.PlayPeakToWasteAnim(side, true);
            MoveCardAsync(card, card.root.LocalPosition + new Vector3(10 * side, 10, 0), 0.3f, -0.75f, 1.5f, 0, false, false);
        }
    }
}

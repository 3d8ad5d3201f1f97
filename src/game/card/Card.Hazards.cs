/// <summary>Turning a card into a hazard and back.</summary>
public partial class Card
{
    /// <summary>
    /// Only enabling looks at hazardType and tutorial. Clearing goes by the card's own cardType: a
    /// call with false and HazardTrap on an iced card sheds the ice. It does nothing while
    /// hazardCard is false, so the removal sequences may clear a card that has already been
    /// cleared.
    /// </summary>
    public void SetHazardCard(bool enable, CardType hazardType, bool tutorial)
    {
        if (enable)
            BecomeHazard(hazardType, tutorial);
        else if (hazardCard)
            ShedHazard();
    }

    public void ResetHazardCardFront()
    {
        if (cardType is CardType.HazardShark or CardType.HazardSharkBait or CardType.HazardBigWave or CardType.HazardIce)
            UpdateCardFrontNormalTexture();
    }

    /// <summary>A totem stands where its card would lie, so that neither side shows.</summary>
    public void ShowSides(bool show)
    {
        // The switch is thrown on the parent of each picture and runs down from there, so whatever
        // else hangs under that parent is shown or hidden too.
        foreach (var picture in (ReadOnlySpan<Renderer?>)[frontRenderer, backRenderer])
            SceneHelper.EnableRenderersRecursively(picture.OrNull()?.Transform.Parent, show);
    }

    public void ShowRankAndSuit(bool showRank, bool showSuit)
    {
        numberRendererGO.SetActiveIfThere(showRank);
        suitRendererGO.SetActiveIfThere(showSuit);
    }

    /// <summary>Switches off what sits on the card.</summary>
    public void ResetSpecialCardAnim()
    {
        DestroyEffects();
        // A normal card no longer tells what lay on it, so trap and dynamite are both tried;
        // SwitchOff passes over one that isn't on. Otherwise cardType decides: a kind with an
        // animation name in OverlayOf goes through SwitchOff, the rest through their behaviour.
        if (cardType == CardType.Normal)
        {
            SwitchOff(CardType.HazardTrap);
            SwitchOff(CardType.HazardDynamite);
        }
        else if (OverlayOf(cardType).Name != "")
            SwitchOff(cardType);
        else
            SwitchBehaviourOff(false);
        if (cardType == CardType.HazardIce)
            UpdateCardFrontNormalTexture();
    }

    /// <summary>
    /// In both branches hazardCard and cardType change last, so everything called before that still
    /// sees the former kind of card.
    /// </summary>
    private void BecomeHazard(CardType hazardType, bool tutorial)
    {
        // A pooled card may be asked before its object has ever been active.
        if (!frontRenderer.Exists())
        {
            SetUpObject();
            Init();
        }
        else
        {
            frontRenderer.Enabled = true;
            Prepare(hazardType, tutorial);
            // The cast goes by number, so a hazard must have the same number in both enums or the
            // wrong front is drawn.
            SetCardFrontFromCardType((CardGlobals.ExCardType)hazardType, false);
        }
        (hazardCleared, hazardCard, cardType) = (false, true, hazardType);
    }

    /// <summary>
    /// Clears away what would clash with the new hazard. A kind without a case here needs no
    /// preparation and falls through.
    /// </summary>
    private void Prepare(CardType hazardType, bool tutorial)
    {
        switch (hazardType)
        {
            // These three exclude each other. For HazardIce the loop switches the trap and the
            // dynamite off and leaves the ice as it is; turning it on is left to PlayIceDisplay or
            // ShowOverlay.
            case CardType.HazardTrap or CardType.HazardDynamite or CardType.HazardIce:
                LocksOff();
                foreach (var (type, overlay) in new[]
                    { (CardType.HazardTrap, hazardTrapGO), (CardType.HazardDynamite, hazardDynamiteGO), (CardType.HazardIce, hazardIceGO) })
                    if (type != hazardType)
                        overlay.SetActiveIfThere(false);
                break;
            // The bait's animations go by the name "fish", so this sends the bait to its Off
            // animation before its holder is switched off.
            case CardType.HazardShark:
                BlankFace();
                AnimPlayer_Action("Play_fishOff");
                SetOverlay(hazardBigWaveGO, false);
                SetOverlay(hazardSharkBaitGO, false);
                break;
            case CardType.HazardSharkBait:
                BlankFace();
                AnimPlayer_Action("Play_sharkOff");
                SetOverlay(hazardBigWaveGO, false);
                SetOverlay(hazardSharkGO, false);
                break;
            case CardType.HazardBigWave:
                AnimPlayer_Action("Play_waveOff");
                SetOverlay(hazardSharkBaitGO, false);
                SetOverlay(hazardSharkGO, false);
                break;
            case CardType.HazardMultiLock:
                hazardMultiLock?.SetMultiLock(multilockState!, tutorial);
                break;
            case CardType.HazardCrystal:
                BlankFace();
                LocksOff();
                hazardCrystal?.SetCrystalHazard(tutorial);
                break;
            // Only the suit's picture goes; rank and suit keep their values, unlike in the cases
            // that call BlankFace.
            case CardType.HazardVoodoo:
                suitRendererGO.SetActiveIfThere(false);
                hazardVoodoo?.SetVoodooHazard(tutorial);
                break;
            case CardType.HazardDinoEgg:
                BlankFace();
                hazardDinoEgg?.SetDinoEggHazard(tutorial);
                break;
            // The suit's picture may still be off from an earlier voodoo, so it is switched on
            // again.
            case CardType.HazardFlyingCard:
                suitRendererGO.SetActiveIfThere(true);
                hazardFlyingCard?.EnableFlyingCardGOs(this, true);
                break;
        }
    }

    /// <summary>
    /// Goes by cardType, which therefore has to name the hazard until the end. SetNormalCard too
    /// runs before the two fields are reset.
    /// </summary>
    private void ShedHazard()
    {
        switch (cardType)
        {
            case CardType.HazardTrap:
                SetOverlay(hazardTrapGO, false);
                break;
            case CardType.HazardDynamite:
                SetOverlay(hazardDynamiteGO, false);
                break;
            case CardType.HazardIce:
                SetOverlay(hazardIceGO, false);
                break;
            default:
                SwitchBehaviourOff(true);
                break;
        }
        SetNormalCard();
        (hazardCard, cardType) = (false, CardType.Normal);
    }

    /// <summary>
    /// Joker with no suit is the pair that IsUnassigned looks for. The former rank and suit are
    /// overwritten and not kept here.
    /// </summary>
    private void BlankFace()
    {
        (faceValue, suit) = (FaceValue.Joker, Suit.None);
        HideFace();
    }

    private void LocksOff() => multiLock.Known?.EnableMultiLockGOs(multilockState, false);

    /// <summary>
    /// ActiveSelf asks only for the overlay's own switch, so one that is on inside an inactive
    /// holder is still put away. The Off animation has to be asked for before the overlay is
    /// switched off, and the visibility is set again last.
    /// </summary>
    private void SwitchOff(CardType type)
    {
        var (overlay, name) = OverlayOf(type);
        if (!overlay.Exists() || !overlay.ActiveSelf)
            return;
        AnimPlayer_Action($"Play_{name}Off");
        SetOverlay(overlay, false);
        // The animation has woken a card that lies in its pool.
        SetVisible(visible);
    }

    /// <summary>Hazards with a behaviour of their own switch their objects themselves.</summary>
    private void SwitchBehaviourOff(bool withItsObject)
    {
        // The behaviour is looked up by cardType, so this has to run before the card is made
        // normal. Kinds without a behaviour give null and end at the next check.
        Component? behaviour = cardType switch
        {
            CardType.HazardMultiLock => hazardMultiLock,
            CardType.HazardCrystal => hazardCrystal,
            CardType.HazardVoodoo => hazardVoodoo,
            CardType.HazardDinoEgg => hazardDinoEgg,
            CardType.HazardFlyingCard => hazardFlyingCard,
            _ => null,
        };
        // && binds before ||: a missing behaviour always ends here, an inactive one only when its
        // object is to stay. ShedHazard passes true and so goes on even with an inactive object.
        if (!behaviour.Exists() || !withItsObject && !behaviour.GameObject.ActiveSelf)
            return;
        switch (behaviour)
        {
            case HazardMultiLock totem:
                totem.EnableMultiLockGOs(multilockState, false);
                break;
            case HazardCrystal gem:
                gem.EnableCrystalHazardGOs(false);
                break;
            case HazardVoodoo doll:
                doll.EnableVoodooGOs(false);
                break;
            case HazardDinoEgg egg:
                egg.EnableDinoEggGOs(false);
                break;
            case HazardFlyingCardView flyers:
                flyers.EnableFlyingCardGOs(this, false);
                break;
        }
        if (withItsObject)
            behaviour.GameObject.SetActive(false);
    }
}

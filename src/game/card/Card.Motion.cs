/// <summary>What the card asks of its animation player, and the turns from one side to the other.</summary>
public partial class Card
{
    private const string PlaceSound = "SFX_cardPlace";
    private const string RevealSound = "SFX_cardReveal";

    /// <summary>
    /// The compiler can't see through this property, hence the ! on animPlayer after each check.
    /// </summary>
    private bool HasPlayer => animPlayer.Exists();

    /// <summary>
    /// A missing player is logged and otherwise ignored, so callers needn't check first. Methods
    /// that are to stay silent without a player ask HasPlayer themselves.
    /// </summary>
    public void AnimPlayer_Action(string action)
    {
        if (HasPlayer)
            animPlayer!.Action(action);
        else
            HOKU.Error("Card cannot play anim as animPlayer is null", HOKU.Topic.SOLITAIRE_GAME, action);
    }

    public void AnimPlayer_AbortAction()
    {
        if (HasPlayer && animPlayer!.isPlaying)
            animPlayer.Action("Abort");
    }

    public void AnimPlayer_Enabled()
    {
        if (HasPlayer)
            animPlayer!.Enabled = true;
    }

    public void AnimPlayer_EnsureNotPaused()
    {
        if (HasPlayer)
            animPlayer!.isPaused = false;
    }

    /// <summary>The inner object that animations move; a template that forgot to name it is searched.</summary>
    public Transform? GetCardMovementTransform()
    {
        if (cardMovementGO.Exists())
            return cardMovementGO.Transform;
        HOKU.Error("GetCardMovementTransform has a null cardMovementGO, will fail safe to finding CardMovement in hierarchy",
            HOKU.Topic.SOLITAIRE_GAME);
        // The search takes in inactive children and starts with the card's own transform, which is
        // why that one is left out. The result isn't stored in cardMovementGO, so each call
        // searches and logs again.
        var found = Transform.GetComponentsInChildren<Transform>(true).Where(one => one != Transform && one.Name == "CardMovement").ToArray();
        if (found.Length == 0)
            HOKU.Error("GetCardMovementTransform unable to find CardMovement transform in hierarchy, returning null", HOKU.Topic.SOLITAIRE_GAME);
        else if (found.Length > 1)
            HOKU.Error("GetCardMovementTransform found more than one CardMovement transform in hierarchy, returning first one",
                HOKU.Topic.SOLITAIRE_GAME);
        return found.FirstOrDefault();
    }

    public void PlayFaceDownIntro() => PlayFaceDown("Play_intro1");

    public void PlayFaceDownIntro2() => PlayFaceDown("Play_intro2");

    public void PlayFaceDownIntroWild() => PlayFaceDown("Play_intro3");

    /// <summary>
    /// Without a player faceUp stays as it was, whereas Reveal and FlipToFaceUp set it in any case.
    /// </summary>
    public void PlayFaceUpIntro()
    {
        if (!HasPlayer)
            return;
        animPlayer!.Action("Play_intro2faceup");
        SetFaceUpFlagToTrue();
    }

    /// <summary>
    /// The usual way to face up for the methods here. The card gets its value first, so that no
    /// undecided front is turned up, and the tutorial is then asked with the kind it has after
    /// that. No animation is started.
    /// </summary>
    public void SetFaceUpFlagToTrue()
    {
        EnsureCardIsAssignedAndInited();
        faceUp = true;
        LorvaneFtueSequenceController.Introduce(cardType);
    }

    /// <summary>
    /// Sets the pose directly instead of playing it: half a turn about the y axis, 180 degrees,
    /// shows the back. faceUp is cleared even if the inner object can't be found.
    /// </summary>
    public void PlayFaceDownWildHold()
    {
        faceUp = false;
        if (GetCardMovementTransform() is not { } movement)
            return;
        movement.LocalPosition = Vector3.zero;
        movement.LocalEulerAngles = new Vector3(0, 180, 0);
    }

    /// <summary>
    /// A card that is already face up is only logged and turned again, where Reveal would return.
    /// Both parameters serve the log alone.
    /// </summary>
    public void FlipToFaceUp(string source, string coveringCardType)
    {
        if (faceUp)
            HOKU.Error($"FlipToFaceUp called from:{source}, yet card is already faceUp, proceeding anyway.  The old early return could be the"
                + " cause of our play field issues with cards not flipping", HOKU.Topic.SOLITAIRE_GAME, $" source = {source}",
                $" coveringCardType = {coveringCardType}", $" cardType = {cardType}");
        SetFaceUpFlagToTrue();
        PlayWithSound("Play_reveal", PlaceSound);
    }

    /// <summary>
    /// With force, a card that is already face up plays its turn once more.
    /// </summary>
    public void Reveal(bool force)
    {
        if (faceUp && !force)
            return;
        SetFaceUpFlagToTrue();
        PlayWithSound("Play_reveal", PlaceSound);
    }

    public void Hide()
    {
        if (!faceUp)
            return;
        faceUp = false;
        PlayWithSound("Play_reverseReveal", PlaceSound);
    }

    /// <summary>
    /// Unlike Hide, this doesn't ask whether the card is face up, makes no sound, and turns the
    /// flying cards along with it.
    /// </summary>
    public void FlipToFaceDown()
    {
        faceUp = false;
        AnimPlayer_Action("Play_reverseReveal");
        if (cardType == CardType.HazardFlyingCard && hazardFlyingCard is { } flyers)
            flyers.FlipToFaceDown();
    }

    public void FlipFromStock()
    {
        SetFaceUpFlagToTrue();
        PlayWithSound("Play_reveal2", RevealSound);
        // The callback comes with the first flip only. The flag is set before the call, so a
        // callback that flips the card again doesn't call itself.
        if (callBackFlippedOverFromStock_Fired)
            return;
        callBackFlippedOverFromStock_Fired = true;
        firstTimeFlippedOverFromStock_Callback?.Invoke();
    }

    /// <summary>
    /// Leaves the callback's flag alone, so a card that goes back to the stock and is drawn again
    /// doesn't report a second first flip.
    /// </summary>
    public void FlipFromStockReverse()
    {
        faceUp = false;
        PlayWithSound("Play_reveal2Reverse", RevealSound);
    }

    /// <summary>The card shakes its head; what sits on it goes on resting.</summary>
    public void PlayInvalid()
    {
        if (!HasPlayer)
            return;
        SetFaceUpFlagToTrue();
        PlaySound("SFX_cardInvalid");
        animPlayer!.Action("Play_invalid");
        // The shake is followed by the overlay's Idle animation, by the name that OverlayOf gives:
        // for shark bait that is Play_fishIdle.
        if (cardType is CardType.HazardTrap or CardType.HazardShark or CardType.HazardSharkBait or CardType.HazardBigWave or CardType.HazardIce)
            animPlayer.Action($"Play_{OverlayOf(cardType).Name}Idle");
    }

    /// <summary>The card gives way to the one that now lies on it.</summary>
    public void FaceUpSlideBackThenHide()
    {
        SetFaceUpFlagToTrue();
        // The four mokus have Play_faceUpSlideHide among their own vanishing actions, so it is
        // asked for here only in the default case.
        switch (cardType)
        {
            case CardType.MokuRed:
                PlayRedCardVanish();
                break;
            case CardType.MokuBlack:
                PlayBlackCardVanish();
                break;
            case CardType.MokuGolden:
                PlayMokuGoldenVanish();
                break;
            case CardType.MokuVolcano:
                PlayMokuVolcanoVanish();
                break;
            default:
                AnimPlayer_Action("Play_faceUpSlideHide");
                break;
        }
    }

    public void FaceUpSlideBackThenHideReverse()
    {
        SetFaceUpFlagToTrue();
        AnimPlayer_Action("Play_faceUpSlideHideReverse");
    }

    /// <summary>
    /// Assigning comes before showing, so that the front has its value when it appears. faceUp
    /// isn't touched.
    /// </summary>
    public void ShowCardFront()
    {
        EnsureCardIsAssignedAndInited();
        if (frontRenderer.Exists())
            frontRenderer.GameObject.SetActive(true);
    }

    public void ShowCardBack()
    {
        if (backRenderer.Exists())
            backRenderer.GameObject.SetActive(true);
    }

    /// <summary>The spin of a card that the engine moves to a waste pile.</summary>
    /// <param name="xDiff">How far to the right the pile lies.</param>
    public void PlayPeakToWasteAnim(float xDiff, bool toFaceUp)
    {
        const float straight = 0.25f;
        // The spin may show either side, so both are switched on. Showing the front also assigns
        // the card, so faceUp can be set directly below.
        ShowCardFront();
        ShowCardBack();
        if (!HasPlayer)
            return;
        // The sign gives the direction: 1 spins one way, -1 the other, and 0.1 lies within the
        // dead zone and plays nothing. faceUp changes in all three cases.
        if (xDiff > straight)
            animPlayer!.Action("Play_peakToWasteSpin");
        else if (xDiff < -straight)
            animPlayer!.Action("Play_peakToWasteSpinCCW");
        faceUp = toFaceUp;
    }

    public void PlayGameEndAnim(bool won, bool fast)
    {
        if (!HasPlayer)
            return;
        // Unused wild cards leave as well, and nobody should hear them.
        var isSeen = GameObject.ActiveInHierarchy;
        // Whether the card is seen was read above, before the player is touched, because an
        // animation can wake a pooled card. A player that is disabled or paused has to be set
        // going before it gets its action.
        AnimPlayer_Enabled();
        AnimPlayer_EnsureNotPaused();
        animPlayer!.Action(won ? faceUp ? "Play_celebrating1" : "Play_celebrating2" : LosingAction(fast));
        if (isSeen)
            PlaySound(won ? "SFX_unDeal_win" : "SFX_unDeal_lose");
        EnsureCardIsAssignedAndInited();
        BatteryOptimizer.WakeUp(10);
    }

    private static void PlaySound(string id, float pitch = 1) => Services.Of<IJukeboxWrapper>().PlaySFX(id, pitch);

    /// <summary>
    /// Without a player the flag stays as well, so faceUp doesn't claim a turn that was not played.
    /// </summary>
    private void PlayFaceDown(string action)
    {
        if (!HasPlayer)
            return;
        faceUp = false;
        animPlayer!.Action(action);
    }

    /// <summary>No two cards sound quite the same.</summary>
    private void PlayWithSound(string action, string sound)
    {
        // Without a player there is no sound either, but the callers have already changed faceUp
        // by then.
        if (!HasPlayer)
            return;
        animPlayer!.Action(action);
        PlaySound(sound, Chance.Range(0.85f, 1.15f));
    }

    /// <summary>
    /// One draw picks between two animations for each side. Face down, "fast" is added to either,
    /// as in Play_losing1fast; face up, Play_losing2 has no fast form and is used as it is.
    /// </summary>
    private string LosingAction(bool fast)
    {
        var first = Chance.Value < 0.5f;
        return faceUp
            ? first ? "Play_losing2" : fast ? "Play_losing4fast" : "Play_losing4"
            : (first ? "Play_losing1" : "Play_losing3") + (fast ? "fast" : "");
    }
}

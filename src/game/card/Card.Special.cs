/// <summary>What a card holds and does while it is a hazard, a moku, a wild, a volcano or a mini moku.</summary>
public partial class Card
{
    /// <summary>
    /// Each of these remembers the outcome of one search, a miss included, so an overlay that is
    /// assigned to the card after its first lookup goes unnoticed.
    /// </summary>
    private Found<HazardMultiLock> multiLock;
    private Found<HazardCrystal> crystal;
    private Found<HazardVoodoo> voodoo;
    private Found<HazardDinoEgg> dinoEgg;
    private Found<HazardFlyingCardView> flyingCard;
    private Found<GameObject> dynamiteFuse;
    private Found<MiniMokuOverlay> miniMoku;

    public HazardMultiLock? hazardMultiLock => multiLock.Get(this, static card =>
    {
        var totem = card.FindIn<HazardMultiLock>(ref card.hazardMultiLockGO);
        // Get runs this search once, so a later read of the property can't replace a state that is
        // already in use.
        if (totem is not null)
            card.multilockState = new HazardMultiLock.MultiLockReward.State();
        return totem;
    });

    public HazardCrystal? hazardCrystal => crystal.Get(this, static card => card.FindIn<HazardCrystal>(ref card.hazardCrystalGO));

    public HazardVoodoo? hazardVoodoo => voodoo.Get(this, static card => card.FindIn<HazardVoodoo>(ref card.hazardVoodooGO));

    public HazardDinoEgg? hazardDinoEgg => dinoEgg.Get(this, static card => card.FindIn<HazardDinoEgg>(ref card.hazardDinoEggGO));

    public HazardFlyingCardView? hazardFlyingCard => flyingCard.Get(this, static card => card.FindIn<HazardFlyingCardView>(ref card.hazardFlyingCardGO));

    /// <summary>
    /// Doesn't go through FindIn: no template is copied, and there is no fallback to the card
    /// itself, so a card without a dynamite overlay has no fuse.
    /// </summary>
    public GameObject? hazardDynamiteFuseGO => dynamiteFuse.Get(this, static card =>
        card.hazardDynamiteGO.Exists() ? card.hazardDynamiteGO.GetComponentInChildren<ParticleSystem>(true)?.GameObject : null);

    public MiniMokuOverlay? miniMokuOverlay => miniMoku.Get(this, static card =>
    {
        // The theme must be chosen first, because it replaces miniMokuGO, which FindIn then
        // searches and may replace again with a copy.
        card.SetMiniMokuTheme();
        var overlay = card.FindIn<MiniMokuOverlay>(ref card.miniMokuGO);
        overlay?.GameObject.SetActive(true);
        return overlay;
    });

    public IHazardMultiLock? GetHazardMultiLock() => hazardMultiLock;

    public HazardCrystal? GetHazardCrystal() => hazardCrystal;

    /// <summary>A totem that fails must not stop the game.</summary>
    public void Totem_Unlocks(List<int> unlockableIndexes, ColorType clearingCardColor)
    {
        try
        {
            // The callback plays the clearing of one lock, by index, in the colour of the clearing
            // card. A card without a totem ends in the catch too, where that is logged.
            hazardMultiLock!.Totem_Unlocks(unlockableIndexes, index => PlayClearMultiLockSingle(index, clearingCardColor));
        }
        catch (Exception e)
        {
            HOKU.Error("Totem_Unlocks (game soft lock prevention)", HOKU.Topic.SOLITAIRE_GAME, e);
        }
    }

    public void PlayMultiLockDisplay() => hazardMultiLock?.PlayMultiLockDisplay();

    public void PlayMultiLockVanish() => hazardMultiLock?.PlayMultiLockVanish();

    public void PlayClearMultiLockSingle(int index, ColorType color) => hazardMultiLock?.PlayClearMultiLockSingle(index, color);

    public void UnLockHazardCrystal() => hazardCrystal?.UnlockAllLocksLogicOnly();

    public bool IsCrystalHazardUnlocked() => hazardCrystal?.IsCrystalHazardUnlocked() ?? false;

    public void PlayCrystalDisplay() => hazardCrystal?.PlayCrystalHazardDisplay();

    public void PlayCrystalVanish() => hazardCrystal?.PlayCrystalHazardVanish();

    public void PlayClearCrystalSingle(Suit suit) => hazardCrystal?.PlayClearCrystalHazardSingle(suit);

    /// <summary>
    /// A split card counts for both of its suits: for a heart with spade as its alternate, the
    /// crystal is told of the heart and then of the spade.
    /// </summary>
    public void PlayClearCrystal(Card card)
    {
        PlayClearCrystalSingle(card.suit);
        if (card is SplitCard split)
            PlayClearCrystalSingle(split.alternateSuit);
    }

    public void PlayVoodooDisplay()
    {
        SetCardFrontFromCardType(CardGlobals.ExCardType.HazardVoodoo, false);
        hazardVoodoo?.PlayVoodooHazardDisplay();
    }

    public void PlayVoodooVanish() => hazardVoodoo?.PlayVoodooHazardVanish();

    public void PlayDinoEggDisplay()
    {
        SetCardFrontFromCardType(CardGlobals.ExCardType.HazardDinoEgg, false);
        hazardDinoEgg?.PlayDinoEggHazardDisplay();
    }

    public void PlayDinoEggVanish() => hazardDinoEgg?.PlayDinoEggHazardVanish();

    public void PlayClearDinoEggOnce(Card? topWastePileCard, bool clearWithPowerUp, Card hazardDinoEggCard, WastePileCards wastePileCards,
        Vector3 wastePilePosition, bool isDoubleWastePile)
    {
        if (hazardDinoEgg is not { } egg)
            return;
        // A split card offers its alternate suit just when the egg needs it, and otherwise falls
        // through to its main suit. With heart and alternate club, an egg that needs a club gets
        // club, and one that needs a spade gets heart. No waste card offers None.
        var offered = topWastePileCard switch
        {
            SplitCard split when split.alternateSuit == egg.GetSuitNeeded() => split.alternateSuit,
            { } card => card.suit,
            null => Suit.None,
        };
        egg.PlayClearDinoEggHazardOnce(offered, clearWithPowerUp, hazardDinoEggCard, wastePileCards, wastePilePosition, isDoubleWastePile);
    }

    public void PlayFlyingCardDisplay()
    {
        SetCardFrontFromCardType(CardGlobals.ExCardType.HazardFlyingCard, false);
        hazardFlyingCard?.PlayFlyingCardHazardDisplay();
    }

    /// <summary>
    /// Switching on overwrites rank and suit with Joker and None, and the old ones aren't kept
    /// here. Switching off a card that isn't a moku does nothing.
    /// </summary>
    public void SetMokuCard(bool enable, CardType mokuType)
    {
        if (enable)
        {
            HideFace();
            // The cast relies on a moku having the same number in CardType and ExCardType, so the
            // two enums must stay in step.
            SetCardFrontFromCardType((CardGlobals.ExCardType)mokuType, false);
            (mokuCard, faceValue, suit, cardType) = (true, FaceValue.Joker, Suit.None, mokuType);
        }
        else if (mokuCard)
        {
            SetFaceActive(true);
            UpdateCardFrontNormalTexture();
            (mokuCard, cardType) = (false, CardType.Normal);
        }
    }

    public void MokuCardReset()
    {
        foreach (var overlay in (ReadOnlySpan<GameObject?>)[mokuBlackCardGO, mokuRedCardGO, mokuGoldenGO, mokuVolcanoGO, mokuBlossomGO, mokuFireGO])
            overlay.SetActiveIfThere(false);
    }

    public void SetWildAvailable(bool available) => SetLook(CardGlobals.ExCardType.Wild, !available);

    public void SetVolcanoAvailable(bool available) => SetLook(CardGlobals.ExCardType.Volcano, !available);

    /// <summary>
    /// Hiding comes last, so that the object ends up off even if starting the hold animation has
    /// woken it.
    /// </summary>
    public void ResetWildForStockPileDealing()
    {
        ClearAllCallBacks();
        SetLook(CardGlobals.ExCardType.Wild, false);
        PlayFaceDownWildHold();
        TagAsStockOrWaste();
        SetVisible(false);
    }

    /// <summary>The card hides behind another, between it and what it covered.</summary>
    public void SetMiniMokuCard(FaceValue faceValue, Suit suit, Card hideBehindCard)
    {
        (miniMokuCardCleared, cardType, faceUp) = (false, CardType.MiniMoku, false);
        // By now the card counts as a face-down mini moku, even when no overlay is found and
        // nothing gets placed.
        if (miniMokuOverlay is not { } overlay)
            return;
        overlay.SetMiniMokuCard(this, faceValue, suit, hideBehindCard.root);
        overlay.ReArrangeCoveredCards(hideBehindCard);
    }

    public void SetMiniMokuCardDisabled()
    {
        // Reads the field and not miniMokuOverlay, whose first read would pick a theme and switch
        // the overlay on, just to hide it.
        if (miniMokuGO.Exists() && miniMokuGO.ActiveSelf)
            SetOverlay(miniMokuGO, false);
    }

    public bool IsCardEligibleToHideAMiniMokuCard() => cardsCoveredByThisCard.Count > 0;

    /// <summary>
    /// When HasPlayer is false the card is just shown and turned, with no overlay, sound or
    /// countdown. Otherwise the end of the countdown is reported to Lorvane with this card.
    /// </summary>
    public void FlipToFaceUpMiniMokuCard(int miniMokuCountDownTimerInSeconds, Func<bool> isGamePausedFn)
    {
        SetVisible(true);
        FlipToFaceUp("Card.DoPlayMiniMokuDisplay", "");
        if (!HasPlayer)
            return;
        if (miniMokuGO.Exists())
        {
            SetOverlay(miniMokuGO, true);
            LorvaneAudio.Inst?.PlaySFXMiniMokuSurprisedRandom();
        }
        miniMokuOverlay?.StartTimer(miniMokuCountDownTimerInSeconds, () => Lorvane.Inst?.ExpireMiniMokuFromPF(this), isGamePausedFn);
    }

    public void StopMiniMokuTimer() => miniMokuOverlay?.StopTimer();

    public void PauseMiniMokuTimer() => miniMokuOverlay?.PauseTimer();

    public void UnPauseMiniMokuTimer() => miniMokuOverlay?.UnPauseTimer();

    public void MiniMokuTearDown()
    {
        StopMiniMokuTimer();
        SetVisible(false);
    }

    public bool MiniMokuTimerExpired() => miniMokuOverlay?.TimerExpired() ?? false;

    /// <summary>
    /// Looks for an overlay's behaviour, which needs to have been created, on the overlay or else on the card. Large overlays are templates of
    /// their own, copied onto the few cards that need them.
    /// </summary>
    private T? FindIn<T>(ref GameObject? overlay) where T : Component
    {
        // The ref parameter puts the copy into the card's own field in place of the shared
        // template. Later reads of that field, as in SetMiniMokuCardDisabled, then act on this
        // card's copy and leave the template alone.
        if (overlay is { IsTemplate: true })
        {
            overlay = SceneHelper.Duplicate(overlay, GetCardMovementTransform());
            overlay!.GetComponent<TwoSides>()?.turning = overlay.Transform.Parent;
        }
        SceneHelper.EnsureInitialized(overlay);
        // With no overlay the search covers the card's own children. Passing true includes
        // inactive ones, as an overlay may still be switched off when it is looked for.
        return (overlay.Exists() ? overlay : GameObject)?.GetComponentInChildren<T>(true);
    }

    private void SetLook(CardGlobals.ExCardType type, bool isInactive)
    {
        SetCardFrontFromCardType(type, isInactive);
        SetCardBackFromCardType(type, isInactive);
    }

    /// <summary>The first theme of the running event that has a picture; else the first picture of all.</summary>
    private void SetMiniMokuTheme()
    {
        if (eventCfg == null || miniMokuThemes.Length == 0)
            return;
        // The event's order decides, not the order of miniMokuThemes. For ids a and b where a has
        // no entry, or one without a picture, b's picture wins.
        var themed = eventCfg.GetCurrentThemeIDs()
            .Select(id => Array.Find(miniMokuThemes, theme => theme.ThemeID == id)?.picture)
            .FirstOrDefault(static picture => picture.Exists());
        miniMokuGO = themed ?? miniMokuThemes[0].picture;
    }

    /// <summary>Something that is looked for once in the life of a card, found or not.</summary>
    private struct Found<T> where T : class
    {
        /// <summary>
        /// Needed beside found, because null is a valid outcome that must not start the search
        /// again.
        /// </summary>
        private bool isKnown;
        private T? found;

        /// <summary>Nothing until somebody has looked for it.</summary>
        public readonly T? Known => found;

        /// <summary>
        /// Changes the struct itself, so it must be called on the field, which can't be readonly: a
        /// copy would forget the result. Passing the card in lets the finders be static.
        /// </summary>
        public T? Get(Card card, Func<Card, T?> find)
        {
            // The search runs before either field is set. If it throws, nothing is remembered and
            // the next read tries again.
            if (!isKnown)
                (isKnown, found) = (true, find(card));
            return found;
        }
    }
}

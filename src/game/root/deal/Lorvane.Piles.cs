/// <summary>The two extras of the waste area, a second pile and a slot for one held card, and what may be played on.</summary>
public partial class Lorvane
{
    private static readonly Vector3 ButtonScale = new(2.8f, 2.8f, 1);

    /// <summary>Settled once for each deal, apart from what the kind of game allows.</summary>
    public bool IsDoubleWasteEnabled()
    {
        _isDoubleWasteEnabled ??= LorvaneGlobals.Inst?.doubleWasteConfig is { } config && !IsHoldCardEnabled() && !IsTutorialLevels()
            && config.IsDoubleWasteEnabled(trackId, GetCurrentIslandId(), true);
        return _isDoubleWasteEnabled.Value
            || Services.Of<ISolitaireFeatureAvailability>().IsDoubleWasteAvailable(trackId, GetCurrentLevelId());
    }

    /// <summary>Moves the top of one waste pile onto the other, if they fit.</summary>
    public CoroutineHandle? DoubleWasteSwap(bool leftTapped)
    {
        var (main, second) = (coreGame.WastePileCards(), coreGame.WastePileTwoCards());
        if (IsCardInMotion() || main.AreEmpty() || second.AreEmpty())
            return null;
        var top = main.TopWasteCard()!;
        if (top.cardType == Card.CardType.Wild)
        {
            NotifyMissedCards();
            return null;
        }
        if (!CardClearLogic.CardValuesCompatible(top, second.TopWasteCard()))
        {
            top.PlayInvalid();
            return null;
        }
        PauseMagicEyeIfActive();
        return UpdateMgr.Inst.StartSequence(GameObject, DoDoubleWasteSwap(leftTapped));
    }

    public bool IsHoldCardEnabled() => Services.Of<ISolitaireFeatureAvailability>().IsHoldCardAvailable(trackId, GetCurrentLevelId());

    /// <summary>Exchanges the held card and the top of the waste pile.</summary>
    public CoroutineHandle? HoldCard()
    {
        var wouldEmptyTable = !myHoldCard.Exists() && coreGame.StockCards().AreEmpty() && coreGame.WastePileCards().IsEmptyOrOnlyOneLeft();
        return IsCardInMotion() || wouldEmptyTable ? null : UpdateMgr.Inst.StartSequence(GameObject, DoHoldCard());
    }

    /// <summary>Lays a button on the table, among the cards.</summary>
    public void StandBesideWaste(Transform button, Vector3 place)
    {
        button.SetParent(cardsRoot, false);
        (button.LocalPosition, button.LocalRotation, button.LocalScale) = (place, Quaternion.identity, ButtonScale);
    }

    public IReadOnlyList<ICard> GetCurrentFaceUpWasteOrHoldCards()
    {
        var (main, second) = (coreGame.WastePileCards(), coreGame.WastePileTwoCards());
        var extra = myHoldCard.Exists() ? myHoldCard : IsDoubleWasteEnabled() && second.AreNotEmpty() ? second.TopWasteCard() : null;
        return (main.AreNotEmpty() ? main.TopWasteCard() : null, extra) switch
        {
            ({ } top, { } other) => [top, other],
            ({ } top, null) => [top],
            (null, { } other) => [other],
            _ => [],
        };
    }

    /// <summary>A simulation may count the slot of the held card as a second pile.</summary>
    public IReadOnlyList<ICard>[] GetCurrentWastePiles(bool countHoldCardAsAdditionalWasteSpotForSimulation) =>
        IsDoubleWasteEnabled() || countHoldCardAsAdditionalWasteSpotForSimulation && IsHoldCardEnabled()
            ? [FromBottom(coreGame.WastePileCards()), FromBottom(coreGame.WastePileTwoCards())]
            : [FromBottom(coreGame.WastePileCards())];

    private static ICard[] FromBottom(WastePileCards pile) => [.. pile.GetCards().Reverse<ICard>()];

    public void PauseMagicEyeIfActive()
    {
        if (!IsPowerUpActive(PowerUp.PowerUpType.MagicEye))
            return;
        StopMagicEye();
        if (LorvaneFtueSequenceController.Inst is { } tutorials)
            tutorials.HideArrow();
    }

    public void UpdateMagicEyeForUndo() => ForgetMagicEyeHint();

    /// <summary>Undone or held, the card that it pointed at lies elsewhere now.</summary>
    private void ForgetMagicEyeHint()
    {
        if (!IsPowerUpActive(PowerUp.PowerUpType.MagicEye))
            return;
        LorvaneFtueSequenceController.Tell(PlayerMove.TurnedStock);
        ForgetHesitation();
    }

    /// <summary>A level that teaches something, until it has been won.</summary>
    public bool IsTutorialLevels()
    {
        var onboarding = LorvaneOnboardingConfig.Inst;
        var isOnboarding = onboarding != null && (onboarding.IsNewIntroIslandActive() || onboarding.IsNewOnboardingPathActive()
            || onboarding.HasActiveOnboardingStateInPlayerData());
        var level = (isOnboarding ? onboarding!.GetCurrentPlayfieldDataForOnboardingMainTrack(GetCurrentTrackAndLevel()) : null)
            ?? GetCurrentPlayfieldData();
        return level is { playfieldTutorialState: not LorvaneFtueType.NoTutorial } && IsLevelFirstCompletionTutorial(level)
            && GetCurrentLSD() is not { completed: true };
    }

    public int GetCurrentIslandId()
    {
        if (IslandManager.Inst.OrNull()?.GetIslandInfoThroughLevelNum(trackId, GetCurrentLevelId(), true) is { } island)
            return island.islandID;
        HOKU.Warn($"Unable to locate island ID from track {trackId} level {GetCurrentLevelId()}, defaulting to islandID=1");
        return 1;
    }
}

using static Card;

/// <summary>The central move: whether a card can be cleared, and clearing it onto a waste pile.</summary>
public partial class Lorvane
{
    private const int CardsLeftNearWin = 3;

    /// <summary>Tries the waste piles of the level. Without <paramref name="doClear"/> nothing changes.</summary>
    public bool CheckCardClearable(Card card, bool doClear, bool powerUpClear, bool skipAminDelays)
    {
        if (!IsDoubleWasteEnabled())
            return TryPile(false);
        // The pile that would waste less comes first.
        var secondFirst = WasteTopValueRank(coreGame.WastePileTwoCards(), card) < WasteTopValueRank(coreGame.WastePileCards(), card);
        return TryPile(secondFirst) || TryPile(!secondFirst);

        bool TryPile(bool isSecond)
        {
            var pile = isSecond ? coreGame.WastePileTwoCards() : coreGame.WastePileCards();
            var position = isSecond ? myPlayField.wastePileTwoPosition : myPlayField.wastePilePosition;
            var isClearable = CheckCardClearableHelper(card, pile, position, isSecond, doClear, powerUpClear, skipAminDelays);
            if (isClearable && doClear)
                RememberSpecialLastCard(card);
            return isClearable;
        }
    }

    /// <summary>How wasteful it is to spend the top of this pile. A wild card opens all locks of a crystal, so there it may even be thrift.</summary>
    public static int WasteTopValueRank(WastePileCards wastePileCards, Card card)
    {
        if (wastePileCards.AreEmpty() || wastePileCards.TopWasteCard() is not { } top || !top.cardType.IsWildCard())
            return 0;
        return card.cardType == CardType.HazardCrystal ? 3 - 2 * (card.hazardCrystal?.CountSuitsLocked() ?? 0) : 1;
    }

    public bool CheckCardClearableHelper(Card card, WastePileCards wastePileCards, Vector3 wastePilePosition, bool doubleWastePile,
        bool doClear, bool powerUpClear, bool skipAminDelays)
    {
        if (wastePileCards.AreEmpty() && !powerUpClear)
            return false;
        var top = wastePileCards.AreNotEmpty() ? wastePileCards.TopWasteCard() : null;
        var unlockable = card.cardType == CardType.HazardMultiLock ? GetTreasureTotemUnlockableIndexes(top, card, powerUpClear) : null;
        var isTotemHit = unlockable is { Count: > 0 };
        var isMatch = CardClearLogic.CanCardsMatch(top, card, IsThereSharkInPlayfield(), IsThereSharkBaitInPlayfield(), powerUpClear);
        if (!doClear || !isTotemHit && !isMatch)
            return isTotemHit || isMatch;

        var boomerang = Locator.Inst.GetService<BoomerangCardCtrl>() ?? new BoomerangCardCtrl();
        // Whatever refuses the clear does so before anything is counted. A booster takes its time, and a volcano may have been faster.
        var sharkPartner = SharkPartnerOf(card);
        if (!coreGame.PlayfieldCards().PlayfieldContains(card)
            || card.cardType == CardType.MiniMoku && (card.MiniMokuCardHasAlreadyBeenCleared() || card.MiniMokuTimerExpired())
            || card.cardType == CardType.HazardVoodoo && IsCardInMotion() && !boomerang.HasPassedCurrentLevelStreakRequirement() && !powerUpClear
            || card.cardType == CardType.HazardMultiLock && !isTotemHit
            || card.cardType is CardType.HazardShark or CardType.HazardSharkBait && sharkPartner == null)
            return false;

        CountClear(card, wastePileCards, powerUpClear);
        var usesBoomerang = IsBoomerangActiveForCurrentLorvaneLevel && boomerang.CanActivateBoomerangCardInCurrentLevel();
        var clear = new CardClear(card, wastePileCards, wastePilePosition, doubleWastePile, powerUpClear, usesBoomerang, boomerang);
        var payout = CountForStreak(clear, top, sharkPartner);
        Clear(clear, unlockable, payout, skipAminDelays);
        if (!powerUpClear)
            top?.ClearedPlayFieldCard();
        onClearedPlayfieldCard?.Invoke(card);
        return true;
    }

    public void ClearCardFromPFToWastePile(Card card, WastePileCards wastePileCards, Vector3 wastePilePosition)
    {
        ClearCardFromPFToWastePile_UI_Part1(card, wastePileCards, wastePilePosition);
        ClearCardFromPFToWastePile_NonUI(card, wastePileCards);
        ClearCardFromPFToWastePile_UI_Part2(card, wastePileCards, wastePilePosition);
    }

    public void ClearCardFromPFToWastePile(IInGameCard card, WastePileCards wastePileCards, Vector3 wastePilePosition) =>
        ClearCardFromPFToWastePile((Card)card, wastePileCards, wastePilePosition);

    /// <summary>The card's flight. If it fails, the card still changes its pile.</summary>
    public void ClearCardFromPFToWastePile_UI_Part1(Card card, WastePileCards wastePileCards, Vector3 wastePilePosition)
    {
        try
        {
            hazardFlyingService.CardClearedFromPF(card);
            var xDiff = wastePilePosition.x - card.root.LocalPosition.x;
            card.PlayPeakToWasteAnim(xDiff, true);
            if (myUndoInfos.Count > 0)
                CompleteUndoInfo(myUndoInfos[myUndoInfos.Count - 1], card, xDiff);
            moveCardCoro = MoveCardAsync(card, wastePilePosition, 3, -0.75f, 1.5f, 0, true, false);
            if (wastePileCards.AreEmpty())
                return;
            if (wastePileCards.TopWasteCard() is { cardType: CardType.MokuGolden } golden)
                golden.PlayMokuGoldenVanish();
            else
                wastePileCards.TopWasteCard()?.FaceUpSlideBackThenHide();
        }
        catch (Exception e)
        {
            HOKU.Error("ClearCardFromPF (game soft lock prevention)", HOKU.Topic.SOLITAIRE_GAME, e);
        }
    }

    public void ClearCardFromPFToWastePile_NonUI(Card card, WastePileCards wastePileCards)
    {
        wastePileCards.AddCardToTop(card);
        RemoveCardFromMyPlayField(card);
    }

    public void ClearCardFromPFToWastePile_UI_Part2(Card card, WastePileCards wastePileCards, Vector3 wastePilePosition)
    {
        SortWastePile(wastePileCards, wastePilePosition);
        FlipOpenCoveredCards(card);
    }

    public void RemoveCardFromMyPlayField(Card card)
    {
        try
        {
            hazardFlyingService.CardClearedFromPF(card);
        }
        catch (Exception e)
        {
            HOKU.Error("RemoveCardFromMyPlayField (game soft lock prevention)", HOKU.Topic.HAZARD_FLYING_CARD, e);
        }
        coreGame.PlayfieldCards().RemoveCardFromPlayFied(card);
        card.TagAsUnknownLocation();
        GetGameHud?.UpdateCardsLeft();
    }

    public void RemoveCardFromMyPlayField(IInGameCard card) => RemoveCardFromMyPlayField((Card)card);

    public void RemoveMiniMokuCardsFromCollections(Card card)
    {
        coreGame.PlayfieldCards().RemoveCardFromPlayFied(card);
        myMiniMokuCards.Remove(card);
    }

    public void FlipOpenMiniMokuCoveredCards(Card card) => FlipOpenCoveredCards(card);

    public bool IsThereSharkInPlayfield() => IsPlayable(CardType.HazardShark);

    public bool IsThereSharkBaitInPlayfield() => IsPlayable(CardType.HazardSharkBait);

    public bool IsWildCardAtTopOfWaste() => coreGame.WastePileCards() is var waste && waste.AreNotEmpty() && waste.TopWasteCard() is { } top
        && top.cardType.IsWildCard();

    public bool DoesTopWasteCardMatchType(CardType cardType) => coreGame.WastePileCards() is var waste && waste.AreNotEmpty()
        && waste.TopWasteCard() is { } top && top.cardType == cardType;

    /// <summary>
    /// A wild card from the player's stock is paid when it is first used, so that it can still be taken back before. Below a golden moku it waits on.
    /// </summary>
    public void CheckPendingWildCard(bool powerUpClear)
    {
        if (powerUpClear)
        {
            UpdateMgr.Inst.StartSequence(NextFrame(static () => HudBottomController.Inst.OrNull()?.wildGrp.Refresh()));
            return;
        }
        if (DoesTopWasteCardMatchType(CardType.Wild))
        {
            var origin = _pendingWildState;
            _pendingWildState = PendingWildOrigin.None;
            if (origin == PendingWildOrigin.FromInventory)
                Services.Of<IStoreInventory>().ApplyWildDelta(-1, AnalyticsConstants.Inventory.SOURCE_INGAME_USE, true);
        }
        PCBasicProgressSyncData.ReportProgress(PCGoalTaskType.USE_WILD, 1);
    }

    public bool ShouldReportCardCleared(Card card, bool powerupClear) =>
        card.cardType != CardType.HazardTrap
        || !powerupClear && TopOf(myLastInteractedWastePileCards ?? coreGame.WastePileCards()) is { cardType: CardType.MokuGolden };

    public void ReportCardClear(Card card)
    {
        Services.Of<ICardsCleared>().Record(card);
        Services.Of<IFriendChallengeGameScoreService>().InGameCardProgress(card);
    }

    public void OnVidoruvurevGameplayNearWinning()
    {
        if (IsActiveGameTypeVidoruvurev() && MustClearCardCount() == CardsLeftNearWin)
            Services.Of<IVidoruvurevInGameController>().OnLevelGameplayNearWinning();
    }

    public bool IsActiveGameTypeVidoruvurev() => ActiveGameType == LorvaneActiveGameInfo.LorvaneGameType.Vidoruvurev;

    /// <summary>The level's own, or the common one.</summary>
    public ScoringTable? GetScoringTable() =>
        LorvaneGlobals.Inst.OrNull() is { } tables ? GetCurrentPlayfieldData()?.scoringTable ?? tables.scoringTable : null;

    public bool CardValuesCompatible(FaceValue wasteCard, FaceValue card) => CardClearLogic.CardValuesCompatible(wasteCard, card);

    public void SetSpecialLastCardCleared(IInGameCard card) => specialLastCardCleared = (Card)card;

    private static void PlaySound(string id, float pitch = 1) => Services.Of<IJukeboxWrapper>().PlaySFX(id, pitch);

    private static void ShowBanner(string text, string? sound = "SFX_powerUpGeneral", PowerUp.PowerUpType icon = PowerUp.PowerUpType.None)
    {
        if (HugeWinBannerController.Inst is { } banner && banner.Exists())
            banner.ConfigureBannerAndPlayShowAnim(text, icon, sound, false);
    }

    private bool IsPlayable(CardType type) => FindPlayable(type) != null;

    private Card? FindPlayable(CardType type)
    {
        var playable = coreGame.PlayfieldCards().GetPlayableCards();
        for (var i = 0; i < playable.Count; i++)
            if (playable[i].cardType == type)
                return playable[i];
        return null;
    }

    private Card? SharkPartnerOf(Card card) => card.cardType switch
    {
        CardType.HazardShark => FindPlayable(CardType.HazardSharkBait),
        CardType.HazardSharkBait => FindPlayable(CardType.HazardShark),
        _ => null,
    };

    private void StartSharkClear(Card touched, Card partner)
    {
        var wasBaitClicked = touched.cardType == CardType.HazardSharkBait;
        UpdateMgr.Inst.StartSequence(wasBaitClicked ? DoSharkHazardClear(partner, touched, true) : DoSharkHazardClear(touched, partner, false));
    }

    private void CountClear(Card card, WastePileCards wastePileCards, bool powerUpClear)
    {
        myLastInteractedWastePileCards = wastePileCards;
        if (card.cardType != CardType.HazardTrap)
            myClearedCards.Add(card);
        // With two piles, the card may lie down on the other one.
        if (wastePileCards == coreGame.WastePileCards() && IsWildCardAtTopOfWaste())
            CheckPendingWildCard(powerUpClear);
        OnVidoruvurevGameplayNearWinning();
        if (ShouldReportCardCleared(card, powerUpClear))
            ReportCardClear(card);
    }

    /// <summary>The clear lengthens the streak, after its worth was taken from the streak before it.</summary>
    private StreakPayout CountForStreak(in CardClear clear, Card? top, Card? sharkPartner)
    {
        var card = clear.Card;
        var streakBefore = (Count: currentCardStreak, Meter: meterCardStreak);
        var bonus = TakeBonusOf(card);
        if (sharkPartner != null)
            StartSharkClear(card, sharkPartner);
        if (card.cardType == CardType.HazardBigWave)
            card.SetHazardClearedToTrue();

        ForgetHesitation();
        LorvaneFtueSequenceController.Tell(PlayerMove.ClearedCard);
        lastCardClearedClicked = card;
        IncreaseStreakCounter(card);
        var undo = RecordForUndo(clear, top, streakBefore);
        if (!currentCollectibleUnlocked && GetScoringTable()?.flowers is [.., var last] && meterCardStreak >= last.streakCount)
            currentCollectibleUnlocked = true;
        PlaySound("SFX_streakIncrement", MathF.Min(1.25f, 0.85f + currentCardStreak / 64f));
        return new StreakPayout(this, card, bonus, card.bonusCard, undo);
    }

    /// <summary>In percent of the bet. A bonus card is celebrated.</summary>
    private float TakeBonusOf(Card card)
    {
        var table = GetScoringTable();
        var bonus = table?.GetStreakBonus(currentCardStreak, false, this) ?? 0;
        if (!card.bonusCard)
            return bonus;
        PlaySound("SFX_cardBonus");
        ShowBanner(Text.Inst.TranslateIfContains("bonus_card_event"), "SFX_audienceApplause");
        return bonus + (table?.bonusCardBonus ?? 0);
    }

    /// <summary>The player has found a move, so nobody needs to help.</summary>
    private void ForgetHesitation()
    {
        invalidMovesCount = 0;
        PlayerAssist().SetAssistTimer(0);
    }

    private void RememberSpecialLastCard(Card card)
    {
        if (card.IsCardTypeHazardOrOtherSpecialType() && IsGameOver(true))
            specialLastCardCleared = card;
    }

    /// <summary>What can't be taken back ends the whole history, as its moves would no longer fit.</summary>
    private UndoInfo? RecordForUndo(in CardClear clear, Card? top, (int Count, int Meter) streakBefore)
    {
        if (clear.Card.cardType is not (CardType.Normal or CardType.SplitCard or CardType.HazardFlyingCard)
            || top is null or { cardType: CardType.Wild } || clear.PowerUpClear)
        {
            HideUndoAndClearUndoCollection();
            return null;
        }
        var undo = new UndoInfo
        {
            undoType = UndoInfo.UndoType.PlayField,
            undoCard = clear.Card,
            undoCardStreak = streakBefore.Count,
            undoCardStreakMeter = streakBefore.Meter,
            doubleWastePile = clear.DoubleWastePile,
        };
        myUndoInfos.Add(undo);
        if (!clear.UsesBoomerang && CanShowUndo())
            SetupAndShowUndo(true);
        return undo;
    }

    private static void CompleteUndoInfo(UndoInfo undo, Card card, float xDiff)
    {
        undo.undoXDiff = xDiff;
        undo.undoCardLocalPosition = card.root.LocalPosition;
        undo.undoCardLocalRotationZ = Maths.Repeat(card.root.LocalEulerAngles.z, 360);
        undo.undoCoversCards.AddRange(card.cardsCoveredByThisCard.ToArray());
    }

    private static bool CanShowUndo() => LorvaneOnboardingConfig.Inst?.CanShowUndoGrp() ?? true;

    private void Clear(CardClear clear, List<int>? unlockable, StreakPayout payout, bool skipAnimDelays)
    {
        var handlers = coreGame.ClearPlayfieldCards();
        switch (clear.Card.cardType)
        {
            case CardType.Normal or CardType.MokuGolden or CardType.MokuWild or CardType.SplitCard or CardType.HazardFlyingCard:
                handlers.ClearBasicCard().Clear(clear, payout.PayWithUndoInfo);
                break;
            case CardType.HazardTrap:
                handlers.ClearHazardTrap().Clear(clear, payout.Pay);
                break;
            case CardType.HazardDynamite:
                handlers.ClearHazardDynamite().Clear(clear, payout.Pay);
                break;
            case CardType.HazardBigWave:
                handlers.ClearHazardBigWave().Clear(clear, payout.Pay);
                break;
            case CardType.HazardIce:
                handlers.ClearHazardIce().Clear(clear, payout.Pay);
                break;
            case CardType.HazardMultiLock when clearTotemV2:
                handlers.MultiLock().Unlock(clear, unlockable!, payout.Pay);
                break;
            case CardType.HazardMultiLock:
                CheckCardClearableHelper_HazardMultiLock(clear, unlockable!, payout.Pay);
                break;
            case CardType.HazardCrystal:
                CheckCardClearableHelper_HazardCrystal(clear, payout.PayAtOnce, payout.Pay);
                break;
            case CardType.HazardVoodoo:
                CheckCardClearableHelper_HazardVoodoo(clear, payout.Pay);
                break;
            case CardType.HazardDinoEgg:
                CheckCardClearableHelper_HazardDinoEgg(clear, payout.Pay);
                break;
            case CardType.MiniMoku:
                CheckCardClearableHelper_MiniMoku(clear, payout.Pay, skipAnimDelays);
                break;
        }
    }

    /// <summary>The coins of one clear, paid when its card lands.</summary>
    private sealed class StreakPayout(Lorvane game, Card card, float percentOfBet, bool fromBonusCard, UndoInfo? undoInfo)
    {
        public void PayWithUndoInfo() => game.CalculateAndAwardStreakBonus(card, percentOfBet, fromBonusCard, undoInfo);

        public void Pay() => game.CalculateAndAwardStreakBonus(card, percentOfBet, fromBonusCard, null);

        /// <summary>Also in games that pay nothing else.</summary>
        public void PayAtOnce() =>
            game.AddToStreakBonus(game.WinTokens(percentOfBet, game.WinTokenPos(card), game.WinTokensText(fromBonusCard)));
    }
}

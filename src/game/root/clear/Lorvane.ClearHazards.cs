/*
 * Carries a hit on a totem, crystal, voodoo card, dino egg or mini moku from the blow to the
 * payout. A CheckCardClearableHelper method prepares the hit and passes a reaction to Hit,
 * directly or through HitHazard, which turns input off around it. Hit runs the reaction at once
 * for a power-up; otherwise it gives it as onContinue to a boomerang or waste card sequence. The
 * reaction changes the card and pays. Bombs have callbacks of their own that do not pass through
 * Hit.
 */
using static Card;

/// <summary>Clearing the hazards that have a life of their own: each takes the waste card's hit, then reacts.</summary>
public partial class Lorvane
{
    /// <summary>The locks that the waste card opens: first those that ask for a rank, then those that ask for a suit.</summary>
    public static List<int> GetTreasureTotemUnlockableIndexes(Card? topWasteCard, Card multiLockCard, bool powerUpClear)
    {
        // Holds indexes into multiLockList and need not be in ascending order: with a 7 of hearts
        // on the locks [hearts by suit, 7, 9], the rank pass adds 1 and the suit pass then adds 0,
        // giving [1, 0].
        List<int> unlockable = [];
        if (powerUpClear || topWasteCard == null || multiLockCard.hazardMultiLock is not { multiLockList: { } locks } totem
            || totem.IsMultiLockUnlocked())
            return unlockable;
        var opensAll = topWasteCard.cardType.IsWildCard();
        // A face value of Joker marks a lock that asks for a suit. It is left to the second pass,
        // so no lock is listed twice.
        for (var i = 0; i < locks.Length; i++)
            if (locks[i] is { locked: true, faceValue: not FaceValue.Joker } one && (opensAll || topWasteCard.FaceValuesMatch(one.faceValue)))
                unlockable.Add(i);
        for (var i = 0; i < locks.Length; i++)
            if (locks[i] is { locked: true, faceValue: FaceValue.Joker } one && (opensAll || topWasteCard.SuitsMatch(one.suit)))
                unlockable.Add(i);
        return unlockable;
    }

    public void ProcessBombInteractionCallback(Card card, Action calculateAndAwardStreakBonus, bool isForBoomerang)
    {
        card.AnimPlayer_EnsureNotPaused();
        RemoveCardFromMyPlayField(card);
        card.PlayGameEndAnim(false, true);
        calculateAndAwardStreakBonus();
        FlipOpenCoveredCards(card);
        // With a boomerang the dynamite is not yet reset and the end of the game not checked;
        // ProcessBombInteractionCallbackDelayed offers the reset as a call of its own.
        if (isForBoomerang)
            return;
        ProcessBombInteractionCallbackDelayed(card);
        CheckGameOver(false, false);
    }

    /// <summary>
    /// The cast picks the Card overload; without it the method would call itself without end.
    /// Another kind of IInGameCard throws here.
    /// </summary>
    public void ProcessBombInteractionCallback(IInGameCard card, Action calculateAndAwardStreakBonus, bool isForBoomerang) =>
        ProcessBombInteractionCallback((Card)card, calculateAndAwardStreakBonus, isForBoomerang);

    public void ProcessBombInteractionCallbackDelayed(Card card) => card.SetHazardCard(false, CardType.HazardDynamite, false);

    /// <summary>
    /// Does not wait for the sequence to end, so work that must follow the waste card's departure
    /// belongs in onContinue.
    /// </summary>
    public void GetRidOfWastePileCard(WastePileCards wastePileCards, Vector3 wastePilePosition, bool doubleWastePile, Card? towardVictimCard,
        PlayDropTopWasteAnimResults playDropTopWasteAnimResults, Action? onContinue) =>
        UpdateMgr.Inst.StartSequence(useDoGetRidOfWastePileCardV3
            ? DoGetRidOfWastePileCardV3(wastePileCards, wastePilePosition, doubleWastePile, towardVictimCard, playDropTopWasteAnimResults, onContinue)
            : DoGetRidOfWastePileCard(wastePileCards, wastePilePosition, doubleWastePile, towardVictimCard, playDropTopWasteAnimResults, onContinue));

    public void GetRidOfWastePileCard(WastePileCards wastePileCards, Vector3 wastePilePosition, bool doubleWastePile, IInGameCard? towardVictimCard,
        PlayDropTopWasteAnimResults playDropTopWasteAnimResults, Action? onContinue) =>
        GetRidOfWastePileCard(wastePileCards, wastePilePosition, doubleWastePile, (Card?)towardVictimCard, playDropTopWasteAnimResults, onContinue);

    /// <summary>A crystal that is full leaves and pays; until then each hit pays as any clear does.</summary>
    public void ProcessCrystalCardInteractionWithWastePileCard(Action addToStreakBonus, Action calculateAndAwardStreakBonus, bool clearWithPowerUp,
        Card? topWastePileCard, Card card)
    {
        if (clearWithPowerUp)
            card.UnLockHazardCrystal();
        else if (topWastePileCard is not null)
            card.PlayClearCrystal(topWastePileCard);

        // Asked after the hit, so the hit that fills the crystal pays through PayCrystal in place
        // of the ordinary bonus.
        if (card.IsCrystalHazardUnlocked())
        {
            TakeOffTable(card);
            card.PlayCrystalVanish();
            PayCrystal(card, addToStreakBonus);
        }
        else
            calculateAndAwardStreakBonus();
        RememberSpecialLastCard(card);
        CheckGameOver(true, false);
    }

    public void ProcessDinoEggHazardInteractionWithWastePileCard(Action calculateAndAwardStreakBonus, bool clearWithPowerUp, Card? topWastePileCard,
        Card card, WastePileCards wastePileCards, Vector3 wastePilePosition, bool isDoubleWastePile)
    {
        card.PlayClearDinoEggOnce(topWastePileCard, clearWithPowerUp, card, wastePileCards, wastePilePosition, isDoubleWastePile);
        // The state is read after the hit. An egg in any other state stays on the table, yet the
        // ordinary bonus below is paid either way.
        if (card.hazardDinoEgg?.GetDinoEggState() == HazardDinoEgg.DinoEggState.Hatched)
        {
            TakeOffTable(card);
            card.PlayDinoEggVanish();
        }
        calculateAndAwardStreakBonus();
        RememberSpecialLastCard(card);
        CheckGameOver(true, false);
    }

    private static Card? TopOf(WastePileCards pile) => pile.AreNotEmpty() ? pile.TopWasteCard() : null;

    private void CheckCardClearableHelper_HazardMultiLock(CardClear clear, List<int> unlockable, Action payBonus)
    {
        // Read before the hit, because the reaction may run when the pile already shows another
        // top card. An empty pile gives ColorType.None.
        var color = TopOf(clear.Pile)?.GetCardColorType() ?? ColorType.None;
        HitHazard(clear, "HazardMultiLock", () =>
        {
            clear.Card.Totem_Unlocks(unlockable, color);
            payBonus();
        });
    }

    private void CheckCardClearableHelper_HazardCrystal(CardClear clear, Action addToStreakBonus, Action payBonus)
    {
        var top = TopOf(clear.Pile);
        // Decides between unlocking the crystal outright and a single hit with the top card, which
        // may leave it on the table.
        var fillsAll = clear.PowerUpClear || top != null && CardClearLogic.IsWildWasteCardHazardCrystalMatch(top, clear.Card);
        HitHazard(clear, "HazardCrystal", () => ProcessCrystalCardInteractionWithWastePileCard(addToStreakBonus, payBonus, fillsAll, top, clear.Card));
    }

    private void CheckCardClearableHelper_HazardVoodoo(CardClear clear, Action payBonus) => HitHazard(clear, "HazardVoodoo", () =>
    {
        TakeOffTable(clear.Card);
        clear.Card.PlayVoodooVanish();
        payBonus();
        CheckGameOver(true, false);
    });

    private void CheckCardClearableHelper_HazardDinoEgg(CardClear clear, Action payBonus)
    {
        var isPowerful = clear.PowerUpClear || TopOf(clear.Pile) is { } top && top.cardType.IsWildCard();
        // The hatching pterodactyl needs the sky for itself.
        if (clear.UsesBoomerang && clear.Card.hazardDinoEgg?.GetDinoEggState() == HazardDinoEgg.DinoEggState.Cracked)
        {
            clear.Boomerang.CheckAndDeactivateBoomerangActiveState(true);
            // Hit goes by UsesBoomerang, so this copy makes it send the waste card and not the
            // boomerang that was just deactivated.
            clear = clear with { UsesBoomerang = false };
        }
        HitHazard(clear, "HazardDinoEgg", () => ProcessDinoEggHazardInteractionWithWastePileCard(payBonus, isPowerful, TopOf(clear.Pile), clear.Card,
            clear.Pile, clear.PilePosition, clear.DoubleWastePile));
    }

    private void CheckCardClearableHelper_MiniMoku(CardClear clear, Action payBonus, bool skipAnimDelays)
    {
        // Marked and paused before the hit, so that the timer does not run on while the blow is on
        // its way. Input is not turned off here.
        clear.Card.SetMiniMokuCardCleared();
        clear.Card.PauseMiniMokuTimer();
        Hit(clear, () =>
        {
            ClearMiniMokuFromPFToHUD(clear.Card, skipAnimDelays);
            payBonus();
        });
    }

    private void Hit(CardClear clear, Action onContinue)
    {
        // A power-up wins over a boomerang, uses up no waste card here, and has run onContinue by
        // the time Hit returns.
        if (clear.PowerUpClear)
            onContinue();
        else if (clear.UsesBoomerang)
            StartBoomerangSequence(clear.Card, clear.Pile, clear.PilePosition, clear.Boomerang, onContinue);
        else
            GetRidOfWastePileCard(clear.Pile, clear.PilePosition, clear.DoubleWastePile, clear.Card, new PlayDropTopWasteAnimResults(), onContinue);
    }

    /// <summary>Input is off until the hazard has reacted; a reaction that fails gives it back as well.</summary>
    private void HitHazard(CardClear clear, string hazard, Action react)
    {
        // One text serves both calls, so that off and on pair up. Input returns only through the
        // callback, so each path in Hit has to run it.
        var source = $"CheckCardClearable:{hazard}";
        CheckInputOff(source);
        Hit(clear, () =>
        {
            try
            {
                react();
            }
            catch (Exception e)
            {
                // The error goes no further, but the steps after the failing one are lost: if
                // PlayVoodooVanish throws, the card is off the table and its bonus unpaid.
                HOKU.Error($"CheckCardClearableHelper_{hazard} onContinue (game soft lock prevention)", HOKU.Topic.SOLITAIRE_GAME, e);
            }
            finally
            {
                CheckInputOn(source);
            }
        });
    }

    private void TakeOffTable(Card card)
    {
        // The card has to be gone before the cards it covered are looked at, or it would still lie
        // over them.
        RemoveCardFromMyPlayField(card);
        FlipOpenCoveredCards(card);
    }

    private void PayCrystal(Card card, Action addToStreakBonus)
    {
        var (wildText, coinText) = (Text.Inst.TranslateIfContains("crystal_wild"), Text.Inst.TranslateIfContains("crystal_bonus"));
        var reward = card.hazardCrystal!.rewardSettings;
        if (reward.rewardType == HazardCrystal.CrystalHazardReward.CrystalRewardType.WildCard)
        {
            Services.Of<IStoreInventory>().ApplyWildDelta(1, "crystal_hazard", true);
            RisingTextFX.RisingText(1, WinTokenPos(card), wildText, 1, 0);
            addToStreakBonus();
            ShowBanner(wildText);
        }
        else
        {
            // The amount won here goes into the streak bonus directly; the action passed in is run
            // for the wild card reward only.
            AddToStreakBonus(WinTokens(reward.percentageOfEntryCost, WinTokenPos(card), coinText + CoinsTextSpaced));
            ShowBanner(coinText);
        }
    }
}

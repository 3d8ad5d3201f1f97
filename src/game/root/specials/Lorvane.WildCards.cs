using System.Collections;
using static Card;

/// <summary>Wild and volcano cards, which the player owns and plays onto the waste pile.</summary>
public partial class Lorvane
{
    public bool UserCanUseWild() => CanUseNow(CardType.Wild) && myHoldCard is not { cardType: CardType.Wild };

    /// <summary>One lies on the waste pile, or is held beside it.</summary>
    public bool IsWildCardReady => IsWildCardAtTopOfWaste() || myHoldCard is { cardType: CardType.Wild };

    public bool UserCanUseVolcano() => CanUseNow(CardType.Volcano);

    public bool HasWildCards() => Services.Of<IStoreInventory>().GetInventoryCountForRewardType(RewardType.WILD) > 0;

    public bool CanFlipWildCard() =>
        HasWildCards() && TopOf(coreGame.WastePileCards()) is not { cardType: CardType.Wild or CardType.MokuWild or CardType.MokuGolden };

    /// <summary>An owned card is paid when the next card is played onto it.</summary>
    public void FlipNextWildCard(PendingWildOrigin origin)
    {
        SendCardsLeftEvent("wild");
        var card = activeWildCard = myWildCards[nextWildIndex];
        _pendingWildState = origin;
        LorvaneFtueSequenceController.Tell(PlayerMove.PlayedWild);
        BeginSpecialCard();
        TakeFromWaste(card);
        moveCardCoro = PlayFromSide(card, myPlayField.wildPilePosition, nameof(FlipNextWildCard));

        nextWildIndex = 1 - nextWildIndex;
        LieReady(myWildCards[nextWildIndex], myPlayField.wildPilePosition);
        wildUsedThisLevel = true;
        CountUse("wild", static totals => totals.totalTimesWildCardUsed++, static sinks => sinks.wildsUsed++);
        AddToWaste(card);
        if (HudBottomController.Inst is { } bar && bar.Exists())
            bar.wildGrp.Refresh();
        onFlipWildCardToWastePile?.Invoke();
    }

    /// <summary>Waits for a purchase that still shows its dialog.</summary>
    public IEnumerator FlipWildCardWhenAble()
    {
        while (LorvaneIAPExtensions.IsGenericOrVIPDialogOpen(false))
            yield return null;
        FlipNextWildCard(PendingWildOrigin.FromInventory);
    }

    public void FlipNextVolcanoCard()
    {
        SendCardsLeftEvent("volcano");
        StoreInventory.Inst.ApplyVolcanoDelta(-1, "in_game_use", true);
        PCBasicProgressSyncData.ReportProgress(PCGoalTaskType.USE_VOLCANO, 1);
        var card = myVolcanoCards[0];
        BeginSpecialCard();
        TakeFromWaste(card);
        card.SetVisible(true);
        card.PlayVolcanoDisplay();
        PlayFromSide(card, myPlayField.volcanoCardPosition, nameof(FlipNextVolcanoCard));
        UpdateMgr.Inst.StartSequence(DoMokuVolcanoShow(card, coreGame.WastePileCards(), myPlayField.wastePilePosition, false));

        LieReady(myVolcanoCards[1], myPlayField.volcanoCardPosition);
        volcanoUsedThisLevel = true;
        CountUse("volcano_card", static totals => totals.totalTimesVolcanoCardUsed++, static sinks => sinks.volcanosUsed++);
        AddToWaste(card);
        onFlipVolcanoCardToWastePile?.Invoke();
    }

    public void SendCardsLeftEvent(string source) =>
        CardsLeftAnalyticHelper.SendCardsLeftEvent(source, Services.Of<IMoreCardsFeature>().GetTotalUses(), this.MyPFCardsCount());

    public void WinWildCards(int amount, Vector3 position, string text) =>
        UpdateMgr.Inst.StartSequence(GameObject, DoWinWildCard(amount, position, text));

    /// <summary>However many were won, one is turned.</summary>
    public IEnumerator DoWinWildCard(int cardsWon, Vector3 position, string text)
    {
        CheckInputOff(nameof(DoWinWildCard));
        yield return new RunAfterCurrentCoroutine(_ => CheckInputOn(nameof(DoWinWildCard)));
        Guard.Run("Exception in DoWinWildCard", HOKU.Topic.SOLITAIRE_GAME, () =>
        {
            PlaySound("SFX_powerUpGeneral");
            RisingTextFX.RisingText(cardsWon, position, text, 1);
        });
        yield return 0.5f;
        while (InGameVolcanoButtonController.volcanoSequenceActive)
            yield return null;
        Guard.Run("Exception in DoWinWildCard", HOKU.Topic.SOLITAIRE_GAME, () => FlipNextWildCard(PendingWildOrigin.FromStreak));
    }

    public void StartBuyWild() => UpdateMgr.Inst.StartSequence(DoBuyWild());

    /// <summary>Plays a card that the player owns, or else sells one.</summary>
    public IEnumerator DoBuyWild()
    {
        if (buyWildInProgress)
            yield break;
        buyWildInProgress = true;
        yield return new RunAfterCurrentCoroutine(error =>
        {
            buyWildInProgress = false;
            if (error != null)
                HOKU.Warn($"DoBuyWild failed. {error.Message}");
        });
        if (!HasWildCards())
            yield return TryToBuyWild();
        else if (CanFlipWildCard())
            yield return FlipWildCardWhenAble();
    }

    public IEnumerator TryToBuyWild()
    {
        if (LorvaneUpsellWildDialog.Inst is not { } dialog || !dialog.Exists())
            yield break;
        dialog.skipConfirmationDialog = true;
        yield return new RunAfterCurrentCoroutine(_ => dialog.skipConfirmationDialog = false);
        var result = new UpsellCardDialog.Result();
        yield return dialog.BuyWild(result);
        if (result.success)
            HudBottomController.Inst.OrNull()?.wildGrp.ShowBought();
    }

    private bool CanUseNow(CardType type) => (!isGamePaused || LorvaneFtueView.IsAdvising) && ShouldCheckInput() && !Services.Of<IUndoAction>().IsUndoing
        && TopOf(coreGame.WastePileCards())?.cardType != type && !IsCardInMotion() && Clock.Time - lastStockFlickTime > StockPause;

    /// <summary>From here on there is no way back, and hints begin anew.</summary>
    private void BeginSpecialCard()
    {
        if (IsPowerUpActive(PowerUp.PowerUpType.MagicEye))
        {
            LorvaneFtueSequenceController.Tell(PlayerMove.TurnedStock);
            ForgetHesitation();
        }
        HideUndoAndClearUndoCollection();
    }

    private CoroutineHandle? PlayFromSide(Card card, Vector3 from, string source)
    {
        card.SetVisible(true);
        if (card.faceUp)
            card.FlipToFaceDown();
        card.FlipToFaceUp($"Lorvane.{source}", "");
        SortBy(card, card.root);
        card.root.LocalPosition = from;
        PlaySound("SFX_wildCardUse", Chance.Range(0.85f, 1.15f));
        UpdateLastStockFlickTime();
        return MoveCardAsync(card, myPlayField.wastePilePosition, 3, -0.5f, 0, 0, true, false);
    }

    /// <summary>Unseen, where its button is; from an earlier use it may still lie in the waste pile.</summary>
    private void LieReady(Card card, Vector3 place)
    {
        TakeFromWaste(card);
        card.SetVisible(false);
        card.root.LocalPosition = place;
        card.PlayFaceDownWildHold();
    }

    private void AddToWaste(Card card)
    {
        coreGame.WastePileCards().AddCardToTop(card);
        SortWastePile(coreGame.WastePileCards(), myPlayField.wastePilePosition);
    }

    private static void CountUse(string name, Action<LorvaneAnalyticsHelper.SavedData> count, Action<LevelAutoTunerGameResultSinks> countSpent)
    {
        var totals = LorvaneAnalyticsV2.savedData;
        count(totals);
        GamePrefs.Inst.Save(totals, false);
        Services.Of<ILevelAnalyticHelper>().SendEventForParams(new ConsumableUseLevelEventParams(name));
        if (Locator.Inst.GetService<ILevelAutoTunerLocalCache>() is { } cache)
            countSpent(cache.GetLevelAutoTunerGameResultsModel().sinks);
    }
}

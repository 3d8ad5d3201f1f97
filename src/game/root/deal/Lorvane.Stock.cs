using System.Collections;
using static Card;

/// <summary>Turning the stock, and the waste piles.</summary>
public partial class Lorvane
{
    private const int MostUndoInfos = 128;

    private bool isSecondCardDue;

    /// <summary>The latest card that was turned for the main pile.</summary>
    private Card? turnedForMainPile;

    public CoroutineHandle? FlipNextStockCard(bool checkMissedMoves, bool playerInitiated) =>
        UpdateMgr.Inst.StartSequence(DoFlipNextStockCard(checkMissedMoves, playerInitiated));

    public void FlipNextStockCardHelper(WastePileCards wastePileCards, Vector3 wastePilePosition, bool doubleWastePile,
        bool checkMissedMoves, bool playerInitiated)
    {
        var stock = coreGame.StockCards();
        if (!stock.NextStockCardExists())
            return;
        var card = stock.NextStockCard()!;
        onBeforeFlipIndividualStockCard?.Invoke();
        if (!SmartDealerConfig.SMART_DEALER_FEATURE_ENABLED)
            AssignStockCardValueIfUnassigned(card, wastePileCards.GetCards());
        if (checkMissedMoves && AnyMovesLeft())
            NotifyMissedCards();
        LorvaneFtueSequenceController.Tell(PlayerMove.TurnedStock);
        ForgetHesitation();
        RecordTurnForUndo(card, wastePileCards, doubleWastePile);

        MoveCardFromStock(card, wastePileCards, wastePilePosition);
        if (playerInitiated)
            BreakStreak();
        ReStaggerStockCards();
        TryCheckForFinalMissingStockCard(wastePilePosition);
        if (HudBottomController.Inst is { } bar && bar.Exists())
            bar.wildGrp.Refresh();
        if (TryActivateMokuCard(card, wastePileCards, wastePilePosition, doubleWastePile, false) && mokuCardCoro is { IsDone: false } show)
        {
            // Its show begins when it lies; nobody plays onto it before.
            CheckInputOff(nameof(FlipNextStockCardHelper));
            show.onStopped += () => CheckInputOn(nameof(FlipNextStockCardHelper));
        }

        // The shows of these may still add cards or clear the table.
        var maySaveGame = card.cardType is CardType.MokuRed or CardType.MokuBlack or CardType.MokuBlossom or CardType.MokuVolcano
            or CardType.MokuPlus3 or CardType.MokuPlus5;
        if (stock.AreEmpty() && !maySaveGame)
            UpdateMgr.Inst.StartSequence(DoShowEndGameButton(EndGameButtonDelay));
        else
            WaitToEnableUndo(moveCardCoro);
    }

    /// <summary>A card without a value becomes the double of an ordinary card that lies buried in the waste pile.</summary>
    public static void AssignStockCardValueIfUnassigned(Card? stockCard, IReadOnlyList<Card> wasteCards)
    {
        if (!StockCardManager.CardIsUnassigned(stockCard) || wasteCards.Count < 2)
            return;
        var buried = wasteCards.Count - 1;
        var start = Chance.Range(0, buried);
        for (var i = 0; i < buried; i++)
            if (wasteCards[1 + (start + i) % buried] is { cardType: CardType.Normal } found)
            {
                (stockCard!.suit, stockCard.faceValue) = (found.suit, found.faceValue);
                stockCard.Init();
                return;
            }
    }

    public void NotifyMissedCards()
    {
        foreach (var card in coreGame.PlayfieldCards().GetPlayableCards())
            if (CheckCardClearable(card, false, false, false))
                card.PlayInvalid();
        var stock = coreGame.StockCards();
        onNotifyMissedCard?.Invoke(stock.AreNotEmpty() ? stock.NextStockCard() : null);
    }

    public void ReStaggerStockCards()
    {
        foreach (var card in coreGame.StockCards().GetCards())
            MoveCardRelativeAsync(card, new Vector3(myPlayField.stockStaggerX, 0, 0), 20, 0, 0, 0);
        UpdateLastStockFlickTime();
    }

    public void UpdateLastStockFlickTime() => lastStockFlickTime = (float)Clock.Time;

    /// <summary>Starts a tracked move to a place on the table. Where the card was flying before, it no longer goes.</summary>
    public CoroutineHandle? MoveCardAsync(Card card, Vector3 to, float speedMod, float zMod, float yMod, float zAngleMod, bool zAngleReset,
        bool superFast)
    {
        card.flightCount++;
        return StartMoveCardSequenceInternal(card, DoMoveCardInternal(card, to, speedMod, zMod, yMod, zAngleMod, zAngleReset, superFast));
    }

    public bool IsCardInMotion() => isSecondCardDue || moveCardCoro is { IsDone: false };

    /// <summary>Lays the pile's cards out anew; a layout that is still at work gives way.</summary>
    public void SortWastePile(WastePileCards wastePileCards, Vector3 wastePilePosition) =>
        UpdateMgr.Inst.StartSequence(ref sortWasteCoro, DoSortWastePile(wastePileCards, wastePilePosition));

    public CoroutineHandle? WaitToEnableUndo(CoroutineHandle? moveHandle) => UpdateMgr.Inst.StartSequence(DoWaitToEnableUndo(moveHandle));

    public IEnumerator DoWaitToEnableUndo(CoroutineHandle? coroInput)
    {
        if (coroInput is null)
            yield break;
        while (!coroInput.IsDone)
            yield return null;
        if (HudBottomController.Inst is { } bar && bar.Exists() && bar.undoGrp.IsShowing)
            bar.undoGrp.EnableClick();
    }

    /// <summary>Looks after a last card that has strayed from its place.</summary>
    public void TryCheckForFinalMissingStockCard(Vector3 wastePilePosition)
    {
        if (!ShouldCheckIfFinalStockCardMissing || !coreGame.StockCards().OnlyOneCardLeft())
            return;
        try
        {
            CheckIfFinalStockCardMissing(wastePilePosition);
        }
        catch (Exception e)
        {
            HOKU.Error("Exception in TryCheckForFinalMissingStockCard", HOKU.Topic.SOLITAIRE_GAME, e);
        }
    }

    public void CheckIfFinalStockCardMissing(Vector3 wastePilePosition)
    {
        var card = coreGame.StockCards().FinalStockCard()!;
        var at = card.root.LocalPosition;
        if (card.Enabled && MathF.Abs(at.x - wastePilePosition.x) <= 1.5f && MathF.Abs(at.y - wastePilePosition.y) <= 1.2f)
            return;
        Services.Of<ITempAnalyticHelper>().SendTempAnalytic("missing_final_stock", card.Enabled.ToString(), $"({at.x:F4}, {at.y:F4}, {at.z:F4})");
        if (RemoveFinalStockCardIfMissing)
            coreGame.StockCards().RemoveFinalCard();
    }

    private void RecordTurnForUndo(Card card, WastePileCards wastePileCards, bool doubleWastePile)
    {
        if (CanShowUndo())
        {
            if (myUndoInfos.Count >= MostUndoInfos)
                myUndoInfos.RemoveAt(0);
            if (!doubleWastePile)
                turnedForMainPile = card;
            // Both cards of one turn come back together, whatever was cleared between them.
            var place = doubleWastePile ? Array.FindLastIndex(myUndoInfos.ToArray(), undo => undo.undoCard == turnedForMainPile) + 1 : myUndoInfos.Count;
            if (wastePileCards.AreNotEmpty() && (place > 0 || !doubleWastePile))
                myUndoInfos.Insert(place, new UndoInfo
                {
                    undoType = UndoInfo.UndoType.Stock,
                    undoCard = card,
                    undoCardLocalPosition = card.root.LocalPosition,
                    undoCardStreak = currentCardStreak,
                    undoCardStreakMeter = meterCardStreak,
                    doubleWastePile = doubleWastePile,
                });
            SetupAndShowUndo(wastePileCards.AreNotEmpty() && !IsGameEnding);
        }
        if (HudBottomController.Inst is { } bar && bar.Exists())
            bar.undoGrp.DisableClick();
    }

    private void MoveCardFromStock(Card card, WastePileCards wastePileCards, Vector3 wastePilePosition)
    {
        moveCardCoro = MoveCardAsync(card, wastePilePosition, 3, -0.75f, 0, 0, true, false);
        coreGame.StockCards().RemoveCard(card);
        card.FlipFromStock();
        SortBy(card, card.root);
        if (wastePileCards.AreNotEmpty() && wastePileCards.TopWasteCard() is { cardType: CardType.MokuGolden } golden)
            golden.PlayMokuGoldenVanish();
        wastePileCards.AddCardToTop(card);
        SortWastePile(wastePileCards, wastePilePosition);
    }

    /// <summary>The meter keeps the milestones that it has passed.</summary>
    private void BreakStreak()
    {
        currentCardStreak = 0;
        onStreakCountChange?.Invoke(null, 0);
        if (GetGameHud is IGoldStarGameHUD stars)
            SetMeterCardStreak(stars.GetCardStreakCountAtPriorMilestone(meterCardStreak));
    }
}

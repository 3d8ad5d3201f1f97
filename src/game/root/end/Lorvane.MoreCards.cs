using System.Collections;
using static Card;

/// <summary>More cards for the stock, bought once it is empty or won in the middle of a game.</summary>
public partial class Lorvane
{
    private const float MoreCardsPause = 0.1f;

    public int GetMoreCardsBuyCount() => buyMoreCardsData.buyCount;

    public void DealMoreCards() => BuyMoreStockCards(null, 0);

    public void DealMoreCardsWithHelperCards(MoreCardTypes[] cardTypes, int totalUseCountCurrentGame) =>
        BuyMoreStockCards(cardTypes, totalUseCountCurrentGame);

    public void BuyMoreStockCards(MoreCardTypes[]? cardTypes, int totalMoreCardsUseCount)
    {
        HudBottomController.Inst.OrNull()?.endGameGrp.DisableClick();
        LorvaneHUD.Inst.OrNull()?.HideEndGameButton();
        PlaySound("SFX_powerUpGeneral");
        var count = MoreCardsFeature.numMoreCardsCountGlobal + (GetCurrentPlayfieldData()?.moreStockCardsCountAdjustment ?? 0);
        UpdateMgr.Inst.StartSequence(ref buyMoreStockCardsCoro, DoBuyMoreStockCards(count, cardTypes, totalMoreCardsUseCount));
    }

    public IEnumerator DoBuyMoreStockCards(int count, MoreCardTypes[]? cardTypes, int totalMoreCardsUseCount)
    {
        dealing = true;
        CheckInputOff(nameof(DoBuyMoreStockCards));
        yield return new RunAfterCurrentCoroutine(_ =>
        {
            CheckInputOn(nameof(DoBuyMoreStockCards));
            buyMoreCardsData.Reset();
            buyMoreCardsData.buyCount++;
            dealing = false;
        });
        HideUndoAndClearUndoCollection();
        var button = HudBottomController.Inst.OrNull()?.moreCardsGrp;
        if (!(button?.DealsEventCards ?? MoreCardsEventCfg.IsOn))
        {
            yield return DoDealMoreCards(count, cardTypes, totalMoreCardsUseCount, false);
            yield break;
        }
        button?.Play10MoreCardsFx();
        yield return 0.2f;
        yield return DoDealMoreCards(count + (MoreCardsEventCfg.Inst?.MORE_CARDS_EVENT_AMOUNT ?? 0), cardTypes, totalMoreCardsUseCount, true);
    }

    /// <summary>The first position is dealt last, to the bottom of the stock.</summary>
    public IEnumerator DoDealMoreCards(int count, MoreCardTypes[]? cardTypes, int totalMoreCardsUseCount, bool useMoreCardsBack)
    {
        for (var position = count; position > 0; position--)
        {
            var type = cardTypes != null && position <= cardTypes.Length ? cardTypes[position - 1] : MoreCardTypes.Regular;
            DealMoreCard(position, type, totalMoreCardsUseCount, useMoreCardsBack);
            yield return MoreCardsPause;
        }
        SendHelperCardsDealtAnalytics(cardTypes, totalMoreCardsUseCount);
    }

    public void DoDealSplitCardAsMoreCardHelperCard(int position, MoreCardTypes cardType, int totalMoreCardsUseCount, bool useMoreCardsBack) =>
        DealOrReplace(nameof(DoDealSplitCardAsMoreCardHelperCard), useMoreCardsBack, () =>
        {
            if (GetSplitCardForStock() is { } card)
            {
                ReportHelper(card, position, cardType, totalMoreCardsUseCount);
                return;
            }
            AddOneStockFromWaste(useMoreCardsBack, null);
            HOKU.Warn("More Cards DoDealSplitCardAsMoreCardHelperCard cannot deal a split card because the deck is out, dealing normal card instead");
        });

    public void DoDealWildCardAsMoreCardHelperCard(int position, MoreCardTypes cardType, int totalMoreCardsUseCount, bool useMoreCardsBack) =>
        DealOrReplace(nameof(DoDealWildCardAsMoreCardHelperCard), useMoreCardsBack,
            () => ReportHelper(GetWildCardForStock(), position, cardType, totalMoreCardsUseCount));

    public void DoDealMokuCardAsMoreCardHelperCard(CardType mokuType, int position, MoreCardTypes cardType, int totalMoreCardsUseCount,
        bool useMoreCardsBack)
    {
        if (PullMokuCardFromMokuDeckForMoreCards(mokuType) is not { } card)
        {
            AddOneStockFromWaste(useMoreCardsBack, null);
            return;
        }
        card.SetMokuCardBack(true, false);
        ShowForNewStockCard(card, null);
        ReportHelper(card, position, cardType, totalMoreCardsUseCount);
    }

    /// <summary>The blossom acts as soon as it is turned.</summary>
    public static bool CardMustBeUsedUponFlippedFromStock(MoreCardTypes cardType) => cardType == MoreCardTypes.ForcedPlus3;

    public Card? GetSplitCardForStock()
    {
        if (numUsedFromDeck_splitCards >= mySplitCards.Count)
            return null;
        var card = mySplitCards[numUsedFromDeck_splitCards++];
        TakeFromWaste(card);
        PlaceOnTable(card);
        card.SetCardValueToUndecided();
        card.TagAsStockOrWaste();
        card.PickCardValueOnExposed!();
        card.Init();
        ShowForNewStockCard(card, null);
        return card;
    }

    public Card GetWildCardForStock()
    {
        if (buyMoreCardsData.wildCardIndex >= myWildCardsForStock.Count)
            buyMoreCardsData.wildCardIndex = 0;
        var card = myWildCardsForStock[buyMoreCardsData.wildCardIndex++];
        TakeFromWaste(card);
        PlaceOnTable(card);
        card.ResetWildForStockPileDealing();
        card.UpdateCardBackTexture(CardGlobals.ExCardType.Mystery);
        card.SetVisible(true);
        ShowForNewStockCard(card, null);
        return card;
    }

    public Card? PullMokuCardFromMokuDeckForMoreCards(CardType mokuType)
    {
        if (myMokuCards.Count >= myDeckOfCards!.mokuCards.Length)
        {
            HOKU.Error("HelperCards PullMokuCardFromMokuDeckForMoreCards unable to pull a moku card, out of cards!", HOKU.Topic.SOLITAIRE_GAME);
            return null;
        }
        var card = AddNextMokuInDeckToTopOfMyMokuCards(true, mokuType);
        PlaceOnTable(card);
        return card;
    }

    public void SendHelperCardsDealtAnalytics(MoreCardTypes[]? cardTypes, int totalMoreCardsUseCount)
    {
        for (var i = 0; i < cardTypes?.Length; i++)
            if (cardTypes[i] != MoreCardTypes.Regular)
                Services.Of<IMoreCardsAnalytics>().SendHelperCardDealt(i + 1, cardTypes[i], totalMoreCardsUseCount);
    }

    public void SendHelperCardFlippedAnalytic(int position, MoreCardTypes cardType, int totalMoreCardsUseCount) =>
        Services.Of<IMoreCardsAnalytics>().SendHelperCardFlippedFromStock(position, cardType, totalMoreCardsUseCount);

    public void SendHelperCardUsed(int position, MoreCardTypes cardType, int totalMoreCardsUseCount) =>
        Services.Of<IMoreCardsAnalytics>().SendHelperCardUsed(position, cardType, totalMoreCardsUseCount);

    public void WinMoreCards(int amount, Vector3 position, string text)
    {
        try
        {
            PlaySound("SFX_powerUpGeneral");
            RisingTextFX.RisingText(amount, position, text, 1);
            winMoreStockCardsCoro = UpdateMgr.Inst.StartSequence(GameObject, DoWinMoreStockCards(amount));
        }
        catch (Exception e)
        {
            HOKU.Error("Exception in WinMoreCards", HOKU.Topic.SOLITAIRE_GAME, e);
        }
    }

    public IEnumerator DoWinMoreStockCards(int cardsWon)
    {
        while (dealing)
            yield return null;
        HideGameOverHudIfShowing();
        dealing = true;
        CheckInputOff(nameof(DoWinMoreStockCards));
        yield return new RunAfterCurrentCoroutine(_ =>
        {
            CheckInputOn(nameof(DoWinMoreStockCards));
            dealing = false;
        });
        for (var i = 0; i < cardsWon; i++)
        {
            AddOneStockFromWaste(false, card => card.PlayFaceDownIntroStreakMeterDrop(isInGameFn));
            yield return MoreCardsPause;
        }
        HideUndoAndClearUndoCollection();
    }

    private void DealMoreCard(int position, MoreCardTypes type, int uses, bool useMoreCardsBack)
    {
        switch (type)
        {
            case MoreCardTypes.Regular:
                AddOneStockFromWaste(useMoreCardsBack, null);
                break;
            case MoreCardTypes.ForcedSplitCard:
                DoDealSplitCardAsMoreCardHelperCard(position, type, uses, useMoreCardsBack);
                break;
            case MoreCardTypes.ForcedMokuRed:
                DoDealMokuCardAsMoreCardHelperCard(CardType.MokuRed, position, type, uses, useMoreCardsBack);
                break;
            case MoreCardTypes.ForcedMokuBlack:
                DoDealMokuCardAsMoreCardHelperCard(CardType.MokuBlack, position, type, uses, useMoreCardsBack);
                break;
            case MoreCardTypes.ForcedPlus3:
                DoDealMokuCardAsMoreCardHelperCard(CardType.MokuBlossom, position, type, uses, useMoreCardsBack);
                break;
            case MoreCardTypes.ForcedWild:
                DoDealWildCardAsMoreCardHelperCard(position, type, uses, useMoreCardsBack);
                break;
            default:
                HOKU.Error($"HelperCards DoDealMoreCards for helper card of type:{type} is not defined in client, defaulting to regular card",
                    HOKU.Topic.SOLITAIRE_GAME);
                AddOneStockFromWaste(useMoreCardsBack, null);
                break;
        }
    }

    private void DealOrReplace(string name, bool useMoreCardsBack, Action deal)
    {
        try
        {
            deal();
        }
        catch (Exception e)
        {
            HOKU.Error($"{name}.  Dealing regular card as fail safe", HOKU.Topic.SOLITAIRE_GAME, e);
            AddOneStockFromWaste(useMoreCardsBack, null);
        }
    }

    private void ReportHelper(Card card, int position, MoreCardTypes type, int uses)
    {
        card.SetCallBack_FirstTimeFlippedOverFromStock(() =>
        {
            SendHelperCardFlippedAnalytic(position, type, uses);
            if (CardMustBeUsedUponFlippedFromStock(type))
                SendHelperCardUsed(position, type, uses);
        });
        card.SetCallBack_ClearedPlayFieldCard(() => SendHelperCardUsed(position, type, uses));
    }

    /// <summary>A card of an earlier purchase may still lie there.</summary>
    private void TakeFromWaste(Card card)
    {
        var waste = coreGame.WastePileCards();
        if (!waste.Contains(card))
            return;
        waste.RemoveCard(card);
        SortWastePile(waste, myPlayField.wastePilePosition);
    }
}

using static Card;

/// <summary>The cards beside the layout: the stock and what starts the waste piles.</summary>
public partial class Lorvane
{
    /// <summary>Builds the lists of which card lies on which.</summary>
    public void UpdateCardCoverLists(CachedCards pool, int playfieldCardCount, PlayfieldData level)
    {
        ResetAllCardCoverLists(pool);
        AssignPlayfieldCardCoverLists(playfieldCardCount, level);
    }

    public void ResetAllCardCoverLists(CachedCards pool)
    {
        foreach (var cards in (ReadOnlySpan<Card?[]?>)[pool.cards, pool.hazardCards, pool.mokuCards, pool.miniMokuCards, pool.splitCards])
            foreach (var card in cards ?? [])
            {
                card?.cardsCoveredByThisCard.Clear();
                card?.cardsCoveringThisCard.Clear();
            }
    }

    public void AssignPlayfieldCardCoverLists(int playfieldCardCount, PlayfieldData level)
    {
        var cards = coreGame.PlayfieldCards().GetAllCards();
        for (var i = 0; i < cards.Count; i++)
        {
            foreach (var covered in level.cardData[i].coversCards)
                cards[i].cardsCoveredByThisCard.Add(cards[covered]);
            foreach (var covering in level.cardData[i].coveredByCards)
                cards[i].cardsCoveringThisCard.Add(cards[covering]);
        }
    }

    private void DealStockSide(PlayfieldData level, LevelStatusData? status, bool isTutorialLevel, LayoutDeal layout)
    {
        var isPredetermined = ShouldPredetermineCards();
        if (isPredetermined)
        {
            Services.Of<IPredeterminedGameAnalytics>().SendWillTryToFindDealEvent();
            UpdateCardCoverLists(myDeckOfCards!, level.cardData.Length, level);
            SetSeedForPredeterminingGame();
        }
        stockCardsToDeal = GetStockCardsToDeal(level, status, isTutorialLevel, layout.HasPositiveMechanic, layout.DeckCardsUsed, isPredetermined);
        preterminedCardsHandle = isPredetermined ? UpdateMgr.Inst.StartSequence(PredetermineCards(stockCardsToDeal)) : null;
    }

    /// <summary>In the order of dealing: the stock from its bottom, the start of the second waste pile, that of the first.</summary>
    private FastList<Card> GetStockCardsToDeal(PlayfieldData level, LevelStatusData? status, bool isTutorialLevel, bool hasPositiveMechanic,
        int deckCardsUsed, bool isPredetermined)
    {
        var pool = myDeckOfCards!;
        var count = new DetermineNumberOfStockCards(
            new DetermineBaseNumberOfStockCardsFromPlayfield(level, isTutorialLevel),
            new DetermineMinNumberOfStockCardsFromBenefits(Services.Of<IBenefitManager>(), Services.Of<IPowerStreakProgressionController>()),
            new StockCardCountLogicForPositiveMechanics(level, hasPositiveMechanic),
            new StockCardCountLogicForPredeterminedGame(isPredetermined, NumBonusStockCardsForPredetermingGame),
            new StockCardCountCapLogic(pool.cards.Length, pool.extraCards.Length, deckCardsUsed, 0)).NumberOfStockCards();
        var wanted = StockDealer.Deal.GetStockCards(status ?? new LevelStatusData(), level, trackId, count + 1, isTutorialLevel,
            IsPowerUpActive(PowerUp.PowerUpType.ASongOfIceAndFire), currentLevelText, isPredetermined ? seedForPredeterminingGame : null);

        var cards = new FastList<Card>(64);
        var extraCardsUsed = 0;
        for (var i = 0; i < wanted.Count; i++)
            try
            {
                if (TakeStockCard(wanted[i], pool, ref deckCardsUsed, ref extraCardsUsed) is not { } card)
                    continue;
                (card.source, card.sourceBenefit) = (wanted[i].source, wanted[i].sourceBenefit);
                cards.Add(card);
            }
            catch (Exception e)
            {
                HOKU.Error($"StockDealer - Unable to add card to stock at index:{i}", HOKU.Topic.SOLITAIRE_GAME, e);
            }
        return cards;
    }

    private Card? TakeStockCard(StockCardTypeToDeal wanted, CachedCards pool, ref int deckCardsUsed, ref int extraCardsUsed)
    {
        var isReward = wanted.source == StockCardTypeToDeal.StockCardSource.PowerStreak;
        if (wanted.type is CardType.MokuRed or CardType.MokuBlack or CardType.MokuGolden or CardType.MokuBlossom or CardType.MokuVolcano
            or CardType.MokuFire or CardType.MokuWild)
        {
            var moku = AddNextMokuInDeckToTopOfMyMokuCards(true, wanted.type);
            if (isReward)
                // The golden one has no back of the streak's own.
                moku.SetCardBackForPowerStreak(wanted.type, wanted.type == CardType.MokuGolden);
            return moku;
        }
        if (wanted.type == CardType.SplitCard)
            return TakeSplitCard(isReward);

        var card = deckCardsUsed < pool.cards.Length ? pool.cards[deckCardsUsed++]
            : extraCardsUsed < myExtraCards.Count ? myExtraCards[extraCardsUsed++]
            : null;
        if (card is null)
        {
            HOKU.Error("StockDealer cannot deal stock card as both decks are out", HOKU.Topic.SOLITAIRE_GAME);
            return null;
        }
        if (wanted.faceValue != FaceValue.Joker)
            (card.faceValue, card.suit) = (wanted.faceValue, wanted.suit);
        else
            card.SetCardValueToUndecided();
        card.Init();
        if (isReward)
            card.SetCardBackForPowerStreak(wanted.type, true);
        return card;
    }

    private Card? TakeSplitCard(bool isReward)
    {
        if (numUsedFromDeck_splitCards >= mySplitCards.Count)
        {
            HOKU.Error("StockDealer cannot deal a split card because the deck is out", HOKU.Topic.SOLITAIRE_GAME, numUsedFromDeck_splitCards.ToString());
            return null;
        }
        var card = mySplitCards[numUsedFromDeck_splitCards++];
        card.EnsureCardIsAssignedAndInited();
        if (isReward)
            card.SetCardBackForPowerStreak(CardType.SplitCard, false);
        return card;
    }
}

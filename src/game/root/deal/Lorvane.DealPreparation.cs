/*
 * Turns the shared card pools and lists, which still hold the last game, into a dealt board for
 * one level. PrepareToDeal drives the work in a fixed order: flags, HUD and input first, then
 * ClearTable, the layout, the listeners and the stock side. ClearTable resets the cards before it
 * empties the lists that hold them, then picks the PlayField whose positions place the pile
 * anchors. The pools in myDeckOfCards must already be filled, since PrepareToDeal uses them
 * without a check. Later deals reuse the same card objects, so state that is not reset here
 * carries over into the next game.
 */
using static Card;
using static LorvaneActiveGameInfo;

/// <summary>From a level's layout to a board that is ready to be shown.</summary>
public partial class Lorvane
{
    /// <summary>
    /// One key for both the pause of the back button and the input lock taken in PrepareToDeal.
    /// </summary>
    private const string DealBackButton = "Lorvane DoDeal";

    /// <summary>
    /// False from the start of PrepareToDeal until its last statement. An exception in between
    /// leaves it false, so a half-dealt board does not count as ready.
    /// </summary>
    private bool isBoardReady;

    public void PrepareToDeal(PlayfieldData levelData)
    {
        isBoardReady = false;
        SetUpGameBeforeDealingCards();
        Services.Of<IHardwareEventUtils>().PauseBackButton(DealBackButton);
        if (HudBottomController.Inst is { } bar && bar.Exists())
        {
            bar.moreCardsGrp.shouldShowBanner = true;
            bar.UpdateInGameTrackAndLevel();
        }
        // With IsBeforeDeal set, the streaks, the undealt offer data and the cleared cards survive
        // this deal. ResetTotals, in contrast, runs for each deal.
        if (!IsBeforeDeal)
            ForgetLastGame();
        // Null as long as savedData is not loaded. The dealer then gets an empty LevelStatusData,
        // and the pattern passed to LayoutDeal counts the level as not completed.
        var status = GetCurrentLSD();
        // Must be set before the deal, because GetPredeterminedSettingForCurrentLevel reads it to
        // find the win rate of this level.
        trackLevelFromPlayfield = new TrackAndLevel(levelData.TrackId, levelData.LevelNum);
        if (uiRoot.Exists())
            uiRoot.GameObject.SetActive(true);
        dealing = true;
        CheckInputOff(DealBackButton);
        PlaySound("SFX_unDeal_lose");
        CacheCurrentLevelParallaxSettings(levelData);
        cardDealer = Locator.Inst.GetRequiredService<ICardDealerFactory>()
            .CreateDealer(this, IsCurrentLevelFromEndOfWorld(), trackId, EndOfWorldLevelIndex, GetCurrentLevelId(), status ?? new LevelStatusData());

        // Asked once and handed on, so that the arrangement, the layout and the stock side work
        // from the same answer.
        var isTutorialLevel = IsTutorialLevels();
        // Has to come before the layout is dealt, as it empties the decks and lists and puts used
        // cards back to their plain types.
        ClearTable(myDeckOfCards!, isTutorialLevel);
        levelData.CalculateCoveringCards();
        BatteryOptimizer.WakeUp(6);
        var layout = new LayoutDeal(this, levelData, status is { completed: true }, isTutorialLevel);
        layout.Deal();
        // Makes the next InitDeck run again instead of returning null. That run sets the card
        // values back to undecided, so values given in this deal do not reach the next one.
        if (SmartDealerConfig.SMART_DEALER_FEATURE_ENABLED)
            alreadyInitializedDeck = false;
        // Listeners are called between the two halves of the deal: the layout is dealt, the stock
        // side is not.
        Tell(onPlayfieldCardsKnown, nameof(onPlayfieldCardsKnown));
        DealStockSide(levelData, status, isTutorialLevel, layout);
        // A level with only Normal, Wild and NormalBonus cards and no moku cards skips this. One
        // card of another type, or one moku card, is enough to bring the pictures.
        if (myMokuCards.Count > 0 || levelData.cardData.Any(static one => one.cardType is not (CardType.Normal or CardType.Wild or CardType.NormalBonus)))
            NextPictures.BringSpecialCards();
        isBoardReady = true;
    }

    /// <summary>
    /// The order matters. The lists are emptied before PreparePools fills two of them again, and
    /// the totals are reset after the decks are cleared, because they take hold of the waste pile.
    /// </summary>
    private void ClearTable(CachedCards pool, bool isTutorialLevel)
    {
        ResetPool(pool);
        // In the light of the new level.
        pool.SetCardBackTexture();
        pool.SetCardFrontTexture();
        TakeDeckOrder(pool);
        myCardsToFlip.Clear();
        coreGame.ClearCardDecks();
        ClearGameLists();
        ResetTotals();
        PreparePools(pool);
        ChooseArrangement(isTutorialLevel);
        // Null is ruled out by FillPools, which puts a card into each slot of both arrays.
        foreach (var card in (ReadOnlySpan<Card?>)[.. pool.cards, .. pool.mokuCards])
            card!.Init();
    }

    public void SetUpGameBeforeDealingCards()
    {
        // Comes first, so that the double waste answer of the last level is gone before the table
        // parts deal and the arrangement is chosen.
        ResetCachedStates();
        CheckToShowProgressCounter();
        CheckToDownloadScavengerHuntV2Images();
        TablePart.ForEach(static part => part.Deal());
    }

    /// <summary>The player's progress on the current level, once it has been loaded.</summary>
    public LevelStatusData? GetCurrentLSD() => savedData?.GetOrCreateLevelStatus(trackId, GetCurrentLevelId());

    /// <summary>
    /// Null stands for "not yet known". Storing false would be an answer, and would outlive the
    /// level it was given for.
    /// </summary>
    public void ResetCachedStates() => _isDoubleWasteEnabled = null;

    public void AddCardToMyPlayField(Card card, bool isUncovered)
    {
        coreGame.PlayfieldCards().AddCardToPlayField(card, isUncovered);
        card.TagAsPlayfield();
        // Told last, when the card already lies on the playfield and can be counted.
        GetGameHud?.UpdateCardsLeft();
    }

    /// <summary>Takes the next moku card of the pool.</summary>
    public Card AddNextMokuInDeckToTopOfMyMokuCards(bool enable, CardType mokuType)
    {
        // The length of myMokuCards is also the index of the next free slot: with two cards taken,
        // slot 2 follows. This holds because cards are only taken in order and the list is emptied
        // for each deal. Asking for more cards than the pool has slots throws.
        var card = myDeckOfCards!.mokuCards[myMokuCards.Count]!;
        card.SetMokuCard(enable, mokuType);
        myMokuCards.Add(card);
        return card;
    }

    public void SetCardBacksOnCards()
    {
        if (myDeckOfCards.Exists())
            myDeckOfCards.SetCardBackTexture();
    }

    private void CheckToShowProgressCounter()
    {
        if (!Services.Of<IBarrierService>().AfterBarrier)
            return;
        var counter = Services.Of<IInGameProgressCounterManager>();
        if (counter.IsFeatureEnabled())
            counter.CheckToShowProgressCounter();
        // Depends on the barrier alone, not on the feature flag of the counter.
        counter.CheckAndShowBingoProgressButton();
    }

    private static void CheckToDownloadScavengerHuntV2Images()
    {
        // This runs in the middle of preparing a deal. A failure, even in looking up a service, is
        // logged and the deal goes on without the images.
        try
        {
            if (Services.Of<IBarrierService>().AfterBarrier && !Services.Of<ISolitaireFeatureAvailability>().IsEventsProgressButtonDisabled())
                Services.Of<IScavengerHuntV2ImageService>().LevelStarted();
        }
        catch (Exception e)
        {
            HOKU.Error("Error with scavenger hunt v2 image service", HOKU.Topic.SOLITAIRE_GAME, e);
        }
    }

    private void ForgetLastGame()
    {
        buyMoreCardsData = new BuyMoreCardsData();
        currentCardStreak = bestCardStreak = 0;
        SetMeterCardStreak(0);
        nextWildIndex = 0;
        streakBonus = 0;
        invalidMovesCount = 0;
        // A new list instead of a cleared one, so whoever still holds the old list keeps its
        // contents.
        myClearedCards = new FastList<Card>(64);
    }

    /// <summary>
    /// Resets what belongs to a single deal. The streak and its bonus are left to ForgetLastGame,
    /// because they may outlast a deal.
    /// </summary>
    private void ResetTotals()
    {
        myHoldCard = null;
        myLastInteractedWastePileCards = coreGame.WastePileCards();
        Services.Of<ISolitaireFeatureCounter>().Reset();
        completionBonus = totemBonus = completionBonusBenefit = stockBonus = streakBonusBenefit = timeBonus = 0;
        (leftStockCoins, totemCoins) = (null, null);
        PlayerAssist().SetAssistTimer(0);
        currentCollectibleUnlocked = wildUsedThisLevel = volcanoUsedThisLevel = false;
        Services.Of<IUndoAction>().ResetUsed();
    }

    /// <summary>
    /// Brings the cards back to a plain state without making new ones. Extra cards are only
    /// unburied here; PreparePools does the rest for them.
    /// </summary>
    private static void ResetPool(CachedCards pool)
    {
        foreach (var card in (ReadOnlySpan<Card?>)[.. pool.cards, .. pool.extraCards, .. pool.splitCards])
            card!.SetBuried(false);
        foreach (var card in pool.cards)
        {
            card!.ResetSpecialCardAnim();
            card.ResetHazardCardFront();
            card.SetVuruCardBack(false);
            card.SetBonusCard(false);
            card.SetMiniMokuCardDisabled();
            card.ClearAllCallBacks();
            card.SetCardType(CardType.Normal);
            card.playFieldX = card.playFieldY = -1;
        }
        // For these pools the type tells whether a card was used: Normal ones are skipped. The
        // type is therefore set back last, after the other resets.
        foreach (var card in (ReadOnlySpan<Card?>)[.. pool.hazardCards, .. pool.mokuCards])
            if (card!.cardType != CardType.Normal)
            {
                card.ResetSpecialCardAnim();
                card.ResetHazardCardFront();
                card.SetVuruCardBack(false);
                card.ClearAllCallBacks();
                card.SetCardType(CardType.Normal);
            }
        // Split cards keep their own type between games instead of going back to Normal.
        foreach (var card in pool.splitCards)
        {
            card!.SetCardType(CardType.SplitCard);
            card.ClearAllCallBacks();
        }
    }

    private void TakeDeckOrder(CachedCards pool)
    {
        // A fixed order serves one deal only, as it is set to null below. Null or an empty array
        // means a shuffle in place. The pool takes over the given array itself, not a copy.
        if (fixedShuffleOrderForNextDeal is { Length: > 0 } order)
            pool.cards = order;
        else
            MathUtil.Shuffle(pool.cards);
        fixedShuffleOrderForNextDeal = null;
    }

    private void ClearGameLists()
    {
        cardsDecksHaveBeenNewedUp = true;
        // Needs the list still filled, so it must stay ahead of the clearing below.
        foreach (var card in myMokuCards)
            card.SetMokuCard(false, CardType.Normal);
        foreach (var list in (ReadOnlySpan<FastList<Card>>)
            [myWildCards, myVolcanoCards, myMiniMokuCards, mySplitCards, myWildCardsForStock, myMokuCards, myExtraCards])
            list.Clear();
        myfiveMoreDealt.Clear();
        myUndoInfos.Clear();
        // A deal that broke has not ended its game.
        hazardFlyingService.GameEnded();
        playfieldHazardCardsDealt.Clear();
    }

    /// <summary>
    /// Puts all split and extra cards on the table without a value, in pool order. The count of
    /// used split cards starts at zero along with them.
    /// </summary>
    private void PreparePools(CachedCards pool)
    {
        numUsedFromDeck_splitCards = 0;
        foreach (var card in pool.splitCards)
        {
            PlaceOnTable(card!);
            card!.TagAsStockOrWaste();
            card.UpdateCardBackTexture(CardGlobals.ExCardType.SplitCard);
            card.SetCardValueToUndecided();
            mySplitCards.Add(card);
        }
        foreach (var card in pool.extraCards)
        {
            PlaceOnTable(card!);
            card!.TagAsStockOrWaste();
            // Needed here because ResetPool leaves the type of extra cards alone.
            card.SetCardType(CardType.Normal);
            card.SetCardValueToUndecided();
            myExtraCards.Add(card);
        }
    }

    /// <summary>What the level has beside its waste pile decides where the piles lie.</summary>
    private void ChooseArrangement(bool isTutorialLevel)
    {
        // The first match wins, so a level with both hold card and double waste gets the hold card
        // arrangement. On a tutorial level double waste is passed over and the later cases are
        // tried. Boomerang and kangaroo share the hold card arrangement and differ only in the
        // event they send.
        if (IsHoldCardEnabled())
            Choose(holdCardPlayField, () => SendBenefit(BenefitType.HOLD_CARD));
        else if (IsDoubleWasteEnabled() && !isTutorialLevel)
            Choose(doubleWastePlayField, () => SendBenefit(BenefitType.DOUBLE_WASTE));
        else if (IsBoomerangActiveForCurrentLorvaneLevel)
            Choose(holdCardPlayField, static () => Services.Of<ILevelAnalyticHelper>().SendEventForParams(new BoomerangActiveLevelEventParams()));
        else if (ActiveGameType == LorvaneGameType.DadideZevuz)
            Choose(dadideZevuzPlayField, static () => Services.Of<IDadideZevuzAnalytics>().GameStart());
        else if (IsKangarooCardActiveForCurrentLevel())
            Choose(holdCardPlayField, static () => Services.Of<ILevelAnalyticHelper>().SendEventForParams(new KangarooActiveLevelEventParams()));
        else
            Choose(normalPlayField, static () => { });
        SendVidoruvurevInGameAnalyticIfShould();

        // The anchors read their positions from myPlayField, so they can only be placed once it
        // has been chosen.
        Anchor(ref holdPileTrans, "Hold_Pile_Transform", myPlayField.holdCardPosition);
        Anchor(ref wastePileTrans, "Waste_Pile_Transform", myPlayField.wastePilePosition);
        Anchor(ref wildPileTrans, "Wild_Pile_Transform", myPlayField.wildPilePosition);
        Anchor(ref doubleWasteTrans, "DoubleWaste_Pile_Transform", myPlayField.wastePileTwoPosition);

        void Choose(PlayField arrangement, Action report)
        {
            myPlayField = arrangement;
            report();
        }

        static void SendBenefit(BenefitType type) =>
            Services.Of<IBenefitUIAnalyticHelper>().SendBenefitUIEvents(new BenefitAnalyticParams(type, 0));
    }

    /// <summary>
    /// Makes the anchor on first use, or when the old one no longer exists, and stores it in the
    /// caller's field through the ref. Later deals only move it.
    /// </summary>
    private void Anchor(ref GameObject? anchor, string name, Vector3 position)
    {
        if (!anchor.Exists())
            anchor = new GameObject(name);
        PlaceBelowCards(anchor.Transform, position);
    }

    /// <summary>A listener that fails must not stop the deal.</summary>
    private static void Tell(Action? listeners, string name)
    {
        // Invoke stops at the first listener that throws. Those after it are not called, but the
        // deal continues.
        try
        {
            listeners?.Invoke();
        }
        catch (Exception e)
        {
            HOKU.Error($"Exception in {name}", HOKU.Topic.SOLITAIRE_GAME, e);
        }
    }

    /// <summary>All pictures of a card are sorted as one, by the place of the given object.</summary>
    public static void SortBy(Card card, Transform pivot)
    {
        // The argument true includes inactive children, so pictures that are switched off now are
        // sorted rightly when they appear.
        foreach (var renderer in card.GetComponentsInChildren<Renderer>(true))
            renderer.SortingPivot = pivot;
    }

    /// <summary>
    /// The root itself serves where it has no child, so GetChild is not called on an empty root.
    /// </summary>
    private static Transform OwnPivot(Card card) => card.root.ChildCount > 0 ? card.root.GetChild(0) : card.root;
}

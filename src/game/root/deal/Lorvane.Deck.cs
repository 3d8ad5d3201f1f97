/*
 * Makes the card objects and the PlayField arrangements and keeps them for all later deals.
 * InitDeck starts DoInitDeck, which finds CachedCards or loads its scene, lets FillPools fill the
 * slots, shuffles and makes the arrangements. Made returns a card that still exists, so running
 * again resets cards instead of doubling them. Cards wait invisible under cardsRoot until a deal
 * uses them.
 */
using System.Collections;
using static Card;

/// <summary>The card objects and the arrangements of the table, made once and kept.</summary>
public partial class Lorvane
{
    private const string CardsScene = "lorvane_cards";

    private CoroutineHandle? makingDeck;
    /// <summary>
    /// Counts on across all pools and runs, so no two cards made here get the same number in their
    /// names.
    /// </summary>
    private int cardsMade;

    /// <summary>Makes the cards ready for the next deal, unless they are.</summary>
    public CoroutineHandle? InitDeck()
    {
        // Must be tested before the flag. DoInitDeck sets alreadyInitializedDeck at its start, so
        // a second caller would otherwise get null, meaning nothing to wait for, while the pools
        // are still half filled.
        if (makingDeck is { IsDone: false })
            return makingDeck;
        return alreadyInitializedDeck ? null : makingDeck = UpdateMgr.Inst.StartSequence(DoInitDeck());
    }

    private IEnumerator DoInitDeck()
    {
        alreadyInitializedDeck = hasBeenInitializedOnce = true;
        myDeckOfCards = myDeckOfCards.OrNull() ?? CachedCards.Inst.OrNull();
        // The scene is loaded only if neither the field nor CachedCards.Inst gives a deck, and
        // only once.
        if (myDeckOfCards is null && !loadedCardsScene)
        {
            loadedCardsScene = true;
            // Without a scene manager or a load operation this is skipped, and the line after the
            // block adds an empty CachedCards instead.
            if (Locator.Inst.GetService<IEngineSceneManager>()?.LoadSceneAsync(CardsScene, LoadSceneMode.Additive) is { } loading)
                while (!loading.isDone)
                    yield return null;
        }
        myDeckOfCards ??= CachedCards.Inst.OrNull() ?? GameObject.AddComponent<CachedCards>();
        // Stepped by hand, so a yield in FillPools is only an offer to pause. A frame is given up
        // only when its time is spent; yielding the enumerator itself could cost a frame for each
        // card.
        for (var filling = FillPools(myDeckOfCards); filling.MoveNext();)
            if (Clock.IsFrameSpent)
                yield return null;
        MathUtil.Shuffle(myDeckOfCards.cards);

        normalPlayField ??= new PlayField(PlayField.PlayFieldType.Default);
        holdCardPlayField ??= new PlayField(PlayField.PlayFieldType.HoldCard);
        doubleWastePlayField ??= new PlayField(PlayField.PlayFieldType.DoubleWaste);
        dadideZevuzPlayField ??= new PlayField(PlayField.PlayFieldType.DadideZevuz);
        // Gives myPlayField a value before the first deal has chosen one.
        myPlayField ??= normalPlayField;
        Services.Of<IPowerStreakProgressionController>().CheckForPowerStreakLevelEligibilityAndGiveBenefits();
    }

    /// <summary>Pauses wherever the rest can wait for the next frame.</summary>
    private IEnumerator FillPools(CachedCards pool)
    {
        pool.InitCardArrays();
        // Cards that the dealer decides on carry no value between games.
        var isUndecided = SmartDealerConfig.SMART_DEALER_FEATURE_ENABLED;
        for (var i = 0; i < pool.cards.Length; i++)
        {
            var card = pool.cards[i] = Made(pool.cards[i], cardTemplate);
            // Counted from 1: slot 0 gets suit 1 and face 1, slot Ranks gets suit 2 and face 1.
            // Values follow the slot, not the card, so after an earlier shuffle each slot still
            // gives the same value.
            if (isUndecided)
                card.SetCardValueToUndecided();
            else
                (card.suit, card.faceValue) = ((Suit)(i / Ranks + 1), (FaceValue)(i % Ranks + 1));
            card.SetCardType(CardType.Normal);
            Store(card);
            card.TagAsUnknownLocation();
            yield return null;
        }
        Fill(pool.wildCards, static card => card.TagAsStockOrWaste());
        Fill(pool.volcanoCards, static card => card.TagAsStockOrWaste());
        yield return null;
        Fill(pool.hazardCards, static card => card.TagAsPlayfield());
        yield return null;
        Fill(pool.mokuCards, static card => card.TagAsStockOrWaste());
        yield return null;
        Fill(pool.extraCards, static _ => { });
        yield return null;
        // These are only hidden, not stored, so Init is not called on them here.
        for (var i = 0; i < pool.miniMokuCards.Length; i++)
            Hide(pool.miniMokuCards[i] = Made(pool.miniMokuCards[i], miniMokuCardTemplate));
        yield return null;
        for (var i = 0; i < pool.splitCards.Length; i++)
        {
            var card = pool.splitCards[i] = Made(pool.splitCards[i], splitCardTemplate);
            card.SetCardValueToUndecided();
            Store(card);
        }
        yield return null;
        for (var i = 0; i < pool.wildCardsForStock.Length; i++)
        {
            // Unlike the other pools, these get their fixed value at once and are placed on the
            // table, though invisible.
            var card = pool.wildCardsForStock[i] = Made(pool.wildCardsForStock[i], cardTemplate);
            (card.cardType, card.faceValue, card.suit) = (CardType.Wild, FaceValue.Joker, Suit.None);
            PlaceOnTable(card);
            card.SetVisible(false);
        }
    }

    private void Fill(Card?[] cards, Action<Card> tag)
    {
        for (var i = 0; i < cards.Length; i++)
        {
            var card = cards[i] = Made(cards[i], cardTemplate);
            card.SetCardValueToUndecided();
            Store(card);
            tag(card);
        }
    }

    /// <summary>The card of a pool's slot, made from its template where there is none yet. Reports tell cards by their names.</summary>
    private T Made<T>(T? card, GameObject? template) where T : Card, new()
    {
        if (card.Exists())
            return card;
        // A missing template gives a bare object, and a template may lack the component. The last
        // line of the method covers both by adding it.
        var made = template.Exists() ? EngineObject.Instantiate(template, cardsRoot) : new GameObject(typeof(T).Name);
        made.Name = $"{made.Name} {++cardsMade}";
        return made.GetComponent<T>() ?? made.AddComponent<T>();
    }

    private void Store(Card card)
    {
        Hide(card);
        // Init runs once for each card. On a later fill the flag is already set and the card is
        // only hidden.
        if (card.autoInitialize)
            return;
        card.Init();
        card.autoInitialize = true;
    }

    private void Hide(Card card)
    {
        card.root.SetParent(cardsRoot, false);
        card.SetVisible(false);
    }

    private void PlaceBelowCards(Transform place, Vector3 position)
    {
        // The parent is set first, because the local values below are relative to it.
        place.SetParent(cardsRoot, false);
        (place.LocalPosition, place.LocalRotation, place.LocalScale) = (position, Quaternion.identity, Vector3.one);
    }
}

/// <summary>Extra stock cards for coins or an item.</summary>
public sealed class MoreCardsFeature(ILorvaneApp _lorvane, IMoreCardsAnalytics _analytics, IMoreCardsCost _cost, ISolitaireFeatureCounter _useCounter,
    IMoreCardsService moreCardService) : IMoreCardsFeature
{
    /// <summary>Cards of one purchase, before the level's own change.</summary>
    public static int numMoreCardsCountGlobal = 5;

    /// <summary>
    /// Use deals this set but does not replace it, so a new one must be drawn for each purchase.
    /// While empty, it counts as holding no special card.
    /// </summary>
    private MoreCardTypes[] nextSetOfCards = [];

    public void Use(Dispatcher? sender)
    {
        // Taken before PayCost, which raises one of the two counters, so that the events and the
        // deal carry the same number.
        var use = GetTotalUses() + 1;
        _analytics.SendCardsLeftEvent(use, _lorvane.MyPFCardsCount());
        _analytics.SendLevelEvent(use);
        _cost.PayCost();
        if (HelperCardsFeatureEnabled())
            _lorvane.DealMoreCardsWithHelperCards(nextSetOfCards, use);
        else
            _lorvane.DealMoreCards();
    }

    public int GetTotalUses() =>
        _useCounter.GetCount(CountableSolitaireFeature.MORE_CARDS_FROM_COINS) + _useCounter.GetCount(CountableSolitaireFeature.MORE_CARDS_FROM_ITEM);

    public bool DidUseThisGame() => GetTotalUses() > 0;

    public bool HelperCardsFeatureEnabled() => moreCardService.HelperCardsFeatureEnabled();

    /// <summary>
    /// The + 1 gives the number that Use will work out for the coming purchase. With the feature
    /// off, the old set stays.
    /// </summary>
    public void PreDetermineNextSetOfCards()
    {
        if (HelperCardsFeatureEnabled())
            nextSetOfCards = moreCardService.HelperCards(GetTotalUses() + 1, _lorvane.MyPFCardsCount());
    }

    public bool NextSetOfCardsCointainsAHelperCard() => moreCardService.CardsCointainsAHelperCard(nextSetOfCards);
}

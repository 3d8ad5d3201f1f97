public enum CountableSolitaireFeature
{
    MORE_CARDS_FROM_COINS = 0,
    MORE_CARDS_FROM_ITEM = 1,
    UNDO_FROM_COINS = 2,
    UNDO_FROM_ITEM = 3,
}

/// <summary>How often each paid help was used in this game.</summary>
public interface ISolitaireFeatureCounter
{
    void Reset();

    void Increment(CountableSolitaireFeature feature);

    int GetCount(CountableSolitaireFeature feature);

    bool DidUse(CountableSolitaireFeature feature);
}

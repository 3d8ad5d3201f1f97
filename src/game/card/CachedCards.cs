/// <summary>The card objects, made once and dealt again in every game.</summary>
public class CachedCards : Component
{
    public Card?[] cards = [];
    public Card?[] wildCards = [];
    public Card?[] hazardCards = [];
    public Card?[] mokuCards = [];
    public Card?[] extraCards = [];
    public Card?[] volcanoCards = [];
    public Card?[] miniMokuCards = [];
    public SplitCard?[] splitCards = [];
    public Card?[] wildCardsForStock = [];

    /// <summary>
    /// The first instance created holds this place until it is destroyed; a later one does not
    /// replace it while it exists.
    /// </summary>
    public static CachedCards? Inst { get; protected set; }

    /// <summary>
    /// Pools whose front and back both follow the player's choice without a further test. The
    /// sequence is built anew on each read, so arrays replaced by InitCardArray are seen.
    /// </summary>
    private IEnumerable<Card?> PlainPools => [.. hazardCards, .. mokuCards, .. extraCards, .. volcanoCards, .. miniMokuCards];

    /// <summary>Grows an array to at least so many slots.</summary>
    public static void InitCardArray<T>(ref T?[] array, int count) where T : Card
    {
        // Array.Resize makes a new array and copies the old slots, hence the ref. From 10 slots to
        // 16 the cards keep their index and six slots are null; with 16 slots and a count of 12
        // nothing happens.
        if (array.Length < count)
            Array.Resize(ref array, count);
    }

    public void InitCardArrays()
    {
        InitCardArray(ref cards, 52);
        InitCardArray(ref wildCards, 2);
        InitCardArray(ref hazardCards, 16);
        InitCardArray(ref mokuCards, 16);
        InitCardArray(ref extraCards, 16);
        InitCardArray(ref volcanoCards, 2);
        InitCardArray(ref miniMokuCards, 12);
        InitCardArray(ref splitCards, 16);
        InitCardArray(ref wildCardsForStock, 4);
    }

    /// <summary>After the player has chosen another back. Wild cards have their own.</summary>
    public void SetCardBackTexture()
    {
        // Bonus cards keep the back that SetBonusCard gave them.
        foreach (var card in cards)
            if (card.Exists() && !card.bonusCard)
                card.UpdateCardBackNormalTexture();
        foreach (var card in PlainPools)
            if (card.Exists())
                card.UpdateCardBackNormalTexture();
        // Split cards go by their own type, which still ends at the player's back if that type's
        // back equals the default one.
        foreach (var card in splitCards)
            if (card.Exists())
                card.UpdateCardBackTexture(CardGlobals.ExCardType.SplitCard);
    }

    public void SetCardFrontTexture()
    {
        foreach (var card in PlainPools.Concat(cards))
            if (card.Exists())
                card.UpdateCardFrontNormalTexture();
        foreach (var card in splitCards)
            if (card.Exists())
                card.SetCardFrontFromCardType(CardGlobals.ExCardType.SplitCard, false);
    }

    protected override void OnCreated()
    {
        if (!Inst.Exists())
            Inst = this;
        if (Lorvane.Inst.Exists() && !Lorvane.Inst.myDeckOfCards.Exists())
            Lorvane.Inst.myDeckOfCards = this;
        SetCardBackTexture();
        SetCardFrontTexture();
    }

    protected override void OnDestroyed()
    {
        // A second instance that goes must not clear the place of the one in use.
        if (Inst == this)
            Inst = null;
    }
}

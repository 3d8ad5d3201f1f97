/*
 * Owns the stock, the playfield and two waste piles of a card game, along with the handlers that
 * clear cards. The pile objects live as long as the game does: ClearCardDecks empties them but
 * doesn't replace them, so a reference to a pile stays valid.
 */
namespace CoreGame;

/// <summary>The board of one card game: its piles and what clears a card.</summary>
public class Game(ILorvaneApp app, IJukeboxWrapper jukebox)
{
    private readonly StockCards stockCards = new();
    private readonly PlayfieldCards playfieldCards = new();
    private readonly WastePileCards wastePileCards = new(WastePileType.PRIMARY);
    /// <summary>
    /// Created whatever the layout, so callers never get null for it.
    /// </summary>
    private readonly WastePileCards wastePileTwoCards = new(WastePileType.SECONDARY);
    private readonly ClearPlayfieldCards clearPlayfieldCards = new(app, jukebox);

    public StockCards StockCards() => stockCards;

    public PlayfieldCards PlayfieldCards() => playfieldCards;

    public WastePileCards WastePileCards() => wastePileCards;

    public WastePileCards WastePileTwoCards() => wastePileTwoCards;

    public ClearPlayfieldCards ClearPlayfieldCards() => clearPlayfieldCards;

    public void ClearCardDecks()
    {
        stockCards.ClearDeck();
        playfieldCards.ClearDeck();
        wastePileCards.ClearDeck();
        wastePileTwoCards.ClearDeck();
    }
}

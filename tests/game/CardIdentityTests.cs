/*
 * Checks how cards are stored, compared and piled, without a scene. A slot of a level packs four
 * values into 16 bits: the type in bits 0 to 5, the rank in 6 to 9, the suit in 10 to 12 and the
 * auxiliary index in 13 to 15. The other tests use bare cards with only a rank and a suit.
 */
using CoreGame;
using static Card;

namespace Tests.Game;

public class CardIdentityTests
{
    /// <summary>
    /// In the third row 63 fills the type, 13 * 64 is the king, 4 * 1024 diamonds and 6 * 8192
    /// index 6. In the first, the top three bits make 7, which is read as -1.
    /// </summary>
    [Theory]
    [InlineData(0xE000, CardType.Normal, FaceValue.Joker, Suit.None, -1)]
    [InlineData(16 + 0x2000, CardType.HazardMultiLock, FaceValue.Joker, Suit.None, 1)]
    [InlineData(63 + 13 * 64 + 4 * 1024 + 6 * 8192, CardType.None, FaceValue.King, Suit.Diamond, 6)]
    public void A_slot_word_holds_four_values(int word, CardType type, FaceValue rank, Suit suit, int auxiliary)
    {
        var slot = new PlayfieldData.CardData { cardValues = (ushort)word };
        Assert.Equal((type, rank, suit, auxiliary), (slot.cardType, slot.cardFaceValue, slot.cardSuit, slot.auxiliaryDataIndex));

        // Written over bits that are all set, each value keeps to its own.
        slot.cardValues = 0xFFFF;
        (slot.auxiliaryDataIndex, slot.cardSuit, slot.cardFaceValue, slot.cardType) = (auxiliary, suit, rank, type);
        Assert.Equal(word, slot.cardValues);
    }

    /// <summary>
    /// 7 would fit its three bits but is the pattern that means -1, so the setter refuses it.
    /// </summary>
    [Theory]
    [InlineData(7)]
    [InlineData(-2)]
    public void The_auxiliary_index_is_checked(int index)
    {
        var slot = new PlayfieldData.CardData();
        var error = Assert.Throws<InvalidOperationException>(() => slot.auxiliaryDataIndex = index);
        Assert.Equal($"{index}is out of -1 to 6 range", error.Message);
    }

    [Fact]
    public void Cards_sort_by_rank_then_colour()
    {
        Card[] cards = [Of(2, Suit.Diamond), Of(2, Suit.Club), Of(1, Suit.Diamond), Of(2, Suit.Heart), Of(2, Suit.Spade)];
        Array.Sort(cards);
        Assert.Equal([(1, Suit.Diamond), (2, Suit.Spade), (2, Suit.Club), (2, Suit.Heart), (2, Suit.Diamond)],
            cards.Select(static card => ((int)card.faceValue, card.suit)));
    }

    [Fact]
    public void The_waste_pile_tops_at_its_start_and_the_stock_at_its_end()
    {
        var (a, b, c) = (Of(1, Suit.Spade), Of(2, Suit.Spade), Of(3, Suit.Spade));
        var waste = new WastePileCards(WastePileType.PRIMARY);
        var stock = new StockCards();
        foreach (var card in new[] { c, b, a })
        {
            waste.AddCardToTop(card);
            stock.AddCardToTop(card);
        }
        // The cast picks the walk from bottom to top, the reverse of how the waste pile stores its
        // cards.
        Assert.Equal([c, b, a], Walk(((IEnumerableWastePileBottomToTop)waste).GetEnumerator()));
        Assert.Equal((a, b), (waste.TopWasteCard(), waste.SecondWasteCard()));
        Assert.Equal((a, c), (stock.NextStockCard(), stock.FinalStockCard()));
    }

    private static Card Of(int rank, Suit suit) => new() { faceValue = (FaceValue)rank, suit = suit };

    private static IEnumerable<Card> Walk(IEnumerator<Card> cards)
    {
        while (cards.MoveNext())
            yield return cards.Current;
    }
}

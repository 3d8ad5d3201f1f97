using CardData = PlayfieldData.CardData;

namespace Tests.Game;

/// <summary>The six games with which players begin have written deals, so that nobody loses while he learns.</summary>
public sealed class BeachDealTests : IDisposable
{
    private const int Ranks = 13;

    private readonly Host host = new(new HeadlessWindow());

    public BeachDealTests() => GameContent.Open();

    public void Dispose() => host.Dispose();

    /// <param name="left">The last level teaches what a wild card is for.</param>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(2, 0)]
    [InlineData(3, 0)]
    [InlineData(4, 0)]
    [InlineData(5, 0)]
    [InlineData(6, 1)]
    public void Whoever_takes_a_card_whenever_one_fits_gets_through(int number, int left)
    {
        var level = LevelFiles.Load($"onboarding/{LevelFiles.NameOf(PlayfieldDataDB.ONBOARDING_TRACK_ID, number)}")!;
        level.CalculateCoveringCards();
        var chance = new Random(number);
        for (var game = 0; game < 100; game++)
            Assert.Equal(left, Play(level, chance));
    }

    /// <returns>The cards that are left when the stock is empty, or what was written down of it.</returns>
    private static int Play(PlayfieldData level, Random chance)
    {
        var table = Enumerable.Range(0, level.cardData.Length).ToHashSet();
        // The second card lies aside.
        var stock = new Queue<CardData>(level.stockData.Where(static (card, place) => place != 1 && card.cardSuit != Card.Suit.None));
        while (stock.TryDequeue(out var waste))
            while (table.Where(place => !level.cardData[place].coveredByCards.Any(table.Contains) && Fits(level.cardData[place], waste)).ToArray() is { Length: > 0 } fitting)
            {
                var taken = fitting[chance.Next(fitting.Length)];
                table.Remove(taken);
                waste = level.cardData[taken];
            }
        return table.Count;
    }

    private static bool Fits(CardData one, CardData other) => Math.Abs((int)one.cardFaceValue - (int)other.cardFaceValue) is 1 or Ranks - 1;
}

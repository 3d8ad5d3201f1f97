using CardData = PlayfieldData.CardData;

namespace Tests.Game;

/// <summary>The six games with which players begin have written deals, and so have their first two on the islands: nobody loses while he learns.</summary>
public sealed class BeachDealTests : IDisposable
{
    private const int Ranks = 13;

    private readonly Host host = new(new HeadlessWindow());

    public BeachDealTests() => GameContent.Open();

    public void Dispose() => host.Dispose();

    [Fact]
    public void Whoever_takes_a_card_whenever_one_fits_wins()
    {
        PlayfieldData[] levels = [.. LevelFiles.LoadTrack(PlayfieldDataDB.ONBOARDING_TRACK_ID), LevelFiles.Load("arrival/PlayV0001")!, LevelFiles.Load("arrival/PlayV0002")!];
        Assert.Equal(8, levels.Length);
        Assert.All(levels, static level =>
        {
            level.CalculateCoveringCards();
            var chance = new Random(level.cardData.Length);
            for (var game = 0; game < 100; game++)
                Assert.Equal(0, Play(level, chance));
        });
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

using static EndlessOfferGoldenNodePlacementType;

namespace Tests.Rewards;

public sealed class EndlessOfferTests
{
    /// <summary>Bought one after another, the offer's parcels are golden just where they were shown golden.</summary>
    [Theory]
    [InlineData("4, 9, 14, 19", 4, 5)]
    [InlineData("0, 1, 2, 3", 0, 1)]
    [InlineData("2, 7, 10, 15, 18", 3, 5, 0)]
    public void GoldenParcelsLieWhereTheRuleSays(string places, params int[] rule)
    {
        var offer = Make(rule is [var first, var step]
            ? new EndlessOfferNextGoldenNodeIndexHelper("a", new() { goldenNodePlacementType = BASIC, firstGoldenNodeIndex = first, nextGoldenNodeCount = step }, null, null)
            : new EndlessOfferNextGoldenNodeIndexHelper("a", null, null, new() { goldenNodePlacementType = SEQUENCE, nextGoldenNodeCountSequence = rule[..2] }));
        var golden = Enumerable.Range(0, 20).Where(index => offer.IsGoldenNodeIndex(index, offer.GetNextGoldenNodeIndex(0, 0), 1));
        Assert.StartsWith(places, string.Join(", ", golden));
    }

    [Fact]
    public void ChancePlacesAParcelOnceAndForAll()
    {
        var offer = Make(new("a", null, new()
        {
            goldenNodePlacementType = RANDOM, firstGoldenNodeIndex = 2, nextGoldenNodeCountLowerBound = 3, nextGoldenNodeCountUpperBound = 6,
        }, null));
        var places = new List<int> { 2 };
        while (places.Count < 40)
            places.Add(offer.GetNextGoldenNodeIndex(places[^1], places.Count));
        Assert.Equal([3, 4, 5], places.Zip(places.Skip(1), static (one, next) => next - one).Distinct().Order());
        Assert.All(places, place => Assert.True(offer.IsGoldenNodeIndex(place, 2, 1)));
    }

    /// <summary>Without a rule there are no golden parcels, and no endless search for them.</summary>
    [Fact]
    public void AnOfferWithoutItsRuleHasNoGoldenParcels() =>
        Assert.False(Make(new("a", new() { goldenNodePlacementType = SEQUENCE }, null, null)).IsGoldenNodeIndex(7, 0, 1));

    private static EndlessOffer Make(EndlessOfferNextGoldenNodeIndexHelper helper) =>
        new(new EndlessOfferMainConfig { id = "a" }, [new()], helper.PlacementType, helper);
}

/*
 * Draws a list of ranks at random, where a rank may come up again until it reaches its limit.
 * RandomFaceValues first refuses requests that cannot be met, then draws from its own pool and
 * tallies each rank, dropping a rank from the pool when it is drawn beyond the limit.
 */
using System.Diagnostics.CodeAnalysis;
using static Card;

public static class CardFaceValueRandomizer
{
    /// <summary>Draws ranks from the allowed ones, each at most so many times.</summary>
    /// <exception cref="ArgumentException">So many ranks cannot be drawn.</exception>
    public static List<FaceValue> RandomFaceValues(int requestedSize, IReadOnlyList<FaceValue> faceValuesAllowed,
        int maxDuplicatesOfSameFaceValue)
    {
        if (requestedSize == 0 || faceValuesAllowed.Count == 0
            || DistributionIsNotPossible(requestedSize, faceValuesAllowed.Count, maxDuplicatesOfSameFaceValue))
            ThrowArgumentException(maxDuplicatesOfSameFaceValue, faceValuesAllowed.Count);

        // A copy, because full ranks are removed from it and the caller's list must stay as it is.
        var pool = faceValuesAllowed.ToList();
        // The ranks become dictionary keys, so a rank listed twice among the allowed ones throws
        // here.
        var counts = EmptyFaceValueCounts(pool);
        var drawn = new List<FaceValue>();
        while (drawn.Count < requestedSize)
        {
            if (pool.Count == 0)
            {
                HOKU.Error("Error in RandomFaceValues, ran out of cards in pool to assign, stopping at:{counter} cards assigned",
                    HOKU.Topic.SOLITAIRE_GAME, $"counter = {drawn.Count}");
                break;
            }
            var index = Chance.Range(0, pool.Count);
            var value = pool[index];
            // With a limit of 2, the third draw of a rank is discarded and the rank removed. Each
            // turn thus adds a rank or shrinks the pool, so the loop ends.
            if (requestedSize > 1 && counts[value] + 1 > maxDuplicatesOfSameFaceValue)
            {
                pool.RemoveAt(index);
                continue;
            }
            drawn.Add(value);
            counts[value]++;
        }
        return drawn;
    }

    /// <summary>
    /// Four ranks at most twice each give 8 cards, so 8 can be drawn and 9 cannot.
    /// </summary>
    public static bool DistributionIsNotPossible(int numberCardsRequested, int numberCardsInPool, int maxDups) =>
        numberCardsInPool * maxDups < numberCardsRequested;

    public static Dictionary<FaceValue, int> EmptyFaceValueCounts(IReadOnlyList<FaceValue> faceValuesPool) =>
        faceValuesPool.ToDictionary(static value => value, static _ => 0);

    [DoesNotReturn]
    public static void ThrowArgumentException(int maxDuplicatesOfSameFaceValue, int faceValuesAllowedCount) =>
        throw new ArgumentException(
            $"Distribution is not possible with maxDuplicatesOfSameFaceValue of:{maxDuplicatesOfSameFaceValue}"
            + $" and the number of requested cards in faceValuesAllowed Count of:{faceValuesAllowedCount}");
}

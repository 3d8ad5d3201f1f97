/*
 * Deals out items by index from a growing list of shuffled positions. The indexer adds rounds
 * until the asked index exists, and the enumerator goes through the indexer. Each round draws on
 * the same random generator and on the order that earlier rounds left behind, so the row depends
 * on the seed, the gap and the items in their order, but not on which index is asked for first.
 */
using System.Collections;

namespace GenericScrollableBackground;

/// <summary>
/// An endless row of things that is the same on every device: all of them shuffled, then all of them shuffled again, and so on. What
/// ended one round doesn't begin the next.
/// </summary>
public sealed class RandomSequencer<T> : IEnumerable<T>
{
    public const int DefaultSeed = 1726739867;

    private readonly T[] itemArray;
    private readonly int minRepeatGap;
    private readonly Random rand;
    private readonly List<int> allShuffledIndices = [];
    private int[] lastShuffledIndices;
    private int[] nextShuffledIndices;

    public RandomSequencer(IEnumerable<T> items, int minRepeatGap, Func<T, bool>? filter = null, int seed = DefaultSeed)
    {
        // A given filter replaces the null check, so it has to cope with null items itself.
        itemArray = [.. items.Distinct().Where(filter ?? (static item => item is not null))];
        lastShuffledIndices = [.. Enumerable.Range(0, itemArray.Length)];
        nextShuffledIndices = [.. lastShuffledIndices];
        // With 5 items a wished gap of 10 becomes (5 - 1) / 2 = 2. That leaves 3 indices outside
        // the last 2 of the round before, enough to fill the gap.
        this.minRepeatGap = Math.Min(minRepeatGap, (itemArray.Length - 1) / 2);
        // With a seed this is the same generator in all versions of the library.
        rand = new Random(seed);
        MathUtil.Shuffle(lastShuffledIndices, rand);
        allShuffledIndices.AddRange(lastShuffledIndices);
    }

    public bool IsEmpty => itemArray.Length == 0;

    public T this[int index]
    {
        get
        {
            // Without items AddRound would add nothing and the loop below would not end, hence the
            // check for empty.
            if (index is < 0 or int.MaxValue || IsEmpty)
                throw new IndexOutOfRangeException($"{index}");
            while (index >= allShuffledIndices.Count)
                AddRound();
            return itemArray[allShuffledIndices[index]];
        }
    }

    public IEnumerator<T> GetEnumerator()
    {
        for (var index = 0; index < int.MaxValue && !IsEmpty; index++)
            yield return this[index];
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private void AddRound()
    {
        MathUtil.Shuffle(nextShuffledIndices, rand);
        AddNextIndicesThatSatisfyGapCondition();
        (lastShuffledIndices, nextShuffledIndices) = (nextShuffledIndices, lastShuffledIndices);
    }

    private void AddNextIndicesThatSatisfyGapCondition()
    {
        var position = 0;
        for (var farEnough = 0; position < nextShuffledIndices.Length; position++)
        {
            if (!IsFarEnough(nextShuffledIndices[position]))
                continue;
            // The index that fills the gap isn't added here: position stays on it, and AddRange
            // below takes it along with the rest.
            if (++farEnough >= minRepeatGap)
                break;
            allShuffledIndices.Add(nextShuffledIndices[position]);
        }
        allShuffledIndices.AddRange(nextShuffledIndices.AsSpan(position));
    }

    /// <summary>
    /// With a gap of 0 or less there is nothing to keep apart, and each index passes.
    /// </summary>
    private bool IsFarEnough(int index) => minRepeatGap <= 0 || !lastShuffledIndices.AsSpan(^minRepeatGap..).Contains(index);
}

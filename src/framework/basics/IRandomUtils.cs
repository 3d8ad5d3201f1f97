/// <summary>
/// Draws whole numbers from a Random that the caller supplies, so a seeded one gives a repeatable
/// series.
/// </summary>
public interface IRandomUtils
{
    int WithinRange(Random random, int minValueInclusive, int maxValueExclusive);

    int WithinRangeInclusive(Random random, int minValueInclusive, int maxValueInclusive);
}

public sealed class RandomUtils : IRandomUtils
{
    public int WithinRange(Random random, int minValueInclusive, int maxValueExclusive)
    {
        // Equal bounds pass and give that bound; Random.Next would throw on reversed ones, so
        // these are logged and yield the minimum.
        if (maxValueExclusive >= minValueInclusive)
            return random.Next(minValueInclusive, maxValueExclusive);
        HOKU.Error("RandomUtils.WithinRange cannot accept minValueInclusive:{info1} > maxValueExclusive:{info2}, returning minValueInclusive",
            HOKU.Topic.MISC, $"{minValueInclusive}", $"{maxValueExclusive}");
        return minValueInclusive;
    }

    /// <summary>
    /// The upper bound moves up by one because Next excludes it: 1 to 6 becomes Next(1, 7).
    /// </summary>
    public int WithinRangeInclusive(Random random, int minValueInclusive, int maxValueInclusive) =>
        WithinRange(random, minValueInclusive, maxValueInclusive + 1);
}

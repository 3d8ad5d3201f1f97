using static ScoringTable;

/// <summary>Where the bar of the streak meter stands for a count of cards. Its marks are painted, so they lie where the picture has them.</summary>
public static class StreakMeterScale
{
    public const int Segments = 3;

    private const float CountWithoutMilestones = 20;
    private const float Tolerance = 1 / 64f;

    private static readonly float[] Marks = [0.29f, 0.646f, 1];

    /// <summary>Whether the bar has reached the mark of a segment, counted from 0.</summary>
    public static bool IsReached(float offset, int segment) => offset >= Goal(segment);

    public static float Goal(int segment) => segment < 0 ? -Tolerance : Marks[segment] - Tolerance;

    public static int SegmentsAt(float offset) => Marks.Count(mark => offset >= mark - Tolerance);

    /// <summary>On a milestone the bar stands on its mark; between two it keeps clear of both, so that nobody takes it for reached.</summary>
    public static float OffsetOf(int streak, Flower[]? milestones)
    {
        if (milestones is not { Length: > 0 })
            return Math.Clamp(streak / CountWithoutMilestones, 0, 1);
        var (priorCount, prior) = (0, 0f);
        for (var i = 0; i < milestones.Length; i++)
        {
            var count = milestones[i].streakCount;
            var mark = Marks[Math.Min(i, Segments - 1)];
            if (priorCount <= streak && streak <= count)
            {
                if (priorCount != count)
                    return Between(streak, priorCount, count, prior, mark, i == 0);
                mark = prior;
            }
            (priorCount, prior) = (count, mark);
        }
        return prior;
    }

    private static float Between(int streak, int from, int to, float prior, float mark, bool isFirst)
    {
        if (streak == from)
            return prior;
        if (streak == to)
            return mark;
        var (low, high) = isFirst ? (prior, (prior + 4 * mark) / 5) : ((4 * prior + mark) / 5, (prior + 7 * mark) / 8);
        return low + (high - low) * (streak - from) / (to - from);
    }
}

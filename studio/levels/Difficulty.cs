namespace Studio.Levels;

/// <summary>How large the levels of a track shall be, how often an average player shall win them, and how much good play shall count.</summary>
internal static class Difficulty
{
    /// <summary>The first levels teach, and nobody likes to lose there.</summary>
    private const int Lessons = 2;
    private const float Lesson = 0.95f;

    private const float First = 0.85f;
    private const float Grown = 0.55f;
    private const int GrownFrom = 60;

    /// <summary>Three hard levels, then an easier one; so is one with a new island power. Together they keep to the curve.</summary>
    private static readonly float[] Rhythm = [0.12f, -0.03f, -0.04f, -0.05f];

    /// <summary>Small and quick at first, then with cards enough for choices that matter. From the last size on, every level has a little more or less.</summary>
    private static readonly (int Level, int Cards)[] Sizes = [(1, 10), (15, 20), (45, 28)];

    private const int MoreCardsAtMost = 6;
    private const float SkillAtFirst = 0.06f;
    private const float SkillLater = 0.22f;

    /// <summary>The fewest cards that lie on the table.</summary>
    public static int Cards(int number)
    {
        var next = Array.FindIndex(Sizes, size => size.Level > number);
        if (next < 0)
            return Sizes[^1].Cards + number * 5 % MoreCardsAtMost;
        var (from, to) = (Sizes[next - 1], Sizes[next]);
        return from.Cards + (number - from.Level) * (to.Cards - from.Cards) / (to.Level - from.Level);
    }

    /// <summary>How much more often a careful player shall win than a careless one.</summary>
    public static float Skill(int number) => MathUtil.Lerp(SkillAtFirst, SkillLater, Math.Min(1, (number - 1f) / (Sizes[^1].Level - 1)));

    public static float WinRate(int number)
    {
        if (number <= Lessons)
            return Lesson;
        var grown = Math.Min(1, (number - 1f) / (GrownFrom - 1));
        return MathUtil.Lerp(First, Grown, grown) + Rhythm[Surroundings.BringsPower(number) ? 0 : number % Rhythm.Length] * grown;
    }
}

namespace Studio.Levels;

/// <summary>How often an average player shall win each level of a track.</summary>
internal static class Difficulty
{
    private const float First = 0.85f;
    private const float Grown = 0.55f;
    private const int GrownFrom = 60;

    /// <summary>Three hard levels, then an easier one; so is one with a new island power. Together they keep to the curve.</summary>
    private static readonly float[] Rhythm = [0.12f, -0.03f, -0.04f, -0.05f];

    public static float WinRate(int number)
    {
        var grown = Math.Min(1, (number - 1f) / (GrownFrom - 1));
        return MathUtil.Lerp(First, Grown, grown) + Rhythm[Surroundings.BringsPower(number) ? 0 : number % Rhythm.Length] * grown;
    }
}

/*
 * Gives the integer side of the shared maths, from wrapping and bit counts to shuffling and short
 * amounts as text. Its fraction methods build on one another: LCMFloat turns each float into a
 * numerator and denominator through ApproxFraction, which gets the denominator from the recursive
 * ApproximateDenominator, and joins them with LCM, which rests on GCD. It keeps no state, but
 * Shuffle without a generator draws from Chance.Source.
 */
using System.Globalization;
using System.Numerics;

public static partial class MathUtil
{
    /// <summary>
    /// ToKMB tests these from the largest down and shortens thousands only from 10,000, so 9,999
    /// stays in full, as does any negative amount.
    /// </summary>
    private const long Thousand = 1_000;
    private const long Million = 1_000_000;
    private const long Billion = 1_000_000_000;

    public static int Abs(int x) => x < 0 ? -x : x;

    public static int Dist(int x, int y) => Abs(x - y);

    public static int Clamp(int value, int min, int max) => value < min ? min : value > max ? max : value;

    public static int Max(int a, int b) => Math.Max(a, b);

    public static int Min(int a, int b) => Math.Min(a, b);

    public static long Max(long a, long b) => Math.Max(a, b);

    /// <summary>
    /// The remainder takes the sign of the value, so a negative one is lifted by n: -1 with n = 5
    /// gives 4. Needs n above zero.
    /// </summary>
    public static int Wrap0N(int value, int n) => value % n is var rest && rest < 0 ? rest + n : rest;

    public static int CountBits(int v) => BitOperations.PopCount((uint)v);

    public static long LerpLong(long from, long to, double t) => from + (long)((to - from) * t);

    public static long GCD(long a, long b)
    {
        while (b != 0)
            (a, b) = (b, a % b);
        return a;
    }

    /// <summary>Where one number is 0 or 1, the answer is the other.</summary>
    public static long LCM(long a, long b)
    {
        a = Math.Abs(a);
        b = Math.Abs(b);
        if (a < 2)
            return b;
        // Divides before multiplying to keep the intermediate value small.
        return b < 2 ? a : a / GCD(a, b) * b;
    }

    /// <summary>The denominator of a simple fraction close to the number.</summary>
    public static double ApproximateDenominator(double x, double epsilon = 0.000056, int depth = 0)
    {
        // Only the distance to the nearest whole number matters: 0.75 becomes 0.25, whose inverse
        // 4 is whole one level down, so the answer is 1 / 0.25 = 4.
        if (x is > 0.5 or < -0.5)
            x = Math.Abs(x - MathF.Round((float)x));
        var isWhole = depth == 0 ? x == 0 : depth > 4 || Math.Abs(x) <= epsilon;
        return isWhole || x is >= 1 or <= -1 ? 1 : Math.Round(ApproximateDenominator(1 / x, epsilon * 10, depth + 1) / x);
    }

    public static void ApproxFraction(double x, out int num, out int denom)
    {
        var denominator = ApproximateDenominator(x);
        num = ToInt(Math.Round(denominator * x));
        denom = ToInt(Math.Round(denominator));
    }

    /// <summary>The least common multiple of numbers that need not be whole.</summary>
    public static float LCMFloat(float[] x)
    {
        if (x.Length < 2)
            return x.FirstOrDefault();
        ApproxFraction(x[0], out var firstNum, out var firstDenom);
        long num = firstNum, denom = firstDenom;
        foreach (var value in x.AsSpan(1))
        {
            ApproxFraction(value, out var nextNum, out var nextDenom);
            var common = LCM(denom, nextDenom);
            // Over a common denominator the numerators can be joined as integers: 1/2 and 3/4
            // become 2/4 and 3/4, LCM(2, 3) is 6, and the result is 6/4 = 1.5.
            num = LCM(num * (common / denom), nextNum * (common / nextDenom));
            denom = common;
        }
        return (float)num / denom;
    }

    public static bool NextBoolean(Random random) => random.Next() > int.MaxValue / 2;

    public static void Shuffle<T>(IList<T> list) => Shuffle(list, Chance.Source);

    public static void Shuffle<T>(IList<T> list, Random rand)
    {
        for (var k = list.Count; k > 1; k--)
        {
            // The draw includes the last open place, so an entry may stay where it is; leaving
            // that out would make the orders unequally likely.
            var i = rand.Next(k);
            (list[i], list[k - 1]) = (list[k - 1], list[i]);
        }
    }

    /// <summary>A large amount in short: 12.35K, 1.23M, 1.235B.</summary>
    public static string ToKMB(long num) => num.ToString(num switch
    {
        >= Billion => "0,,,.###B",
        >= Million => "0,,.##M",
        >= 10 * Thousand => "0,.##K",
        _ => "0",
    }, CultureInfo.InvariantCulture);

    /// <summary>
    /// NaN fails both comparisons and so gives int.MinValue, like any number out of range.
    /// </summary>
    private static int ToInt(double value) => value is >= int.MinValue and <= int.MaxValue ? (int)value : int.MinValue;
}

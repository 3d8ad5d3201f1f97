/// <summary>Finds where a function that never falls reaches a value, in few evaluations.</summary>
public static class RootFinderUtils
{
    /// <param name="slopeEstimate">How far x must move, about, for each unit that the value is off.</param>
    public static float ApproximateNonDecreasing(Func<float, float> f, float xStart, float slopeEstimate, float xMin, float xMax,
        float yTarget, out int evaluations, float precision, int maxIters)
    {
        var x = Math.Clamp(xStart, xMin, xMax);
        var error = f(x) - yTarget;
        var slope = slopeEstimate;
        evaluations = 1;
        for (var i = 1; ; i++)
        {
            if (Math.Abs(error) <= precision || i > maxIters || (error > 0 ? x <= xMin : x >= xMax))
                return x;
            var next = Math.Clamp(x - error * slope, xMin, xMax);
            var nextError = f(next) - yTarget;
            evaluations++;
            slope *= Math.Abs(error) / Math.Abs(error - nextError);
            if (Math.Abs(nextError) > Math.Abs(error))
                continue;
            if (nextError == error)
                return x;
            (x, error) = (next, nextError);
        }
    }

    /// <summary>The weight modifier at which a dealer reaches a chance to win.</summary>
    public static float ApproximateWinRateFunc(Func<float, float> modToWinRateFunc, float minWeightMod, float maxWeightMod,
        float targetWinRate, out int evaluations, float precision, int maxIters) =>
        ApproximateNonDecreasing(modToWinRateFunc, targetWinRate + 1, 1, minWeightMod, maxWeightMod, targetWinRate, out evaluations, precision,
            maxIters);
}

public static class RootFinderUtils
{
    /// <summary>Finds where a function that never falls reaches a value. A step that leads away is not taken, only learnt from.</summary>
    /// <param name="slopeEstimate">How far to move for each unit that the value is off.</param>
    public static float ApproximateNonDecreasing(Func<float, float> f, float xStart, float slopeEstimate, float xMin, float xMax,
        float yTarget, ref int evaluations, float precision, int maxIters)
    {
        var x = MathUtil.Clamp(xStart, xMin, xMax);
        var error = f(x) - yTarget;
        var slope = slopeEstimate;
        evaluations = 1;
        for (var i = 1; i <= maxIters && MathF.Abs(error) > precision && (error > 0 ? x > xMin : x < xMax); i++)
        {
            var next = MathUtil.Clamp(x - error * slope, xMin, xMax);
            var nextError = f(next) - yTarget;
            evaluations++;
            slope *= MathF.Abs(error) / MathF.Abs(error - nextError);
            if (nextError == error)
                break;
            if (MathF.Abs(nextError) <= MathF.Abs(error))
                (x, error) = (next, nextError);
        }
        return x;
    }
}

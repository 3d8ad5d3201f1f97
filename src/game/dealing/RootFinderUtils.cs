[NotBuilt]
public static class RootFinderUtils
{
    public static float ApproximateNonDecreasing(Func<float, float> f, float xStart, float slopeEstimate, float xMin, float xMax,
        float yTarget, ref int evaluations, float precision, int maxIters) => 0;
}

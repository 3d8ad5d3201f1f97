/// <summary>
/// Addresses curves by the distance from their start, or by an evenly distributed fraction of their length, instead of by the parameter.
/// </summary>
public static class IParametricExtensions
{
    /// <summary>
    /// Nothing is cached here, and Parametric measures anew at each call, so keep the result when
    /// asking often.
    /// </summary>
    public static float ComputeArcLength(this IParametric p) => p.ComputeArcLength(0, p.EndParameterValue);

    public static float ComputeArcLength(this IParametric p, out int cost) => p.ComputeArcLength(out cost, 0, p.EndParameterValue);

    /// <summary>
    /// The curve's counter only grows, so the cost of this one call is the difference between
    /// before and after. A single cubic segment costs 5.
    /// </summary>
    public static float ComputeArcLength(this IParametric p, out int cost, float u0, float u1)
    {
        var before = p.TotalComputationCostSoFar;
        var length = p.ComputeArcLength(u0, u1);
        cost = (int)(p.TotalComputationCostSoFar - before);
        return length;
    }

    /// <summary>
    /// In Parametric the cost covers the measuring of the whole curve and of each stretch that the
    /// search tries; a distance of 0 costs nothing.
    /// </summary>
    public static float ComputeParameterFromArcLength(this IParametric p, out int cost, float arcLen)
    {
        var before = p.TotalComputationCostSoFar;
        var parameter = p.ComputeParameterFromArcLength(arcLen);
        cost = (int)(p.TotalComputationCostSoFar - before);
        return parameter;
    }

    /// <summary>
    /// A distance beyond the end keeps its whole laps in the parameter: on a curve of length 10, 25
    /// becomes 2 plus the parameter at 5. The curve decides what that means; an open chain stays at
    /// its end, a closed one goes round.
    /// </summary>
    public static V GetPositionAtDistance<V>(this IParametric<V> p, float arcLenFromStart) => p.GetPositionAt(p.ComputeParameterFromArcLength(arcLenFromStart));

    /// <summary>
    /// Only the place is found by distance. The derivative is still taken by the curve's parameter,
    /// so its length is not 1 in general.
    /// </summary>
    public static V GetDerivativeAtDistance<V>(this IParametric<V> p, float arcLenFromStart) =>
        p.GetDerivativeAt(p.ComputeParameterFromArcLength(arcLenFromStart));

    public static V GetDirectionAtDistance<V>(this IParametric<V> p, float arcLenFromStart) =>
        p.GetDirectionAt(p.ComputeParameterFromArcLength(arcLenFromStart));

    /// <summary>
    /// Searches for the parameter once for both results, which saves a second search over separate
    /// calls.
    /// </summary>
    public static (V Position, V Derivative) GetPositionAndDerivativeAtDistance<V>(this IParametric<V> p, float arcLenFromStart) =>
        p.GetPositionAndDerivativeAt(p.ComputeParameterFromArcLength(arcLenFromStart));

    /// <summary>
    /// The result is the length of the derivative, not a measure of the bend.
    /// </summary>
    public static float GetCurvatureAtDistance(this IParametric p, float arcLenFromStart) =>
        p.GetCurvatureAt(p.ComputeParameterFromArcLength(arcLenFromStart));

    public static V[] GenerateRenderablePoints<V>(this IParametric<V> p) => p.GenerateRenderablePoints(0, p.EndParameterValue);

    /// <summary>
    /// Points come in the order of the distances, as Parametric reverses them when the first
    /// parameter is the larger.
    /// </summary>
    public static V[] GenerateRenderablePointsByDistance<V>(this IParametric<V> p, float arcLenFromStart0, float arcLenFromStart1) =>
        p.GenerateRenderablePoints(p.ComputeParameterFromArcLength(arcLenFromStart0), p.ComputeParameterFromArcLength(arcLenFromStart1));

    /// <summary>
    /// Distances along the curve are lengths already, so the curve isn't measured: 3 and 8 give 5,
    /// in either order.
    /// </summary>
    public static float ComputeArcLengthBetweenDistances(this IParametric p, float arcLenFromStart0, float arcLenFromStart1) =>
        MathF.Abs(arcLenFromStart1 - arcLenFromStart0);

    /// <summary>
    /// On a curve of length 10, 0.25 asks for the parameter at distance 2.5, which is 0.25 only if
    /// the curve runs evenly up to there. Parametric measures the total again inside the search, so
    /// this costs more than a lookup by distance.
    /// </summary>
    public static float ComputeParameterFromEvenlyDistributed(this IParametric p, float uEvenlyDistributed) =>
        p.ComputeParameterFromArcLength(p.ComputeArcLength() * uEvenlyDistributed);

    public static V GetPositionAtEvenlyDistributed<V>(this IParametric<V> p, float uEvenlyDistributed) =>
        p.GetPositionAt(p.ComputeParameterFromEvenlyDistributed(uEvenlyDistributed));

    public static V GetDerivativeAtEvenlyDistributed<V>(this IParametric<V> p, float uEvenlyDistributed) =>
        p.GetDerivativeAt(p.ComputeParameterFromEvenlyDistributed(uEvenlyDistributed));

    public static V GetDirectionAtEvenlyDistributed<V>(this IParametric<V> p, float uEvenlyDistributed) =>
        p.GetDirectionAt(p.ComputeParameterFromEvenlyDistributed(uEvenlyDistributed));

    public static (V Position, V Derivative) GetPositionAndDerivativeAtEvenlyDistributed<V>(this IParametric<V> p, float uEvenlyDistributed) =>
        p.GetPositionAndDerivativeAt(p.ComputeParameterFromEvenlyDistributed(uEvenlyDistributed));

    public static float GetCurvatureAtEvenlyDistributed(this IParametric p, float uEvenlyDistributed) =>
        p.GetCurvatureAt(p.ComputeParameterFromEvenlyDistributed(uEvenlyDistributed));

    /// <summary>
    /// Each bound is converted by itself, so the whole curve is measured for both.
    /// </summary>
    public static V[] GenerateRenderablePointsByEvenlyDistributed<V>(this IParametric<V> p, float uEvenlyDistributed0, float uEvenlyDistributed1) =>
        p.GenerateRenderablePoints(p.ComputeParameterFromEvenlyDistributed(uEvenlyDistributed0),
            p.ComputeParameterFromEvenlyDistributed(uEvenlyDistributed1));

    /// <summary>
    /// Equal fractions are equal lengths, so the total is enough: 0.2 and 0.7 of a length of 10
    /// give 5.
    /// </summary>
    public static float ComputeArcLengthBetweenEvenlyDistributed(this IParametric p, float uEvenlyDistributed0, float uEvenlyDistributed1) =>
        MathF.Abs(uEvenlyDistributed1 - uEvenlyDistributed0) * p.ComputeArcLength();
}

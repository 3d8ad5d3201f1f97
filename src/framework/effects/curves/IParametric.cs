/// <summary>A curve over one parameter, which runs from 0 to <see cref="EndParameterValue"/>.</summary>
public interface IParametric
{
    float ComputeArcLength(float u0, float u1);

    /// <summary>The parameter so far along the curve. Beyond an end it goes round; each whole length counts 1.</summary>
    float ComputeParameterFromArcLength(float arcLen);

    /// <summary>How fast the curve runs at a parameter.</summary>
    float GetCurvatureAt(float u);

    /// <summary>Points that were worked out to measure lengths.</summary>
    long TotalComputationCostSoFar { get; }

    float EndParameterValue { get; }
}

/// <summary>The same with its points, which have two or three dimensions.</summary>
public interface IParametric<V> : IParametric
{
    V GetPositionAt(float u);

    V GetDerivativeAt(float u);

    V GetDirectionAt(float u);

    (V Position, V Derivative) GetPositionAndDerivativeAt(float u);

    /// <summary>As few points as a drawn line needs to look round.</summary>
    V[] GenerateRenderablePoints(float u0, float u1);
}

/// <summary>A component that owns a curve.</summary>
public interface IParametricProvider<V>
{
    IParametric<V> Parametric { get; }

    string SplineId { get; }
}

/// <summary>Walks forward along a curve so that each step ends about a straight distance away.</summary>
public struct NewtonRaphsonStepper<V> where V : struct
{
    private const float kBias = 0.190476194f;
    private const int kIterations = 10;
    private const float kInitialGuess = 0.01f;

    public readonly Parametric<V> Curve;

    /// <summary>The increment of the last step, from which the next one guesses.</summary>
    private float mdu = kInitialGuess;

    public NewtonRaphsonStepper(Parametric<V> curve, float u)
    {
        Curve = curve;
        Param = u;
        (Position, Deriv) = curve.GetPositionAndDerivativeAt(u);
    }

    public float Param { get; private set; }

    public V Position { get; private set; }

    public V Deriv { get; private set; }

    public void Step(float dist)
    {
        for (var i = 0; i < kIterations; i++)
        {
            var (position, derivative) = Curve.GetPositionAndDerivativeAt(Param + mdu);
            var way = Parametric<V>.Vector_Difference(Position, position);
            var error = Parametric<V>.Vector_DotProduct(way, way) - dist * dist;
            mdu = MathF.Abs(mdu - error * kBias / (2 * Parametric<V>.Vector_DotProduct(way, derivative)));
        }
        Param += mdu;
        (Position, Deriv) = Curve.GetPositionAndDerivativeAt(Param);
    }
}

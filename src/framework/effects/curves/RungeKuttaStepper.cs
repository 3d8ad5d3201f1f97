/// <summary>Walks along a curve by its speed; a step covers 4/21 of the distance that is asked for.</summary>
public struct RungeKuttaStepper<V> where V : struct
{
    private const float kBias = 0.190476194f;
    private const int kIterations = 64;

    public readonly Parametric<V> Curve;

    public RungeKuttaStepper(Parametric<V> curve, float u)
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
        // The distance of one substep: a dist of 21 makes about 4 in all, or 0.0625 for each of
        // the 64.
        var h = dist * kBias / kIterations;
        for (var i = 0; i < kIterations; i++)
        {
            // GetCurvatureAt gives distance per parameter, so dividing by it turns distance into
            // parameter. The derivative must not vanish on the way.
            var k1 = h / Curve.GetCurvatureAt(Param);
            var k2 = h / Curve.GetCurvatureAt(Param + k1 * 0.5f);
            var k3 = h / Curve.GetCurvatureAt(Param + k2 * 0.5f);
            var k4 = h / Curve.GetCurvatureAt(Param + k3);
            // The classic fourth-order weights 1, 2, 2, 1 let the two midpoint samples count
            // double. Param isn't clamped, so it can run past the end.
            Param += (k1 + (k2 + k3) * 2 + k4) / 6;
        }
        (Position, Deriv) = Curve.GetPositionAndDerivativeAt(Param);
    }
}

/// <summary>Any curves one after the other, with equal shares of the parameter.</summary>
public abstract class CompositeSpline<V> : Parametric<V> where V : struct
{
    public Parametric<V>[] segments = [];

    public bool Contains(Parametric<V> p) => segments.Contains(p);

    public override V GetPositionAt(float u) => GlobalToLocal(ref u).GetPositionAt(u);

    public override V GetDerivativeAt(float u) => GlobalToLocal(ref u).GetDerivativeAt(u);

    public override V GetDirectionAt(float u) => GlobalToLocal(ref u).GetDirectionAt(u);

    public override (V Position, V Derivative) GetPositionAndDerivativeAt(float u) => GlobalToLocal(ref u).GetPositionAndDerivativeAt(u);

    /// <exception cref="IndexOutOfRangeException">The parameter lies outside of the curve.</exception>
    private Parametric<V> GlobalToLocal(ref float u)
    {
        var along = u * segments.Length;
        var index = u == 1 ? segments.Length - 1 : (int)MathF.Floor(along);
        u = along - index;
        return segments[index];
    }
}

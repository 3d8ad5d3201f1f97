/// <summary>Holds a curve in a scene, where others find it by its id.</summary>
public abstract class SplineBehaviour<V, P> : Component, IParametricProvider<V> where V : struct where P : Parametric<V>, new()
{
    public P spline = new();
    public string splineId = "";

    public IParametric<V> Parametric => spline;

    public string SplineId => splineId;

    /// <summary>From the curve's space to the world.</summary>
    public abstract Vector3 TransformPoint(V v);

    public abstract V InverseTransformPoint(Vector3 pos);

    /// <summary>To the space of this object.</summary>
    public abstract Vector3 CastLocalPoint(V v);

    public void CopyToLineRenderer(LineRenderer? r, float u0, float u1)
    {
        if (!r.Exists())
            return;
        Converter<V, Vector3> place = r.UsesWorldSpace ? TransformPoint : CastLocalPoint;
        r.SetPoints(Array.ConvertAll(spline.GenerateRenderablePoints(u0, u1), place));
    }

    public void CopyToExistingLineRendererOnSameGameObject(float u0, float u1) => CopyToLineRenderer(GetComponent<LineRenderer>(), u0, u1);
}

/// <summary>The same for chains of segments.</summary>
public abstract class MultiCubicSplineBehaviour<V, S> : SplineBehaviour<V, S> where V : struct where S : MultiCubicSpline<V>, new();

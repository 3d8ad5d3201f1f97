/// <summary>A curve from one point to another that leans towards a third. Beyond 0 and 1 it goes on.</summary>
public struct QuadraticBezier(Vector3 p0, Vector3 p1, Vector3 p2)
{
    public Vector3 p0 = p0;

    /// <summary>The one that it leans towards.</summary>
    public Vector3 p1 = p1;
    public Vector3 p2 = p2;

    public readonly Vector3 ValueAt(float u) => p0 * ((1 - u) * (1 - u)) + p1 * (2 * (1 - u) * u) + p2 * (u * u);

    public readonly Vector3 DerivAt(float u) => (p1 - p0) * (2 * (1 - u)) + (p2 - p1) * (2 * u);

    public readonly void ValueAndDerivAt(float u, out Vector3 value, out Vector3 deriv) => (value, deriv) = (ValueAt(u), DerivAt(u));
}

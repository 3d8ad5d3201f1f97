/// <summary>What curves need of vectors.</summary>
public static class VectorHelperMethods
{
    public static float Magnitude(Vector2 v) => v.magnitude;

    public static float Magnitude(Vector3 v) => v.magnitude;

    /// <summary>A vector too short to have a direction gives zero.</summary>
    public static Vector2 Normalized(Vector2 v) => v.normalized;

    public static Vector3 Normalized(Vector3 v) => v.normalized;

    public static float Distance(Vector2 v0, Vector2 v1) => Vector2.Distance(v0, v1);

    public static float Distance(Vector3 v0, Vector3 v1) => Vector3.Distance(v0, v1);

    /// <summary>The way from the first to the second.</summary>
    public static Vector2 Difference(Vector2 v0, Vector2 v1) => v1 - v0;

    public static Vector3 Difference(Vector3 v0, Vector3 v1) => v1 - v0;

    public static float DotProduct(Vector2 v0, Vector2 v1) => Vector2.Dot(v0, v1);

    public static float DotProduct(Vector3 v0, Vector3 v1) => Vector3.Dot(v0, v1);
}

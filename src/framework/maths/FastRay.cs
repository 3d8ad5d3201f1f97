/// <summary>A ray whose direction is of length 1 already.</summary>
public struct FastRay(Vector3 origin, Vector3 direction)
{
    public Vector3 origin = origin;
    public Vector3 direction = direction;

    public readonly Vector3 GetPoint(float dist) => origin + direction * dist;

    public readonly Vector2 GetPoint2D(float dist) => GetPoint(dist);

    /// <summary>How far it is to the plane at depth 0.</summary>
    public readonly float LocalRayCast() => origin.z / -direction.z;
}

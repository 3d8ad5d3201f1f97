/*
 * Keeps an editor's drawing calls as empty methods, so callers run and nothing appears; only
 * LocalToWorldNoScale computes something. It puts rotation before translation because
 * System.Numerics multiplies row vectors from the left. With a quarter turn about Z and position
 * (5, 0, 0), the point (1, 0, 0) turns to (0, 1, 0) and lands on (5, 1, 0). Swapped, the position
 * would be turned as well, giving (0, 6, 0).
 */
using Matrix4x4 = System.Numerics.Matrix4x4;

/// <summary>Lines and texts that only an editor would show.</summary>
public static class GizmoHelper
{
    public static void DrawCircleX(Vector3 center, float radius)
    {
    }

    public static void DrawCircleY(Vector3 center, float radius)
    {
    }

    public static void DrawCircleZ(Vector3 center, float radius)
    {
    }

    public static void DrawRectY(Vector3 center, Vector2 size)
    {
    }

    public static void DrawRectZ(Vector3 center, Vector2 size)
    {
    }

    public static void DrawArrowXZ(Vector3 from, Vector3 to, float headSize)
    {
    }

    public static void DrawArrowXY(Vector3 from, Vector3 to, float headSize)
    {
    }

    public static void DrawArrowCapXY(Vector3 at, Vector3 direction, float size)
    {
    }

    public static void DrawLineViewSpace(Vector3 from, Vector3 to)
    {
    }

    public static void DrawLineViewSpace(Vector3 from, Vector3 to, Camera camera)
    {
    }

    public static void DrawText(Vector3 at, string text)
    {
    }

    /// <summary>Place and rotation of an object, without its size.</summary>
    public static Matrix4x4 LocalToWorldNoScale(Transform transform) =>
        Matrix4x4.CreateFromQuaternion(transform.Rotation) * Matrix4x4.CreateTranslation(transform.Position);
}

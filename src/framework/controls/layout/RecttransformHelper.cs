/*
 * Measures a rectangle between its world corners along the world's axes, so the scales of its
 * parents count too.
 */
namespace Jorn.V1_1;

public static class RecttransformHelper
{
    /// <summary>Width and height in the world.</summary>
    public static Vector2 GetRealSize(RectTransform rect)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetWorldCorners(corners);
        return new Vector2(MathF.Abs(corners[3].x - corners[0].x), MathF.Abs(corners[1].y - corners[0].y));
    }
}

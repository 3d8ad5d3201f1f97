/*
 * Moves and zooms EventCamera in answer to drags and pinches. BeginDrag notes where the pointer is
 * in the view, Dragging turns its distance from there into a camera move or a zoom, and EndDrag
 * lets go. Every move made here goes through UpdateCameraPos, which holds it within GetBounds.
 * OnLateStep reads the speed from how far the camera got while it was dragged, and Glide uses that
 * speed up afterwards. OnStep handles two fingers and only zooms.
 */
namespace Jorn.V1_1;

/// <summary>
/// Pans and zooms a map by its camera. Dragging moves the camera the other way, it glides on after the release, and never leaves the map.
/// The scene's event triggers call the drag.
/// </summary>
public class FasterScrollRect : Component
{
    private const float StandingStill = 1e-10f;
    private const float SlowestSpeed = 1;

    [Stored]
    private RectTransform? m_Target;

    [OptionalReference]
    public Camera? EventCamera;

    /// <summary>What of the content the camera keeps from each edge.</summary>
    public Vector2 BoundOffset;

    /// <summary>The part of the speed that is left after a second.</summary>
    [Stored]
    private float m_DecelerationRate = 0.135f;

    [Stored, OptionalReference]
    private RectTransform? m_Viewport;
    public float maxFOV = 25;
    public float minFOV = 10;

    /// <summary>For each pixel that two fingers come closer.</summary>
    public float perspectiveZoomSpeed = 0.1f;
    public float orthoZoomSpeed = 0.1f;

    private Vector2 m_PointerStartLocalCursor;
    private RectTransform? m_ViewRect;
    private Bounds m_ContentBounds;
    private bool m_Dragging;
    private Vector3 m_PrevPosition;

    public RectTransform? content { get => m_Target; set => m_Target = value; }

    public RectTransform? viewport { get => m_Viewport; set => m_Viewport = value; }

    public float decelerationRate { get => m_DecelerationRate; set => m_DecelerationRate = value; }

    /// <summary>Of the camera, in a second.</summary>
    public Vector2 velocity { get; set; }

    private RectTransform rectTransform => GameObject.RectTransform;

    /// <summary>
    /// Chosen at first use and kept while it exists, so viewport has to be set before that.
    /// </summary>
    private RectTransform viewRect => m_ViewRect.OrNull() ?? (m_ViewRect = m_Viewport.OrNull() ?? rectTransform);

    /// <summary>
    /// Turns lengths in the view into lengths of the camera's local position.
    /// </summary>
    private float m_CanvasScale => rectTransform.LocalScale.x;

    /// <summary>Where the camera may be.</summary>
    public Bounds GetBounds()
    {
        // Empty bounds hold the camera at the origin.
        if (!m_Target.Exists())
            return default;
        Span<Vector3> corners = stackalloc Vector3[4];
        m_Target.GetWorldCorners(corners);
        // Starts inside out, so that the first corner replaces both.
        Vector3 min = new(float.MaxValue, float.MaxValue, float.MaxValue), max = -min;
        foreach (var corner in corners)
        {
            var local = viewRect.InverseTransformPoint(corner);
            (min, max) = (Vector3.Min(min, local), Vector3.Max(max, local));
        }
        // Content from -500 to 500 with an offset of 100 and scale 1 gives -400 to 400. Content
        // from -50 to 50 gives 50 to -50, the reversed case that Within settles at 0.
        return new Bounds(min * m_CanvasScale + (Vector3)BoundOffset, max * m_CanvasScale - (Vector3)BoundOffset);
    }

    public Vector3 ApplyBoundsOffset(Vector3 position)
    {
        // Measured anew for each move, since the map may have been moved or resized.
        m_ContentBounds = GetBounds();
        return new Vector3(Within(position.x, m_ContentBounds.Min.x, m_ContentBounds.Max.x),
            Within(position.y, m_ContentBounds.Min.y, m_ContentBounds.Max.y), position.z);
    }

    public void UpdateCameraPos(Vector3 position)
    {
        // The local z becomes 0, so any distance from the map has to come from the camera's
        // parent.
        if (EventCamera.Exists())
            EventCamera.Transform.LocalPosition = ApplyBoundsOffset(position with { z = 0 });
    }

    /// <summary>
    /// A positive difference widens the view, which zooms out. With the speed at 0.1, 50 pixels add
    /// 5 degrees.
    /// </summary>
    public void UpdateCameraFOV(float deltaMagnitudeDiff)
    {
        if (!EventCamera.Exists())
            return;
        // The size has a lower limit only, as it must stay above zero. The field of view has both,
        // and minFOV must not exceed maxFOV, or Math.Clamp throws.
        if (EventCamera.Orthographic)
            EventCamera.OrthographicSize = MathF.Max(EventCamera.OrthographicSize + orthoZoomSpeed * deltaMagnitudeDiff, 0.1f);
        else
            EventCamera.FieldOfView = Math.Clamp(EventCamera.FieldOfView + perspectiveZoomSpeed * deltaMagnitudeDiff, minFOV, maxFOV);
    }

    public void BeginDrag()
    {
        // A second begin during a drag would move the start and make the map jump.
        if (!Input.ButtonHeld(0) || !m_Target.Exists() || m_Dragging)
            return;
        m_PointerStartLocalCursor = Vector2.zero;
        if (ScreenSpace.TryGetLocalPoint(viewRect, Input.PointerPosition, EventCamera, out var point))
            m_PointerStartLocalCursor = point;
        m_Dragging = true;
    }

    /// <summary>The start stays: the view is seen through the camera that moves, so the map follows the finger.</summary>
    public void Dragging()
    {
        if (!Input.ButtonHeld(0) || !m_Target.Exists() || !EventCamera.Exists()
            || !ScreenSpace.TryGetLocalPoint(viewRect, Input.PointerPosition, EventCamera, out var point))
            return;
        // Once the camera has followed, the same pointer is again over the starting point, so this
        // is only what is still missing.
        var way = point - m_PointerStartLocalCursor;
        if (Input.KeyHeld(Key.Z))
            UpdateCameraFOV(point.x < m_PointerStartLocalCursor.x ? -way.magnitude : way.magnitude);
        else
            UpdateCameraPos(EventCamera.Transform.LocalPosition - (Vector3)(way * m_CanvasScale));
    }

    public void EndDrag()
    {
        // An end reported while the button is still down doesn't stop the drag.
        if (!Input.ButtonHeld(0))
            m_Dragging = false;
    }

    protected override void OnFirstStep()
    {
        if (!EventCamera.Exists())
            EventCamera = GameObject.Find("MapCamera").OrNull()?.GetComponent<Camera>() ?? Camera.Main;
    }

    protected override void OnStep()
    {
        if (Input.Touches.Count != 2)
            return;
        Touch one = Input.Touches[0], other = Input.Touches[1];
        // The distance between the fingers one step ago. If it was 300 and is 250 now, the
        // difference is 50 and the view widens.
        var before = (one.Position - one.Delta - (other.Position - other.Delta)).magnitude;
        UpdateCameraFOV(before - (one.Position - other.Position).magnitude);
    }

    protected override void OnLateStep()
    {
        if (!m_Target.Exists() || !EventCamera.Exists())
            return;
        var delta = Clock.RealDelta;
        var place = EventCamera.Transform;
        // Glides before the place is noted below, so the glide is part of the next comparison.
        if (!m_Dragging && velocity.sqrMagnitude >= StandingStill)
            Glide(place, delta);
        // Blends towards the latest speed, by 0.2 at a delta of 0.02 and fully from 0.1 seconds.
        // Holding still before the release therefore lets the speed die down, and no glide
        // follows.
        if (m_Dragging && delta > 0)
            velocity = Vector2.Lerp(velocity, (Vector2)(place.LocalPosition - m_PrevPosition) / delta, Maths.Clamp01(delta * 10));
        // Tiny moves leave the old place standing, so that they add up until they count.
        if ((place.LocalPosition - m_PrevPosition).sqrMagnitude >= StandingStill)
            m_PrevPosition = place.LocalPosition;
    }

    /// <summary>A map smaller than its margins has one place for the camera.</summary>
    private static float Within(float value, float min, float max) => min > max ? (min + max) / 2 : Math.Clamp(value, min, max);

    private void Glide(Transform place, float delta)
    {
        // The power makes the slowing independent of the frame rate: at 0.135, a speed of 100 is
        // about 37 after half a second, in one step or in many.
        var left = velocity * MathF.Pow(m_DecelerationRate, delta);
        velocity = new Vector2(MathF.Abs(left.x) < SlowestSpeed ? 0 : left.x, MathF.Abs(left.y) < SlowestSpeed ? 0 : left.y);
        // At the edge of the map the camera stays put while the speed runs out.
        if (velocity != Vector2.zero)
            UpdateCameraPos(place.LocalPosition + (Vector3)(velocity * delta));
    }
}

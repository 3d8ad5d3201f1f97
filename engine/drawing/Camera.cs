using System.Numerics;

namespace Engine;

/// <summary>
/// Looks along its forward axis, z away from the player. Cameras draw by rising depth. Screen points are pixels from the lower left
/// corner, viewport points go from 0, 0 to 1, 1; their z is the distance in front of the camera.
/// </summary>
public sealed class Camera : Component
{
    public const string MainTag = "MainCamera";

    private static readonly List<Camera> Live = [];

    public bool Orthographic;

    /// <summary>Half the height that an orthographic camera sees, in world units.</summary>
    public float OrthographicSize = 5;

    /// <summary>The vertical angle of a perspective camera, in degrees.</summary>
    public float FieldOfView = 60;

    /// <summary>In a window that is narrower than this, more is seen above and below instead of less at the sides.</summary>
    public float LeastAspect;

    public float NearPlane = 0.3f;
    public float FarPlane = 1000;
    public float Depth;

    /// <summary>The way into the depth by which it sorts what it draws; without one, the way it looks.</summary>
    public Vector3? SortAxis;

    /// <summary>One bit for each layer of objects that it shows.</summary>
    public int CullingMask = -1;

    /// <summary>Painted before this camera draws, unless it is clear.</summary>
    public Color Background = Color.clear;

    /// <summary>The first enabled camera with the tag "MainCamera"; null while there is none.</summary>
    public static Camera? Main => Live.Find(static camera => camera.GameObject.Tag == MainTag && !camera.IsDestroyed);

    /// <summary>All enabled cameras in the order in which they draw.</summary>
    public static ObjectList<Camera> All
    {
        get
        {
            SortByDepth();
            return new ObjectList<Camera>(Live);
        }
    }

    public static float Aspect => Math.Max(1, Screen.Width) / (float)Math.Max(1, Screen.Height);

    /// <summary>From the world to the camera's own space; the object's scale has no say.</summary>
    public Matrix4x4 View
    {
        get
        {
            var place = Matrix4x4.CreateFromQuaternion(Transform.Rotation);
            place.Translation = Transform.Position;
            Matrix4x4.Invert(place, out var view);
            return view;
        }
    }

    /// <summary>From the camera's space to the cube that the graphics card draws, all its axes from -1 to 1.</summary>
    public Matrix4x4 Projection
    {
        get
        {
            var depth = FarPlane - NearPlane;
            if (Orthographic)
                return new Matrix4x4(
                    1 / (OrthographicSize * Aspect), 0, 0, 0,
                    0, 1 / OrthographicSize, 0, 0,
                    0, 0, 2 / depth, 0,
                    0, 0, -(FarPlane + NearPlane) / depth, 1);
            var zoom = 1 / HalfHeightAt(1);
            return new Matrix4x4(
                zoom / Aspect, 0, 0, 0,
                0, zoom, 0, 0,
                0, 0, (FarPlane + NearPlane) / depth, 1,
                0, 0, -2 * FarPlane * NearPlane / depth, 0);
        }
    }

    /// <summary>Whether it draws a layer of objects. What no camera draws takes no touches either.</summary>
    public bool Shows(int layer) => IsActiveAndEnabled && (CullingMask >> layer & 1) != 0;

    /// <summary>How far in front of the camera a point lies.</summary>
    public float DistanceTo(Vector3 world) => Vector3.Dot(world - Transform.Position, Transform.Forward);

    public float HalfHeightAt(float distance) =>
        Orthographic ? OrthographicSize : distance * MathF.Tan(FieldOfView / Maths.Degrees / 2) * MathF.Max(1, LeastAspect / Aspect);

    public Vector3 WorldToViewport(Vector3 world)
    {
        Vector3 local = Quaternion.Inverse(Transform.Rotation) * (world - Transform.Position);
        var half = HalfHeightAt(local.z);
        return half == 0 ? new Vector3(0.5f, 0.5f, local.z) : new Vector3(local.x / (half * Aspect) / 2 + 0.5f, local.y / half / 2 + 0.5f, local.z);
    }

    public Vector3 ViewportToWorld(Vector3 point)
    {
        var half = HalfHeightAt(point.z);
        return Transform.Position + Transform.Rotation * new Vector3((point.x * 2 - 1) * half * Aspect, (point.y * 2 - 1) * half, point.z);
    }

    public Vector3 WorldToScreen(Vector3 world) => ViewportToScreen(WorldToViewport(world));

    public Vector3 ScreenToWorld(Vector3 point) => ViewportToWorld(ScreenToViewport(point));

    public static Vector3 ScreenToViewport(Vector3 point) => new(point.x / Math.Max(1, Screen.Width), point.y / Math.Max(1, Screen.Height), point.z);

    public static Vector3 ViewportToScreen(Vector3 point) => new(point.x * Screen.Width, point.y * Screen.Height, point.z);

    /// <summary>From the near plane through a point of the viewport.</summary>
    public Ray ViewportRay(Vector2 point)
    {
        var near = ViewportToWorld(new Vector3(point.x, point.y, NearPlane));
        var far = ViewportToWorld(new Vector3(point.x, point.y, NearPlane + 1));
        return new Ray(near, (far - near).normalized);
    }

    public Ray ScreenRay(Vector2 point) => ViewportRay(ScreenToViewport(point));

    /// <summary>Whether a box may be in sight; only boxes that lie wholly beyond one side of the view are not.</summary>
    public bool Sees(Bounds box)
    {
        var toView = View * Projection;
        int beyond = 63;
        for (var i = 0; i < 8 && beyond != 0; i++)
        {
            var corner = new System.Numerics.Vector3(
                (i & 1) == 0 ? box.Min.x : box.Max.x, (i & 2) == 0 ? box.Min.y : box.Max.y, (i & 4) == 0 ? box.Min.z : box.Max.z);
            beyond &= SidesBeyond(System.Numerics.Vector4.Transform(corner, toView));
        }
        return beyond == 0;
    }

    protected internal override void OnEnabled() => Live.Add(this);

    protected internal override void OnDisabled() => Live.Remove(this);

    internal static void Reset() => Live.Clear();

    /// <summary>One bit for each side of the view that a projected point lies beyond.</summary>
    internal static int SidesBeyond(System.Numerics.Vector4 point) =>
        (point.X < -point.W ? 1 : 0) | (point.X > point.W ? 2 : 0) | (point.Y < -point.W ? 4 : 0)
        | (point.Y > point.W ? 8 : 0) | (point.Z < -point.W ? 16 : 0) | (point.Z > point.W ? 32 : 0);

    /// <summary>Stable, and next to nothing where the order holds from the frame before.</summary>
    private static void SortByDepth()
    {
        for (var i = 1; i < Live.Count; i++)
            for (var j = i; j > 0 && Live[j - 1].Depth > Live[j].Depth; j--)
                (Live[j - 1], Live[j]) = (Live[j], Live[j - 1]);
    }
}

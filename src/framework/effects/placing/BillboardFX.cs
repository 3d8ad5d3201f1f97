/// <summary>Turns to whatever camera is about to draw it.</summary>
public class BillboardFX : Component
{
    /// <summary>The side that looks at the camera.</summary>
    public Axis cameraFacingAxis = Axis.Z;

    /// <summary>It doesn't lean that way.</summary>
    public LockAxis lockAxis;

    /// <summary>Shrinks while the camera sees its place from the side.</summary>
    public bool autoScaledown = true;

    private Vector3 origScale;
    private Vector3 origForward;
    private Renderer? drawn;

    /// <summary>
    /// Face relies on these numbers: the remainder by 3 picks the axis, and from 3 on the direction
    /// is reversed.
    /// </summary>
    public enum Axis
    {
        X = 0,
        Y = 1,
        Z = 2,
        negativeX = 3,
        negativeY = 4,
        negativeZ = 5,
    }

    public enum LockAxis
    {
        None = 0,
        X = 1,
        Y = 2,
        Z = 3,
    }

    protected override void OnCreated()
    {
        (origScale, origForward) = (Transform.LocalScale, Transform.Forward);
        drawn = GetComponentInChildren<Renderer>();
        drawn?.BeforeDrawing += Face;
    }

    protected override void OnDestroyed() => drawn?.BeforeDrawing -= Face;

    private void Face(Camera camera)
    {
        // Taken from the camera's direction and not its position, so objects in different places
        // turn alike.
        var way = -camera.Transform.Forward;
        if (lockAxis != LockAxis.None)
            way[(int)lockAxis - 1] = 0;
        var to = cameraFacingAxis >= Axis.negativeX ? -way : way;
        switch ((int)cameraFacingAxis % 3)
        {
            case 0:
                Transform.Right = to;
                break;
            case 1:
                Transform.Up = to;
                break;
            default:
                Transform.Forward = to;
                break;
        }
        // Starts from origScale, so that shrinking doesn't add up from frame to frame. With no
        // locked axis, 60 degrees off the parent's forward gives a dot of 0.5 and a scale of 0.71;
        // from the side or behind it is 0. Without a parent the forward from the start is used,
        // since the object's own is turned here.
        if (autoScaledown)
            Transform.LocalScale = origScale * MathF.Sqrt(MathF.Max(0, Vector3.Dot(way, Transform.Parent?.Forward ?? origForward)));
    }
}

/*
 * Keeps the object between camera and parent as either moves. CalcLocalPosition works out the spot
 * from zFactor, and Apply writes it with the scale that keeps the apparent size. Both need _ortho,
 * which the cameraTrans getter sets when it fetches a camera, so the camera is looked up before
 * the projection is judged.
 */
namespace Jorn.V1_0;

/// <summary>Stands between its parent and the camera and looks as large there as it would beside the parent.</summary>
public class euLocator : euBase
{
    private const float NoticedWay = 0.00005f;
    private const float FlatDepth = -10;

    /// <summary>1 stands at the parent, 0 at the camera.</summary>
    public float zFactor = 1;
    public bool pauseUpdate;

    private Transform? _cameraTtrans;
    private bool _ortho;
    private Vector3 prevPos;

    public Transform? cameraTrans
    {
        get
        {
            if (_cameraTtrans.Exists() && _cameraTtrans.GameObject.ActiveInHierarchy)
                return _cameraTtrans;
            if ((canvas?.cam ?? SceneHelper.GetMainCamera(GameObject.Layer)) is not { } camera)
                return null;
            _ortho = camera.Orthographic;
            return _cameraTtrans = camera.Transform;
        }
    }

    public Vector3 CalcLocalPosition()
    {
        if (cameraTrans is not { } camera)
            return Vector3.zero;
        var above = Transform.Parent;
        // Distance does not change size in a flat view, so only depth moves: zFactor 0.5 gives 0.5
        // * -10, 5 units against the camera's forward direction.
        if (_ortho)
            return (above?.InverseTransformDirection(camera.Forward) ?? camera.Forward) * ((1 - zFactor) * FlatDepth);
        return above?.InverseTransformPoint(Vector3.LerpUnclamped(camera.Position, above.Position, zFactor)) ?? camera.Position * (1 - zFactor);
    }

    public void Apply()
    {
        Transform.LocalPosition = CalcLocalPosition();
        Transform.LocalScale = Vector3.one * (_ortho ? 1 : zFactor);
    }

    protected override void OnEnabled() => Apply();

    protected override void OnLateStep()
    {
        if (pauseUpdate || cameraTrans == null)
            return;
        var point = CalcLocalPosition();
        if ((point - prevPos).sqrMagnitude < zFactor * zFactor * NoticedWay)
            return;
        // Taken over only when a move is applied, so slow drift adds up until it passes the
        // threshold.
        prevPos = point;
        Apply();
    }

    protected override float GetInputDistance(Vector3 localTouch) => 2 - zFactor;
}

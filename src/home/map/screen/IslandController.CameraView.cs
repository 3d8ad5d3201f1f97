using System.Collections;

/// <summary>Over an island whose panel scrolls by the camera, the camera moves and the content rests.</summary>
public partial class IslandController
{
    /// <summary>The camera's height from afar, in degrees.</summary>
    private const float FarCameraFocus = 35;

    private FasterScrollRect? CameraScroller => islandPanel.OrNull()?.GetComponentInChildren<FasterScrollRect>(true);

    private IEnumerator DoPanByCamera(FasterScrollRect map, MokuLevelNode? node)
    {
        if (!node.Exists() || !contentRect.Exists() || Camera.Main?.Transform is not { } eye)
            yield break;
        yield return HoldMap();
        var place = node.GetRectTransform().Position + (Vector3)panDestOffSet;
        var (target, speed) = (map.ApplyBoundsOffset(place with { z = eye.Position.z }), Vector3.zero);
        while ((eye.Position - target).sqrMagnitude >= panSnapThreshold)
        {
            eye.Position = Vector3.SmoothDamp(eye.Position, target, ref speed, panTime, float.PositiveInfinity, Clock.Delta);
            yield return null;
        }
        eye.Position = target;
    }

    /// <summary>Comes down to a level, or draws back from where the camera is.</summary>
    private IEnumerator DoZoomByCamera(FasterScrollRect map, bool isComing, float time, float snap, MokuLevelNode? node)
    {
        if (!contentRect.Exists() || Camera.Main is not { } camera)
            yield break;
        yield return HoldMap();
        var (eye, start, way) = (camera.Transform, originCameraPos, Vector3.zero);
        if (node.Exists())
        {
            way = node.GetRectTransform().Position;
            contentRect.AnchoredPosition = Vector2.zero;
            RestCamera();
            start = eye.LocalPosition;
        }
        var (begin, left) = (Clock.Time, eye.Position);
        var (from, to) = isComing ? (FarCameraFocus, originCameraFocus) : (originCameraFocus, FarCameraFocus);
        for (camera.FieldOfView = from; MathF.Abs(camera.FieldOfView - to) > snap;)
        {
            yield return null;
            var passed = (float)(Clock.Time - begin) / time;
            var share = Maths.SmoothStep(0, 1, passed);
            camera.FieldOfView = float.Lerp(from, to, share);
            if (isComing)
                eye.LocalPosition = (start + map.ApplyBoundsOffset(way * share)) with { z = eye.LocalPosition.z };
            else
                eye.Position = Vector3.Slerp(left, start, passed);
        }
        camera.FieldOfView = originCameraFocus;
    }
}

using System.Collections;

/// <summary>The view moves over the island by moving and scaling the content; the camera rests.</summary>
public partial class IslandController
{
    public float enterIslandZoomVel;
    public float enterIslandZoomStart = 0.2f;
    public float enterIslandZoomEnd = 1.5f;
    public float enterIslandSnapThreshold = 0.005f;
    public float enterIslandZoomTime = 0.5f;
    public float exitIslandZoomEnd = 0.5f;
    public float exitIslandZoomThreshold = 0.005f;
    public float exitIslandZoomTime = 0.3f;

    /// <summary>Seconds that smoothing takes, and the squared distance at which a pan is over.</summary>
    public float panTime = 0.5f;
    public float panSnapThreshold = 0.5f;

    /// <summary>Where in the view a level comes to rest.</summary>
    public Vector2 panDestOffSet = new(0, 100);

    private CoroutineHandle? panRoutine;
    private CoroutineHandle? zoomCo;

    private ZoomableScrollRect? Scroller => islandPanel.OrNull()?.GetComponentInChildren<ZoomableScrollRect>(true);

    /// <summary>A pan that is under way goes on to its own end.</summary>
    public CoroutineHandle PanToNode(MokuLevelNode? node)
    {
        if (panRoutine is { IsDone: false })
            return CoroutineHandle.COMPLETEDCOROUTINE;
        return panRoutine = UpdateMgr.Inst.StartSequence(GameObject, CameraScroller is { } map ? DoPanByCamera(map, node) : DoPan(node));
    }

    public CoroutineHandle PanToMokuNode() => PanToNode(_playerMarkerController.CurrentLevelNode as MokuLevelNode);

    private CoroutineHandle Zoom(float from, float to, float time, float snap, float startSpeed, MokuLevelNode? node)
    {
        zoomCo?.Stop();
        return zoomCo = UpdateMgr.Inst.StartSequence(GameObject, CameraScroller is { } map
            ? DoZoomByCamera(map, from < to, time, snap, node)
            : DoZoom(from, to, time, snap, startSpeed, node), runWhileInactive: true);
    }

    private IEnumerator DoPan(MokuLevelNode? node)
    {
        if (!node.Exists() || !contentRect.Exists())
            yield break;
        yield return HoldMap();
        var (target, speed) = (PositionFor(node, contentRect.LocalScale.z), Vector3.zero);
        while ((contentRect.AnchoredPosition - target).sqrMagnitude >= panSnapThreshold)
        {
            contentRect.AnchoredPosition =
                Vector3.SmoothDamp(contentRect.AnchoredPosition, target, ref speed, panTime, float.PositiveInfinity, Clock.Delta);
            yield return null;
        }
        contentRect.AnchoredPosition = target;
    }

    private IEnumerator DoZoom(float from, float to, float time, float snap, float startSpeed, MokuLevelNode? node)
    {
        if (!contentRect.Exists())
            yield break;
        yield return HoldMap();
        // Without a level the view draws back from where it is.
        var start = node.Exists() ? panDestOffSet : contentRect.AnchoredPosition;
        var end = node.Exists() ? PositionFor(node, to) : Vector2.zero;
        var (scale, speed) = (from, to > from ? MathF.Abs(startSpeed) : -MathF.Abs(startSpeed));
        while (true)
        {
            contentRect.LocalScale = Vector3.one * scale;
            contentRect.AnchoredPosition = Vector2.Lerp(start, end, to == from ? 1 : MathF.Abs((scale - from) / (to - from)));
            if (MathF.Abs(scale - to) <= snap)
                break;
            yield return null;
            scale = Maths.SmoothDamp(scale, to, ref speed, time, float.PositiveInfinity, Clock.Delta);
        }
        contentRect.LocalScale = Vector3.one * to;
        contentRect.AnchoredPosition = end;
    }

    private void LookAt(MokuLevelNode? node)
    {
        if (node.Exists() && contentRect.Exists() && CameraScroller == null)
            contentRect.AnchoredPosition = PositionFor(node, contentRect.LocalScale.z);
    }

    /// <summary>Where the content has to be for a level to come to its place, as far as the content reaches.</summary>
    private Vector2 PositionFor(MokuLevelNode node, float scale)
    {
        var content = contentRect!;
        Vector2 place = content.InverseTransformPoint(node.GetRectTransform().Position);
        var wanted = (panDestOffSet - place) * scale;
        if (content.Parent is not RectTransform view)
            return wanted;
        var room = Vector2.Max((content.Size * scale - view.Size) / 2, Vector2.zero);
        return Vector2.Max(Vector2.Min(wanted, room), -room);
    }

    /// <summary>Nobody drags the map while a routine moves it, however that one ends.</summary>
    private RunAfterCurrentCoroutine HoldMap()
    {
        LetDrag(false);
        return new RunAfterCurrentCoroutine(_ => LetDrag(true));
    }

    private void LetDrag(bool canDrag)
    {
        Scroller?.Enabled = canDrag;
        CameraScroller?.Enabled = canDrag;
    }
}

/// <summary>Stands a little aside while the screen has a notch.</summary>
public class MoveIfNotchActive : Component
{
    public Vector2 offset;
    public Mode mode;

    private Vector2 appliedOffset;
    private SafeZoneCanvasScaler? safeZone;

    public enum Mode
    {
        XAndY = 0,

        /// <summary>Moves the left edge by the offset's x and the right one by its y, in parts of the parent.</summary>
        XEdges = 1,

        /// <summary>The same for the lower and the upper edge.</summary>
        YEdges = 2,
    }

    public bool ShouldApply() => safeZone.Exists() && safeZone.HasNotch;

    public void Apply()
    {
        var way = (ShouldApply() ? offset : Vector2.zero) - appliedOffset;
        if (way.sqrMagnitude <= 0.0001f)
            return;
        appliedOffset += way;
        if (mode == Mode.XAndY)
            Transform.LocalPosition += (Vector3)way;
        else if (Transform is RectTransform rect)
        {
            var axis = mode == Mode.XEdges ? Vector2.right : Vector2.up;
            rect.AnchorMin += axis * way.x;
            rect.AnchorMax += axis * way.y;
        }
    }

    protected override void OnFirstStep()
    {
        safeZone = GetComponentInParent<SafeZoneCanvasScaler>(true);
        safeZone?.onAppliedSafeZone += Apply;
        Apply();
    }

    protected override void OnParentChanged()
    {
        if (safeZone != null)
            Apply();
    }

    protected override void OnDestroyed() => safeZone?.onAppliedSafeZone -= Apply;
}

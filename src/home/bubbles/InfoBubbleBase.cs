/// <summary>Places a bubble beside what it explains.</summary>
public class InfoBubbleBase : Component
{
    /// <summary>What is explained, for analytics. Without it, the object's name says so.</summary>
    public string bubbleId = "";
    public string refName = "referenceRect_DO_NOT_REMOVE";

    /// <summary>By anchor: the bubble's pivot, where on the bubble its pointer sits, the pointer's offset from there, and its turn.</summary>
    private static readonly (Vector2 Pivot, Vector2 Pointer, Vector2 Offset, float Turn)[] Places =
    [
        (new(0.25f, 1), new(0, 1), new(111, 4), -90),
        (new(0.5f, 1), new(0.5f, 1), new(-3, 4), -90),
        (new(0.75f, 1), new(1, 1), new(-119, 4), -90),
        (new(0, 0.5f), new(0, 0.5f), new(0, -4), 0),
        (new(1, 0.5f), new(1, 0.5f), new(0, 4.5f), 180),
        (new(0.25f, 0), new(0, 0), new(111, 0), 90),
        (new(0.5f, 0), new(0.5f, 0), new(4, 0), 90),
        (new(0.75f, 0), new(1, 0), new(-119, 0), 90),
        (new(0.25f, 1), new(0, 1), new(54, 4), -90),
        (new(0, 0), new(0, 0), new(54, 0), 90),
        (new(0.05f, 0), new(0, 0), new(43, 0), 90),
    ];

    /// <summary>Which of the bubble's points sits at the caller.</summary>
    public enum anchorPoints
    {
        TopLeft,
        TopCenter,
        TopRight,
        MiddleLeft,
        MiddleRight,
        BottomLeft,
        BottomCenter,
        BottomRight,
        VEXOMenuPos,
        LeaderboardMenuPos,
        ChainedEventPos,
    }

    public virtual void ShowBubbleInfo() => Report();

    public virtual void ShowBubbleInfoWithNewLayer(string layer, Action? onComplete) => Report();

    protected static void SetAnchorPoint(anchorPoints anchor, RectTransform bubble, RectTransform pointer)
    {
        if (!Enum.IsDefined(anchor))
            return;
        var place = Places[(int)anchor];
        bubble.Pivot = place.Pivot;
        pointer.AnchorMin = pointer.AnchorMax = place.Pointer;
        pointer.AnchoredPosition = place.Offset;
        pointer.LocalEulerAngles = pointer.LocalEulerAngles with { z = place.Turn };
    }

    /// <summary>
    /// Puts the bubble where the player sees the caller, though that may lie on a canvas at another distance.
    /// </summary>
    /// <param name="offset">In the caller's units.</param>
    protected void PositionInfoBubble(RectTransform bubble, Transform caller, Vector3 offset)
    {
        var place = caller.TransformPoint(offset);
        if (Camera.Main is { } camera && GetComponent<Canvas>() is not { Mode: CanvasMode.Overlay })
        {
            var (eye, depth) = (camera.Transform.Position, Transform.Position.z);
            if (place.z != eye.z && caller.GameObject.GetComponentInParent<Canvas>(true)?.EventCamera != null)
                place = eye + (place - eye) * ((depth - eye.z) / (place.z - eye.z));
            place.z = depth;
        }
        bubble.Position = place;
    }

    /// <summary>The anchor with which the bubble stays within a rectangle.</summary>
    protected static anchorPoints ChangeAnchorBasedOnPosition(anchorPoints anchor, RectTransform bubble, RectTransform reference)
    {
        Span<Vector3> own = stackalloc Vector3[4], allowed = stackalloc Vector3[4];
        bubble.GetWorldCorners(own);
        reference.GetWorldCorners(allowed);
        var (isAbove, isBelow) = (own[2].y > allowed[2].y, own[0].y < allowed[0].y);
        var (isLeft, isRight) = (own[0].x < allowed[0].x, own[2].x > allowed[2].x);
        return anchor switch
        {
            >= anchorPoints.BottomLeft and <= anchorPoints.BottomRight when isAbove && !isBelow =>
                anchor - anchorPoints.BottomLeft + anchorPoints.TopLeft,
            >= anchorPoints.TopLeft and <= anchorPoints.TopRight when isBelow => anchor - anchorPoints.TopLeft + anchorPoints.BottomLeft,
            anchorPoints.MiddleLeft when isAbove => anchorPoints.TopLeft,
            anchorPoints.MiddleLeft when isBelow => anchorPoints.BottomLeft,
            anchorPoints.MiddleLeft when !isLeft && isRight => anchorPoints.MiddleRight,
            anchorPoints.MiddleRight when isAbove => anchorPoints.TopRight,
            anchorPoints.MiddleRight when isBelow => anchorPoints.BottomRight,
            anchorPoints.MiddleRight when isLeft => anchorPoints.MiddleLeft,
            _ => anchor,
        };
    }

    /// <summary>Bubbles of things in a list stay within a part of it.</summary>
    protected RectTransform? FindRefRect() => GetComponentInParent<ScrollView>(true)?.Transform.Find(refName) as RectTransform;

    private void Report() => UIAnalyticHelper.SendLegacyUIEvent("infobubble", bubbleId.Length > 0 ? bubbleId : Name, "");
}

/*
 * Places a view within parentView and turns touches on it into click events. Layout starts from
 * the position and scale that Initialize recorded, then applies size, aspect ratio and anchor. A
 * press runs through HandleTouchStart, HandleTouchMove and HandleTouchEnd, which test the finger
 * with IsInClickRange and ask the euTouchProcess who owns the touch. The owner's press ends in
 * onClicked if the finger is lifted in range, and onCanceledOrClicked comes after it.
 */
using System.Collections;
using System.Numerics;
using Vector2 = Engine.Vector2;
using Vector3 = Engine.Vector3;

namespace Jorn.V1_0;

/// <summary>A rectangle that takes its place within the view around it, and clicks. Its own space reaches from -1 to 1.</summary>
public class euView : euBase
{
    private const float PressedReach = 1.5f;
    /// <summary>
    /// An inverted view is hit outside its rectangle, so a smaller rectangle is what gives a held
    /// finger more room.
    /// </summary>
    private const float InvertedPressedReach = 2f / 3;
    private const float BesideDistance = 0.1f;

    public euAnchor anchor = new();
    public euSize size = new();
    public bool forceAspectRatio;

    /// <summary>Width by height.</summary>
    public float aspectRatio = 1;

    /// <summary>How far around it touches count.</summary>
    public euSize clickExtraSize = new();
    public euSFX sfxClickStarted = new();
    public euSFX sfxClicked = new();
    public euSFX sfxClickCanceled = new();

    /// <summary>A squared way in pixels, beyond which a view that isn't sticky lets go.</summary>
    public float NON_STICKY_DISTANCE = 1;
    public float clickCoolDownTimeInSec;

    [NotStored]
    public euBase? parentView;

    [NotStored]
    public euButtonGroup? buttonGroup;

    /// <summary>
    /// Layout puts these back first, so no pass builds on the result of the one before; they also
    /// stay in force where a new value isn't finite or there is no parent.
    /// </summary>
    private Vector3 originalLocalPosition;
    private Vector3 originalLocalScale;
    private bool isClickCoolingDown;
    private float cooldownTotal;

    public event Callback? onClickStarted;

    public event Callback? onClicked;

    public event Callback? onClickCanceled;

    /// <summary>After either.</summary>
    public event Callback? onCanceledOrClicked;

    /// <summary>
    /// Raises the events of a whole press in their usual order, without asking for range, cool-down
    /// or group.
    /// </summary>
    public void Click(Dispatcher sender)
    {
        RaiseOnClickStarted();
        RaiseOnClicked();
        RaiseOnCanceledOrClicked();
    }

    public void AddChild(euView? childView)
    {
        if (!childView.Exists())
        {
            Log.Warning("euView.AddChild: Cannot add null childView", this);
            return;
        }
        childView.Transform.SetParent(Transform, false);
        childView.Transform.LocalPosition = Vector3.zero;
        InitializeRecursively(parentView, false, null);
    }

    /// <summary>Takes no touches for so long; seconds that are added meanwhile follow.</summary>
    public void StartCoolDown(float seconds)
    {
        isClickCoolingDown = true;
        cooldownTotal += seconds;
        UpdateMgr.Inst.StartSequence(CoolDownClick());
    }

    public void RaiseOnClickStarted() => onClickStarted?.Invoke(this);

    public void RaiseOnClicked() => onClicked?.Invoke(this);

    public void RaiseOnClickCanceled() => onClickCanceled?.Invoke(this);

    public void RaiseOnCanceledOrClicked() => onCanceledOrClicked?.Invoke(this);

    protected override void Initialize(bool forEditor) =>
        (originalLocalPosition, originalLocalScale) = (Transform.LocalPosition, Transform.LocalScale);

    protected override void Layout(bool forEditor)
    {
        (Transform.LocalPosition, Transform.LocalScale) = (originalLocalPosition, originalLocalScale);
        if (!parentView.Exists())
            return;
        var pixels = size.GetPixel(parentView);
        var part = size.GetNormalized(parentView);
        if (forceAspectRatio && aspectRatio * pixels.y is var wanted)
        {
            // Only one side shrinks. With an aspectRatio of 2, 300 by 100 pixels want a width of
            // 200 and become 200 by 100; 100 by 100 can't reach 200 and become 100 by 50.
            var shrink = pixels.x >= wanted ? new Vector2(wanted / pixels.x, 1) : new Vector2(1, pixels.x / wanted);
            (pixels, part) = (pixels * shrink, part * shrink);
        }
        (width, height) = (pixels.x, pixels.y);
        var place = anchor.CalculatePosition(parentView, this, new Vector3(part.x, part.y, 1));
        // Has to come before LocalPosition is set below: the offset is the way from the original
        // position to the new one, and would be zero afterwards.
        anim2d?.SetOffsetMatrix(Matrix4x4.CreateTranslation(place - Transform.LocalPosition), Matrix4x4.Identity);
        distanceFromCamera = canvas?.cam?.DistanceTo(Transform.Parent?.TransformPoint(place) ?? place) ?? 0;
        // One sum tests both numbers, since NaN or infinity in either makes it not finite.
        if (float.IsFinite(part.x + part.y))
            Transform.LocalScale = new Vector3(part.x, part.y, 1);
        if (float.IsFinite(place.x + place.y))
            Transform.LocalPosition = place;
    }

    protected bool IsInClickRange(Vector3 localTouch, bool isStart)
    {
        if (isClickCoolingDown)
            return false;
        var isInverted = clickBehavior == euClickBehavior.ClickableInverted;
        // A held finger may stray further than one that starts. Without extra size, 1.2 is too far
        // out to start a press but within 1.5 to keep it; an inverted view starts beyond 1 and
        // holds on until the finger is within two thirds on both axes.
        var reach = (Vector2.one + clickExtraSize.GetNormalized(this)) * (isStart ? 1 : isInverted ? InvertedPressedReach : PressedReach);
        return (MathF.Abs(localTouch.x) <= reach.x && MathF.Abs(localTouch.y) <= reach.y) != isInverted;
    }

    protected override float GetInputDistance(Vector3 localTouch)
    {
        var extra = parentView.Exists() ? clickExtraSize.GetPixel(parentView) : Vector2.zero;
        var reach = new Vector2(1 + extra.x / width, 1 + extra.y / height);
        // Despite the method's name this is 1 in the centre and falls to 0 at the edge of the
        // reach. Without extra size, (0.5, 0) gives 0.5 and (0.5, 0.5) gives 0.25.
        var near = MathF.Max(0, 1 - MathF.Abs(localTouch.x) / reach.x) * MathF.Max(0, 1 - MathF.Abs(localTouch.y) / reach.y);
        return near <= 0 && clickBehavior == euClickBehavior.ClickableInverted ? BesideDistance : near;
    }

    protected override bool CanHandleTouch(Vector3 localTouch) => IsInClickRange(localTouch, true);

    protected internal override bool HandleTouchStart(euTouchProcess process, Vector3 localTouch, bool isFirstToHandle)
    {
        if (!isFirstToHandle || !IsInClickRange(localTouch, true))
            return false;
        RaiseOnClickStarted();
        return true;
    }

    protected internal override bool HandleTouchMove(euTouchProcess process, Vector3 localTouch, bool isFirstToHandle)
    {
        // Measured from where the touch began, so slow steps add up. As the way is squared, a
        // limit of 100 means 10 pixels.
        if (!stickyButton && ((Vector2)(process.currentPostion - process.startPosition)).sqrMagnitude >= NON_STICKY_DISTANCE)
            return false;
        if (IsInClickRange(localTouch, false))
        {
            // The finger slid onto this view, or came back to it, and nobody before it keeps the
            // touch: a press begins here without a HandleTouchStart.
            if (!process.IsHandling(this) && isFirstToHandle)
                RaiseOnClickStarted();
            return true;
        }
        // The process takes the ownership away only after this answer, so the owner still knows
        // itself here, and later moves out of range don't cancel again.
        if (process.IsHandling(this))
            Cancel();
        return false;
    }

    protected internal override bool HandleTouchEnd(euTouchProcess process, Vector3 localTouch, bool cancel, bool isFirstToHandle)
    {
        if (!IsInClickRange(localTouch, false))
        {
            if (process.IsHandling(this))
                Cancel();
            return false;
        }
        // In range but not the owner: no click, yet the answer is true, so the elements after it
        // are no longer first.
        if (!isFirstToHandle || !process.IsHandling(this))
            return true;
        // Comes before the callbacks, so the wait has been asked for when they run. A group is
        // told in place of the view's own cool-down.
        if (buttonGroup.Exists())
            buttonGroup.ButtonPressed();
        else
            StartCoolDown(clickCoolDownTimeInSec);
        RaiseOnClicked();
        RaiseOnCanceledOrClicked();
        return true;
    }

    protected void Cancel()
    {
        RaiseOnClickCanceled();
        RaiseOnCanceledOrClicked();
    }

    /// <summary>
    /// Once enabled again, the view takes touches whatever was left of the wait.
    /// </summary>
    protected override void OnDisabled() => isClickCoolingDown = false;

    private IEnumerator CoolDownClick()
    {
        while (cooldownTotal > 0)
        {
            var seconds = cooldownTotal;
            // Emptied before the wait, so the loop only turns again if seconds were added since. A
            // total of 0 skips it and clears the flag directly.
            cooldownTotal = 0;
            yield return seconds;
            if (!this.Exists())
                yield break;
        }
        isClickCoolingDown = false;
    }
}

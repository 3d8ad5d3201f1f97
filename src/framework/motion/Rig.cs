/// <summary>An actor that hangs from a rotor, which eases towards the pose that a scene wants.</summary>
public class Rig : Component
{
    public const float defaultRotorBlend = 0.99999f;

    private const float TwistBlend = 0.9f;

    /// <summary>Degrees about the vertical.</summary>
    public float twist;

    public Transform? mRoot;
    public AnimationPlayer? mPlayer;

    private Transform? mRotor;
    /// <summary>
    /// Pose in the world, not relative to the rotor's parent, so that EaseRotor can undo what a
    /// moving parent has done to it.
    /// </summary>
    private Vector3 mPrevPosition;
    private Quaternion mPrevRotation = Quaternion.identity;
    private Vector3 mTargetPosition;
    private Quaternion mTargetRotation = Quaternion.identity;
    /// <summary>
    /// Actor minus rotor in world axes, measured once on creation; Reparent uses it to place the
    /// rotor.
    /// </summary>
    private Vector3 mBaseRigOffset;
    private float mRotationBlend = defaultRotorBlend;
    private int mEasePauseCount;

    public event Action<Rig>? onEasedRotor;

    public Transform? Root => mRoot;

    public Transform? Rotor => mRotor;

    public bool IsUnderRotor => mRotor.Exists() && Transform.Parent == mRotor;

    public AnimationPlayer? Player => mPlayer;

    public void EaseTwist() => Transform.LocalRotation =
        Ease.Towards(Transform.LocalRotation, Quaternion.AngleAxis(twist, Vector3.up), TwistBlend, Clock.Delta * 10);

    /// <summary>Counted: the last one that lets it go on finds the rotor where it is then.</summary>
    public void EnableRotor(bool flag)
    {
        // Calls nest: after two with false, the first true only brings the count to 1, and the
        // second saves the pose. A true too many is ignored, so the count never falls below 0.
        if (!flag)
            mEasePauseCount++;
        else if (mEasePauseCount > 0 && --mEasePauseCount == 0)
            SaveRotor();
    }

    /// <summary>
    /// Place does not save the pose, so SaveRotor has to follow if the next EaseRotor is to ease
    /// from here.
    /// </summary>
    public void Snap() => Place(Vector3.zero, Quaternion.identity);

    public void SnapToTarget() => Place(mTargetPosition, mTargetRotation);

    public void SetRotorTarget(Vector3 position, Quaternion rotation) => (mTargetPosition, mTargetRotation) = (position, rotation);

    public void ResetRotorTarget() => SetRotorTarget(Vector3.zero, Quaternion.identity);

    public void SetRotorBlend(float blend) => mRotationBlend = blend;

    public void ResetRotorBlend() => SetRotorBlend(defaultRotorBlend);

    public Quaternion GetRotorTargetRotation() => mTargetRotation;

    public void SaveRotor()
    {
        if (mRotor.Exists())
            (mPrevPosition, mPrevRotation) = (mRotor.Position, mRotor.Rotation);
    }

    public void RestoreRotor()
    {
        if (mRotor.Exists())
            (mRotor.Position, mRotor.Rotation) = (mPrevPosition, mPrevRotation);
    }

    public void Unparent(Transform? toNode) => Transform.SetParent(toNode);

    /// <summary>The rotor comes to the actor, who keeps his place.</summary>
    public void Reparent()
    {
        if (!mRotor.Exists())
            return;
        // The rotor has to move before the actor is hung from it, or it would carry the actor
        // along. With an offset of (0, 1, 0) and the actor at (3, 1, 0), it goes to (3, 0, 0).
        mRotor.Position = Transform.Position - mBaseRigOffset;
        Transform.SetParent(mRotor);
        // Without this the next EaseRotor would pull the rotor back to where it was.
        SaveRotor();
    }

    /// <summary>Whatever else has moved the rotor since the last time is undone.</summary>
    public void EaseRotor()
    {
        if (mEasePauseCount == 0)
        {
            RestoreRotor();
            // Only the rotation is eased, from the pose just restored; the position jumps to the
            // target at once.
            if (mRotor.Exists())
                Place(mTargetPosition, Ease.SlerpTowards(mRotor.LocalRotation, mTargetRotation, mRotationBlend));
            SaveRotor();
        }
        // Raised while easing is paused as well.
        onEasedRotor?.Invoke(this);
    }

    protected override void OnCreated()
    {
        (mRoot, mRotor, mPlayer) = (Transform, Transform.Parent, GetComponent<AnimationPlayer>());
        // Without a parent there is no rotor, and the methods that move or save it do nothing.
        if (mRotor.Exists())
            mBaseRigOffset = Transform.Position - mRotor.Position;
        SaveRotor();
    }

    private void Place(Vector3 position, Quaternion rotation)
    {
        if (mRotor.Exists())
            (mRotor.LocalPosition, mRotor.LocalRotation) = (position, rotation);
    }
}

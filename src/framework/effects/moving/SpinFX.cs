/*
 * Three ways to rotate an object: without end, for a set time on request, or to and fro. SpinFX
 * and SpinFXTimed both use the Spin struct, which keeps its own rotation and writes it over the
 * object's. SpinOscFX instead works out its angle afresh from the starting rotation at each step.
 */
using System.Collections;

/// <summary>Turns its object for ever.</summary>
public class SpinFX : Component
{
    public Vector3 localAxis = Vector3.forward;
    public float degreesPerSecond = 90;
    public TimeCategory timeType = TimeCategory.Game;

    /// <summary>
    /// Must not become readonly: Turn changes the struct in place, and on a readonly field it would
    /// change a copy, so the angle would never add up.
    /// </summary>
    private Spin spin;

    protected override void OnFirstStep() => spin = new Spin(Transform);

    protected override void OnStep() => spin.Turn(degreesPerSecond * RealTime.DeltaFor(timeType), localAxis);

    /// <summary>Turns from where it began, whatever else moves the object meanwhile.</summary>
    internal struct Spin(Transform root)
    {
        private Quaternion rotation = root.LocalRotation;

        /// <summary>
        /// The new turn stands on the left, so the axis is taken in the parent's space and does not
        /// tilt with the object.
        /// </summary>
        public void Turn(float degrees, Vector3 axis) => root.LocalRotation = rotation = Quaternion.AngleAxis(degrees, axis) * rotation;
    }
}

/// <summary>Turns its object for a while when asked.</summary>
public class SpinFXTimed : Component
{
    public float spinningTime = 0.9f;
    public Vector3 localAxis = Vector3.forward;
    public float degreesPerSecond = 90;
    public TimeCategory timeType = TimeCategory.Game;

    public void PlaySpinFX(bool flip) => UpdateMgr.Inst.StartSequence(Turn(flip ? -degreesPerSecond : degreesPerSecond));

    private IEnumerator Turn(float degrees)
    {
        var spin = new SpinFX.Spin(Transform);
        // The length is measured by Clock, the angle by timeType. Where both run alike, the
        // defaults give about 90 * 0.9 = 81 degrees.
        for (var timer = 0f; timer < spinningTime && this.Exists();)
        {
            timer += Clock.Delta;
            spin.Turn(degrees * RealTime.DeltaFor(timeType), localAxis);
            yield return null;
        }
    }
}

/// <summary>Swings its object around an axis like a sign in the wind.</summary>
public class SpinOscFX : Component
{
    public Vector3 localAxis = Vector3.forward;

    /// <summary>Radians a second.</summary>
    public float sweepsPerSecond = 1;
    public float angleRange = 30;
    public float phase;

    private float mTime;
    private Quaternion mOrigRotation;

    /// <summary>
    /// The phase is a head start in seconds: 0.5 at 2 radians a second begins the swing at 1
    /// radian.
    /// </summary>
    protected override void OnFirstStep() => (mOrigRotation, mTime) = (Transform.LocalRotation, phase);

    protected override void OnStep()
    {
        mTime += Clock.Delta;
        // At 1 radian a second, a full swing from 30 to -30 degrees and back takes about 6.3
        // seconds.
        Transform.LocalRotation = Quaternion.AngleAxis(angleRange * MathF.Sin(mTime * sweepsPerSecond), localAxis) * mOrigRotation;
    }
}

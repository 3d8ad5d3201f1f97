/// <summary>
/// Shows a spin the other way round: not the arrow turns over the wheel, but the wheel below the pointer. Each of its studs knocks the pointer aside.
/// </summary>
public class WheelTurning : Component
{
    private const float SliceSize = 40;

    /// <summary>Degrees a second in which a new aim is made up for, while the wheel is fast.</summary>
    private const float AimingSpeed = 400;
    private const float Tolerance = 0.1f;

    public Transform? arrowParent;
    public Transform? arrow;
    public Animator? pointer;

    /// <summary>The studs are heard; off while somebody else counts them.</summary>
    public bool ticks;

    private float aim;
    private int stud;

    /// <summary>Called by the animation when the wheel has stopped.</summary>
    public void Stop() => pointer.OrNull()?.Play("Won");

    protected override void OnLateStep()
    {
        var left = Wrap(arrowParent!.LocalEulerAngles.z - aim);
        if (left < 360 - Tolerance)
            aim = Wrap(aim + Math.Min(left, AimingSpeed * Clock.Delta));
        var angle = Wrap(aim + arrow!.LocalEulerAngles.z);
        Transform.LocalRotation = Quaternion.Euler(0, 0, -angle);
        var passed = (int)((angle + SliceSize / 2) / SliceSize);
        if (passed == stud)
            return;
        stud = passed;
        pointer.OrNull()?.Play("Knock");
        if (ticks)
            Jukebox.InstNoCreate?.PlaySFX("wheel_singletick");
    }

    private static float Wrap(float angle) => angle - MathF.Floor(angle / 360) * 360;
}

/// <summary>The studs between the slices knock the pointer aside, which is heard.</summary>
public class SpinTheWheelPointer : Component
{
    public SpinTheWheelRotatorView? wheel;
    public Animator? pointer;

    protected override void OnCreated() => wheel!.OnEnteredSlice += Knock;

    protected override void OnDestroyed() => wheel.OrNull()?.OnEnteredSlice -= Knock;

    private void Knock(int slice)
    {
        pointer!.Play("Knock");
        Jukebox.InstNoCreate?.PlaySFX("wheel_singletick");
    }
}

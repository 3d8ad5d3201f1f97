/// <summary>
/// Keeps its button deaf until the player's finger has rested. For what costs something and comes by itself, since it may come under a finger that is
/// tapping already.
/// </summary>
public class FingerRest : Component
{
    public float seconds = 0.6f;

    private double lastTouch;

    public bool IsAwaited { get; private set; }

    protected override void OnEnabled() => (IsAwaited, lastTouch) = (true, Clock.RealTime);

    protected override void OnStep()
    {
        if (Input.AnyHeld)
            lastTouch = Clock.RealTime;
        else if (Clock.RealTime - lastTouch >= seconds)
            IsAwaited = false;
    }
}

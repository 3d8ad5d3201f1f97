/// <summary>
/// Keeps its button deaf until the player's finger has rested, each time that the button begins to answer. For what costs something and comes by itself,
/// since it may come under a finger that is tapping already.
/// </summary>
public class FingerRest : Component
{
    public float seconds = 0.6f;

    private double lastTouch;
    private Selectable? button;

    public bool IsAwaited { get; private set; }

    public void Begin() => (IsAwaited, lastTouch) = (true, Clock.RealTime);

    protected override void OnEnabled() => Begin();

    protected override void OnStep()
    {
        if ((button ??= GetComponent<Selectable>()) is { } control && !control.IsInteractable())
            Begin();
        else if (Input.AnyHeld)
            lastTouch = Clock.RealTime;
        else if (Clock.RealTime - lastTouch >= seconds)
            IsAwaited = false;
    }
}

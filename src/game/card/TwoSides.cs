/// <summary>Shows the side of a card that is turned to the player, however it got there.</summary>
public sealed class TwoSides : Component
{
    public GameObject? face;
    public GameObject? back;

    /// <summary>What turns, where it is another object.</summary>
    [NotStored]
    public Transform? turning;

    private int seenVersion = -1;

    private Transform Turning => turning ?? Transform;

    protected override void OnEnabled() => Show();

    protected override void OnLateStep()
    {
        if (Turning.Version != seenVersion)
            Show();
    }

    private void Show()
    {
        seenVersion = Turning.Version;
        var isFaceUp = (Turning.LocalRotation * Vector3.forward).z > 0;
        face.SetActiveIfThere(isFaceUp);
        back.SetActiveIfThere(!isFaceUp);
    }
}

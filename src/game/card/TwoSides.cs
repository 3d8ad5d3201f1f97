/// <summary>Shows the side of a card that is turned to the player, however it got there.</summary>
public sealed class TwoSides : Component
{
    public GameObject? face;
    public GameObject? back;

    private int seenVersion = -1;

    protected override void OnEnabled() => Show();

    protected override void OnLateStep()
    {
        if (Transform.Version != seenVersion)
            Show();
    }

    private void Show()
    {
        seenVersion = Transform.Version;
        var isFaceUp = (Transform.LocalRotation * Vector3.forward).z > 0;
        Switch(face, isFaceUp);
        Switch(back, !isFaceUp);
    }

    private static void Switch(GameObject? side, bool show)
    {
        if (side.Exists() && side.ActiveSelf != show)
            side.SetActive(show);
    }
}

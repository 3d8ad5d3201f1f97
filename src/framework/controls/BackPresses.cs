/// <summary>
/// For a panel that lies over its screen without being one: while it can be seen, the back button presses the button that leads back, and
/// doesn't reach the screen below.
/// </summary>
public sealed class BackPresses : Component
{
    /// <summary>Without one, the button beside this component. Where there is none either, the player has to answer first.</summary>
    [OptionalReference]
    public Jorn.V1_1.BetterButton? button;

    /// <summary>For a bubble that has no button and goes by itself: it goes at once.</summary>
    public bool hides;

    private BackButtonGuard? backButton;

    protected override void OnEnabled()
    {
        backButton ??= new BackButtonGuard(Locator.Inst.GetRequiredService<IHardwareEventUtils>(), GameObject.Name);
        backButton.Listen(Press);
    }

    protected override void OnDisabled() => backButton?.Release();

    private void Press()
    {
        if (hides)
            GameObject.SetActive(false);
        else
            (button.OrNull() ?? GetComponent<Jorn.V1_1.BetterButton>())?.Press();
    }
}

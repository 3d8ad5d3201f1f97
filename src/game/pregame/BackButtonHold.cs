/// <summary>One pause of the back button. However often it is taken and given back, it counts once.</summary>
public sealed class BackButtonHold(IHardwareEventUtils backButton, string context)
{
    private bool isHeld;

    public void Take()
    {
        if (!isHeld)
            backButton.PauseBackButton(context);
        isHeld = true;
    }

    public void Release()
    {
        if (isHeld)
            backButton.ResumeBackButton(context);
        isHeld = false;
    }
}

namespace CoreGame;

/// <summary>Switches gameplay input off and on for one clear, each at most once.</summary>
public class ClearInputManager(ILorvaneApp lorvaneApp, string source)
{
    private bool inputTurnedOff;
    private bool inputTurnedOn;

    public void Off()
    {
        if (inputTurnedOff)
            return;
        inputTurnedOff = true;
        lorvaneApp.CheckInputOff(source);
    }

    public void On()
    {
        if (inputTurnedOn)
            return;
        inputTurnedOn = true;
        lorvaneApp.CheckInputOn(source);
    }
}

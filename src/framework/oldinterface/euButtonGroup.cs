namespace Jorn.V1_0;

/// <summary>After a click on one of its buttons, all of them rest.</summary>
public class euButtonGroup : Component
{
    public float clickCoolDownTimeInSec;
    public euView[] buttons = [];

    public void ButtonPressed()
    {
        if (clickCoolDownTimeInSec <= 0)
            return;
        foreach (var button in buttons)
            button.OrNull()?.StartCoolDown(clickCoolDownTimeInSec);
    }

    public void CoolDown(Dispatcher sender) => ButtonPressed();

    protected override void OnFirstStep()
    {
        foreach (var button in buttons)
            button.OrNull()?.buttonGroup = this;
    }
}

/*
 * Makes every click flip isOn, on top of the click events of euView.
 */
namespace Jorn.V1_0;

/// <summary>A button that is on or off.</summary>
public class euToggleButton : euView
{
    public bool isOn;

    public event Callback? onToggleOn;

    public event Callback? onToggleOff;

    protected override void OnFirstStep()
    {
        base.OnFirstStep();
        onClicked += Toggle;
    }

    private void Toggle(Dispatcher sender)
    {
        (isOn ? onToggleOff : onToggleOn)?.Invoke(this);
        // Flips after the callbacks, so they still read the old state.
        isOn = !isOn;
    }
}

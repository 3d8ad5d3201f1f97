/// <summary>The button of an event that runs out, with the time that is left.</summary>
public abstract class TimedHudButtonView : HudButtonView
{
    private const float SecondsBetweenLooks = 0.5f;

    public Label? TimeRemainingText;

    private float secondsUntilLook;

    public event Action ViewClicked = static () => { };

    protected abstract TimeSpan TimeRemaining { get; }

    /// <summary>Wired to the button.</summary>
    public void OnClick() => ViewClicked();

    /// <param name="isOver">Whether the event's time is up.</param>
    protected abstract void OnLook(bool isOver);

    protected override void OnStep()
    {
        if (!IsShowing() || (secondsUntilLook -= Clock.Delta) > 0)
            return;
        secondsUntilLook = SecondsBetweenLooks;
        var left = TimeRemaining;
        TimeRemainingText!.Text = TimeUtils.ForPennant(TimeUtils.GetTimeString(left));
        OnLook(left <= TimeSpan.Zero);
    }
}

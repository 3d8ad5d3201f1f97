/// <summary>Counts down to the end of the event, and says once that it has come.</summary>
public class VidoruvurevEventTimerView : Component
{
    public Label? timerText;

    private ITimerTextUtils? timerTexts;
    private bool shouldUpdate;
    private long lastSecond;

    protected override void OnEnabled() => (shouldUpdate, lastSecond) = (true, 0);

    protected override void OnStep()
    {
        // The text changes once a second.
        if (!shouldUpdate || lastSecond == CurrentTime.CurrentSecond)
            return;
        lastSecond = CurrentTime.CurrentSecond;
        var document = VidoruvurevSyncNamespace.Inst;
        if (document.HasCompletedAllLevelsAndCollectedFinalReward())
        {
            shouldUpdate = false;
            return;
        }
        timerTexts ??= Locator.Inst.GetRequiredService<ITimerTextUtils>();
        var text = timerTexts.GetTimerText(document.EventEndTime - CurrentTime.NowUTC());
        shouldUpdate = text != timerTexts.ExpiredTextKey;
        timerText!.Text = shouldUpdate ? text : Text.Inst.TranslateIfContains(text);
        if (!shouldUpdate)
            Services.Of<IVidoruvurevManager>().ShowEventEndedAlert();
    }
}

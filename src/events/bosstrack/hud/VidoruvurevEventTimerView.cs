using GenericScrollableBackground;

/// <summary>Counts down to the end of the event, and says once that it has come.</summary>
public class VidoruvurevEventTimerView : Component
{
    public Label? timerText;

    /// <summary>A button's pennant has room for the days or the hours.</summary>
    public bool isShort;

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
        var isOver = text == timerTexts.ExpiredTextKey;
        timerText!.Text = isOver ? Text.Inst.TranslateIfContains(text) : isShort ? TimeUtils.ForPennant(text) : text;
        // What was won in the last game is fetched first.
        var map = Services.Of<IScrollableBackgroundManager>();
        if (!isOver || map.GetMainViewInstance is not { IsShowFlowFinished: true })
            return;
        shouldUpdate = false;
        if (map.IsEventExpiredAndShouldShowEventEndedAlert())
            Services.Of<IVidoruvurevManager>().ShowEventEndedAlert();
    }
}

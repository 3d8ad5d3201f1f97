/// <summary>Counts down to the next hearts while there are none, and brings them.</summary>
public class VidoruvurevLivesTimerView : Component
{
    private const string TIMER_TEXT = "vidoruvurev_lives_unlock";

    /// <summary>Every clock is put right by some seconds now and then, and that brings nobody hearts.</summary>
    private const int MinutesOfDoubt = 5;

    /// <summary>The text, and what it stands on.</summary>
    public GameObject? timerGO;
    public Label? timerText;

    private IVidoruvurevLivesHudController? controller;
    private ITimerTextUtils? timerTexts;
    private bool shouldUpdate;
    private long lastSecond;

    private static IVidoruvurevSyncNamespace Document => VidoruvurevSyncNamespace.Inst;

    /// <summary>Hearts that should take longer than they do were lost by a clock that was ahead.</summary>
    private static TimeSpan TimeLeft => Document.LivesTimerEndTime - CurrentTime.NowUTC() is var left
        && Services.Of<IVidoruvurevDbWrapper>().GetActiveEventGeneralConfig() is { } rules && left.TotalMinutes > rules.LivesRefillTimer + MinutesOfDoubt
        ? TimeSpan.Zero : left;

    public void SetShouldUpdate(bool value)
    {
        (shouldUpdate, lastSecond) = (value, 0);
        timerGO!.SetActive(value);
    }

    protected override void OnCreated() => this.RunAfterBarrier(() =>
    {
        timerTexts = Locator.Inst.GetRequiredService<ITimerTextUtils>();
        controller = Locator.Inst.GetRequiredService<IVidoruvurevLivesHudController>();
        controller.RegisterTimer(this);
    });

    protected override void OnEnabled() => SetShouldUpdate(!Document.HasLivesRemaining());

    protected override void OnStep()
    {
        if (!shouldUpdate || controller == null || Document.HasLivesRemaining() || lastSecond == CurrentTime.CurrentSecond)
            return;
        lastSecond = CurrentTime.CurrentSecond;
        var left = timerTexts!.GetTimerText(TimeLeft);
        if (left != timerTexts.ExpiredTextKey)
        {
            timerText!.Text = Text.Inst.TranslateIfContains(TIMER_TEXT, [left]);
            return;
        }
        Services.Of<IVidoruvurevAnalytics>().SendLivesTimerRefilledEvent();
        controller.OnLivesTimerExpired();
    }
}

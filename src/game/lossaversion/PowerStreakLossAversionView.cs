/// <summary>Asks before a power streak is given up.</summary>
public class PowerStreakLossAversionView : LossAversionView<PowerStreakLossAversionView>
{
    public Label streakText = null!;

    public static void Load(LossAversionCfg cfg, Action<bool>? callback, string text) => Load(cfg, callback, dialog => dialog.SetStreakText(text));

    public void SetStreakText(string text) => streakText.Text = text;

    /// <summary>Only while the event's data are there.</summary>
    protected override void Report(string word)
    {
        if (PowerStreakEventSyncService.Inst is { } data)
            Locator.Inst.GetRequiredService<IPowerStreakAnalytics>().SendLossAversionEvent(word, data.GetCurrentEventId ?? "");
    }
}

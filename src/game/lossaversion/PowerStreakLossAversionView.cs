/// <summary>Asks before a power streak is given up.</summary>
public class PowerStreakLossAversionView : LossAversionView
{
    public Label streakText = null!;

    public static PowerStreakLossAversionView? Inst { get; protected set; }

    public static void Load(LossAversionCfg cfg, Action<bool>? callback, string text)
    {
        LoadAndCall(inst =>
        {
            inst.SetStreakText(text);
            inst.SetData(cfg, callback);
            inst.Show();
        }, false, true);
        Report("show");
    }

    public static void LoadAndCall(Action<PowerStreakLossAversionView> action, bool callOnFailure, bool activityIndicator) =>
        LoadAndCall(static () => Inst, action, callOnFailure, activityIndicator);

    public void SetStreakText(string text) => streakText.Text = text;

    public override void OnClickConfirm()
    {
        base.OnClickConfirm();
        Report("confirm");
    }

    public override void OnClickCancel()
    {
        base.OnClickCancel();
        Report("cancel");
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Inst = this;
    }

    /// <summary>Only while the event's data are there.</summary>
    private static void Report(string action)
    {
        if (PowerStreakEventSyncService.Inst is { } data)
            Locator.Inst.GetRequiredService<IPowerStreakAnalytics>().SendLossAversionEvent(action, data.GetCurrentEventId ?? "");
    }
}

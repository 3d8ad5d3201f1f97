/// <summary>Asks before a streak of the whack-a-win event is given up.</summary>
public class DozoduvezLossAversionView : LossAversionView
{
    private const string Event = "whack-a-win_game_confirm";

    public Label streakText = null!;

    public static DozoduvezLossAversionView? Inst { get; protected set; }

    public static void Load(LossAversionCfg cfg, Action<bool>? callback, string text) => LoadAndCall(inst =>
    {
        inst.SetStreakText(text);
        inst.SetData(cfg, callback);
        inst.Show();
        UIAnalyticHelper.SendLegacyUIEvent(Event, "show_dialog");
    }, false, true);

    public static void LoadAndCall(Action<DozoduvezLossAversionView> action, bool callOnFailure, bool activityIndicator) =>
        LoadAndCall(static () => Inst, action, callOnFailure, activityIndicator);

    public void SetStreakText(string text) => streakText.Text = text;

    public override void OnClickConfirm()
    {
        base.OnClickConfirm();
        UIAnalyticHelper.SendLegacyUIEvent(Event, "continue_game");
    }

    public override void OnClickCancel()
    {
        base.OnClickCancel();
        UIAnalyticHelper.SendLegacyUIEvent(Event, "end_game");
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Inst = this;
    }
}

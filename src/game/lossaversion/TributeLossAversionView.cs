/// <summary>Asks before the tributes of a game are given up.</summary>
public class TributeLossAversionView : LossAversionView
{
    private const string Event = "tribute_game_confirm";

    public static TributeLossAversionView? Inst { get; protected set; }

    public static void Load(LossAversionCfg cfg, Action<bool>? callback) => LoadAndCall(inst =>
    {
        inst.SetData(cfg, callback);
        inst.Show();
    }, false, true);

    public static void LoadAndCall(Action<TributeLossAversionView> action, bool callOnFailure, bool activityIndicator) =>
        LoadAndCall(static () => Inst, action, callOnFailure, activityIndicator);

    public override void Show()
    {
        base.Show();
        UIAnalyticHelper.SendLegacyUIEvent(Event, "show_dialog");
    }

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

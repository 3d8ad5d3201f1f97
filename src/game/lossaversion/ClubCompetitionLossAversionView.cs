/// <summary>Asks before a game of a club competition is given up.</summary>
public class ClubCompetitionLossAversionView : LossAversionView
{
    public static ClubCompetitionLossAversionView? Inst { get; protected set; }

    public static void Load(LossAversionCfg cfg, Action<bool>? callback) => LoadAndCall(inst =>
    {
        inst.SetData(cfg, callback);
        inst.Show();
    }, false, true);

    public static void LoadAndCall(Action<ClubCompetitionLossAversionView> action, bool callOnFailure, bool activityIndicator) =>
        LoadAndCall(static () => Inst, action, callOnFailure, activityIndicator);

    protected override void OnCreated()
    {
        base.OnCreated();
        Inst = this;
    }
}

/// <summary>Asks before a game that counts for nothing else is given up.</summary>
public class GenericLossAversionView : LossAversionView
{
    public static GenericLossAversionView? Inst { get; protected set; }

    public static GenericLossAversionView? GetCurrentInstance => Inst;

    public static void Load(LossAversionCfg cfg, Action<bool>? callback) => LoadAndCall(inst =>
    {
        inst.SetData(cfg, callback);
        inst.Show();
    }, false, true);

    public static void LoadAndCall(Action<GenericLossAversionView> action, bool callOnFailure, bool activityIndicator) =>
        LoadAndCall(static () => Inst, action, callOnFailure, activityIndicator);

    protected override void OnCreated()
    {
        base.OnCreated();
        Inst = this;
    }
}

/// <summary>Asks before a friend's challenge is given up.</summary>
public class FriendChallengeLossAversionView : LossAversionView
{
    public static FriendChallengeLossAversionView? Inst { get; protected set; }

    public static void Load(LossAversionCfg cfg, Action<bool>? callback) => LoadAndCall(inst =>
    {
        inst.SetData(cfg, callback);
        inst.Show();
    }, false, true);

    public static void LoadAndCall(Action<FriendChallengeLossAversionView> action, bool callOnFailure, bool activityIndicator) =>
        LoadAndCall(static () => Inst, action, callOnFailure, activityIndicator);

    protected override void OnCreated()
    {
        base.OnCreated();
        Inst = this;
    }
}

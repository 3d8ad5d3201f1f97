/// <summary>The menu of a game in which profiles have a screen of their own.</summary>
public class VexoMenuUIV2Controller : VexoMenuPanel
{
    public static VexoMenuUIV2Controller? Inst { get; private set; }

    protected override string MenuBackContext => nameof(VexoMenuUIV2Controller);

    /// <summary>
    /// If there is still no living instance when the action runs, it gets null.
    /// </summary>
    public static void LoadAndCall(Action<VexoMenuUIV2Controller?> action, bool callOnFailure, bool activityIndicator) =>
        PrefabInstance.UseType<VexoMenuUIV2Controller>(static () => Inst.Exists(), () => action(Inst.OrNull()), callOnFailure, activityIndicator);

    public void OnClickAboutMe() => PlayerProfileView.LoadAndCall(profile =>
    {
        Hide();
        profile!.profileShowCfg = null;
        profile.Show();
    }, false, true);

    protected override bool Register()
    {
        // A second menu is turned away while the first exists; a destroyed one leaves the place
        // free.
        if (Inst.Exists())
            return false;
        Inst = this;
        return true;
    }

    /// <summary>
    /// When a refused second menu goes, Inst must keep pointing to the first.
    /// </summary>
    protected override void Unregister() => Inst = Inst == this ? null : Inst;
}

/// <summary>The dialog in which a guide explains a feature.</summary>
[NotBuilt]
public partial class LorvaneFtueView : UIBaseController
{
    /// <summary>The entry that is shown, or null for a plain message.</summary>
    [NotStored]
    public LorvaneFtueCfgDB.LorvaneFtueCfg? cfg;

    [NotStored]
    public Action<LorvaneFtueCfgDB.LorvaneFtueCfg, object?>? clickHandler;

    public static LorvaneFtueView? Inst { get; protected set; }

    /// <summary>Other dialogs have to wait while an entry shows and nobody lets alerts through.</summary>
    public bool ShouldBlockGenericDialog => false;

    public static void LoadAndCall(Action<LorvaneFtueView?> action, bool callOnFailure, bool activityIndicator)
    {
        if (callOnFailure)
            action(null);
    }

    public static bool IsShowing() => false;

    public static CoroutineHandle? ShowCategory(string category, bool startFromFirstScreen, bool automaticallyAdvanceToFollowingScreens,
        string analyticsLocation, ILorvaneFtueController? lorvaneFtueCtrl = null) => null;

    public static CoroutineHandle? HideCategory(string category, bool autoFinish, ILorvaneFtueController? lorvaneFtueCtrl = null) => null;

    public void ShowWithCfg(LorvaneFtueCfgDB.LorvaneFtueCfg cfg, Action<LorvaneFtueCfgDB.LorvaneFtueCfg, object?>? clickHandler,
        GameObject? caller, string location)
    {
    }

    public void ShowWithString(string content, string contentId)
    {
    }

    public void FinishShow()
    {
    }

    public void StopShowWithCfg()
    {
    }

    public void RetainAllowAlerts(object owner)
    {
    }

    public void ReleaseAllowAlerts(object owner)
    {
    }
}

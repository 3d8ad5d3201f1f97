[NotBuilt]
public partial class LorvaneWorldPurchaseDialog : Component
{
    public static LorvaneWorldPurchaseDialog? Inst { get; protected set; }

    public bool IsShowing => false;

    public static void LoadAndCall(Action<LorvaneWorldPurchaseDialog?> action, bool callOnFailure, bool activityIndicator)
    {
        if (callOnFailure)
            action(null);
    }

    public CoroutineHandle? OpenUnlockNowPanel(int trackId) => null;

    public void HideDialog()
    {
    }

    public static void RegisterPendingPurchaseListener()
    {
    }

    public static void UnregisterPendingPurchaseListener()
    {
    }

    public static void StaticCleanunp()
    {
    }
}

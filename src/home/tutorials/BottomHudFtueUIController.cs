/// <summary>Introduces a feature of the HUD in three pictures.</summary>
[NotBuilt]
public partial class BottomHudFtueUIController : UIBaseController
{
    public static BottomHudFtueUIController? Inst { get; protected set; }

    public static bool IsShowing => false;

    public static bool ShowShowHudFtue(FtueType type) => false;

    public static void LoadAndCall(Action<BottomHudFtueUIController?> action, bool callOnFailure, bool activityIndicator)
    {
        if (callOnFailure)
            action(null);
    }

    public void InitializeFtueAndShow(FtueType type, bool showBanner, Action? callOnHide) => callOnHide?.Invoke();
}

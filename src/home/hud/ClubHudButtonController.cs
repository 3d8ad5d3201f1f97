public interface IClubHudButtonController
{
    CoroutineHandle? OnClicked();
}

/// <summary>The way to the player's club.</summary>
[NotBuilt]
public partial class ClubHudButtonController : UIBaseController, IClubHudButtonController
{
    public static ClubHudButtonController? Inst { get; protected set; }

    public static void LoadAndCall(PrefabInstance placeholder, Action<ClubHudButtonController?> action, bool callOnFailure,
        bool activityIndicator)
    {
        if (callOnFailure)
            action(null);
    }

    public CoroutineHandle? TryShow() => null;

    public CoroutineHandle? OnClicked() => null;

    public CoroutineHandle? OnClicked(Action? callBack) => null;

    public static bool CheckClubLevelLimit() => false;

    public static void ShowClubLevelLimitDialog()
    {
    }
}

[NotBuilt]
public partial class InboxUIController : Component
{
    public static InboxUIController? Inst { get; protected set; }

    /// <summary>
    /// Leaves the answer to MissingView, which learns from callOnFailure whether the action wants
    /// to be called; activityIndicator has no effect.
    /// </summary>
    public static void LoadAndCall(Action<InboxUIController?>? action, bool callOnFailure, bool activityIndicator) =>
        MissingView.Answer(action, callOnFailure);

    /// <summary>
    /// Stays false even after Show, which does nothing.
    /// </summary>
    public bool IsShowing() => false;

    public void Show()
    {
    }

    public void Hide()
    {
    }
}

[NotBuilt]
public partial class InboxHudButtonUIController : Component
{
    public static InboxHudButtonUIController? Inst { get; protected set; }

    public void Hide()
    {
    }

    public void TryShow()
    {
    }
}

[NotBuilt]
public partial class InboxRewardTimelockUIController : Component
{
    public enum eRewardTimelockLockState
    {
        /// <summary>
        /// The explicit numbers keep each state's value when the names are reordered.
        /// </summary>
        locked = 0,
        unlocked = 1,
        expired = 2,
    }
}

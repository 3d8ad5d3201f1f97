[NotBuilt]
public partial class InboxUIController : Component
{
    public static InboxUIController? Inst { get; protected set; }

    public bool IsShowing() => false;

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
        locked = 0,
        unlocked = 1,
        expired = 2,
    }
}

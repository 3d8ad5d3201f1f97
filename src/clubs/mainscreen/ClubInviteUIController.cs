[NotBuilt]
public partial class ClubInviteUIController : Component
{
    public static ClubInviteUIController? Inst { get; protected set; }

    public void Show()
    {
    }

    public bool IsShowing() => false;
}

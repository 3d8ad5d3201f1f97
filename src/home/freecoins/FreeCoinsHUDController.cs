/// <summary>The button of the free coins.</summary>
[NotBuilt]
public partial class FreeCoinsHUDController : UIBaseController
{
    public Button? freeCoinsButton;

    public static FreeCoinsHUDController? Inst { get; protected set; }

    public event Action? FreeCoinsViewShowStarted;

    public event Action? FreeCoinsViewHideFinished;

    public bool IsShowing => false;

    public CoroutineHandle? TryShow() => null;

    public void OnClickFreeCoinsButton()
    {
    }

    public void SetNotificationBadge(int notifies)
    {
    }

    public void ActivateButton()
    {
    }

    public void DeActivateButton()
    {
    }

    public void MoveLayerAbovePreGame()
    {
    }

    public void MoveToOriginalLayer()
    {
    }
}

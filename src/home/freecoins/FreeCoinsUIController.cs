/// <summary>The chest, the shrine and the films that give free coins.</summary>
[NotBuilt]
public partial class FreeCoinsUIController : UIBaseController
{
    public static FreeCoinsUIController? Inst { get; protected set; }

    public bool IsShowing() => false;

    public void EnableAllButtonInteractions()
    {
    }

    public void DisableAllButtonInteractions()
    {
    }

    public void OnCloseButtonClick()
    {
    }
}

/// <summary>The button that leads from an island to the choice of islands.</summary>
[NotBuilt]
public partial class IslandBackButtonController : UIBaseController
{
    public static IslandBackButtonController? Inst { get; protected set; }

    public bool CanShow => false;

    public void TryShow()
    {
    }

    public void ExitToIslandSelector()
    {
    }

    public void ShowKeepPlayingDialog()
    {
    }
}

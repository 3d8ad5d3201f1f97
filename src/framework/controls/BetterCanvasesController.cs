/// <summary>Switches all canvases of a screen, except some, so that it is drawn or not.</summary>
[NotBuilt]
public partial class BetterCanvasesController : Component
{
    public void EnableCanvases(bool enable)
    {
    }

    public void ResetCanvasStatus()
    {
    }
}

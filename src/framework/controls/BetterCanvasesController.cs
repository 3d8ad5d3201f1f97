/// <summary>Switches all canvases of a screen, except some, so that it is drawn or not.</summary>
[NotBuilt]
public partial class BetterCanvasesController : Component
{
    public void EnableCanvases(bool enable)
    {
    }

    /// <summary>The controller leaves this canvas alone from now on.</summary>
    public void AddCanvasToExcludeList(Canvas canvas, bool enable) => canvas.Enabled = enable;

    public void ResetCanvasStatus()
    {
    }
}

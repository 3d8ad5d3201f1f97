/// <summary>Switches all canvases of a screen, except some, so that it is drawn or not.</summary>
public class BetterCanvasesController : Component
{
    public bool defaultStatus;
    public Canvas[] ExcludCanvases = [];

    [OptionalReference]
    public Canvas? rootCanvas;
    public EventCallback EnabledEvents = new();
    public EventCallback DisabledEvents = new();

    private readonly List<Canvas> exceptList = [];

    public void EnableCanvases(bool open)
    {
        if (rootCanvas.Exists())
            rootCanvas.Enabled = open;
        foreach (var canvas in GetComponentsInChildren<Canvas>(true))
            if (!exceptList.Contains(canvas))
                canvas.Enabled = open;
        (open ? EnabledEvents : DisabledEvents).Invoke();
    }

    public void EnableAllCanvases() => EnableCanvases(true);

    public void ResetCanvasStatus() => EnableCanvases(defaultStatus);

    /// <summary>The controller leaves this canvas alone from now on.</summary>
    public void AddCanvasToExcludeList(Canvas canvas, bool enableIt)
    {
        if (!exceptList.Contains(canvas))
            exceptList.Add(canvas);
        if (enableIt)
            canvas.Enabled = true;
    }

    protected override void OnFirstStep()
    {
        exceptList.AddRange(ExcludCanvases.Except(exceptList));
        if (!rootCanvas.Exists())
            rootCanvas = GetComponent<Canvas>();
        EnableCanvases(defaultStatus);
    }
}

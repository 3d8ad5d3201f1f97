namespace Tests.Ui;

/// <summary>
/// One dialog or screen with the game's real services, and nothing else: no start-up, no map, no backend. Where a test needs those, somebody plays
/// the whole program instead (<see cref="Road.RoadPlayer"/>), which takes ten times as long.
/// </summary>
internal sealed class DialogStage : IDisposable
{
    private readonly HeadlessWindow window = new(1280, 720);
    private readonly Host host;

    public DialogStage(string template)
    {
        host = new Host(window);
        GameContent.Open();
        // Whoever played before may have chosen another.
        Text.Inst.SetLanguageAndReadyFlag("en");
        _ = new VexoApplication(new DesktopPlatform());
        EngineObject.Instantiate(Resources.Load<GameObject>("ui/stage"));
        Dialog = Place(template);
    }

    public GameObject Dialog { get; }

    /// <summary>Shows a template, on a canvas if it brings none.</summary>
    public static GameObject Place(string template)
    {
        var screen = Resources.Load<GameObject>(template);
        var canvas = screen.GetComponentInChildren<Canvas>(true) == null ? EngineObject.Instantiate(Resources.Load<GameObject>("ui/screens")) : null;
        return EngineObject.Instantiate(screen, canvas?.Transform);
    }

    public void Step(int frames = 90)
    {
        for (var i = 0; i < frames; i++)
            host.Step(1 / 60f);
    }

    public string TextOf(string path) => Part(path).GetComponent<Label>()!.Text;

    public void Tap(string path, int framesAfter = 90) => Stroke(Part(path).Position, Part(path).Position, framesAfter);

    public void Stroke(Vector2 from, Vector2 to, int framesAfter = 90)
    {
        window.Next(input => input.Pointer = from);
        window.Next(static input => input.Buttons[0] = true);
        window.Next(input => input.Pointer = to);
        window.Next(static input => input.Buttons[0] = false);
        Step(4 + framesAfter);
    }

    public void PressBack()
    {
        window.Press(Key.Escape);
        Step();
    }

    public void Dispose() => host.Dispose();

    private Transform Part(string path)
    {
        var part = Dialog.Transform.Find(path)!;
        Assert.True(part.GameObject.ActiveInHierarchy, $"{path} doesn't show");
        return part;
    }
}

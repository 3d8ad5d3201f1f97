using Tests.Framework;

namespace Tests.UserInterface;

/// <summary>A map with a button, and dialogs and screens over it. Everything is touched through the window.</summary>
internal sealed class Stage : IDisposable
{
    private static readonly Vector2 MapButton = new(100, 100);

    private readonly HeadlessWindow window;
    private readonly GameHost host;
    private int mapClicks;
    private int mapBacks;

    public Stage(HeadlessWindow? window = null)
    {
        this.window = window ?? new HeadlessWindow();
        host = new GameHost(
            static services =>
            {
                services.AddFactory<IHardwareEventUtils>(static _ => new HardwareEventsUtils(VexoApplication.Instance!));
                services.AddFactory(static _ => Neutral.Of<IBarrierService>());
                services.AddFactory(static _ => Neutral.Of<IGameStateMachine>());
                services.AddFactory(static _ => Neutral.Of<ILocalizationSystem>());
                services.AddFactory(static _ => Resources.Load<Text>("Text"));
            },
            this.window);
        GameContent.Open();
        TypeNames.Include(typeof(Stage).Assembly);
        Application = new VexoApplication(new DesktopPlatform());
        Application.AddHardwareBackEventCallback(() => mapBacks++);
        // The table sleeps, but its gate for touches works.
        var table = new GameObject("Table");
        table.SetActive(false);
        Lorvane.Inst = table.AddComponent<Lorvane>();
        Build("""<object name="Eye" tag="MainCamera"><Camera/></object>""");
        Build("""<object template="ui/stage"/>""");
        var button = Build("""
            <object name="Map" anchor="stretch">
              <Canvas/><GraphicRaycaster/>
              <object name="button" template="ui/button-go" anchor="bottom-left" anchored="50 50"/>
            </object>
            """).GetComponentInChildren<Jorn.V1_1.BetterButton>()!;
        button.onClicked.Add(() => mapClicks++);
        Step(1);
    }

    public VexoApplication Application { get; }

    public IEnumerable<string> Exceptions => host.Exceptions;

    /// <summary>Errors are a part of the test.</summary>
    public bool MayComplain { get; set; }

    /// <summary>Steps of a sixtieth of a second.</summary>
    public void Step(int frames)
    {
        host.Step(frames, 1f / 60);
        if (!MayComplain)
            Assert.Empty(Exceptions);
    }

    public void StepUntil(Func<bool> condition)
    {
        for (var patience = 600; !condition(); patience--)
        {
            Assert.True(patience > 0, $"It never happened. {string.Join('\n', Exceptions)}");
            Step(1);
        }
    }

    public void StepUntilDone(CoroutineHandle? handle) => StepUntil(() => handle is not { IsDone: false });

    public GameObject Build(string xml)
    {
        using var text = new MemoryStream(System.Text.Encoding.UTF8.GetBytes(xml));
        return EngineObject.Instantiate(TemplateReader.Read(ContentNode.FromXml("test", text), Resources.Load<GameObject>)[0]);
    }

    public T Build<T>(string template, string more = "") where T : Component => Build(
        $"""<object name="{typeof(T).Name}" template="{template}"><{typeof(T).Name} panel="panel"><showCfg destroyAfterHide="false"/></{typeof(T).Name}>{more}</object>""")
        .GetComponent<T>()!;

    public void Click(Vector2 point)
    {
        window.Click(point);
        Step(4);
    }

    /// <summary>Presses at the first point and lets go at the last.</summary>
    public void Drag(params Vector2[] way)
    {
        window.Next(input => input.Pointer = way[0]);
        window.Next(static input => input.Buttons[0] = true);
        foreach (var point in way[1..])
            window.Next(input => input.Pointer = point);
        window.Next(static input => input.Buttons[0] = false);
        Step(way.Length + 3);
    }

    public void PressBack()
    {
        window.Press(Key.Escape);
        Step(2);
    }

    /// <summary>Back button, cards, buttons and dialogs belong to the map, and nobody waits.</summary>
    public void AssertMapIsFree(string after)
    {
        Step(60);
        var (clicks, backs) = (mapClicks, mapBacks);
        Click(MapButton);
        PressBack();
        Assert.True(mapClicks == clicks + 1, $"The map's button is deaf after: {after}");
        Assert.True(mapBacks == backs + 1, $"The back button doesn't reach the map after: {after}");
        Assert.True(Lorvane.Inst!.ShouldCheckInput(), $"Cards are deaf after: {after}");
        Assert.False(PopoutDialogMgr.Inst!.HasDialogToShow, $"A dialog holds its place after: {after}");
        Assert.False(Application.IsModal, $"The application is modal after: {after}");
    }

    public void AssertMapIsCovered()
    {
        var clicks = mapClicks;
        Click(MapButton);
        Assert.Equal(clicks, mapClicks);
        Assert.False(Lorvane.Inst!.ShouldCheckInput());
    }

    public void Dispose()
    {
        host.Dispose();
        Lorvane.Inst = null;
    }
}

namespace Tests.UserInterface;

/// <summary>Who opens last lies on top, whatever the templates say: drawn, touched, and left by Escape.</summary>
public sealed class WindowOrderTests : IDisposable
{
    private static readonly Vector2 Middle = new(640, 360);

    private readonly Stage stage = new();
    private readonly Dictionary<string, UIBaseController> windows = [];

    public WindowOrderTests()
    {
        windows["screen"] = stage.Build<PlainScreen>("ui/screen");
        windows["shop"] = stage.Build<PlainScreen>("ui/screen", """<Canvas sortingLayer="EventHubMain"/>""");
        windows["dialog"] = stage.Build<FirstDialog>("ui/dialog");
        windows["message"] = stage.Build<SecondDialog>("ui/dialog", """<Canvas sortingOrder="200"/>""");
        windows["message"].GetComponent<SecondDialog>()!.ModalDialogType = DialogType.ALERT;
    }

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData("screen shop dialog", "dialog shop screen")]
    [InlineData("dialog screen", "screen dialog")]
    [InlineData("shop screen", "screen shop")]
    [InlineData("dialog shop screen", "screen shop dialog")]
    [InlineData("shop dialog screen", "screen dialog shop")]
    [InlineData("message screen", "message screen")]
    public void Who_opens_last_goes_first(string opened, string closed)
    {
        foreach (var name in opened.Split(' '))
        {
            windows[name].Show();
            stage.StepUntil(() => windows[name].IsAlreadyIdle);
            stage.Step(2);
        }
        foreach (var name in closed.Split(' '))
        {
            Assert.Equal(name, Touched());
            Assert.Equal(name, Seen());
            stage.PressBack();
            stage.StepUntil(() => !windows[name].panel!.ActiveSelf);
        }
        Assert.All(windows.Values, static window => Assert.Null(window.GetComponent<Canvas>()!.RaisedTo));
        stage.AssertMapIsFree(opened);
    }

    /// <summary>As the free coins' button before a level: what else lies around the window stays in sight.</summary>
    [Fact]
    public void Who_goes_with_a_window_doesnt_push_it_up()
    {
        var (window, button) = (windows["dialog"], windows["shop"]);
        button.Show();
        WindowOrder.Take(window.GetComponent<Canvas>()!, button.GetComponent<Canvas>()!);
        window.Show();
        stage.StepUntil(() => window.IsAlreadyIdle && button.IsAlreadyIdle);
        Assert.Null(window.GetComponent<Canvas>()!.RaisedTo);
        Assert.Equal("shop", Touched());
    }

    /// <summary>A window that goes hides nothing that comes back below it, and one that was left alone takes its own place again.</summary>
    [Fact]
    public void What_comes_back_appears_below_the_one_that_goes()
    {
        var (below, above) = (windows["screen"], windows["shop"]);
        above.Show();
        stage.StepUntil(() => above.IsAlreadyIdle);
        above.Hide();
        stage.Step(3);
        below.Show();
        stage.Step(3);
        Assert.True(above.panel!.ActiveSelf && below.panel!.ActiveSelf);
        Assert.True(above.GetComponent<Canvas>()!.Tier.CompareTo(below.GetComponent<Canvas>()!.Tier) > 0);
        stage.StepUntil(() => !above.panel.ActiveSelf && below.IsAlreadyIdle);
        Assert.Null(below.GetComponent<Canvas>()!.RaisedTo);
    }

    private string? Touched()
    {
        var hits = new List<RaycastResult>();
        EventSystem.Current!.RaycastAll(new PointerEvent { Position = Middle }, hits);
        return NameOf(hits[0].GameObject!.Transform);
    }

    private string? Seen() => NameOf(Drawing.Frame.ShapesAt(Middle).First(static shape => shape is { Source: not null, Opacity: > 0.5f }).Source!.Transform);

    private string? NameOf(Transform part) => windows.Keys.FirstOrDefault(name => part.IsChildOf(windows[name].Transform));
}

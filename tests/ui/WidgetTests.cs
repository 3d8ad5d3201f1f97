using Tests.Interface;

namespace Tests.Ui;

/// <summary>The game's own widgets on a headless canvas.</summary>
public sealed class WidgetTests : IDisposable
{
    private readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>Letters are half as wide as high, so ten of them at size 40 take 200 units.</summary>
    [Theory]
    [InlineData(200, 1)]
    [InlineData(100, 0.5f)]
    [InlineData(20, 0.25f)]
    public void A_text_shrinks_until_it_fits(float width, float expected)
    {
        var label = stage.Add<Label>("Text", new Rect(0, 0, width, 100));
        (label.Text, label.FontSize, label.MinSize, label.Wraps) = ("0123456789", 40, 10, false);
        var shrinking = label.GameObject.AddComponent<AutoShrinkText>();
        stage.Step();
        Assert.Equal(expected, shrinking.scale, 0.02f);
        Assert.Equal(width, label.Area.width * label.Transform.LocalScale.x, 0.1f);
    }

    [Fact]
    public void Nested_canvases_take_touches_while_they_are_drawn()
    {
        TakeTheGamesRaycaster();
        var nested = new GameObject("Nested", typeof(RectTransform));
        nested.RectTransform.SetParent(stage.Canvas.Transform, false);
        var canvas = nested.AddComponent<Canvas>();
        stage.Add<Image>("inside", new Rect(0, 0, 50, 50), nested.Transform);
        stage.Step();
        var place = nested.Transform.Position;
        Assert.Equal("inside", stage.NamesAt(place.x - 45, place.y - 45));
        canvas.Enabled = false;
        Assert.Equal("", stage.NamesAt(place.x - 45, place.y - 45));
    }

    /// <summary>It can be touched anywhere in its rectangle, but not where it has been scrolled out of sight.</summary>
    [Fact]
    public void A_button_takes_no_touches_where_a_mask_hides_it()
    {
        TakeTheGamesRaycaster();
        var mask = stage.Add<RectMask>("mask", new Rect(0, 0, 100, 100));
        var button = stage.Add<BetterButton>("button", new Rect(0, 0, 200, 100), mask.Transform);
        stage.Add<Image>("picture", new Rect(0, 0, 10, 10), button.Transform);
        stage.Step();
        Assert.Equal(("picture", ""), (stage.NamesAt(50, 50), stage.NamesAt(150, 50)));
    }

    /// <summary>The sign that one has to wait finds its touches in another way than the screens below.</summary>
    [Fact]
    public void What_lies_over_a_screen_keeps_touches_from_it_also_while_it_hears_none()
    {
        TakeTheGamesRaycaster();
        stage.Add<Image>("screen", new Rect(0, 0, 100, 100));
        var wait = Stage.NewCanvas("Wait", null, static canvas => canvas.SortingOrder = 9);
        stage.Add<Image>("sign", new Rect(0, 0, 100, 100), wait.Transform);
        stage.Step();
        Assert.Equal("sign screen", stage.NamesAt(50, 50));
        wait.GetComponent<GraphicRaycaster>()!.IsDeaf = true;
        Assert.Equal("Wait screen", stage.NamesAt(50, 50));
    }

    [Theory]
    [InlineData(SafeAreaMode.Off, "0 0 1000 500")]
    [InlineData(SafeAreaMode.Notch, "80 0 920 500")]
    [InlineData(SafeAreaMode.CornersAndEdges, "80 24.4 895.6 451.2")]
    [InlineData(SafeAreaMode.Conservative, "80 24.4 880 451.2")]
    public void Notches_and_corners_stay_free(SafeAreaMode mode, string expected)
    {
        stage.Window.SafeArea = new Rect(80, 10, 880, 490);
        var safe = new ScreenSafeAreaGetter(new Held()).GetSafeArea(mode);
        Assert.Equal(expected, FormattableString.Invariant($"{safe.x:0.#} {safe.y:0.#} {safe.width:0.#} {safe.height:0.#}"));
    }

    private sealed class Held : IScreenOrientationGetter
    {
        public ScreenOrientation Orientation => ScreenOrientation.LandscapeLeft;
    }

    private void TakeTheGamesRaycaster()
    {
        EngineObject.Destroy(stage.Canvas.GetComponent<GraphicRaycaster>());
        stage.Step();
        stage.Canvas.GameObject.AddComponent<BetterGraphicRaycaster>();
    }
}

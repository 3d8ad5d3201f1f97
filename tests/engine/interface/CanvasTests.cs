/*
 * Checks how canvases are sized and placed, in which order overlapping pictures are drawn and
 * touched, and that an unchanging canvas allocates nothing. A test builds its scene on a Stage,
 * changes it, and calls Step before looking at the result, because sizes, positions and the drawn
 * frame are brought up to date there. The covering cases find their pictures by name, and those
 * names also serve as texture names, so that touches and drawn shapes can be compared with one
 * expected string.
 */
namespace Tests.Interface;

public class CanvasTests
{
    /// <summary>
    /// The screen is 1000 by 500 and the expected sizes fit a reference of 1280 by 720. Matching
    /// the width gives a scale of 1000 / 1280, so the height is 640; matching the height gives 500
    /// / 720, so the width is 1440. Expand takes the smaller scale, Shrink the larger. The scale
    /// factor of 2 halves the size in the first case and leaves no trace in the four that follow
    /// the screen size.
    /// </summary>
    [Theory]
    [InlineData(ScaleMode.ConstantPixelSize, ScreenMatch.WidthOrHeight, 0, 500, 250)]
    [InlineData(ScaleMode.ScaleWithScreenSize, ScreenMatch.WidthOrHeight, 0, 1280, 640)]
    [InlineData(ScaleMode.ScaleWithScreenSize, ScreenMatch.WidthOrHeight, 1, 1440, 720)]
    [InlineData(ScaleMode.ScaleWithScreenSize, ScreenMatch.Expand, 0, 1440, 720)]
    [InlineData(ScaleMode.ScaleWithScreenSize, ScreenMatch.Shrink, 0, 1280, 640)]
    [InlineData(ScaleMode.ConstantPhysicalSize, ScreenMatch.WidthOrHeight, 0, 450, 225)]
    public void A_scaler_gives_the_canvas_its_size(ScaleMode mode, ScreenMatch match, float value, float width, float height)
    {
        using var stage = new Stage(1000, 500);
        var scaler = stage.Canvas.GameObject.AddComponent<CanvasScaler>();
        (scaler.Mode, scaler.ScreenMatch, scaler.Match, scaler.ScaleFactor) = (mode, match, value, 2);
        stage.Step();
        Near(width, stage.Canvas.RectTransform.Size.x);
        Near(height, stage.Canvas.RectTransform.Size.y);
    }

    [Fact]
    public void A_canvas_before_a_camera_fills_its_view_and_moves_with_it()
    {
        using var stage = new Stage(1000, 500);
        var camera = new GameObject("Camera").AddComponent<Camera>();
        camera.Transform.Position = new Vector3(3, 4, -10);
        var canvas = Stage.NewCanvas("Hud", null, canvas => (canvas.Mode, canvas.WorldCamera, canvas.PlaneDistance) = (CanvasMode.Camera, camera, 4));
        // The camera moves and turns only after the canvas was made, so a canvas placed once at
        // creation would fail the checks below.
        camera.Transform.Position = new Vector3(-7, 0, 2);
        camera.Transform.LocalEulerAngles = new Vector3(0, 30, 0);
        stage.Step();

        var corners = new Vector3[4];
        canvas.RectTransform.GetWorldCorners(corners);
        // Corner 0 is the lower left and corner 2 the upper right; seen through the camera they
        // must land on the corners of the screen, at the plane distance of 4.
        var (lower, upper) = (camera.WorldToScreen(corners[0]), camera.WorldToScreen(corners[2]));
        Assert.Equal(4, lower.z, 3);
        Assert.Equal((0, 0, 1000, 500), (MathF.Round(lower.x), MathF.Round(lower.y), MathF.Round(upper.x), MathF.Round(upper.y)));
    }

    [Fact]
    public void A_camera_that_looks_down_sees_a_level_canvas_higher()
    {
        using var stage = new Stage(1000, 500);
        var rig = new GameObject("Rig").Transform;
        var camera = new GameObject("Camera").AddComponent<Camera>();
        camera.Transform.SetParent(rig, false);
        var canvas = Stage.NewCanvas("Scenery", null, canvas => (canvas.Mode, canvas.WorldCamera, canvas.StaysLevel) = (CanvasMode.Camera, camera, true));
        rig.LocalEulerAngles = new Vector3(3, 0, 0);
        stage.Step();
        // Were the canvas tilted along with the rig, its centre would stay at 250, the middle of
        // the 500 lines. The lower bound of 260 rules that out.
        Assert.InRange(camera.WorldToScreen(canvas.Transform.Position).y, 260, 400);
    }

    /// <summary>Each case sets one thing about three pictures, a b c, that lie over each other in this order.</summary>
    public static TheoryData<string, string, Action<Stage>> Covering => new()
    {
        { "later siblings", "c b a", _ => { } },
        { "order changes", "a c b", _ => Find("a").Transform.SetAsLastSibling() },
        { "own sorting", "b c a", _ => Own("b", 5) },
        { "own sorting behind", "c b a", _ => Own("a", -1) },
        { "switched off", "c a", _ => Find("b").GetComponent<Image>()!.Enabled = false },
        { "takes no touches", "c a", _ => Find("b").GetComponent<Image>()!.RaycastTarget = false },
        { "inactive", "b a", _ => Find("c").SetActive(false) },
        { "transparent group", "b a", _ => Find("c").AddComponent<CanvasGroup>().Alpha = 0 },
        { "group without touches", "b a", _ => Find("c").AddComponent<CanvasGroup>().BlocksPointer = false },
        { "transparent picture", "c b a", _ => Find("c").GetComponent<Image>()!.Color = Color.clear },
        { "masked away", "c a", stage => Mask(stage, "b") },
        { "own sorting ignores masks", "b c a", stage => { Mask(stage, "b"); Own("b", 1); } },
        { "canvas off", "c a", _ => { Own("b", 1); Find("b").GetComponent<Canvas>()!.Enabled = false; } },
    };

    /// <summary>
    /// The pictures all cover 100 to 300 both ways, so 200, 200 lies in each of them and 350, 200
    /// in none. Names are listed from the topmost down: "c b a" means that c, added last, comes
    /// first.
    /// </summary>
    [Theory]
    [MemberData(nameof(Covering))]
    public void Touches_reach_what_is_drawn_on_top(string situation, string expected, Action<Stage> set)
    {
        using var stage = new Stage();
        foreach (var name in (string[])["a", "b", "c"])
            stage.Add<Image>(name, new Rect(100, 100, 200, 200)).Sprite = new Sprite(new Texture(4, 4) { Name = name }, new Rect(0, 0, 1, 1), new Vector2(4, 4));
        set(stage);
        stage.Step();
        Assert.True(expected == stage.NamesAt(200, 200), situation);
        // Shapes whose name is not expected are dropped before comparing, because a picture that
        // takes no touches, such as b without RaycastTarget, may still be drawn. This therefore
        // checks the order of the expected ones, not the absence of others.
        var drawn = string.Join(' ', Drawing.Frame.ShapesAt(new Vector2(200, 200)).Select(shape => shape.Source!.Name).Where(expected.Contains));
        Assert.True(expected == drawn, $"{situation}: drawn {drawn}");
        Assert.Equal("", stage.NamesAt(350, 200));
    }

    [Fact]
    public void A_still_canvas_makes_no_garbage()
    {
        using var stage = new Stage();
        for (var i = 0; i < 40; i++)
        {
            var button = stage.Add<Image>("Button", new Rect(i * 20, 10, 18, 60));
            button.GameObject.AddComponent<Button>();
            stage.Add<Label>("Text", new Rect(0, 0, 18, 60), button.Transform).Text = "Play";
        }
        // The pointer rests on the first button, so hovering is part of what is measured. Five
        // steps let the scene settle before counting, as building the meshes and changing the
        // button's state may allocate.
        stage.Move(5, 30);
        stage.Step(5);
        var before = GC.GetAllocatedBytesForCurrentThread();
        stage.Step(20);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private static GameObject Find(string name) => GameObject.Find(name)!;

    /// <summary>
    /// Gives the picture a canvas of its own whose order counts instead of its place among its
    /// siblings: 5 lifts it above them, -1 puts it below. The raycaster is added so that touches
    /// are looked for on that canvas too.
    /// </summary>
    private static void Own(string name, int order)
    {
        var canvas = Find(name).AddComponent<Canvas>();
        (canvas.OverrideSorting, canvas.SortingOrder) = (true, order);
        Find(name).AddComponent<GraphicRaycaster>();
    }

    /// <summary>
    /// Wraps the picture in a mask that ends at 150, so the tested point 200, 200 is cut off
    /// although the picture reaches 300. The mask first takes over the picture's sibling index,
    /// which keeps the order among a, b and c; SetParent then keeps the picture where it was on the
    /// screen.
    /// </summary>
    private static void Mask(Stage stage, string name)
    {
        var mask = stage.Add<RectMask>("mask", new Rect(0, 0, 150, 150));
        mask.Transform.SiblingIndex = Find(name).Transform.SiblingIndex;
        Find(name).Transform.SetParent(mask.Transform);
    }

    private static void Near(float expected, float actual) => Assert.Equal(expected, actual, 0.01f);
}

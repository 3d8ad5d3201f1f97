/*
 * Drives a headless stage with mouse and finger input and checks which components hear of it, and
 * in what order. Listen puts a recording component on an image and hands it the list of the test
 * class, so what several components hear ends up in one sequence. Heard joins that list and
 * empties it, so an assertion covers just what came since the one before. Which handler interfaces
 * Taps and Drags implement decides which events can reach them.
 */
namespace Tests.Interface;

public class PointerTests
{
    private readonly List<string> heard = [];

    [Fact]
    public void A_tap_is_down_up_click_and_goes_to_the_nearest_parent_that_handles_it()
    {
        using var stage = new Stage();
        var button = Listen<Taps>(stage, "button", new Rect(100, 100, 200, 200));
        // The icon covers 150 to 250 both ways and handles nothing itself, so the click at (200,
        // 200) has to climb to the button around it.
        stage.Add<Image>("icon", new Rect(50, 50, 100, 100), button.Transform);
        stage.Click(200, 200);
        Assert.Equal("enter down up click", Heard());

        // The pointer is over the button already, so this move brings no second enter. A press
        // that leaves and comes back before the release still ends in a click.
        stage.Move(210, 200);
        stage.Down();
        stage.Move(500, 400);
        stage.Move(220, 200);
        stage.Up();
        Assert.Equal("down exit enter up click", Heard());

        // Let go outside, the button still hears the up that belongs to its down, but no click.
        stage.Down();
        stage.Move(500, 400);
        stage.Up();
        Assert.Equal("down exit up", Heard());
    }

    [Fact]
    public void A_drag_begins_after_some_way_and_takes_the_press_from_what_lies_in_it()
    {
        using var stage = new Stage();
        var list = Listen<Drags>(stage, "list", new Rect(0, 0, 400, 400));
        Listen<Taps>(stage, "row", new Rect(100, 100, 100, 100), list.Transform);
        var target = Listen<Taps>(stage, "basket", new Rect(600, 0, 100, 100));
        target.IsTarget = true;
        stage.Move(150, 150);
        stage.Down();
        // 5 units from the press are too few for a drag, the 20 of the next move are enough. The
        // row then gets its up without a click, before the list hears the first drag.
        stage.Move(155, 150);
        Assert.Equal("enter down", Heard());
        stage.Move(170, 150);
        Assert.Equal("begin up drag", Heard());
        // The row was released when the drag began, so letting go brings it no second up. The
        // basket under the pointer gets the drop before the list hears the end.
        stage.Move(650, 50);
        stage.Up();
        Assert.Equal("exit enter drag drop end", Heard());
    }

    [Fact]
    public void Fingers_are_told_apart()
    {
        using var stage = new Stage();
        var area = Listen<Taps>(stage, "area", new Rect(0, 0, 400, 400));
        // The three changes are handed over first and take effect one per frame during Step(3).
        // Merged into one frame, the beginning of finger 7 would be lost.
        stage.Window.Next(input => input.Fingers.Add(new Touch(7, TouchPhase.Began, new Vector2(50, 50), default)));
        stage.Window.Next(input =>
        {
            input.Fingers.Clear();
            input.Fingers.Add(new Touch(7, TouchPhase.Stationary, new Vector2(50, 50), default));
            input.Fingers.Add(new Touch(8, TouchPhase.Began, new Vector2(90, 50), default));
        });
        stage.Window.Next(input =>
        {
            input.Fingers.Clear();
            input.Fingers.Add(new Touch(7, TouchPhase.Ended, new Vector2(50, 50), default));
            input.Fingers.Add(new Touch(8, TouchPhase.Stationary, new Vector2(90, 50), default));
        });
        stage.Step(3);
        // Down of 7, down of 8, then up and click of 7, while 8 is still held. Enter leaves no id,
        // or there would be more than four.
        Assert.Equal([7, 8, 7, 7], area.Ids);
    }

    /// <summary>As it is drawn, whichever of them grows or swings just now.</summary>
    [Fact]
    public void Of_two_screens_the_later_one_takes_the_touches()
    {
        using var stage = new Stage();
        var camera = new GameObject("Camera").AddComponent<Camera>();
        var graphics = new[] { "old", "new" }.Select(name => stage.Add<Image>(name, new Rect(0, 0, 1000, 500), Stage.NewCanvas($"{name} screen", null,
            canvas => (canvas.Mode, canvas.WorldCamera, canvas.PlaneDistance) = (CanvasMode.Camera, camera, 4)).Transform)).ToArray();
        stage.Step();
        // Both graphics scale from their lower left corner. At the smallest scale, 0.5, one still
        // covers 500 by 250, so the point (210, 130) stays inside both throughout.
        for (var size = 0.5f; size < 1.5f; size += 0.03f)
        {
            (graphics[0].Transform.LocalScale, graphics[1].Transform.LocalScale) = (Vector3.one * size, Vector3.one * (2 - size));
            Assert.Equal("new old", stage.NamesAt(210, 130));
        }
    }

    [Fact]
    public void What_the_camera_leaves_out_takes_no_touches()
    {
        using var stage = new Stage();
        var camera = new GameObject("Camera").AddComponent<Camera>();
        var canvas = Stage.NewCanvas("Hud", null, canvas => (canvas.Mode, canvas.WorldCamera) = (CanvasMode.Camera, camera));
        canvas.GameObject.Layer = 5;
        stage.Add<Image>("counter", new Rect(0, 0, 1000, 500), canvas.Transform);
        stage.Step();
        // Shows that the counter can be hit at all, so that the next check can blame the mask
        // alone.
        Assert.Equal("counter", stage.NamesAt(210, 130));
        // Clears the bit of layer 5 and leaves the others set. No frame runs in between, so the
        // raycast has to read the mask as it is now.
        camera.CullingMask = ~(1 << 5);
        Assert.Equal("", stage.NamesAt(210, 130));
    }

    [Fact]
    public void Objects_of_the_world_take_touches_below_the_interface()
    {
        using var stage = new Stage();
        var camera = new GameObject("Camera").AddComponent<Camera>();
        (camera.Orthographic, camera.OrthographicSize) = (true, 2.5f);
        camera.Transform.Position = new Vector3(0, 0, -10);
        var animal = new GameObject("animal").AddComponent<PointerArea>();
        animal.Box = new Rect(-1, -1, 2, 2);
        animal.Pressed += _ => heard.Add("pressed");
        animal.Held += _ => heard.Add("held");
        animal.Released += (_, over) => heard.Add(over ? "released" : "lost");
        // If the orthographic size is half the height seen, 500 pixels span 5 units and (560, 250)
        // lies 0.6 right of the middle, inside the box from -1 to 1.
        stage.Click(560, 250);
        Assert.Equal("pressed held released", Heard());
        stage.Add<Image>("cover", new Rect(550, 200, 100, 100));
        stage.Click(560, 250);
        Assert.Equal("", Heard());
    }

    private string Heard()
    {
        var all = string.Join(' ', heard);
        heard.Clear();
        return all;
    }

    /// <summary>
    /// The image gives the raycast something to hit; the listener on the same object then shares
    /// the list of the test in place of its own.
    /// </summary>
    private T Listen<T>(Stage stage, string name, Rect place, Transform? parent = null) where T : Listener, new()
    {
        var image = stage.Add<Image>(name, place, parent);
        var listener = image.GameObject.AddComponent<T>();
        listener.Heard = heard;
        return listener;
    }

    private abstract class Listener : Component
    {
        [NotStored]
        public List<string> Heard = [];
    }

    private sealed class Taps : Listener, IPointerDownHandler, IPointerUpHandler, IPointerClickHandler, IPointerEnterHandler, IPointerExitHandler, IDropHandler
    {
        public bool IsTarget;

        public List<int> Ids { get; } = [];

        public void OnPointerDown(PointerEvent data) => Add("down", data);

        public void OnPointerUp(PointerEvent data) => Add("up", data);

        public void OnPointerClick(PointerEvent data) => Add("click", data);

        public void OnPointerEnter(PointerEvent data) => Heard.Add("enter");

        public void OnPointerExit(PointerEvent data) => Heard.Add("exit");

        public void OnDrop(PointerEvent data) => Heard.Add("drop");

        /// <summary>
        /// Keeps the id beside the name for down, up and click, which is what tells fingers apart.
        /// </summary>
        private void Add(string what, PointerEvent data)
        {
            Heard.Add(what);
            Ids.Add(data.Id);
        }
    }

    private sealed class Drags : Listener, IBeginDragHandler, IDragHandler, IEndDragHandler
    {
        public void OnBeginDrag(PointerEvent data) => Heard.Add("begin");

        public void OnDrag(PointerEvent data) => Heard.Add("drag");

        public void OnEndDrag(PointerEvent data) => Heard.Add("end");
    }
}

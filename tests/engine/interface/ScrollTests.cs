/*
 * Checks how scroll views and recycling lists move under drags, wheel and code. NewView and
 * NewList build a view 100 wide and 200 high whose content hangs from its top edge, so
 * AnchoredPosition.y is 0 at the beginning and grows towards the end. The tests feed input through
 * the stage, run frames until the movement has settled and read that position. For lists, Rows
 * plays the data source and names its cells after their items, which Seen reads back.
 */
namespace Tests.Interface;

public class ScrollTests
{
    /// <summary>
    /// The move to 160 starts the drag and does not shift the content; the next 130 down do.
    /// Unrestricted content follows all the way, elastic content gives way by 53, clamped content
    /// stays. With inertia off the release adds no travel, so what changes afterwards is the
    /// springing back.
    /// </summary>
    [Theory]
    [InlineData(ScrollMovement.Elastic, -53, 0)]
    [InlineData(ScrollMovement.Clamped, 0, 0)]
    [InlineData(ScrollMovement.Unrestricted, -130, -130)]
    public void Content_pulled_beyond_its_end_gives_way_and_returns(ScrollMovement movement, float pulled, float rests)
    {
        using var stage = new Stage();
        var view = NewView(stage, 400);
        (view.Movement, view.Inertia) = (movement, false);
        stage.Step();
        stage.Move(50, 180);
        stage.Down();
        stage.Move(50, 160);
        stage.Move(50, 30);
        stage.Step();
        Assert.Equal(pulled, MathF.Round(view.Content!.AnchoredPosition.y));
        stage.Up();
        stage.Step(60);
        Assert.Equal(rests, view.Content.AnchoredPosition.y, 0.5f);
    }

    [Fact]
    public void A_flick_goes_on_and_slows_down()
    {
        using var stage = new Stage();
        // 4000 is long enough that the end of the content cannot stop the flick.
        var view = NewView(stage, 4000);
        stage.Step();
        stage.Move(50, 20);
        stage.Down();
        for (var y = 40; y <= 180; y += 20)
            stage.Move(50, y);
        stage.Up();
        // Read after the release, so that the way covered by the drag itself is left out.
        var (start, speed) = (view.Content!.AnchoredPosition.y, view.Velocity.y);
        Assert.InRange(speed, 300, 1200);
        stage.Step(60);
        // The rate is the share of speed left after a second, here 60 frames. The way is then
        // speed * (1 - rate) / -ln(rate), for instance 0.43 of the speed at a rate of 0.135.
        Assert.InRange(view.Content.AnchoredPosition.y - start, speed * 0.3f, speed * 0.5f);
        Assert.Equal(speed * view.DecelerationRate, view.Velocity.y, speed * 0.01f);
    }

    [Fact]
    public void The_wheel_moves_what_lies_under_the_pointer_as_far_as_it_goes()
    {
        using var stage = new Stage();
        // Content of 300 in a view of 200 leaves 100 to scroll. One notch moves 60; the second
        // would reach 120 and is held at 100.
        var view = NewView(stage, 300);
        stage.Move(50, 100);
        stage.Window.Next(input => input.Scroll = new Vector2(0, -1));
        stage.Step(60);
        Assert.Equal(60, view.Content!.AnchoredPosition.y, 0.01f);
        stage.Window.Next(input => input.Scroll = new Vector2(0, -1));
        stage.Step(60);
        Assert.Equal(100, view.Content.AnchoredPosition.y, 0.01f);
        Assert.False(view.IsScrolling);
    }

    [Theory]
    [InlineData(0, -1)]
    [InlineData(-1, 0)]
    public void The_wheel_leads_on_in_a_list_that_lies_across(float across, float up)
    {
        using var stage = new Stage();
        // The content is stretched across the view, so a SizeDelta of 400 makes it 500 wide and
        // leaves 400 to scroll. A notch of 60 is thus 0.15, whichever axis of the wheel it comes
        // from.
        var view = NewView(stage, 200);
        (view.Horizontal, view.Vertical, view.Content!.SizeDelta) = (true, false, new Vector2(400, 200));
        // The pivot is in the middle of the width, so the content has to be brought to its left
        // end first.
        view.HorizontalNormalizedPosition = 0;
        stage.Move(50, 100);
        stage.Window.Next(input => input.Scroll = new Vector2(across, up));
        stage.Step(60);
        Assert.Equal(60f / 400, view.HorizontalNormalizedPosition, 0.001f);
    }

    [Fact]
    public void A_position_takes_effect_within_the_call_and_keeps_the_speed()
    {
        using var stage = new Stage();
        var view = NewView(stage, 100);
        var heard = new List<float>();
        view.ValueChanged += position => heard.Add(position.y);
        stage.Step();
        // The content grows through its layout, which has not run yet.
        view.Content!.GameObject.AddComponent<VerticalLayoutGroup>();
        view.Content.GameObject.AddComponent<ContentFitter>().Vertical = FitMode.Preferred;
        for (var i = 0; i < 5; i++)
            stage.Add<Image>("row", new Rect(0, 0, 100, 120), view.Content);
        view.Velocity = new Vector2(0, 7);
        // The setter has to run the pending layout itself. Five rows of 120 make 600, of which 400
        // can scroll; 0.25 counts from the bottom, so the content stands at 0.75 * 400 = 300.
        view.VerticalNormalizedPosition = 0.25f;
        Assert.Equal(600, view.Content.Size.y);
        Assert.Equal(300, view.Content.AnchoredPosition.y, 0.01f);
        Assert.Equal(7, view.Velocity.y);
        // Without this the speed of 7 would carry the content away from 0.25 before the last
        // report is read.
        view.StopMovement();
        stage.Step(2);
        Assert.Equal(0.25f, heard[^1], 0.001f);
    }

    [Fact]
    public void A_list_keeps_cells_only_for_the_rows_in_view()
    {
        using var stage = new Stage();
        var (list, source) = NewList(stage, 1000);
        list.RefillCells();
        Assert.Equal("0 1 2 3 4", Seen(list));
        list.RefillCells(500);
        Assert.Equal("500 501 502 503 504", Seen(list));
        list.JumpToRow(999, 1, 1);
        // The range of rows is right within the call; the cells are looked at some frames later.
        Assert.Equal((995, 999), (list.FirstVisibleRow, list.LastVisibleRow));
        stage.Step(20);
        Assert.Equal("995 996 997 998 999", Seen(list));
        // Three different sets of five rows were shown, so fewer than ten new cells proves that
        // cells are used again.
        Assert.InRange(source.Made, 5, 9);
    }

    [Fact]
    public void Rows_of_unknown_length_do_not_push_away_what_is_in_view()
    {
        using var stage = new Stage();
        var (list, source) = NewList(stage, 100);
        // Lengths run from 20 to 80: row 50 is 30 long, row 55 is 80.
        source.SizeOf = row => 20 + row % 7 * 10;
        list.RefillCells(50);
        stage.Step();
        for (var i = 0; i < 40; i++)
        {
            var row = list.FirstVisibleRow;
            var before = list.CellOf(row)!.Position.y;
            // Moves back towards rows that have not been measured yet. Whatever the list corrects
            // once it learns their length, the row that was first must shift by exactly these 15.
            list.Content!.AnchoredPosition -= new Vector2(0, 15);
            stage.Step();
            // The row may have been scrolled out during the step and then has no cell to compare.
            if (list.CellOf(row) is { } cell)
                Assert.Equal(before - 15, cell.Position.y, 0.01f);
        }
    }

    [Fact]
    public void A_deleted_row_leaves_first_and_the_others_close_up()
    {
        using var stage = new Stage();
        var (list, source) = NewList(stage, 20);
        list.RefillCells(3);
        var called = 0;
        // The source loses its item before the list is told, as the list asks it for the rows that
        // close up.
        source.Items.RemoveAt(4);
        list.DeleteRow(4, true, () => called++);
        stage.Step(2);
        // Until the cell reports the end of its animation, the row stays in view and the callback
        // waits.
        Assert.Equal((0, "3 4 5 6 7"), (called, Seen(list)));
        Row.Finish!(true);
        stage.Step(60);
        Assert.Equal((1, "3 5 6 7 8"), (called, Seen(list)));
        Assert.Equal(19, list.Count);

        // Row 15 is out of view and asks for no animation, so the callback comes within the call.
        source.Items.RemoveAt(15);
        list.DeleteRow(15, false, () => called++);
        Assert.Equal(1, called);

        // Filled anew while a row leaves, the list must not lose a second one.
        source.Items.RemoveAt(3);
        list.DeleteRow(3, true, () => called++);
        list.RefillCellsDueToDataChange();
        Row.Finish!(true);
        stage.Step(60);
        // Row 2 may count as the first visible one at the upper edge, so its name is taken out
        // before comparing.
        Assert.Equal((2, "5 6 7 8 9"), (called, Seen(list).Replace("2 ", "")));
    }

    [Fact]
    public void The_right_button_of_a_mouse_is_no_second_finger()
    {
        using var stage = new Stage();
        var view = stage.Add<Image>("view", new Rect(0, 0, 100, 200)).GameObject.AddComponent<ZoomableScrollRect>();
        (view.Content, view.Movement) = (NewContent(stage, view.Transform, 400), ScrollMovement.Unrestricted);
        stage.Step();
        stage.Move(50, 180);
        stage.Down();
        stage.Move(50, 160);
        stage.Window.Next(static input => input.Buttons[1] = true);
        stage.Step();
        stage.Move(50, 100);
        // The drag goes on from 160 to 100 as if the second button were not there: 60 down, and no
        // zoom.
        Assert.Equal((1, -60), (view.Content.LocalScale.x, MathF.Round(view.Content.AnchoredPosition.y)));
    }

    /// <summary>As a mouse has no second finger.</summary>
    [Fact]
    public void With_Control_held_the_wheel_zooms_around_the_pointer()
    {
        using var stage = new Stage();
        var view = stage.Add<Image>("view", new Rect(0, 0, 1000, 500)).GameObject.AddComponent<ZoomableScrollRect>();
        view.Content = stage.Add<CanvasGroup>("content", new Rect(-500, -250, 2000, 1000), view.Transform).GameObject.RectTransform;
        view.Content.AnchorMin = view.Content.AnchorMax = view.Content.Pivot = Vector2.one / 2;
        // Set last, as anchors and pivot decide what the position is measured from. The content
        // now reaches equally far beyond the view on all sides.
        view.Content.AnchoredPosition = Vector2.zero;
        stage.Move(800, 100);
        var before = view.Content.InverseTransformPoint(new Vector3(800, 100, 0));
        stage.Window.Next(static input => (input.Held[(int)Key.Control], input.Scroll) = (true, new Vector2(0, 2)));
        stage.Step(30);
        Assert.InRange(view.Content.LocalScale.x, 1.1f, 1.5f);
        // The point of the content that lay under the pointer must still lie there, within one
        // unit.
        Assert.InRange((view.Content.InverseTransformPoint(new Vector3(800, 100, 0)) - before).magnitude, 0, 1);
    }

    private static ScrollView NewView(Stage stage, float length)
    {
        var view = stage.Add<Image>("view", new Rect(0, 0, 100, 200)).GameObject.AddComponent<ScrollView>();
        view.Content = NewContent(stage, view.Transform, length);
        return view;
    }

    /// <summary>
    /// Anchored along the top edge with the pivot there: the content is as wide as the view, and
    /// SizeDelta.y is its length.
    /// </summary>
    private static RectTransform NewContent(Stage stage, Transform view, float length)
    {
        var content = stage.Add<CanvasGroup>("content", default, view).GameObject.RectTransform;
        (content.AnchorMin, content.AnchorMax, content.Pivot) = (new Vector2(0, 1), Vector2.one, new Vector2(0.5f, 1));
        (content.AnchoredPosition, content.SizeDelta) = (Vector2.zero, new Vector2(0, length));
        return content;
    }

    /// <summary>Five rows of 40 fill the view.</summary>
    private static (LoopVerticalScrollRect List, Rows Source) NewList(Stage stage, int count)
    {
        var list = stage.Add<Image>("list", new Rect(0, 0, 100, 200)).GameObject.AddComponent<LoopVerticalScrollRect>();
        list.Content = NewContent(stage, list.Transform, 0);
        list.Reach = 0;
        var source = new Rows(stage) { Items = [.. Enumerable.Range(0, count)] };
        list.viewHelper = source;
        return (list, source);
    }

    /// <summary>
    /// Finds the cell of a row by its exact place, so a misplaced cell makes First throw. Row 3 is
    /// expected at -160, its lower edge. This holds just for rows of 40.
    /// </summary>
    private static string Seen(LoopScrollRect list) =>
        string.Join(' ', Enumerable.Range(list.FirstVisibleRow, list.LastVisibleRow - list.FirstVisibleRow + 1)
            .Select(row => list.Content!.Children.First(cell => cell.GameObject.ActiveSelf && cell.LocalPosition.y == -row * 40 - 40).GameObject.Name));

    private sealed class Row : Component, ILoopScrollRectListItem
    {
        /// <summary>
        /// Static, so a test can end the animation without knowing which cell plays it. It holds
        /// the handler of the latest one.
        /// </summary>
        public static Action<bool>? Finish { get; private set; }

        public void PlayRemoveAnimation(Action<bool> finishHandler) => Finish = finishHandler;
    }

    private sealed class Rows(Stage stage) : ILoopScrollRectViewHelper
    {
        public List<int> Items { get; init; } = [];

        public Func<int, float> SizeOf { get; set; } = _ => 40;

        public int Made { get; private set; }

        public int NumOfItems() => Items.Count;

        /// <summary>
        /// Counts a cell as made when there is none to reuse. Size and name come from the item and
        /// not from the index, so after a deletion the names tell which items moved up.
        /// </summary>
        public RectTransform GetCellForRow(int idx, RectTransform? reusableCell, Transform parent)
        {
            if (reusableCell == null)
                Made++;
            var cell = reusableCell ?? stage.Add<Row>("row", default, parent).GameObject.RectTransform;
            cell.SizeDelta = new Vector2(100, SizeOf(Items[idx]));
            cell.GameObject.Name = Items[idx].ToString();
            return cell;
        }
    }
}

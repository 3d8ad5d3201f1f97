/*
 * Checks how layout groups place their children, how a box fits itself to wrapped text, which wish
 * for a size wins, and how a rectangle behaves under a new parent. The arranging tests add a group
 * to a game object that already has children, call Step to let the layout run, and compare the
 * string that Places makes of the outcome. Row, Column and Grid are short forms of Add, which
 * applies a case's settings to the new group.
 */
namespace Tests.Interface;

public class LayoutTests
{
    /// <summary>Three children, 40, 60 and 80 wide and 10, 20 and 30 high, in a rectangle of 300 by 100; results as x,y,width,height from the upper left.</summary>
    public static TheoryData<string, Func<GameObject, LayoutGroup>, string> Groups => new()
    {
        { "row", group => Row(group), "0,0,40,10 40,0,60,20 100,0,80,30" },
        { "row with room", group => Row(group, row => (row.Spacing, row.Padding) = (5, new Padding(10, 20, 0, 0))), "10,20,40,10 55,20,60,20 120,20,80,30" },
        { "row in the middle", group => Row(group, row => row.ChildAlignment = Alignment.MiddleCenter), "60,45,40,10 100,40,60,20 160,35,80,30" },
        { "backwards", group => Row(group, row => row.ReverseArrangement = true), "140,0,40,10 80,0,60,20 0,0,80,30" },
        { "spread out", group => Row(group, row => row.ExpandChildWidth = true), "0,0,40,10 80,0,60,20 180,0,80,30" },
        { "stretched", group => Row(group, row => row.ControlChildWidth = row.ControlChildHeight = row.ExpandChildWidth = row.ExpandChildHeight = true), "0,0,80,100 80,0,100,100 180,0,120,100" },
        { "column at the lower right", group => Column(group, column => column.ChildAlignment = Alignment.LowerRight), "260,40,40,10 240,50,60,20 220,70,80,30" },
        { "grid", group => Grid(group, _ => { }), "0,0,100,40 110,0,100,40 0,50,100,40" },
        { "grid by columns", group => Grid(group, grid => (grid.Constraint, grid.ConstraintCount, grid.ByColumns) = (GridConstraint.FixedRows, 2, true)), "0,0,100,40 0,50,100,40 110,0,100,40" },
        { "grid from the right", group => Grid(group, grid => grid.FromRight = true), "110,0,100,40 0,0,100,40 110,50,100,40" },
    };

    /// <summary>
    /// The widths add up to 180 of 300, leaving 120 free: centring starts at 60, and expanding
    /// gives every child 40 more, so the slots begin at 0, 80 and 180. In the grid two cells and a
    /// gap take 210 while three would take 320, so the third child wraps to the next row.
    /// </summary>
    [Theory]
    [MemberData(nameof(Groups))]
    public void Groups_arrange_their_children(string arrangement, Func<GameObject, LayoutGroup> add, string expected)
    {
        using var stage = new Stage();
        var group = stage.Add<CanvasGroup>("group", new Rect(0, 0, 300, 100)).GameObject;
        for (var i = 0; i < 3; i++)
        {
            // All start at 7, 7, a place no case expects, so a child that the layout did not move
            // is noticed.
            var child = stage.Add<LayoutElement>("child", new Rect(7, 7, 40 + i * 20, 10 + i * 10), group.Transform);
            (child.PreferredWidth, child.PreferredHeight) = (40 + i * 20, 10 + i * 10);
        }
        // These two must take no room. Were they counted, the centred, reversed and expanded cases
        // would shift. They are added last, so Places, which takes the first three children,
        // leaves them out.
        stage.Add<LayoutElement>("ignored", new Rect(0, 0, 50, 50), group.Transform).IgnoreLayout = true;
        stage.Add<LayoutElement>("inactive", new Rect(0, 0, 50, 50), group.Transform).GameObject.SetActive(false);
        add(group);
        stage.Step();
        Assert.True(expected == Places(group.RectTransform, 3), $"{arrangement}: {Places(group.RectTransform, 3)}");
    }

    /// <summary>Also when it holds nothing that takes part in a layout.</summary>
    [Fact]
    public void A_row_closes_the_gap_of_what_is_switched_off_and_makes_room_again()
    {
        using var stage = new Stage();
        var row = stage.Add<CanvasGroup>("row", new Rect(0, 0, 300, 100)).GameObject;
        var first = stage.Add<CanvasGroup>("first", new Rect(0, 0, 40, 10), row.Transform).GameObject;
        stage.Add<CanvasGroup>("second", new Rect(0, 0, 60, 20), row.Transform);
        Row(row);
        // With the first child on, the second starts behind its 40 units; with it off, at 0. Going
        // back to on shows that the row is arranged again both ways.
        foreach (var (isOn, place) in new[] { (true, 40), (false, 0), (true, 40) })
        {
            first.SetActive(isOn);
            stage.Step();
            // Places lists the first child even while it is inactive, so the second is always at
            // index 1.
            Assert.StartsWith($"{place},0,60,20", Places(row.RectTransform, 2).Split(' ')[1]);
        }
    }

    [Fact]
    public void A_box_grows_with_the_text_in_it_before_the_frame_is_drawn()
    {
        using var stage = new Stage();
        var box = stage.Add<VerticalLayoutGroup>("box", new Rect(0, 0, 100, 10));
        (box.Padding, box.ControlChildWidth, box.ControlChildHeight) = (Padding.Parse("10 5 10 5"), true, true);
        box.GameObject.AddComponent<ContentFitter>().Vertical = FitMode.Preferred;
        var label = stage.Add<Label>("text", default, box.Transform);
        (label.FontSize, label.Text) = (20, "one two");
        stage.Step();
        Assert.Equal((30, 70), (box.RectTransform.Size.y, label.RectTransform.Size.x));
        label.Text = "one two three four";
        stage.Step();
        // "three four" would need 100, so the text breaks into three lines: 60 and the padding of
        // 10.
        Assert.Equal((70, 80), (box.RectTransform.Size.y, label.RectTransform.Size.x));
        // A narrower box wraps more, although nothing in it was touched.
        box.RectTransform.SetSize(0, 75);
        stage.Step();
        // Now 55 are left, too few for "one two", so each word has its own line: 80 and 10.
        Assert.Equal(90, box.RectTransform.Size.y);
    }

    /// <summary>
    /// A negative value is no wish at all, so in the third case the lower priority still counts,
    /// and its minimum of 50 lifts the wish of 30. With equal priorities, as in the last case, the
    /// larger wish wins.
    /// </summary>
    [Theory]
    [InlineData(-1, 30, 1, 80, 2, 80)]
    [InlineData(-1, 30, 2, 80, 1, 30)]
    [InlineData(50, 30, 1, -1, 2, 50)]
    [InlineData(-1, 30, 1, 40, 1, 40)]
    public void Of_several_wishes_the_highest_priority_counts(float min, float wish, int priority, float otherWish, int otherPriority, float expected)
    {
        using var stage = new Stage();
        var element = stage.Add<LayoutElement>("element", default);
        (element.MinWidth, element.PreferredWidth, element.LayoutPriority) = (min, wish, priority);
        var other = element.GameObject.AddComponent<LayoutElement>();
        (other.PreferredWidth, other.LayoutPriority) = (otherWish, otherPriority);
        Assert.Equal(expected, Layout.PreferredSize(element.GameObject.RectTransform, 0));
    }

    [Fact]
    public void A_rectangle_keeps_its_place_in_the_world_under_a_new_parent()
    {
        using var stage = new Stage();
        var child = stage.Add<Image>("child", new Rect(100, 50, 20, 20)).RectTransform;
        var parent = stage.Add<Image>("parent", new Rect(300, 200, 100, 100)).RectTransform;
        // Moving the pivot to a corner means the child's position relative to its parent has to be
        // worked out from there, not from the middle.
        parent.Pivot = Vector2.one;
        var before = child.Position;
        child.SetParent(parent);
        Assert.Equal(before, child.Position);
        // With false the child keeps its values relative to the parent instead, so under the
        // canvas they lead to another place.
        child.SetParent(stage.Canvas.Transform, false);
        Assert.NotEqual(before, child.Position);
    }

    /// <summary>
    /// LocalPosition runs from the group's pivot to the child's, and each Rect is relative to its
    /// own pivot, so the edges have to be combined to get distances from the group's upper left.
    /// With both pivots central, a child 40 wide at -130 in a group of 300 gives -130 - 20 + 150 =
    /// 0. The y axis points up, hence the subtraction from yMax.
    /// </summary>
    private static string Places(RectTransform group, int count) => string.Join(' ', group.Children.Take(count).Cast<RectTransform>().Select(child =>
    {
        var left = child.LocalPosition.x + child.Rect.xMin - group.Rect.xMin;
        var top = group.Rect.yMax - child.LocalPosition.y - child.Rect.yMax;
        return $"{left:0.#},{top:0.#},{child.Size.x:0.#},{child.Size.y:0.#}";
    }));

    private static LayoutGroup Row(GameObject group, Action<HorizontalLayoutGroup>? set = null) => Add(group, set);

    private static LayoutGroup Column(GameObject group, Action<VerticalLayoutGroup> set) => Add(group, set);

    /// <summary>
    /// Cell size and spacing come first, so that a case can still replace them.
    /// </summary>
    private static LayoutGroup Grid(GameObject group, Action<GridLayoutGroup> set) => Add<GridLayoutGroup>(group, grid =>
    {
        (grid.CellSize, grid.Spacing) = (new Vector2(100, 40), new Vector2(10, 10));
        set(grid);
    });

    private static T Add<T>(GameObject group, Action<T>? set) where T : LayoutGroup, new()
    {
        var added = group.AddComponent<T>();
        set?.Invoke(added);
        return added;
    }
}

/*
 * Tries out pictures, buttons, toggles, sliders and text fields the way a user would, with a
 * pointer and keys fed in through a Stage. A test adds a control with a rectangle in canvas units,
 * acts at points inside or outside it, and reads the control's state or the events it raised. The
 * filled pictures are judged by the area of their mesh, which Area sums up. NewField builds the
 * text field used by the editing tests and records its events in order.
 */
namespace Tests.Interface;

public class ControlTests
{
    /// <summary>
    /// The rectangle covers 10000, so an amount of 0.3 must leave 3000. The radial cases use
    /// amounts at which symmetry makes the share of the area equal the share of the turn: half of a
    /// quarter turn, for example, cuts the rectangle along its diagonal.
    /// </summary>
    [Theory]
    [InlineData(FillMethod.Horizontal, 0, 0.3f)]
    [InlineData(FillMethod.Vertical, 1, 0.8f)]
    [InlineData(FillMethod.Radial90, 0, 0.5f)]
    [InlineData(FillMethod.Radial180, 2, 0.5f)]
    [InlineData(FillMethod.Radial360, 0, 0.25f)]
    [InlineData(FillMethod.Radial360, 3, 0.75f)]
    [InlineData(FillMethod.Radial360, 1, 1)]
    [InlineData(FillMethod.Radial360, 1, 0)]
    public void A_filled_picture_shows_its_part(FillMethod method, int origin, float amount)
    {
        using var stage = new Stage();
        var image = stage.Add<Image>("image", new Rect(0, 0, 200, 50));
        (image.FillMethod, image.FillOrigin, image.FillAmount) = (method, origin, amount);
        Assert.Equal(200 * 50 * amount, Area(image), 0.5f);
        // Filling the other way round shows a different part of the same area. No step lies
        // between the change and the reading, so Mesh has to be up to date when it is asked for.
        image.FillClockwise = false;
        Assert.Equal(200 * 50 * amount, Area(image), 0.5f);
    }

    [Fact]
    public void A_picture_that_was_destroyed_draws_nothing()
    {
        using var stage = new Stage();
        var image = stage.Add<Image>("image", new Rect(0, 0, 20, 20));
        image.Sprite = new Sprite(new Texture(4, 4), new Rect(0, 0, 1, 1), new Vector2(4, 4));
        Assert.Equal(400, Area(image));
        EngineObject.Destroy(image.Sprite);
        stage.Step();
        // Asks for a new mesh; otherwise the one made while the sprite still existed could be read
        // again.
        image.MarkVerticesDirty();
        Assert.Equal(0, Area(image));
    }

    [Fact]
    public void A_button_clicks_only_while_it_and_its_groups_allow_it()
    {
        using var stage = new Stage();
        var group = stage.Add<CanvasGroup>("group", new Rect(0, 0, 100, 100));
        var button = stage.Add<Image>("button", new Rect(0, 0, 100, 100), group.Transform).GameObject.AddComponent<Button>();
        var clicks = 0;
        button.Clicked += () => clicks++;
        stage.Click(50, 50);
        Assert.Equal(1, clicks);
        group.Interactable = false;
        stage.Click(50, 50);
        // The tint may fade, so give it time to arrive at the disabled colour before comparing.
        stage.Step(10);
        Assert.Equal((1, button.DisabledColor), (clicks, button.TargetGraphic!.Tint));
        group.Interactable = true;
        button.Interactable = false;
        stage.Click(50, 50);
        button.Interactable = true;
        stage.Click(50, 50);
        Assert.Equal(2, clicks);
    }

    [Fact]
    public void A_button_plays_its_states()
    {
        using var stage = new Stage();
        var button = stage.Add<Image>("button", new Rect(0, 0, 100, 100)).GameObject.AddComponent<Button>();
        button.Transition = Transition.Animation;
        var animator = button.GameObject.AddComponent<Animator>();
        animator.States = AnimatorStates.Load("button");
        stage.Move(50, 50);
        Assert.True(animator.StateOn().Is("Highlighted"));
        stage.Down();
        stage.Step(10);
        Assert.Equal(("Pressed", 0.92f), (animator.StateOn().Name, MathF.Round(button.Transform.LocalScale.x, 2)));
        stage.Up();
        Assert.Equal("Released", animator.StateOn().Name);
        // The pointer has not left the button, yet after the release has played out the state
        // expected is Normal, not Highlighted.
        stage.Step(60);
        Assert.Equal(("Normal", 1), (animator.StateOn().Name, button.Transform.LocalScale.x));
    }

    [Fact]
    public void Enter_presses_what_was_chosen_and_never_repeats_a_click()
    {
        using var stage = new Stage();
        var button = stage.Add<Image>("button", new Rect(0, 0, 100, 100)).GameObject.AddComponent<Button>();
        var clicks = 0;
        button.Clicked += () => clicks++;
        // Clicks go 1, 1, 2 in the first round and 3, 3, 4 in the second. The second round starts
        // with the button still selected, so it also shows that a click with the pointer takes
        // that choice away and Enter does not click again.
        for (var round = 1; round <= 2; round++)
        {
            stage.Click(50, 50);
            stage.Press(Key.Enter);
            Assert.Equal(round * 2 - 1, clicks);
            button.Select();
            stage.Press(Key.Enter);
            Assert.Equal(round * 2, clicks);
        }
    }

    [Fact]
    public void One_toggle_of_a_group_is_on()
    {
        using var stage = new Stage();
        var group = stage.Canvas.GameObject.AddComponent<ToggleGroup>();
        var toggles = Enumerable.Range(0, 3).Select(i => stage.Add<Image>("toggle", new Rect(i * 100, 0, 100, 100)).GameObject.AddComponent<Toggle>()).ToArray();
        // The group is set while the toggle is off, so it is already known when the toggle is
        // enabled.
        foreach (var toggle in toggles)
        {
            toggle.Enabled = false;
            toggle.Group = group;
            toggle.Enabled = true;
        }
        stage.Click(50, 50);
        stage.Click(250, 50);
        // A second click on the toggle that is on must not switch it off, or none of the group
        // would be on.
        stage.Click(250, 50);
        Assert.Equal([false, false, true], toggles.Select(toggle => toggle.IsOn));
    }

    [Fact]
    public void A_slider_follows_the_finger()
    {
        using var stage = new Stage();
        var slider = stage.Add<Image>("track", new Rect(100, 0, 200, 20)).GameObject.AddComponent<Slider>();
        (slider.MaxValue, slider.WholeNumbers) = (10, true);
        slider.Handle = stage.Add<Image>("handle", new Rect(0, 0, 20, 20), slider.Transform).RectTransform;
        stage.Move(160, 10);
        // The track runs from 100 to 300. At 160 the share is 60 / 200, which gives 3; at 251 it
        // is 0.755, so 7.55 is rounded to 8; 900 lies beyond the end and is held at 10, with the
        // handle's anchor at 1.
        stage.Down();
        Assert.Equal(3, slider.Value);
        stage.Move(251, 10);
        Assert.Equal(8, slider.Value);
        stage.Move(900, 10);
        Assert.Equal((10, 1), (slider.Value, slider.Handle.AnchorMax.x));
    }

    [Fact]
    public void A_field_takes_what_is_typed_and_tells_how_the_edit_ended()
    {
        using var stage = new Stage();
        var (field, heard) = NewField(stage);
        stage.Click(10, 10);
        stage.Type("hello");
        // The caret goes between the second l and the o, Backspace removes that l, and L takes its
        // place.
        stage.Press(Key.Left);
        stage.Press(Key.Backspace);
        stage.Type("L");
        Assert.Equal("helLo", field.Text);
        stage.Press(Key.Enter);
        Assert.Equal("submitted helLo, ended Enter", string.Join(", ", heard));

        heard.Clear();
        stage.Click(10, 10);
        stage.Type("x");
        // The key goes to the window directly and a single step follows, so that Input is asked in
        // the very frame in which Escape arrived. Escape restores the text from before the edit
        // and reports no submission.
        stage.Window.Press(Key.Escape);
        stage.Step();
        Assert.False(Input.KeyDown(Key.Escape), "Escape belongs to the field");
        Assert.Equal(("helLo", "ended Escape"), (field.Text, string.Join(", ", heard)));

        heard.Clear();
        stage.Step();
        stage.Click(10, 10);
        // This point is outside the field, so the edit ends there and the x typed afterwards must
        // go nowhere.
        stage.Click(500, 300);
        Assert.Equal("ended FocusLost", string.Join(", ", heard));
        stage.Type("x");
        Assert.Equal("helLo", field.Text);
    }

    /// <summary>
    /// A limit of 0 means no limit. Characters are judged one by one: Integer takes a minus only at
    /// the front, Decimal only the first point, and Name drops a leading space, a doubled hyphen
    /// and digits. For Pin the refused a does not use up the limit, so four digits still fit.
    /// </summary>
    [Theory]
    [InlineData(ContentType.Standard, 0, "a1 é-.\n", "a1 é-.")]
    [InlineData(ContentType.Standard, 3, "abcdef", "abc")]
    [InlineData(ContentType.Integer, 0, "-12-3.5x", "-1235")]
    [InlineData(ContentType.Decimal, 0, "1.2.3", "1.23")]
    [InlineData(ContentType.Alphanumeric, 0, "a-b c1", "abc1")]
    [InlineData(ContentType.Name, 0, " Jean--Luc 2", "Jean-Luc ")]
    [InlineData(ContentType.Pin, 4, "12a345", "1234")]
    public void A_field_lets_in_what_its_content_allows(ContentType content, int limit, string typed, string expected)
    {
        using var stage = new Stage();
        var (field, _) = NewField(stage);
        (field.ContentType, field.CharacterLimit) = (content, limit);
        field.Activate();
        stage.Type(typed);
        Assert.Equal(expected, field.Text);
    }

    [Fact]
    public void Text_can_be_selected_copied_and_pasted()
    {
        using var stage = new Stage();
        var (field, _) = NewField(stage);
        field.Text = "one two";
        stage.Move(1, 10);
        stage.Down();
        // Characters are 10 wide at this font size, so dragging from 1 to 31 selects the first
        // three.
        stage.Move(31, 10);
        stage.Up();
        Assert.Equal((0, 3), (field.SelectionAnchor, field.CaretPosition));
        stage.Window.Next(input => input.Held[(int)Key.Control] = input.Down[(int)Key.X] = true);
        stage.Step();
        Assert.Equal((" two", "one"), (field.Text, stage.Window.Clipboard));
        // Control is not set again for either V, so both count on the window keeping a held key
        // from one input to the next. The cut leaves the caret at the start, where the two pastes
        // land one after the other.
        stage.Window.Next(input => input.Down[(int)Key.V] = true);
        stage.Step();
        stage.Window.Next(input => input.Down[(int)Key.V] = true);
        stage.Step();
        Assert.Equal("oneone two", field.Text);
    }

    /// <summary>
    /// The label is aligned to the left so that text starts at x 0, which the selection test relies
    /// on for its pointer positions. The list fills up as events arrive, so its order shows that
    /// Submitted comes before EditEnded.
    /// </summary>
    private static (InputField Field, List<string> Heard) NewField(Stage stage)
    {
        var field = stage.Add<Image>("field", new Rect(0, 0, 300, 20)).GameObject.AddComponent<InputField>();
        field.TextLabel = stage.Add<Label>("text", new Rect(0, 0, 300, 20), field.Transform);
        (field.TextLabel.FontSize, field.TextLabel.Alignment) = (20, Alignment.MiddleLeft);
        var heard = new List<string>();
        field.Submitted += text => heard.Add("submitted " + text);
        field.EditEnded += (_, reason) => heard.Add("ended " + reason);
        return (field, heard);
    }

    /// <summary>
    /// Adds up the triangles of all parts, three indices each; a mesh without parts gives 0.
    /// Triangles that overlap would count twice, so a fill drawn doubly shows up as too large.
    /// </summary>
    private static float Area(Image image)
    {
        var area = 0f;
        for (var part = 0; part < image.Mesh.PartCount; part++)
        {
            var shape = image.Mesh[part];
            for (var i = 0; i < shape.Indices.Length; i += 3)
            {
                Vector3 a = shape.Vertices[shape.Indices[i]].Position, b = shape.Vertices[shape.Indices[i + 1]].Position, c = shape.Vertices[shape.Indices[i + 2]].Position;
                // Half the length of the cross product is the triangle's area. Its sign depends on
                // the winding, which may differ between fills, hence the absolute value.
                area += MathF.Abs(Vector3.Cross(b - a, c - a).z) / 2;
            }
        }
        return area;
    }
}

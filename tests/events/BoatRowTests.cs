/*
 * Checks that the row of boats comes to rest with a boat in the middle after drags and turns of
 * the wheel. The constructor builds the hub from templates and lets it settle on the first boat;
 * the tests then move it, run 60 frames and ask InTheMiddle for the name of the boat there.
 */
using Tests.UserInterface;

namespace Tests.Events;

/// <summary>The row of boats in the event hub, with three boats between its free ends.</summary>
public sealed class BoatRowTests : IDisposable
{
    private static readonly Vector2 Middle = new(640, 360);

    private readonly HeadlessWindow window = new();
    private readonly Stage stage;
    private readonly CenterSnappedScrollCtrl row;

    public BoatRowTests()
    {
        stage = new Stage(window);
        row = stage.Build("""
            <object name="Hub" anchor="stretch">
              <Canvas sortingOrder="1"/><GraphicRaycaster/>
              <object name="row" template="hub/row">
                <at path="boats">
                  <object name="edge" template="hub/edge"/>
                  <object name="1" template="hub/edge" size="347 500"/>
                  <object name="2" template="hub/edge" size="347 500"/>
                  <object name="3" template="hub/edge" size="347 500"/>
                  <object name="edge" template="hub/edge"/>
                </at>
              </object>
            </object>
            """).GetComponentInChildren<CenterSnappedScrollCtrl>()!;
        // The row takes in its children before the range is set. Children 0 and 4 are the edges,
        // so 1 to 3 keeps them from being chosen.
        row.UpdateChildren();
        row.UpdateIndexRange(1, 3);
        stage.Step(60);
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void ItRestsWithABoatInTheMiddleHoweverItIsMoved()
    {
        Assert.Equal("1", InTheMiddle);
        // 120 is less than half of a boat's 347, so the row swings back; the 250 of the second
        // drag are more than half and lead on.
        stage.Drag(Middle, Middle - new Vector2(50, 0), Middle - new Vector2(120, 0));
        stage.Step(60);
        Assert.Equal("1", InTheMiddle);
        stage.Drag(Middle, Middle - new Vector2(50, 0), Middle - new Vector2(250, 0));
        stage.Step(60);
        Assert.Equal("2", InTheMiddle);
    }

    /// <summary>
    /// Notches add up: two of -0.4 are not enough, three make -1.2 and lead one boat on. Four whole
    /// ones stop at the last boat.
    /// </summary>
    [Theory]
    [InlineData("3", -1f, -1f)]
    [InlineData("3", -1f, -1f, -1f, -1f)]
    [InlineData("2", -1f, -1f, 1f)]
    [InlineData("1", -0.4f, -0.4f)]
    [InlineData("2", -0.4f, -0.4f, -0.4f)]
    public void EachNotchOfTheWheelLeadsOneBoatOn(string reached, params float[] notches)
    {
        window.Next(static input => input.Pointer = Middle);
        // The notches come in successive frames, so a later one arrives while the row is still
        // moving from the one before.
        foreach (var notch in notches)
            window.Next(input => input.Scroll = new Vector2(0, notch));
        stage.Step(60);
        Assert.Equal(reached, InTheMiddle);
    }

    /// <summary>
    /// Compares centres in the space of the viewport and allows 2 units of difference. It is null
    /// while no child is that close.
    /// </summary>
    private string? InTheMiddle => row.Scroller.Content!.Children.FirstOrDefault(boat => MathF.Abs(
        ScrollRectUIExtensions.TransformBoundsTo((RectTransform)boat, row.Scroller.Viewport).Center.x - row.Scroller.Viewport.Rect.center.x) < 2)?.GameObject.Name;
}

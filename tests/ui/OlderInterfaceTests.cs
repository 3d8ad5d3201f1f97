/*
 * Tries three kinds of old widget on one screen: a scroll view that turns pages, a text field that
 * breaks lines, and sizes that convert between units. The constructor builds the screen and steps
 * five frames before a test looks up its widget. Clicks and drags aim through MiddleOf, which
 * turns a named object's place into screen coordinates.
 */
using Jorn.V1_0;
using Tests.UserInterface;

namespace Tests.Ui;

/// <summary>The older interface, on the screen that shows all of it.</summary>
public sealed class OlderInterfaceTests : IDisposable
{
    private readonly Stage stage = new();
    private readonly GameObject screen;

    public OlderInterfaceTests()
    {
        screen = stage.Build("""<object name="Screen" template="tools/older-interface"/>""");
        stage.Step(5);
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Pages_turn_by_arrows_and_by_hand_and_come_to_rest()
    {
        var pages = screen.GetComponentInChildren<euScrollView>()!;
        Assert.Equal(0, Page());
        stage.Click(MiddleOf("On"));
        stage.Step(120);
        Assert.Equal(1, Page());
        var middle = MiddleOf("Pages");
        stage.Drag(middle, middle + new Vector2(-60, 0), middle + new Vector2(-160, 0), middle + new Vector2(-260, 0));
        stage.Step(120);
        Assert.Equal(2, Page());
        stage.Click(MiddleOf("Back"));
        stage.Step(120);
        Assert.Equal(1, Page());

        int Page()
        {
            // Pages lie 2 units apart: x = 4.03 gives page 2 and passes the next check, while x =
            // 3 also rounds to page 2 but fails it, being 1 away from 4. So Page also proves that
            // the view has come to rest.
            var page = MathF.Round(pages.GetPos().x / 2);
            Assert.Equal(page * 2, pages.GetPos().x, 0.05f);
            return (int)page;
        }
    }

    /// <summary>All lines together have every letter that was there.</summary>
    [Theory]
    [InlineData("Some plain words for a line", "")]
    [InlineData("Incomprehensibilities", "-")]
    [InlineData("Hurray!Hurray!Hurray!", "!")]
    [InlineData("A line feed\nends one", "feed")]
    public void A_text_field_breaks_its_lines_where_readers_expect_it(string words, string end)
    {
        var field = screen.GetComponentInChildren<TextField>()!;
        // The width is measured at the font's own size and scaled to the field's; it ends inside
        // the word "words", so the first case has to break before it.
        field.SetMultiLineWidth(field.GetFont()!.ComputeWidthOf("Some plain wo") * field.fontSize / field.GetFont()!.fontSize);
        var lines = field.ComputeLines(words);
        Assert.True(lines.Length > 1);
        Assert.EndsWith(end, lines[0]);
        // Spaces, line feeds and hyphens don't count, since a break may swallow or add them.
        Assert.Equal(Letters(words), Letters(string.Concat(lines)));

        static string Letters(string text) => string.Concat(text.Where(static c => c is not (' ' or '\n' or '-')));
    }

    [Theory]
    [InlineData(euSizeType.CanvasPixels, 480, 960, 0.5f, 0.96f)]
    [InlineData(euSizeType.PercentParentWidth, 50, 960, 0.5f, 0.96f)]
    [InlineData(euSizeType.PercentParentHeight, 50, 500, 0.2604f, 0.5f)]
    public void Sizes_convert_between_their_units(euSizeType type, float value, float pixels, float ofWidth, float ofHeight)
    {
        var canvas = screen.GetComponentInChildren<euCanvas>()!;
        (canvas.width, canvas.height, canvas.pixelRatio) = (1920, 1000, 2);
        // With a pixel ratio of 2, 480 canvas pixels are 960 pixels: 960 / 1920 = 0.5 of the width
        // and 960 / 1000 = 0.96 of the height.
        var (across, down) = (new euWidth((int)type, value), new euHeight((int)type, value));
        Assert.Equal(pixels, across.GetPixel(canvas), 0.1f);
        Assert.Equal((ofWidth, ofHeight), (MathF.Round(across.GetNormalized(canvas), 4), MathF.Round(down.GetNormalized(canvas), 4)));
        // The way back starts from a fraction rounded to four places, hence the tolerance below.
        down.SetFromNormalized(canvas, ofHeight);
        Assert.Equal(value, down.val, 0.1f);
    }

    private Vector2 MiddleOf(string name) =>
        screen.GetComponentInChildren<Camera>()!.WorldToScreen(screen.GetComponentsInChildren<Transform>().First(place => place.Name == name).Position);
}

/*
 * Checks how text is parsed, broken into lines, cut, shrunk and drawn. Most tests make a label
 * with NewLabel, change its settings and read the result from its block through LinesOf, which
 * joins the lines with a bar. The metrics of the test font make the expected values countable by
 * hand. No frame is run before reading, so the label has to bring its layout up to date when
 * asked.
 */
namespace Tests.Interface;

/// <summary>All letters are 10 wide and lines 20 high, at the size of 20.</summary>
public class TextTests
{
    /// <summary>
    /// A space at the end of a line may hang over: "one two" needs 70 and fits into 75. A no-break
    /// space holds its words together, so at 60 they are cut after six letters. A hyphen stays on
    /// its line, and "!" takes "non" along although "oui ou non" alone would fill 100.
    /// </summary>
    [Theory]
    [InlineData("one two three", 80, "one two|three")]
    [InlineData("one two three", 75, "one two|three")]
    [InlineData("one\u00A0two three", 60, "one\u00A0tw|o|three")]
    [InlineData("one\u00A0two three", 70, "one\u00A0two|three")]
    [InlineData("abcdefgh", 30, "abc|def|gh")]
    [InlineData("a\n\nb", 100, "a||b")]
    [InlineData("well-known", 60, "well-|known")]
    [InlineData("one  two", 30, "one|two")]
    [InlineData("oui ou non !", 100, "oui ou|non !")]
    public void Lines_break_between_words(string text, float width, string expected)
    {
        using var stage = new Stage();
        var label = NewLabel(stage, text, width, 200);
        Assert.Equal(expected, LinesOf(label));
        Assert.Equal(expected.Count(c => c == '|') + 1, label.LineCount);
        // The font counts lines without a label and has to come to the same number.
        Assert.Equal(label.LineCount, Stage.Letters.CountLines(text, 20, width));
        Assert.Equal(label.LineCount * 20, label.PreferredHeight, 0.01f);
    }

    /// <summary>
    /// The ellipsis needs room of its own: 80 holds seven letters and the sign. With wrapping, the
    /// height decides how many lines remain, and the last of them is cut.
    /// </summary>
    [Theory]
    [InlineData("one two three", true, 80, 20, TextOverflow.Ellipsis, "one two…")]
    [InlineData("one two three", true, 60, 40, TextOverflow.Ellipsis, "one|two…")]
    [InlineData("one two three", false, 60, 20, TextOverflow.Ellipsis, "one t…")]
    [InlineData("one two three", false, 60, 20, TextOverflow.Truncate, "one tw")]
    [InlineData("one two three", false, 60, 20, TextOverflow.Overflow, "one two three")]
    [InlineData("fits", true, 60, 20, TextOverflow.Ellipsis, "fits")]
    public void What_has_no_room_is_cut(string text, bool wraps, float width, float height, TextOverflow overflow, string expected)
    {
        using var stage = new Stage();
        var label = NewLabel(stage, text, width, height);
        (label.Wraps, label.Overflow) = (wraps, overflow);
        Assert.Equal(expected, LinesOf(label));
    }

    /// <summary>
    /// A letter is half its size wide. "Jetzt spielen" goes into two lines, where seven letters in
    /// 65 allow about 18.5. Words are not broken to stay larger: "Spielzeugkiste" would need 5 on
    /// one line and stops at the minimum of 8.
    /// </summary>
    [Theory]
    [InlineData("Play", 100, 20, 20)]
    [InlineData("Jetzt spielen", 65, 40, 18.5f)]
    [InlineData("Spielen", 35, 40, 10)]
    [InlineData("Spielzeugkiste", 35, 40, 8)]
    public void Text_shrinks_until_it_fits(string text, float width, float height, float expected)
    {
        using var stage = new Stage();
        var label = NewLabel(stage, text, width, height);
        (label.BestFit, label.MinSize) = (true, 8);
        // The search may end a little below the largest size that fits, but not above it.
        Assert.InRange(label.ShownSize, expected - 0.25f, expected + 0.001f);
    }

    /// <summary>
    /// A closing tag returns to the value around it, and an open one lasts to the end. 72% of 20 is
    /// 14.4. Unknown icons and things that are no tags stay as letters.
    /// </summary>
    [Theory]
    [InlineData("<color=#ff0000>a</color>b", "a:20:FF0000FF b:20")]
    [InlineData("<color=#ff000080>a<color=00ff00>b</color>c", "a:20:FF000080 b:20:00FF00FF c:20:FF000080")]
    [InlineData("<size=72%>a\nb</size>c", "a:14.4 \n:14.4 b:14.4 c:20")]
    [InlineData("<size=40>a b", "a:40  :40 b:40")]
    [InlineData("<b>a</b><I>b</I><u>c</u>", "a:20:Bold b:20:Italic c:20:Underlined")]
    [InlineData("<sprite name=\"coin\"><sprite name=coin>+", "coin:20 coin:20 +:20")]
    [InlineData("[[coin]][[what]]", "coin:20 [:20 [:20 w:20 h:20 a:20 t:20 ]:20 ]:20")]
    [InlineData("1 <2> <", "1:20  :20 <:20 2:20 >:20  :20 <:20")]
    public void Tags_change_the_look(string text, string expected)
    {
        var coin = new Sprite(new Texture(4, 4), new Rect(0, 0, 1, 1), new Vector2(4, 4)) { Name = "coin" };
        TextIcons.Source = name => name == "coin" ? coin : null;
        var block = new TextBlock { Font = Stage.Letters };
        RichText.Parse(text, true, 20, block);
        // Written as letter or icon name, then size, then colour and look where a tag has set
        // them.
        Assert.Equal(expected, string.Join(' ', block.Letters.ToArray().Select(letter =>
            $"{letter.Icon?.Name ?? char.ConvertFromUtf32(letter.Code)}:{letter.Size:0.#}"
            + (letter.Color is { } color ? $":{color.ToHex()}" : "") + (letter.Look != LetterLook.None ? $":{letter.Look}" : ""))));
    }

    /// <summary>
    /// A price takes its sign behind the number and a decimal comma once the separator is not a
    /// comma. "12,34", "$5" and "$1.999" have the wrong number of digits and stay as written. The
    /// percent sign moves off when asked for, also inside tags.
    /// </summary>
    [Theory]
    [InlineData(',', "1,000 for $1.99", "1,000 for $1.99")]
    [InlineData('.', "1,000 for $1.99", "1.000 for 1,99\u00A0$")]
    [InlineData('\u00A0', "12,000 ($19.99)", "12\u00A0000 (19,99\u00A0$)")]
    [InlineData('.', "12,34 $5 $1.999", "12,34 $5 $1.999")]
    [InlineData('.', "+20%", "+20%")]
    [InlineData('.', "+20% <size=50%>5%</size>", "+20\u00A0% 5\u00A0%", true)]
    public void Numbers_and_prices_follow_the_language_of_the_reader(char separator, string written, string drawn, bool setsPercentApart = false)
    {
        using var stage = new Stage();
        // These settings are static, so they are put back even if the assertion fails, or later
        // tests would see them.
        var before = (DigitGroups.Separator, DigitGroups.SetsPercentApart);
        (DigitGroups.Separator, DigitGroups.SetsPercentApart) = (separator, setsPercentApart);
        try
        {
            Assert.Equal(drawn, LinesOf(NewLabel(stage, written, 400, 20)));
        }
        finally
        {
            (DigitGroups.Separator, DigitGroups.SetsPercentApart) = before;
        }
    }

    [Fact]
    public void Taps_on_links_are_reported()
    {
        using var stage = new Stage();
        var button = stage.Add<Image>("button", new Rect(0, 0, 200, 20)).GameObject.AddComponent<Button>();
        // "see " takes up 0 to 40 and the link 40 to 90. The tap at 20 therefore goes through to
        // the button, while the one at 60 is taken by the link and does not reach it.
        var label = NewLabel(stage, "see <link=\"terms\"><u>terms</u></link>", 200, 20);
        label.Transform.SetParent(button.Transform);
        var tapped = "";
        button.Clicked += () => tapped += "button ";
        label.GameObject.AddComponent<TextLinks>().Tapped += link => tapped += link;
        stage.Click(20, 10);
        stage.Click(60, 10);
        Assert.Equal("button terms", tapped);
    }

    [Fact]
    public void A_look_is_shared_through_the_material_and_changed_alone_in_a_copy()
    {
        using var stage = new Stage();
        // A copy, so that the material shared by other labels keeps its look.
        var bold = Material.Letters.Clone();
        bold.SetVector("_OutlineColor", new Vector4(0, 0, 0, 1));
        bold.SetFloat("_OutlineWidth", 0.5f);
        var (one, other) = (NewLabel(stage, "ab", 100, 20), NewLabel(stage, "ab", 100, 20));
        one.Material = other.Material = bold;
        // An outline doubles the quads: two letters make four.
        Assert.Equal((4, 4), (Quads(one), Quads(other)));
        // The label now has a material to itself, so the outline goes from this one and the other
        // keeps its four quads.
        other.OwnMaterial().SetFloat("_OutlineWidth", 0);
        other.MarkMaterialDirty();
        Assert.Equal((4, 2), (Quads(one), Quads(other)));
        one.VisibleLetters = 1;
        Assert.Equal(2, Quads(one));

        static int Quads(Label label) => label.Mesh[0].Vertices.Length / 4;
    }

    /// <summary>
    /// From the bottom of 100, the upper baseline is 100 - 0.8 * 20 = 84 and the lower one 0.2 * 20
    /// = 4. In the middle it is the capitals that are centred, 14 high: (100 - 14) / 2 = 43.
    /// </summary>
    [Theory]
    [InlineData(Alignment.UpperLeft, 0, 84)]
    [InlineData(Alignment.MiddleCenter, 40, 43)]
    [InlineData(Alignment.LowerRight, 80, 4)]
    public void Letters_know_their_place(Alignment alignment, float x, float baseline)
    {
        using var stage = new Stage();
        var label = NewLabel(stage, "ab", 100, 100);
        label.Alignment = alignment;
        var places = new List<LetterPlace>();
        label.GetLetters(places);
        Assert.Equal((x, baseline, 1), (places[0].X, MathF.Round(places[0].Baseline, 2), places[1].SourceIndex));
    }

    private static Label NewLabel(Stage stage, string text, float width, float height)
    {
        var label = stage.Add<Label>("label", new Rect(0, 0, width, height));
        (label.Text, label.FontSize, label.Alignment) = (text, 20, Alignment.UpperLeft);
        return label;
    }

    /// <summary>The letters as they lie in lines, without the spaces that hang over.</summary>
    private static string LinesOf(Label label)
    {
        var block = label.Block;
        return string.Join('|', Enumerable.Range(0, block.LineCount).Select(line =>
            string.Concat(block.Letters.ToArray().Where(letter => letter.Line == line).Select(letter => char.ConvertFromUtf32(letter.Code))).TrimEnd(' ', '\n')));
    }
}

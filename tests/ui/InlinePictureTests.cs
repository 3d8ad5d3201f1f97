/*
 * Checks that a name in double square brackets becomes a picture standing in a gap of no-break
 * spaces within the label's text. DrawLocalizedText fills the label; some frames later the tests
 * compare the letters' places with the picture's, or ask whether the picture is enabled.
 */
using Tests.UserInterface;

namespace Tests.Ui;

/// <summary>Pictures between the words of the guide.</summary>
public sealed class InlinePictureTests : IDisposable
{
    private readonly Stage stage = new();
    private readonly Label label;

    public InlinePictureTests()
    {
        var chart = new GameObject("IconChart");
        // Inactive until its icons are set, so that the chart wakes with the coin already in its
        // list.
        chart.SetActive(false);
        chart.AddComponent<IconChart>().icons = [new IconChart.IconInfo { nameOverride = "coin" }];
        chart.SetActive(true);
        label = stage.Build("""<object name="Canvas" anchor="stretch"><Canvas/><object name="words" size="300 200"><Label size="30" align="MiddleCenter"/><InlinePicText/></object></object>""")
            .GetComponentInChildren<Label>()!;
    }

    public void Dispose() => stage.Dispose();

    /// <summary>Also where a line ends with it, or breaks behind it.</summary>
    [Theory]
    [InlineData("Win a [[coin]]")]
    [InlineData("[[coin]] for you")]
    [InlineData("Twenty more [[coin]] incomprehensibilities")]
    [InlineData("Incomprehensibility [[coin]] it is")]
    public void A_picture_has_its_place_in_a_centred_line(string words)
    {
        InlinePicText.DrawLocalizedText(label, words);
        stage.Step(3);
        var letters = new List<LetterPlace>();
        label.GetLetters(letters);
        var room = letters.FindAll(letter => label.Text[letter.SourceIndex] == '\u00A0');
        Assert.Single(room.Select(static letter => letter.Line).Distinct());
        // Plain spaces are left out, since one at a line break would shift the measured middle;
        // the gap's no-break spaces stay in.
        var line = letters.FindAll(letter => letter.Line == room[0].Line && label.Text[letter.SourceIndex] != ' ');
        // With the first letter at 10 and the last at 80, 20 wide, the middle is (10 + 80 + 20) /
        // 2 = 55.
        Assert.Equal(label.Area.center.x, (line[0].X + line[^1].X + line[^1].Width) / 2, 1f);
        Assert.Equal((room[0].X + room[^1].X + room[^1].Width) / 2, Picture.Transform.LocalPosition.x, 1f);
    }

    [Fact]
    public void A_picture_comes_with_its_word_or_at_once_for_the_impatient()
    {
        const string words = "Win a [[coin]] now";
        InlinePicText.DrawLocalizedText(label, words, 0.1f);
        stage.Step(10);
        Assert.False(Picture.Enabled);
        // Drawn without the third argument, the words replace the unfinished drawing and the
        // picture is there within three frames.
        InlinePicText.DrawLocalizedText(label, words);
        stage.Step(3);
        Assert.True(Picture.Enabled);
        InlinePicText.DrawLocalizedText(label, words, 0.01f);
        stage.Step(60);
        Assert.True(Picture.Enabled);
    }

    private Image Picture => label.GetComponentInChildren<Image>()!;
}

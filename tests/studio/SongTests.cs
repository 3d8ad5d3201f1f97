using Studio.Sounds;

namespace Tests.StudioTool;

public class SongTests
{
    private const string Head = "play a\ntrack uke ukulele from G4\ntrack hand kit clap\nsection a\n  chords C\n";

    [Theory]
    [InlineData(Head + "  uke H4", 6, "'H4'")]
    [InlineData(Head + "  hand C4", 6, "'C4'")]
    [InlineData(Head + "  uke x | | x", 6, "empty bar")]
    [InlineData(Head + "  uke @strum", 6, "unknown pattern 'strum'")]
    [InlineData(Head + "  chords Cmaj8", 6, "unknown chord 'Cmaj8'")]
    [InlineData("play b\n" + Head + "play b", 7, "unknown section 'b'")]
    public void A_broken_line_is_told_with_file_and_line(string text, int line, string message)
    {
        var error = Assert.Throws<ContentException>(() => SongText.Read("broken.txt", text));

        Assert.StartsWith($"broken.txt:{line}: ", error.Message);
        Assert.Contains(message, error.Message);
    }

    [Theory]
    [InlineData("x", "C", new[] { 67, 72, 76, 79 })]
    [InlineData("u", "C", new[] { 79, 76, 72 })]
    [InlineData("2", "Am7", new[] { 69 })]
    [InlineData("R", "C/E", new[] { 76 })]
    [InlineData("V", "F", new[] { 72 })]
    [InlineData("Bb4+D5", "C", new[] { 70, 74 })]
    public void Steps_follow_the_chord(string step, string chord, int[] keys)
    {
        var line = new SourceLine("song.txt", 1, true, [step]);
        var track = new Track("uke", Instrument.Named("ukulele")) { From = 67 };

        Assert.Equal(keys, Step.Parse(line, track, step).Keys(track, Chord.Parse(line, chord)));
    }
}

/*
 * Follows an effect from its text through EffectText, EffectRenderer and Loudness to samples, and
 * checks these by measuring them. Another test writes samples with OggFile and reads them back
 * with Raylib, and the last one feeds in broken texts and expects the place of the mistake.
 */
using Raylib_cs;
using Studio.Sounds;
using Sound = Studio.Sounds.Sound;

namespace Tests.StudioTool;

public class EffectTests
{
    [Fact]
    public void A_tone_has_its_length_pitch_and_level()
    {
        var effect = Assert.Single(EffectText.Read("beep.txt", """
            sound beep
              sine A4 hold 0.3 decay 0.1
              room 0 0
            """));

        var sound = Loudness.Levelled(EffectRenderer.Render(effect), Loudness.OfEffect, Loudness.Effects);

        // Hold and decay together are 0.3 + 0.1 = 0.4 seconds.
        Assert.InRange(sound.Seconds, 0.35, 0.41);
        Assert.InRange(Loudness.OfEffect(sound), Loudness.Effects - 0.2, Loudness.Effects + 0.2);
        // A4 is 440 Hz, so a quarter of a second has 110 upward crossings. One more or less shifts
        // the result by 4, which gives the bounds.
        Assert.InRange(Crossings(sound.Channels[0].AsSpan(..Sound.Samples(0.25))) / 0.25, 436, 444);
    }

    [Fact]
    public void A_loop_is_exactly_as_long_as_asked_and_its_end_meets_its_start()
    {
        // The tone lasts 0.1 + 0.6 = 0.7 seconds, longer than the loop, so its tail has to be
        // fitted into the 0.5 seconds.
        var effect = Assert.Single(EffectText.Read("hum.txt", """
            sound hum
              loop 0.5
              sine 200 hold 0.1 decay 0.6
            """));

        var samples = EffectRenderer.Render(effect).Channels[0];

        Assert.Equal(Sound.Samples(0.5), samples.Length);
        // The largest step between neighbouring samples is the measure for the seam: a greater
        // jump from the last sample to the first would be heard as a click.
        var step = samples.Zip(samples.Skip(1), (one, next) => Math.Abs(next - one)).Max();
        Assert.InRange(Math.Abs(samples[0] - samples[^1]), 0, step * 1.1f);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void A_written_file_plays_back_with_its_length_and_knows_its_source(int channels)
    {
        var file = Path.Combine(Application.DataFolder, "tone.ogg");
        var samples = Enumerable.Range(0, 12345).Select(i => MathF.Sin(i * 0.05f) / 2).ToArray();

        OggFile.Write(file, new Sound([.. Enumerable.Repeat(samples, channels)]), loops: true, "0123456789ABCDEF");

        Assert.Equal("0123456789ABCDEF", OggFile.SourceOf(file));
        var wave = Raylib.LoadWave(file);
        // The length is counted per channel, so it is 12345 for one channel and for two.
        Assert.Equal((12345u, (uint)channels), (wave.SampleCount, wave.Channels));
        Raylib.UnloadWave(wave);
    }

    /// <summary>
    /// Empty lines count, as the second case shows. A sound without layers is told at its own line,
    /// although that is noticed only when the next sound begins.
    /// </summary>
    [Theory]
    [InlineData("sound a\n  sine 440 decay", 2, "'decay' lacks a value")]
    [InlineData("sound a\n\n  sine 440 decya 1", 3, "'decya'")]
    [InlineData("sound a\n  noise\n  fiddlestick 440", 3, "'fiddlestick'")]
    [InlineData("sound a\n  marimba H4", 2, "'H4' is no note")]
    [InlineData("sound a\nsound b\n  noise", 1, "no layers")]
    [InlineData("sound a\n  noise\nsound a\n  noise", 3, "second sound 'a'")]
    public void A_broken_line_is_told_with_file_and_line(string text, int line, string message)
    {
        var error = Assert.Throws<ContentException>(() => EffectText.Read("broken.txt", text));

        Assert.StartsWith($"broken.txt:{line}: ", error.Message);
        Assert.Contains(message, error.Message);
    }

    /// <summary>
    /// Counts only the way up from below zero, once for each period. A start at exactly zero is not
    /// counted, as nothing negative comes before it.
    /// </summary>
    private static int Crossings(ReadOnlySpan<float> samples)
    {
        var count = 0;
        for (var i = 1; i < samples.Length; i++)
            if (samples[i - 1] < 0 && samples[i] >= 0)
                count++;
        return count;
    }
}

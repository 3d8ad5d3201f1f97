/*
 * Holds the sounds of the real content against each other: cues.json against the sound files, the
 * XML files against the cues, and the recordings against their texts. Each test gathers the
 * offenders and expects none, so a failure names them.
 */
using System.Text.Json;
using System.Text.RegularExpressions;
using Studio;
using Studio.Sounds;

namespace Tests.StudioTool;

public partial class CueTests
{
    private static readonly string Sounds = Path.Combine(Workplace.Find().Content, "sounds");

    [Fact]
    public void Every_cue_has_its_file()
    {
        using var cues = JsonDocument.Parse(File.ReadAllBytes(Path.Combine(Sounds, "cues.json")));
        var missing = cues.RootElement.EnumerateObject()
            .Where(cue => !File.Exists(Path.Combine(Sounds, cue.Value.GetProperty("file").GetString() + ".ogg")))
            .Select(cue => cue.Name);

        Assert.Empty(missing);
    }

    [Fact]
    public void Every_sound_that_the_content_asks_for_is_a_cue()
    {
        using var cues = JsonDocument.Parse(File.ReadAllBytes(Path.Combine(Sounds, "cues.json")));
        // Each find is written as "name in file.xml" for the message; the part before the first
        // space is the cue again.
        var unknown = Directory.EnumerateFiles(Workplace.Find().Content, "*.xml", SearchOption.AllDirectories)
            .SelectMany(static file => Asked().Matches(File.ReadAllText(file)).Select(match => $"{match.Groups[1].Value} in {Path.GetFileName(file)}"))
            .Where(asked => !cues.RootElement.TryGetProperty(asked.Split(' ')[0], out _));

        Assert.Empty(unknown);
    }

    [Fact]
    public void Every_file_is_rendered_from_its_text_as_it_stands()
    {
        var stale = Recording.All(Sounds).Where(recording => !recording.IsFresh).Select(recording => recording.Target);

        Assert.Empty(stale);
    }

    /// <summary>
    /// Takes the value of cue, soundName and attributes ending in SFX, Sfx or sfx, with or without
    /// Name: hideSfxName="pop" gives pop. Empty values do not match.
    /// </summary>
    [GeneratedRegex(@"\b(?:cue|soundName|\w*(?:SFX|Sfx|sfx)(?:Name)?)=""(\w+)""")]
    private static partial Regex Asked();
}

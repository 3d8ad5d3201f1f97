using System.Text.Json;
using Studio;
using Studio.Sounds;

namespace Tests.StudioTool;

public class CueTests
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
    public void Every_file_is_rendered_from_its_text_as_it_stands()
    {
        var stale = Recording.All(Sounds).Where(recording => !recording.IsFresh).Select(recording => recording.Target);

        Assert.Empty(stale);
    }
}

/*
 * Run lists the recordings of the sounds folder, lets Crew render the stale or forced ones and
 * print a line for each, and last deletes the .ogg files that belong to no recording.
 */
namespace Studio.Sounds;

/// <summary>Renders the sounds and music whose texts have changed, and tells what came out.</summary>
internal static class SoundCommand
{
    private const string All = "--all";

    public static void Run(Workplace place, string[] arguments)
    {
        var folder = Path.Combine(place.Content, "sounds");
        var words = arguments.Where(argument => argument != All).ToList();
        var recordings = Recording.All(folder);
        // One matching word is enough: "--all door" renders whatever has "door" in its relative
        // path, fresh or not. Without words the path does not matter.
        Crew.ForEach(
            recordings.Where(recording =>
                (arguments.Contains(All) || !recording.IsFresh) && (words.Count == 0 || words.Any(Name(recording.Target).Contains))),
            recording => Tell(Name(recording.Target), recording.Render()));
        // Takes the whole list, not the filtered one, or a run for one word would delete the files
        // of the others.
        RemoveOrphans(folder, recordings);

        string Name(string file) => Path.GetRelativePath(folder, file);
    }

    private static void Tell(string name, Sound sound)
    {
        var loudness = sound.Channels.Length == 1 ? Loudness.OfEffect(sound) : Loudness.OfMusic(sound);
        Console.WriteLine($"{name,-34} {sound.Seconds,7:0.00} s {loudness,7:0.0} LUFS  peak {sound.Peak:0.00}");
    }

    /// <summary>A rendered file whose text is gone would only grow the game.</summary>
    private static void RemoveOrphans(string folder, List<Recording> recordings)
    {
        // Except compares path strings, so a target must be spelled just as GetFiles spells it.
        var wanted = recordings.Select(recording => recording.Target);
        foreach (var file in Directory.GetFiles(folder, "*.ogg", SearchOption.AllDirectories).Except(wanted))
            File.Delete(file);
    }
}

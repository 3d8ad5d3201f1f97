namespace Studio.Sounds;

/// <summary>A file to render: where it goes, the text it comes from, and how it is made.</summary>
internal sealed record Recording(string Target, string Source, bool Loops, Func<Sound> Make)
{
    public bool IsFresh => OggFile.SourceOf(Target) == Source;

    public Sound Render()
    {
        var sound = Make();
        OggFile.Write(Target, sound, Loops, Source);
        return sound;
    }

    /// <summary>
    /// Everything that the texts of a folder describe: group.txt fills the folder group, music stands beside its text.
    /// </summary>
    public static List<Recording> All(string folder) =>
    [
        .. Texts(folder).SelectMany(file => EffectText.Read(file, File.ReadAllText(file)).Select(effect => Of(file, effect))),
        .. Texts(Path.Combine(folder, "music")).Select(file => Of(SongText.Read(file, File.ReadAllText(file)))),
    ];

    private static IEnumerable<string> Texts(string folder) => Directory.GetFiles(folder, "*.txt").Order(StringComparer.Ordinal);

    private static Recording Of(string file, Effect effect) => new(
        Path.Combine(Path.ChangeExtension(file, null), effect.Name + ".ogg"),
        SourceHash.Of(effect.Lines),
        effect.Loop > 0,
        () => Loudness.Levelled(EffectRenderer.Render(effect), Loudness.OfEffect, Loudness.Effects));

    private static Recording Of(Song song) => new(
        Path.ChangeExtension(song.File, ".ogg"),
        SourceHash.Of(song.Lines),
        song.Loops,
        () => Loudness.Levelled(SongRenderer.Render(song), Loudness.OfMusic, Loudness.Music));
}

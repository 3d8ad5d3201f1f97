/// <summary>The levels as authors keep them: one file each, in a folder for each track. The order of the names is that of the levels.</summary>
public static class LevelFiles
{
    private const string Root = "levels";
    private static readonly string[] Folders =
        ["main", "expert", "boat", "zuv", "skies", "seas", "paradise", "onboarding", "prehistoric", "outback"];

    /// <summary>What stands for the track in the names of its levels; the newer worlds have numbers.</summary>
    private static readonly string[] Marks = ["V", "x", "r", "a", "2W", "3W", "4W", "n", "5W", "6W"];

    public static string NameOf(int trackId, int levelNum) => $"Play{Marks[trackId]}{levelNum:0000}";

    /// <summary>The file of a level, from the content's folder.</summary>
    public static string PathOf(int trackId, int levelNum) => $"{Root}/{Folders[trackId]}/{NameOf(trackId, levelNum)}.json";

    /// <summary>A level by its path in the levels' folder; null where there is none.</summary>
    public static PlayfieldData? Load(string path)
    {
        var file = $"{Root}/{path}.json";
        if (!Resources.HasFile(file))
            return null;
        var level = new PlayfieldData { Name = Path.GetFileName(path) };
        new Binder().Fill(level, ContentNode.FromJson($"content/{file}", Resources.ReadBytes(file)));
        return level;
    }

    /// <summary>All levels; each is read when its turn comes, and kept.</summary>
    public static IEnumerable<PlayfieldData> ReadAll() => Enumerable.Range(0, Folders.Length).SelectMany(Read);

    public static PlayfieldData[] LoadTrack(int trackId)
    {
        PlayfieldData[] levels = [.. Read(trackId)];
        foreach (var island in IslandInfo.All)
            if (island.trackID == trackId)
                island.SetSceneries(levels);
        IslandInfo.SetMusic(levels);
        return levels;
    }

    private static IEnumerable<PlayfieldData> Read(int trackId)
    {
        var folder = Path.Combine(Resources.Folder, Root, Folders[trackId]);
        return !Directory.Exists(folder) ? []
            : Directory.EnumerateFiles(folder, "*.json").Select(Path.GetFileNameWithoutExtension).Order(StringComparer.Ordinal)
                .Select(name => Resources.Load<PlayfieldData>($"{Folders[trackId]}/{name}"));
    }
}

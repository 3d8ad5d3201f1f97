/// <summary>The levels as authors keep them: one file each, in a folder for each track. The order of the names is that of the levels.</summary>
public static class LevelFiles
{
    private const string Root = "levels";
    private static readonly string[] Folders =
        ["main", "expert", "boat", "zuv", "skies", "seas", "paradise", "onboarding", "prehistoric", "outback"];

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

    public static PlayfieldData[] LoadTrack(int trackId)
    {
        var folder = Path.Combine(Resources.Folder, Root, Folders[trackId]);
        return !Directory.Exists(folder) ? [] :
        [
            .. Directory.EnumerateFiles(folder, "*.json").Select(Path.GetFileNameWithoutExtension).Order(StringComparer.Ordinal)
                .Select(name => Resources.Load<PlayfieldData>($"{Folders[trackId]}/{name}")),
        ];
    }
}

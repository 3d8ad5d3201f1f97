/// <summary>The server's list of all that can be fetched, in force for one version of the program.</summary>
public sealed class VexoGamesManifest : IVexoManifest<IGameDescriptor>
{
    private const string UsualVersion = "default";

    private readonly List<VexoGame> games = [];

    /// <summary>
    /// Throws at the first fault, so no half-read list gets out. Read is the way in.
    /// </summary>
    private VexoGamesManifest(ContentNode root, string md5)
    {
        Md5 = md5;
        AppId = root["appId"]?.Text ?? "";
        // A missing or unreadable version becomes 0.0 and is no fault.
        AppVersion = Version.TryParse(root["appVersion"]?.Text, out var version) ? version : new Version();
        // Games are built one by one up to the first "default" one. A fault in a game before it
        // throws, while those after it are never looked at.
        foreach (var title in root.Children.Where(static child => child.Name == "gameTitle"))
            games.Add(title.Children.Where(static child => child.Name == "game").Select(static game => new VexoGame(game))
                .FirstOrDefault(static game => game.VersionId == UsualVersion) ?? throw title.Error($"There is no game \"{UsualVersion}\""));
        // Ignores case as Find does; otherwise Find could reach just the first of two such games.
        if (games.DistinctBy(static game => game.GameId, StringComparer.OrdinalIgnoreCase).Count() < games.Count)
            throw root.Error("Two games share their id");
    }

    public string AppId { get; }

    public Version AppVersion { get; }

    /// <summary>
    /// Not the usual hexadecimal form but four decimal numbers with dots, each without its top bit:
    /// a digest that begins 80 00 00 01 begins here with 1.
    /// </summary>
    public string Md5 { get; }

    public IReadOnlyList<IGameDescriptor> Games => games;

    public IGameDescriptor? this[string gameId] => Find(gameId);

    /// <summary>Throws what a faulty list throws.</summary>
    public static VexoGamesManifest Read(string file)
    {
        // Read once, so that the digest and the parsed list belong to the same bytes.
        var data = File.ReadAllBytes(file);
        return new VexoGamesManifest(ContentNode.FromXml(Path.GetFileName(file), new MemoryStream(data)), VexoAsset.VersionOf(data).ToString());
    }

    public VexoGame? Find(string gameId) => games.Find(game => game.GameId.Equals(gameId, StringComparison.OrdinalIgnoreCase));
}

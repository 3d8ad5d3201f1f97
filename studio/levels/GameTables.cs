namespace Studio.Levels;

/// <summary>Opens the game's tables without the game, so that simulated levels pay what real ones do.</summary>
internal sealed class GameTables : IDisposable
{
    private readonly Host host = new(new HeadlessWindow());

    public GameTables(Workplace place)
    {
        Resources.Folder = place.Content;
        Resources.BuiltFolder = place.Output;
        GameContent.Open();
        new GameObject("Globals").AddComponent<LorvaneGlobals>();
        var database = LorvaneGlobals.Inst!.playfieldDataDB!;
        Levels = [.. Journey.Tracks.SelectMany(track => database.GetTrack(track)!.playfieldDatas)];
    }

    /// <summary>Those of the map, from both worlds.</summary>
    public PlayfieldData[] Levels { get; }

    public void Dispose() => host.Dispose();
}

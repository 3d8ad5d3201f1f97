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
        Levels = LorvaneGlobals.Inst!.playfieldDataDB!.MainTrackPlayfields;
    }

    public PlayfieldData[] Levels { get; }

    public void Dispose() => host.Dispose();
}

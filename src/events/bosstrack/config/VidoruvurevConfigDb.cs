/// <summary>
/// Holds the rows of the boss track in two forms behind one interface. VidoruvurevConfigDb is the
/// asset with the live rows, and VidoruvurevDbCache copies each table from it at the first read and
/// then keeps returning the same objects. The validator and the config lookups remember rows by
/// object, so they depend on that. ClearCache drops the copies, and the next read takes new ones
/// from Source.
/// </summary>
public interface IVidoruvurevConfigDb
{
    bool IsFeatureEnabled { get; }

    IVidoruvurevEventConfig[] Events { get; }

    IVidoruvurevGeneralConfig[] GeneralConfigs { get; }

    IVidoruvurevLevelConfig[] LevelConfigs { get; }

    IVidoruvurevObjectConfig[] ObjectConfigs { get; }

    IVidoruvurevNotesConfig[] NotesConfigs { get; }
}

/// <summary>The boss track's events, as the live configuration fills them in.</summary>
public class VidoruvurevConfigDb : DataAsset, IVidoruvurevConfigDb
{
    public bool isFeatureEnabled;
    public VidoruvurevEventConfig[] events = [];
    public VidoruvurevGeneralConfig[] generalConfigs = [];
    public VidoruvurevLevelConfig[] levelConfigs = [];
    public VidoruvurevObjectConfig[] objectConfigs = [];
    public VidoruvurevNotesConfig[] notesConfigs = [];

    public bool IsFeatureEnabled => isFeatureEnabled;

    /// <summary>
    /// Each read makes a new array around the same rows, typed as the interface. A table left null
    /// reads as empty, here and in the tables below.
    /// </summary>
    public IVidoruvurevEventConfig[] Events => [.. events ?? []];

    public IVidoruvurevGeneralConfig[] GeneralConfigs => [.. generalConfigs ?? []];

    public IVidoruvurevLevelConfig[] LevelConfigs => [.. levelConfigs ?? []];

    public IVidoruvurevObjectConfig[] ObjectConfigs => [.. objectConfigs ?? []];

    public IVidoruvurevNotesConfig[] NotesConfigs => [.. notesConfigs ?? []];
}

/// <summary>Keeps copies, so that a row stays the same object, and an event the same event, while the game runs.</summary>
public sealed class VidoruvurevDbCache : IVidoruvurevConfigDb
{
    /// <summary>
    /// Null until first asked, which sets it apart from a stored false.
    /// </summary>
    private bool? isEnabled;
    private IVidoruvurevEventConfig[]? events;
    private IVidoruvurevGeneralConfig[]? generalConfigs;
    private IVidoruvurevLevelConfig[]? levelConfigs;
    private IVidoruvurevObjectConfig[]? objectConfigs;
    private IVidoruvurevNotesConfig[]? notesConfigs;

    /// <summary>
    /// Null while the globals or the asset don't exist.
    /// </summary>
    public static IVidoruvurevConfigDb? Source => LorvaneGlobals.Inst.OrNull()?.vidoruvurevConfigDb.OrNull();

    /// <summary>
    /// A missing source counts as disabled, and that answer stays until ClearCache.
    /// </summary>
    public bool IsFeatureEnabled => isEnabled ??= Source is { IsFeatureEnabled: true };

    /// <summary>
    /// A table read while there is no source is stored as empty, so it too stays empty until
    /// ClearCache.
    /// </summary>
    public IVidoruvurevEventConfig[] Events => events ??= Copies(Source?.Events, static one => one.Clone());

    public IVidoruvurevGeneralConfig[] GeneralConfigs => generalConfigs ??= Copies(Source?.GeneralConfigs, static one => one.Clone());

    public IVidoruvurevLevelConfig[] LevelConfigs => levelConfigs ??= Copies(Source?.LevelConfigs, static one => one.Clone());

    public IVidoruvurevObjectConfig[] ObjectConfigs => objectConfigs ??= Copies(Source?.ObjectConfigs, static one => one.Clone());

    public IVidoruvurevNotesConfig[] NotesConfigs => notesConfigs ??= Copies(Source?.NotesConfigs, static one => one.Clone());

    /// <summary>
    /// Rows read after this are new objects, so checks remembered for the old ones no longer apply
    /// to them.
    /// </summary>
    public void ClearCache()
    {
        isEnabled = null;
        (events, generalConfigs, levelConfigs, objectConfigs, notesConfigs) = (null, null, null, null, null);
    }

    private static T[] Copies<T>(T[]? rows, Converter<T, T> clone) => Array.ConvertAll(rows ?? [], clone);
}

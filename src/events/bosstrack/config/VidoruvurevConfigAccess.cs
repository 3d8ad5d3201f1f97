/// <summary>
/// Finds the rows that belong to an event and refuses events whose rows are incomplete.
/// VidoruvurevEventConfigAccess is the way in: it picks an event, then IsComplete follows its
/// GeneralId to the general row, from there to the objects and levels, and from the levels to their
/// notes. The other classes each look up one kind of row, let the validator judge it, and return
/// null when nothing fits. Levels and complete events are remembered by row, which helps only while
/// the db returns the same objects, as VidoruvurevDbCache does.
/// </summary>
public interface IVidoruvurevGeneralConfigAccess
{
    IVidoruvurevGeneralConfig? GetGeneralConfig(IVidoruvurevConfigDb db, string id, bool logErrorIfNotFound);
}

public sealed class VidoruvurevGeneralConfigAccess(ICustomLogger logger, IVidoruvurevConfigValidator validator) : IVidoruvurevGeneralConfigAccess
{
    public IVidoruvurevGeneralConfig? GetGeneralConfig(IVidoruvurevConfigDb db, string id, bool logErrorIfNotFound)
    {
        // The id is compared first, so the validator judges, and complains about, only rows with
        // this id. An invalid row is passed over and a later one with the same id can still be
        // found.
        var found = Array.Find(db.GeneralConfigs, one => VidoruvurevEventConfigAccess.AreSame(one.GeneralId, id) && validator.IsValid(one));
        if (found == null && logErrorIfNotFound)
            logger.ErrorLog("VidoruvurevGeneralConfigAccess.GetGeneralConfig() exception thrown ",
                new KeyNotFoundException("VidoruvurevGeneralConfigAccess.GetGeneralConfig() could not find general config for event id " + id));
        return found;
    }
}

public interface IVidoruvurevLevelConfigAccess
{
    /// <summary>The levels of a track in their order, or null if they are not complete.</summary>
    IReadOnlyList<IVidoruvurevLevelConfig>? GetLevelConfigsByLevelGroupId(IVidoruvurevConfigDb db, IVidoruvurevGeneralConfig generalConfig);
}

public sealed class VidoruvurevLevelConfigAccess(ICustomLogger logger, IVidoruvurevConfigValidator validator) : IVidoruvurevLevelConfigAccess
{
    /// <summary>Rows don't change, and these are asked for all the time.</summary>
    private readonly Dictionary<IVidoruvurevGeneralConfig, IReadOnlyList<IVidoruvurevLevelConfig>> known = [];

    public IReadOnlyList<IVidoruvurevLevelConfig>? GetLevelConfigsByLevelGroupId(IVidoruvurevConfigDb db, IVidoruvurevGeneralConfig generalConfig)
    {
        // The general row alone is the key, whichever db is passed.
        if (known.TryGetValue(generalConfig, out var levels))
            return levels;
        // Rows keep the order they have in the db. A row that repeats track, level, number and
        // group is dropped, so two rows for level 12 of one track, both with LevelNumber 3, count
        // once and don't upset the count of levels.
        levels = [.. db.LevelConfigs.Where(level => VidoruvurevEventConfigAccess.AreSame(level.LevelGroupId, generalConfig.LevelGroupId))
            .DistinctBy(static level => (level.CuratedTrack, level.CuratedLevel, level.LevelNumber, level.LevelGroupId))];
        // Only a complete set is remembered. A refused one is checked, and logged, again at the
        // next call.
        if (validator.AreAllLevelConfigsByLevelGroupIdValid(levels, generalConfig.TotalLevels))
            return known[generalConfig] = levels;
        logger.ErrorLog("VidoruvurevLevelConfigAccess.GetLevelConfigsByLevelGroupId() could not find level config(s) for event with level group id "
            + generalConfig.LevelGroupId);
        return null;
    }
}

public interface IVidoruvurevObjectConfigAccess
{
    IReadOnlyList<IVidoruvurevObjectConfig>? GetObjectConfigs(IVidoruvurevConfigDb db, IVidoruvurevGeneralConfig generalConfig);
}

public sealed class VidoruvurevObjectConfigAccess(ICustomLogger logger, IVidoruvurevConfigValidator validator) : IVidoruvurevObjectConfigAccess
{
    /// <summary>
    /// One valid row is enough: of three ids listed, two with rows give two configs and no error.
    /// The result has the order of the db, not of the ids.
    /// </summary>
    public IReadOnlyList<IVidoruvurevObjectConfig>? GetObjectConfigs(IVidoruvurevConfigDb db, IVidoruvurevGeneralConfig generalConfig)
    {
        var found = Array.FindAll(db.ObjectConfigs,
            one => generalConfig.ObjectConfigIds.Contains(one.Id, StringComparer.OrdinalIgnoreCase) && validator.IsValid(one));
        if (found.Length > 0)
            return found;
        logger.ErrorLog("VidoruvurevObjectConfigAccess.GetObjectConfigs() could not find object config(s) for event with object ids: "
            + string.Join(", ", generalConfig.ObjectConfigIds));
        return null;
    }
}

public interface IVidoruvurevNotesConfigAccess
{
    IVidoruvurevNotesConfig? GetNotesConfigById(IVidoruvurevConfigDb db, string id);

    IReadOnlyList<IVidoruvurevNotesConfig>? GetNotesConfigsByLevelConfigsByGroupId(
        IVidoruvurevConfigDb db, IReadOnlyList<IVidoruvurevLevelConfig>? levelConfigsByGroupId);
}

public sealed class VidoruvurevNotesConfigAccess(ICustomLogger logger, IVidoruvurevConfigValidator validator) : IVidoruvurevNotesConfigAccess
{
    private const string OfLevels = "VidoruvurevNotesConfigAccess.GetNotesConfigsByLevelConfigsByGroupId()";

    /// <summary>
    /// Unlike the general and event lookups, this one logs each miss.
    /// </summary>
    public IVidoruvurevNotesConfig? GetNotesConfigById(IVidoruvurevConfigDb db, string id)
    {
        var found = Array.Find(db.NotesConfigs, one => VidoruvurevEventConfigAccess.AreSame(one.NoteId, id) && validator.IsValid(one));
        if (found == null)
            logger.ErrorLog("VidoruvurevNotesConfigAccess.GetNotesConfigById() could not find level config for event with id " + id);
        return found;
    }

    public IReadOnlyList<IVidoruvurevNotesConfig>? GetNotesConfigsByLevelConfigsByGroupId(
        IVidoruvurevConfigDb db, IReadOnlyList<IVidoruvurevLevelConfig>? levelConfigsByGroupId)
    {
        if (levelConfigsByGroupId is not { Count: > 0 })
            return Complain(" supplied level configs is null/empty");
        // Levels without a note are left out, and a note shared by several levels counts once.
        var ids = levelConfigsByGroupId.Where(static level => level.HasNoteAfterLevelCompletion).Select(static level => level.NoteId).ToHashSet();
        // A track needs at least one level with a note. Without one the result is null, and
        // IsComplete then refuses the event.
        if (ids.Count == 0)
            return Complain(" could not find matching note config(s)");
        var notes = Array.FindAll(db.NotesConfigs, note => ids.Contains(note.NoteId) && validator.IsValid(note));
        return notes.Length > 0 ? notes : Complain(" could not find valid note config(s)");
    }

    /// <summary>
    /// Logs and returns null, so that callers can leave in a single expression.
    /// </summary>
    private IReadOnlyList<IVidoruvurevNotesConfig>? Complain(string what)
    {
        logger.ErrorLog(OfLevels + what);
        return null;
    }
}

public interface IVidoruvurevEventConfigAccess
{
    IVidoruvurevEventConfig? GetActiveEvent(IVidoruvurevConfigDb db);

    IVidoruvurevEventConfig? GetEventConfig(IVidoruvurevConfigDb db, string eventId, bool logErrorIfNotFound);

    IVidoruvurevEventConfig? GetActiveOrSoonActiveEvent(IVidoruvurevConfigDb db, IPredictableFeatureLeeway? leeway);
}

/// <summary>An event counts only with all that belongs to it.</summary>
public sealed class VidoruvurevEventConfigAccess(ILorvaneApp app, ICustomLogger logger, IVidoruvurevConfigValidator validator,
    IVidoruvurevGeneralConfigAccess generalConfigs, IVidoruvurevLevelConfigAccess levelConfigs, IVidoruvurevObjectConfigAccess objectConfigs,
    IVidoruvurevNotesConfigAccess notesConfigs) : IVidoruvurevEventConfigAccess
{
    /// <summary>
    /// Events that passed IsComplete. Those that failed aren't kept, so they are tried again.
    /// </summary>
    private readonly HashSet<IVidoruvurevEventConfig> complete = [];

    /// <summary>
    /// The first fitting event in the db's order wins. Completeness is checked last, so events that
    /// are closed or out of the player's reach cause no errors in the log.
    /// </summary>
    public IVidoruvurevEventConfig? GetActiveEvent(IVidoruvurevConfigDb db) =>
        Array.Find(db.Events, one => one.IsActive() && one.MeetsLevelRequirement(app) && IsComplete(db, one));

    /// <summary>
    /// Neither time nor player level is asked here, so an event that has ended can still be found
    /// by its id.
    /// </summary>
    public IVidoruvurevEventConfig? GetEventConfig(IVidoruvurevConfigDb db, string eventId, bool logErrorIfNotFound)
    {
        var found = Array.Find(db.Events, one => AreSame(one.EventId, eventId) && IsComplete(db, one));
        if (found == null && logErrorIfNotFound)
            logger.ErrorLog("VidoruvurevEventConfigAccess.GetEventConfig() exception thrown",
                new KeyNotFoundException("VidoruvurevEventConfigAccess.GetEventConfig() could not find event id " + eventId));
        return found;
    }

    /// <summary>
    /// Without a leeway the time allowed ahead is zero. The level is checked on the main track,
    /// with the same leeway.
    /// </summary>
    public IVidoruvurevEventConfig? GetActiveOrSoonActiveEvent(IVidoruvurevConfigDb db, IPredictableFeatureLeeway? leeway) => Array.Find(db.Events,
        one => one.IsActiveSoon(leeway?.Time ?? TimeSpan.Zero)
            && PredictableFeatureUtils.CheckLevel(one.MinLevelReq, leeway, PlayfieldDataDB.MAIN_TRACK_ID) && IsComplete(db, one));

    /// <summary>
    /// Ids match whatever their case, so "Boss_A" finds "boss_a". The other lookups use it too.
    /// </summary>
    internal static bool AreSame(string one, string other) => string.Equals(one, other, StringComparison.OrdinalIgnoreCase);

    private bool IsComplete(IVidoruvurevConfigDb db, IVidoruvurevEventConfig config)
    {
        if (complete.Contains(config))
            return true;
        // The order matters: objects and levels are found through the general row, and notes
        // through the levels. The first failure ends the check.
        if (!validator.IsValid(config) || generalConfigs.GetGeneralConfig(db, config.GeneralId, true) is not { } general
            || objectConfigs.GetObjectConfigs(db, general) == null || levelConfigs.GetLevelConfigsByLevelGroupId(db, general) is not { } levels
            || notesConfigs.GetNotesConfigsByLevelConfigsByGroupId(db, levels) == null)
            return false;
        // Add returns true here, since the event was not yet in the set.
        return complete.Add(config);
    }
}

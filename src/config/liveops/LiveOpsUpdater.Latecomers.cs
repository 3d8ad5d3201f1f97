namespace Jorn.V1_1.LiveOpsFramework;

/// <summary>
/// Scenes, templates and tables are loaded when they are wanted, which may be long after a row was applied. They get its values as they come.
/// </summary>
public sealed partial class LiveOpsUpdater
{
    /// <summary>The rows in force that name their objects, in their order.</summary>
    private readonly List<AppliedRow> awaitingObjects = [];

    /// <summary>A scene has come, and with it perhaps the way to objects that a script looked for in vain.</summary>
    public void ReachScene()
    {
        ForgetObjects();
        foreach (var row in awaitingObjects.ToArray())
            Guard.Run(() =>
            {
                if (GetObjectOverride(row.Type, row.Name) is not { } found)
                {
                    Write(row, ObjectsAt(row.Name!));
                    return;
                }
                awaitingObjects.Remove(row);
                Write(row, () => UpdateClass(row.Sheet, found, found.GetType(), row.Data));
            });
    }

    public void ReachAsset(EngineObject asset)
    {
        if (awaitingObjects.Count == 0)
            return;
        var all = asset is GameObject template ? [.. LiveOpsObjectFinder.WithAllBelow(template)] : new[] { asset };
        foreach (var row in awaitingObjects.ToArray())
            Write(row, all.Where(one => one.Name == row.Name));
    }

    /// <summary>A template that becomes part of another one brings its own values. Rows reach it there by its name, or not at all.</summary>
    public void KeepFromCopies(IReadOnlyDictionary<object, object> copies)
    {
        foreach (var row in Enumerable.Reverse(awaitingObjects))
            foreach (var (written, start, end) in Enumerable.Reverse(row.Written))
                for (var i = end - 1; i >= start; i--)
                    written[i]?.In(copies)?.Restore();
    }

    private void AwaitObjects(AppliedRow row)
    {
        awaitingObjects.Add(row);
        // Also while there is nothing to take back: those who come later get none of it once its groups keep the row away.
        WatchForRevert(row);
    }

    /// <summary>A row that is in force, with what it has written where.</summary>
    private sealed class AppliedRow(LiveOpsRow row, string sheet, string? type, string? name)
    {
        public LiveOpsRow Row => row;

        public Dictionary<string, object?> Data => row.Data!;

        public string Sheet => sheet;

        public string? Type => type;

        public string? Name => name;

        public HashSet<EngineObject> Reached { get; } = [];

        public List<(List<RestorableData?> List, int Start, int End)> Written { get; } = [];

        public bool IsWatched { get; set; }
    }
}

namespace Jorn.V1_1.LiveOpsFramework;

/// <summary>
/// Scenes, screens and tables come when they are wanted, which may be long after a row was applied. They get its values then. Templates stay as
/// they were authored, so that nothing is left of a row in what is made of them later.
/// </summary>
public sealed partial class LiveOpsUpdater
{
    /// <summary>What the engine adds to the name of a copy. Rows call it as its original is called.</summary>
    private const string CopyMark = "(Clone)";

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

    public void ReachAsset(DataAsset asset)
    {
        foreach (var row in awaitingObjects.ToArray())
            if (asset.Name == row.Name)
                Write(row, [asset]);
    }

    /// <summary>What rows wrote into the original, if that stands in a scene too, is taken out of the copy first: it counts as the copy's own values.</summary>
    public void ReachCopy(IReadOnlyDictionary<object, object> copies)
    {
        if (awaitingObjects.Count == 0)
            return;
        foreach (var row in Enumerable.Reverse(awaitingObjects))
            foreach (var (written, start, end) in Enumerable.Reverse(row.Written))
                for (var i = end - 1; i >= start; i--)
                    written[i]?.In(copies)?.Restore();
        foreach (var row in awaitingObjects.ToArray())
            Write(row, copies.Values.OfType<GameObject>().Where(copy => copy.Name == row.Name || copy.Name == row.Name + CopyMark));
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

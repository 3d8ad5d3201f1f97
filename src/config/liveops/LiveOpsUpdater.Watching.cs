/*
 * Puts back what sheets wrote and lets rows follow the groups of the environment. A row held back
 * by a group gets a retry from SkipData, and an applied row gets a check from WatchForRevert. Both
 * ask ApplyRow, so a check that fails reverts the row and, where a group is to blame, leaves a
 * retry for its return. AddWatchCallback and the two removers keep the dictionary in step with
 * gameEnvironment, so that ApplySheet can have a sheet's callbacks and values cleared before
 * writing it anew.
 */
namespace Jorn.V1_1.LiveOpsFramework;

public sealed partial class LiveOpsUpdater
{
    /// <summary>What hears of a change in the environment on behalf of a sheet.</summary>
    private readonly Dictionary<(string Sheet, string Group), List<Action>> sheetAndGroupNameToRegisteredCallbacks = [];

    /// <summary>What each sheet wrote, in that order. Entries that are restored leave a gap, so that the places of the others stay.</summary>
    private readonly Dictionary<string, List<RestorableData?>> restorableDatas = [];

    public void RestoreAllDataAndResetAllCallbacks()
    {
        using var sample = profiler.Watch(nameof(RestoreAllDataAndResetAllCallbacks));
        // Callbacks go before the values, so that a group changing during the restoring can't
        // apply or revert a row. The keys are copied because RemoveWatchCallbacks takes entries
        // out of the dictionary.
        foreach (var (sheet, group) in sheetAndGroupNameToRegisteredCallbacks.Keys.ToArray())
            RemoveWatchCallbacks(sheet, group);
        foreach (var list in restorableDatas.Values)
            RestoreDataInList(list, 0, list.Count);
        restorableDatas.Clear();
        awaitingObjects.Clear();
    }

    private void RestoreDataAndResetCallbacks(string sheetName)
    {
        using var sample = profiler.Watch($"{nameof(RestoreDataAndResetCallbacks)} {sheetName}");
        foreach (var (sheet, group) in sheetAndGroupNameToRegisteredCallbacks.Keys.ToArray())
            if (sheet == sheetName)
                RemoveWatchCallbacks(sheet, group);
        if (restorableDatas.TryGetValue(sheetName, out var written))
            RestoreDataInList(written, 0, written.Count);
        // A new list, not a cleared one: a row's Written ranges point into a list by start and
        // end, and new entries must not fall into old ranges.
        restorableDatas[sheetName] = [];
        awaitingObjects.RemoveAll(row => row.Sheet == sheetName);
    }

    /// <summary>Backwards, so that members written twice get their first value back.</summary>
    private static void RestoreDataInList(List<RestorableData?> list, int startInclusive, int endExclusive)
    {
        var changed = new HashSet<object>(ReferenceEqualityComparer.Instance);
        for (var i = endExclusive - 1; i >= startInclusive; i--)
        {
            if (list[i] is not { } written)
                continue;
            // Emptied before Restore runs, so an entry is put back at most once, even if it throws
            // or its row was reverted earlier.
            list[i] = null;
            try
            {
                written.Restore();
                if (written.Target != null)
                    changed.Add(written.Target);
            }
            catch (Exception exception)
            {
                Log.Exception(exception);
            }
        }
        // An object is notified once, after its values are back. The set compares by reference, so
        // equal but distinct objects both count.
        foreach (var target in changed)
            TypeParser.NotifyUpdated(target);
    }

    /// <summary>A row that a group of the environment keeps away is tried again whenever that group changes.</summary>
    private void SkipData(LiveOpsRow row, string sheetName, string? environmentName, string? watchedEnvironmentName, Action? registeredChangeCallback)
    {
        // Without a group there is nothing to wait for; with the same group as before, the present
        // callback goes on serving.
        if (environmentName == null || environmentName == watchedEnvironmentName)
            return;
        // The row now waits for another group: held back by A first and then by B, it loses its
        // retry on A and gets a new one on B.
        if (watchedEnvironmentName != null && registeredChangeCallback != null)
            RemoveWatchCallback(sheetName, watchedEnvironmentName, registeredChangeCallback);
        // One delegate for both ends: callbacks are told apart by identity.
        Action retry = null!;
        retry = () =>
        {
            // The retry ends once the row passes or its group is locked. If the row moved to
            // another group, SkipData has already removed this callback.
            if (ApplyRow(row, sheetName, environmentName, retry) || gameEnvironment.IsEnvironmentLocked(environmentName))
                RemoveWatchCallback(sheetName, environmentName, retry);
        };
        AddWatchCallback(sheetName, environmentName, retry, false);
    }

    /// <summary>Takes back what a row wrote as soon as its groups don't let it pass any more. Later rows go first.</summary>
    private void WatchForRevert(AppliedRow row)
    {
        if (row.IsWatched)
            return;
        row.IsWatched = true;
        var groups = Array.FindAll(gameEnvironment.GetGroupKeys(), row.Row.Has);
        Action check = null!;
        check = () =>
        {
            // This call writes nothing, but when the row fails, SkipData may register the retry
            // that brings it back.
            if (ApplyRow(row.Row, row.Sheet, isCheckForRevert: true))
                return;
            awaitingObjects.Remove(row);
            foreach (var (written, start, end) in Enumerable.Reverse(row.Written))
                RestoreDataInList(written, start, end);
            foreach (var group in groups)
                RemoveWatchCallback(row.Sheet, group, check);
        };
        foreach (var group in groups)
            AddWatchCallback(row.Sheet, group, check, true);
    }

    private void AddWatchCallback(string sheetName, string group, Action callback, bool reverseCallingOrder)
    {
        if (!sheetAndGroupNameToRegisteredCallbacks.TryGetValue((sheetName, group), out var callbacks))
            sheetAndGroupNameToRegisteredCallbacks.Add((sheetName, group), callbacks = []);
        callbacks.Add(callback);
        if (reverseCallingOrder)
            gameEnvironment.AddChangeCallbackReverseCallingOrder(callback, group);
        else
            gameEnvironment.AddChangeCallback(callback, group);
    }

    private void RemoveWatchCallback(string sheetName, string group, Action callback)
    {
        if (sheetAndGroupNameToRegisteredCallbacks.TryGetValue((sheetName, group), out var callbacks))
            callbacks.Remove(callback);
        gameEnvironment.RemoveChangeCallback(callback, group);
    }

    private void RemoveWatchCallbacks(string sheetName, string group)
    {
        if (sheetAndGroupNameToRegisteredCallbacks.Remove((sheetName, group), out var callbacks))
            foreach (var callback in callbacks)
                gameEnvironment.RemoveChangeCallback(callback, group);
    }
}

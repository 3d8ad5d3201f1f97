/*
 * Puts keys into named groups, takes them out again and controls when watchers are told. Adding
 * and removing go through WithAny, which brings in the group "any", so a key can be tested there
 * without knowing which group it was pushed to. A signal is an add and a later remove inside one
 * sequence started on UpdateMgr. Refill joins the callback switches and the clearing, and depends
 * on the order of its steps. The static timing methods use only a registry that already exists.
 */
using System.Collections;

public partial class GameEnvironment
{
    /// <summary>Pushes a descriptor to groups; it reaches the group "any" as well.</summary>
    public void AddEnvironmentDescriptor(object? descriptor, params string[] environmentNames) =>
        AddEnvironmentDescriptor(descriptor, true, 1, 6, environmentNames);

    /// <inheritdoc cref="Environment.Add"/>
    public void AddEnvironmentDescriptor(object? descriptor, bool bothSpaceNormalizations, int minSeparatorSplit, int maxEntries,
        params string[] environmentNames)
    {
        foreach (var group in WithAny(environmentNames))
            group.Add(descriptor, bothSpaceNormalizations, minSeparatorSplit, maxEntries);
    }

    public void RemoveEnvironmentDescriptor(object? descriptor, params string[] environmentNames) =>
        RemoveEnvironmentDescriptor(descriptor, true, 1, 6, environmentNames);

    public void RemoveEnvironmentDescriptor(object? descriptor, bool bothSpaceNormalizations, int minSeparatorSplit, int maxEntries,
        params string[] environmentNames)
    {
        foreach (var group in WithAny(environmentNames))
            group.Remove(descriptor, bothSpaceNormalizations, minSeparatorSplit, maxEntries);
    }

    /// <summary>Pushes a descriptor for one frame. Watchers hear of it through their callbacks.</summary>
    public void SignalEnvironmentDescriptor(object descriptor, params string[] environmentNames) =>
        SignalEnvironmentDescriptor(descriptor, true, 1, 6, environmentNames);

    /// <summary>
    /// The add and the remove are steps of a sequence and not two calls in a row, so checks made in
    /// between still find the keys.
    /// </summary>
    public void SignalEnvironmentDescriptor(object descriptor, bool bothSpaceNormalizations, int minSeparatorSplit, int maxEntries,
        params string[] environmentNames) =>
        UpdateMgr.Inst.StartSequence(Signal(descriptor, bothSpaceNormalizations, minSeparatorSplit, maxEntries, environmentNames));

    /// <summary>Empties groups. Their keys leave the group "any" too, even those that another group still holds.</summary>
    public void ClearEnvironmentDescriptor(params string[] environmentNames)
    {
        // The group behind EmptyKey serves as the list of keys that every group holds. Those must
        // stay in "any", so the loop below skips them.
        var (empty, any) = (GetEnvironment(EmptyKey), GetEnvironment(globalKey));
        foreach (var name in environmentNames)
        {
            // Looks the name up directly, because GetEnvironment would create a group just to
            // empty it.
            if (!environments.TryGetValue(name, out var group))
                continue;
            // This has to come before group.Clear(), since afterwards the group could no longer
            // say which keys to take out of "any".
            foreach (var key in group.GetCurrentKeys())
                if (!empty.CheckIsInEnvironment(key))
                    any.RemoveSpecificKey(key);
            group.Clear();
        }
    }

    public void DisableChangeCallbacks(params string[] environmentNames)
    {
        foreach (var name in environmentNames)
            GetEnvironment(name).DisableCallbacks();
    }

    public void ReenableChangeCallbacks(params string[] environmentNames)
    {
        foreach (var name in environmentNames)
            GetEnvironment(name).ReenableCallbacks();
    }

    /// <summary>Lets others mark a moment; without a registry nothing happens, and none is made.</summary>
    public static void SignalCustomTimingEvent(string? name)
    {
        if (!string.IsNullOrEmpty(name) && inst.Exists())
            inst.SignalEnvironmentDescriptor(name, timingKey);
    }

    /// <summary>Lets others mark a stretch of time, until <see cref="ExitCustomTimingRange"/>.</summary>
    public static void EnterCustomTimingRange(string? name)
    {
        if (!string.IsNullOrEmpty(name) && inst.Exists())
            inst.AddEnvironmentDescriptor(name, false, 0, 1, timingKey);
    }

    public static void ExitCustomTimingRange(string? name)
    {
        if (!string.IsNullOrEmpty(name) && inst.Exists())
            inst.RemoveEnvironmentDescriptor(name, timingKey);
    }

    /// <summary>Replaces what a group holds; its watchers are told once.</summary>
    private void Refill(string environmentName, Action fill)
    {
        // Callbacks stay off from the clearing until the fill is done, so watchers don't react to
        // the half-empty group in between. If fill throws, the last step is not reached and they
        // stay off.
        DisableChangeCallbacks(environmentName);
        ClearEnvironmentDescriptor(environmentName);
        fill();
        ReenableChangeCallbacks(environmentName);
    }

    /// <summary>
    /// Adds "any" only if the caller did not name it, so it is not visited twice: "user" gives
    /// "user" and "any", while "any" and "user" stay as they are. With no names at all, "any" alone
    /// is used. Missing groups are created as the result is enumerated.
    /// </summary>
    private IEnumerable<Environment> WithAny(string[] environmentNames) =>
        (environmentNames.Contains(globalKey) ? environmentNames : environmentNames.Append(globalKey)).Select(GetEnvironment);

    private IEnumerator Signal(object descriptor, bool bothSpaceNormalizations, int minSeparatorSplit, int maxEntries, string[] environmentNames)
    {
        AddEnvironmentDescriptor(descriptor, bothSpaceNormalizations, minSeparatorSplit, maxEntries, environmentNames);
        yield return new RunAfterCurrentCoroutine(_ =>
        {
            // The component may have been destroyed since the add, and then there is nothing left
            // to tidy.
            if (this.Exists())
                RemoveEnvironmentDescriptor(descriptor, bothSpaceNormalizations, minSeparatorSplit, maxEntries, environmentNames);
        });
        yield return null;
    }
}

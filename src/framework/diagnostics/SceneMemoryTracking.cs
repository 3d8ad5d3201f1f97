/*
 * Brackets each scene load with a sample in the tracker: BeforeLoadingScene begins it, SceneLoaded
 * ends it and SceneUnloaded clears it. The handlers are local functions that share one set of
 * names still loading for their manager. Unhook takes them off when the service is uninstalled.
 */
using System.Diagnostics;

/// <summary>Measures what each scene load brings in, as a sample of the scene's name.</summary>
public static class SceneMemoryTracking
{
    private static readonly HashSet<IEngineSceneManager> Hooked = new(ReferenceEqualityComparer.Instance);

    /// <summary>Development builds only. Each manager is hooked once, until its service goes.</summary>
    [Conditional("DEBUG")]
    public static void HookSceneManager(IEngineSceneManager? sceneManager = null)
    {
        // Without a tracker the manager is not entered in Hooked, so a later call can still hook
        // it.
        if (Locator.Inst.GetService<ILoadedEngineObjectsTracker>() is not { } tracker)
            return;
        sceneManager ??= Locator.Inst.GetRequiredService<IEngineSceneManager>();
        if (Hooked.Add(sceneManager))
            Hook(sceneManager, tracker);
    }

    private static void Hook(IEngineSceneManager manager, ILoadedEngineObjectsTracker tracker)
    {
        var loading = new HashSet<string>();
        manager.BeforeLoadingScene += OnLoading;
        manager.SceneLoaded += OnLoaded;
        manager.SceneUnloaded += OnUnloaded;
        manager.OnServiceUninstalled += Unhook;

        void OnLoading(string name, LoadSceneMode mode)
        {
            // A second start of a name still loading keeps the sample that is already running.
            if (!loading.Add(name))
                return;
            // An overlap is only reported; the new sample begins all the same.
            if (tracker.IsAnotherSampleActive(out var other, name))
                Log.Error($"ObjectTracker is already tracking another operation \"{other}\" when loading scene \"{name}\"");
            tracker.BeginSample(name, false);
        }

        void OnLoaded(Scene scene, LoadSceneMode mode)
        {
            // A scene whose start was not seen has no sample to end.
            if (loading.Remove(scene.Name))
                tracker.EndSample(scene.Name);
        }

        void OnUnloaded(Scene scene) => tracker.ClearSample(scene.Name);

        void Unhook()
        {
            if (!Hooked.Remove(manager))
                return;
            manager.BeforeLoadingScene -= OnLoading;
            manager.SceneLoaded -= OnLoaded;
            manager.SceneUnloaded -= OnUnloaded;
        }
    }
}

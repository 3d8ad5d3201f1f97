using System.Collections;

namespace Jorn.V1_1;

/// <summary>The way to a screen by the type of its controller.</summary>
public partial class PrefabInstance
{
    public static PrefabInstance? FindByType<T>(int index = 0) => FindByType(typeof(T), index);

    public static PrefabInstance? FindByType(Type type, int index = 0) => PrefabInstanceLocator.FindByType(type, index);

    public static PrefabInstance[] FindAllByType<T>() => FindAllByType(typeof(T));

    public static PrefabInstance[] FindAllByType(Type type) => PrefabInstanceLocator.FindAllByType(type);

    public static CoroutineHandle? InstantiateType<T>(int index = 0) =>
        FindByType<T>(index) is var found && found.Exists() ? found.Instantiate() : null;

    public static IEnumerator DoInstantiateTypeWithActivityIndicator<T>(int index = 0)
    {
        var found = FindByType<T>(index);
        if (!found.Exists())
            yield break;
        var indicator = new ActivityIndicator();
        yield return new RunAfterCurrentCoroutine(_ => indicator.Dispose());
        yield return found.Instantiate();
    }

    /// <summary>Loads all of them side by side.</summary>
    public static IEnumerator DoInstantiateTypeAll<T>()
    {
        foreach (var handle in FindAllByType<T>().Where(static found => found.Exists()).Select(static found => found.Instantiate()).ToArray())
            yield return handle;
    }

    /// <summary>
    /// Runs the action once the controller of a type is ready: at once if it is, else after its screen has been loaded. The template must be
    /// active, as controllers announce themselves when they are created.
    /// </summary>
    /// <param name="callOnFailure">Whether the action runs also if the controller is not ready in the end.</param>
    /// <param name="activityIndicator">Whether the player sees that he has to wait; the back button is dead meanwhile.</param>
    /// <param name="index">Which of several placeholders.</param>
    public static void UseType<T>(Func<bool> isReadyFunc, Action action, bool callOnFailure = false, bool activityIndicator = true, int index = 0) =>
        UseType(typeof(T), isReadyFunc, action, callOnFailure, activityIndicator, index);

    /// <inheritdoc cref="UseType{T}"/>
    public static void UseType(Type type, Func<bool> isReadyFunc, Action action, bool callOnFailure = false, bool activityIndicator = true,
        int index = 0)
    {
        if (isReadyFunc())
        {
            BatteryOptimizer.WakeUp();
            action();
            return;
        }
        InstantiatePrefabInstance(FindByType(type, index), type, isReadyFunc, action, callOnFailure, activityIndicator);
    }

    public static void InstantiatePrefabInstance(PrefabInstance? pi, Type type, Func<bool> isReadyFunc, Action action, bool callOnFailure,
        bool activityIndicator)
    {
        if (!pi.Exists())
        {
            Log.Info($"wasn't ready to use {type.Name} after prefabinstance already gone");
            if (callOnFailure)
                action();
            return;
        }
        var name = pi.GameObject.Name;
        if (AttributeUtils.HasAttribute<CanUnloadPrefabInstanceAttribute>(type))
            pi.selfDestruct = DestructionMode.KeepAround;
        pi.tempOneshot = !activityIndicator;
        var waiting = activityIndicator ? new WaitingSign() : null;
        var handle = pi.Instantiate(_ =>
        {
            waiting?.Dispose();
            if (isReadyFunc())
            {
                BatteryOptimizer.WakeUp();
                action();
                return;
            }
            HOKU.Error("PrefabInstance was not ready to use {info1} after loading {info2}", HOKU.Topic.PREFAB_INSTANCE, type.Name, name);
            if (callOnFailure)
                action();
        });
        if (waiting == null)
            return;
        // The handler stays away if the placeholder is destroyed meanwhile, or if the attempt fails.
        if (handle == null)
        {
            waiting.Dispose();
            return;
        }
        handle.onStopped += waiting.Dispose;
        if (pi.onFailure.calls.Length > 0)
            UpdateMgr.Inst.StartCoroutine(CheckTimeout(pi, handle));
    }

    /// <summary>Makes an attempt that takes too long fail, and leaves everything ready for the next one.</summary>
    private static IEnumerator CheckTimeout(PrefabInstance pi, CoroutineHandle handle)
    {
        for (var deadline = Clock.Time + Statics.instantiateTimeout; Clock.Time < deadline;)
        {
            if (handle.IsDone)
                yield break;
            yield return null;
        }
        var lazy = pi.lazyPrefab;
        if (handle.IsDone || !pi.Exists() || !lazy.Exists() || lazy.failed)
            yield break;
        var (selfDestruct, ranCallback, bundleState) = (pi.selfDestruct, pi.ranCallback, lazy.bundleState);
        pi.selfDestruct = DestructionMode.KeepAround;
        (lazy.failed, lazy.bundleState) = (true, LazyAsset.BundleState.Done);
        yield return new RunAfterCurrentCoroutine(_ =>
        {
            if (pi.Exists())
                (pi.selfDestruct, pi.ranCallback) = (selfDestruct, ranCallback);
            if (lazy.Exists())
                (lazy.failed, lazy.bundleState) = (false, bundleState);
        });
        yield return null;
    }

    public static class Statics
    {
        /// <summary>Seconds that a player is made to wait for a load.</summary>
        public static float instantiateTimeout = 15;
    }

    /// <summary>The spinner and the download's progress, which come and go together.</summary>
    private sealed class WaitingSign : IDisposable
    {
        private ActivityIndicator? indicator = new();

        public WaitingSign() => DownloadProgressTracker.Show();

        public void Dispose()
        {
            if (indicator == null)
                return;
            DownloadProgressTracker.Hide();
            indicator.Dispose();
            indicator = null;
        }
    }
}

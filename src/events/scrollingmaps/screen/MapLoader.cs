using System.Collections;

namespace GenericScrollableBackground;

/// <summary>Opens one kind of map behind clouds. There is at most one map of a kind, but its look may be another the next time.</summary>
public static class MapLoader<TView> where TView : ScrollingMapView
{
    /// <summary>Where the live map came from, and where the next one will.</summary>
    private static PrefabInstance? current;
    private static PrefabInstance? future;

    /// <summary>The live map has to go when it hides.</summary>
    public static bool IsOutdated => !current.Exists() || current != future;

    public static void LoadAndCall(PrefabInstance placeholder, Action<TView?> action, bool withClouds, bool callOnFailure, bool activityIndicator)
    {
        if (Sole<TView>.Inst is { } map && current.Exists())
        {
            map.SetUpCanvas();
            action(map);
        }
        else if (withClouds)
            UpdateMgr.Inst.StartSequence(DoLoadBehindClouds());
        else
            Load();

        IEnumerator DoLoadBehindClouds()
        {
            yield return DoCloseLoadingClouds();
            Load();
        }

        void Load()
        {
            CameraExtensionTool.HideOrShowMaps(true);
            CameraExtensionTool.HideOrShowHuds(true);
            IslandController.CurrentController.OrNull()?.ExitToWorldMap(false);
            LorvaneDeco.Inst.OrNull()?.HideDeco(false);
            current = current.OrNull() ?? placeholder;
            future = placeholder;
            PrefabInstance.InstantiatePrefabInstance(current, typeof(TView), static () => Sole<TView>.Inst != null, Answer, true, activityIndicator);
        }

        void Answer()
        {
            // A map opens the clouds when it has found its place; one that doesn't come can't.
            if (Sole<TView>.Inst == null && withClouds)
                LoadingClouds.Inst.OrNull()?.IsWaiting = false;
            if (Sole<TView>.Inst != null || callOnFailure)
                action(Sole<TView>.Inst);
        }
    }

    public static void Forget() => current = null;

    public static void Unload()
    {
        current.OrNull()?.UnInstantiate();
        if (future != current)
            future.OrNull()?.UnInstantiate();
        (current, future) = (null, null);
    }

    /// <summary>They stay closed until the map has found its place.</summary>
    private static IEnumerator DoCloseLoadingClouds()
    {
        if (LoadingClouds.Inst is not { } clouds || !clouds.Exists())
            yield break;
        // Others may have closed them already.
        if (clouds is { IsAnimating: true, IsWaiting: true })
            yield break;
        clouds.StartLoading(true, null, false);
        while (clouds.Exists() && clouds.IsCloudClosing)
            yield return null;
    }
}

using System.Collections;

namespace GenericScrollableBackground;

/// <summary>Opens one kind of map behind clouds. There is at most one map of a kind, but its look may be another the next time.</summary>
public sealed class MapLoader<TView>(Func<TView?> live) where TView : ScrollingMapView
{
    /// <summary>Where the live map came from, and where the next one will.</summary>
    private PrefabInstance? current;
    private PrefabInstance? future;

    /// <summary>The live map has to go when it hides.</summary>
    public bool IsOutdated => current == null || current != future;

    public void LoadAndCall(PrefabInstance placeholder, Action<TView?> action, bool withClouds, bool callOnFailure, bool activityIndicator)
    {
        if (live() is { } map && map.Exists() && current.Exists())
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
            PrefabInstance.InstantiatePrefabInstance(current, typeof(TView), () => live().Exists(), () => action(live()), callOnFailure, activityIndicator);
        }
    }

    public void Forget() => current = null;

    public void Unload()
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

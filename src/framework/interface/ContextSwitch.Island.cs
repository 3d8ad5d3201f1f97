using System.Collections;

/// <summary>The way back to the map, of which the right island may first have to be fetched.</summary>
public static partial class ContextSwitch
{
    private const float LoadPatience = 30;

    /// <summary>For a screen that covers the map, on the islands or behind the last one.</summary>
    public static void HideHome()
    {
        if (IslandController.IsCurrentIslandEndOfWorld())
            Services.Of<IEndOfWorldManager>().HideMainView(false, false);
        else if (IslandController.Inst.OrNull() is { } island && island.IsShowing())
            island.Hide();
        LorvaneDeco.Inst.OrNull()?.HideDeco(false);
    }

    /// <summary>Whoever travels to a level finds it on its island, also if he comes from behind the last one.</summary>
    public static bool IsJourney(object? showCfg) => showCfg is IslandController.ShowConfig { withZoomingAnimation: true };

    /// <summary>The map on which the player was last comes back, when no screen knows what lay beneath it.</summary>
    /// <param name="island">How it comes up, if it is an island.</param>
    public static CoroutineHandle? PresentHome(object? island)
    {
        var way = Services.Of<IEndOfWorldManager>();
        if (IsJourney(island) || !way.DidVistEndOfWorldLast() || !way.CanAccessEndOfWorld())
            return PresentBaseUI<IslandController>(null, island);
        way.ShowMainView(EndOfWorldMainViewShowState.IslandView_Idle, null, EndOfWorldShowViewSource.NotDefined);
        return null;
    }

    private static IEnumerator DoPresentIsland(TransitionConfig? transCfg, object? uiShowCfg)
    {
        var showCfg = uiShowCfg as IslandController.ShowConfig ?? new IslandController.ShowConfig();
        if (showCfg.trackId == -1 || showCfg.islandId == -1)
            (showCfg.trackId, showCfg.islandId) = CurrentIsland();
        var isOver = false;
        IslandController? found = null;
        IslandController.GetIslandController(showCfg.trackId, showCfg.islandId, controller =>
        {
            isOver = true;
            found = controller;
            if (controller.Exists())
                IslandController.CurrentController = controller;
        });
        DownloadProgressTracker.Show();
        var hide = new RunAfterCurrentCoroutine(static _ => DownloadProgressTracker.Hide());
        yield return hide;
        while (!isOver)
            yield return null;
        hide.Cancel().Execute();
        if (found.Exists())
            yield return DoPresent(typeof(IslandController), transCfg, uiShowCfg, true);
    }

    private static (int Track, int Island) CurrentIsland()
    {
        if (IslandController.CurrentController is { } current && current.Exists())
            return (current.trackID, current.islandID);
        HOKU.Warn("Do Present Island fallback plan is used!", HOKU.Topic.NONE);
        if (!Lorvane.Inst.Exists())
            return (0, 1);
        var (track, level) = (Lorvane.Inst.LastPlayedTrack, Lorvane.Inst.LastPlayedLevel);
        return (track, IslandManager.Inst.OrNull()?.GetIslandInfoThroughLevelNum(track, level, true)?.islandID ?? 1);
    }
}

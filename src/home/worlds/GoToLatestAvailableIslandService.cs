using System.Collections;

/// <summary>Brings the player to the first island that is not finished. Called by scripts of the live configuration.</summary>
public class GoToLatestAvailableIslandService(IHardwareEventUtils hardwareEventUtils, IEndOfWorldManager endOfWorldManager)
{
    private readonly IHardwareEventUtils _hardwareEventUtils = hardwareEventUtils;
    private readonly IEndOfWorldManager _endOfWorldManager = endOfWorldManager;

    public void Liveops_GoToLatestAvailableIsland() => UpdateMgr.Inst.StartCoroutine(DoGoToLatestAvailableIsland());

    private IEnumerator DoGoToLatestAvailableIsland()
    {
        var island = IslandController.CurrentController.OrNull();
        if (island == null && !_endOfWorldManager.IsShowingMainView())
        {
            HOKU.Error("DoGoToLatestAvailableIsland() not able to handle current case", HOKU.Topic.SOLITAIRE_GAME);
            yield break;
        }
        _hardwareEventUtils.PauseBackButton();
        yield return new RunAfterCurrentCoroutine(_ => _hardwareEventUtils.ResumeBackButton());
        yield return WorldTransitionController.CloseClouds(false);
        WorldTransitionController.ShowLayers();
        if (island != null)
            yield return island.ExitToWorldMap(true);
        var latest = IslandManager.Inst.OrNull()?.GetFirstUnbeatenIslandInfo(PlayfieldDataDB.GetFirstMapTrackId());
        yield return ContextSwitch.PresentBaseUI<IslandController>(null, new IslandController.ShowConfig
        {
            withZoomingAnimation = true,
            alwaysShowMokuDropFromSky = true,
            delayForShowingMoku = 1.5f,
            trackId = latest?.trackID ?? -1,
            islandId = latest?.islandID ?? -1,
        });
        WorldTransitionController.OpenClouds();
        while (LoadingClouds.Inst is { IsAnimating: true } clouds && clouds.Exists())
            yield return null;
    }
}

/*
 * Sails the player to the first unbeaten island, in a coroutine that the public method starts. It
 * works only while an island controller exists or the end-of-world main view is showing; elsewhere
 * it logs an error and stops.
 */
using System.Collections;

/// <summary>Brings the player to the first island that is not finished. Called by scripts of the live configuration.</summary>
public class GoToLatestAvailableIslandService(IHardwareEventUtils hardwareEventUtils, IEndOfWorldManager endOfWorldManager)
{
    private readonly IHardwareEventUtils _hardwareEventUtils = hardwareEventUtils;
    private readonly IEndOfWorldManager _endOfWorldManager = endOfWorldManager;

    public void Liveops_GoToLatestAvailableIsland() => UpdateMgr.Inst.StartCoroutine(DoGoToLatestAvailableIsland());

    private IEnumerator DoGoToLatestAvailableIsland()
    {
        if (!IslandController.CurrentController.Exists() && !_endOfWorldManager.IsShowingMainView())
        {
            HOKU.Error("DoGoToLatestAvailableIsland() not able to handle current case", HOKU.Topic.SOLITAIRE_GAME);
            yield break;
        }
        _hardwareEventUtils.PauseBackButton();
        // Set up before the journey, so the back button returns when the coroutine ends.
        yield return new RunAfterCurrentCoroutine(_ => _hardwareEventUtils.ResumeBackButton());
        var latest = IslandManager.Inst.OrNull()?.GetFirstUnbeatenIslandInfo(PlayfieldDataDB.GetFirstMapTrackId());
        // Without a manager or an unbeaten island, the trip goes to island 1 of the main track.
        yield return WorldTransitionController.SailTo(latest?.trackID ?? PlayfieldDataDB.MAIN_TRACK_ID, latest?.islandID ?? 1);
    }
}

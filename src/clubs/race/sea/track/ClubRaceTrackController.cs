/*
 * Prepares the track for the view and follows the race's data while it is shown. RegisterView has
 * to come first, then Init, which subscribes to events and, once the data is loaded, draws the
 * track and its hazards and caches the clubs. After that the state still waits: only the end of
 * ShowPlayBack makes it IDLE. From then on each data change refreshes the boats and lets them sail
 * on. Dispose ends the subscriptions.
 */
using System.Collections;

/// <inheritdoc cref="IClubRaceTrackController"/>
public sealed partial class ClubRaceTrackController(
    IClubRaceDataService dataService,
    IClubsCachedDataCenter clubsCachedDataCenter,
    IUpdateMgrService updateMgrService,
    IClubRaceSolitaireGameUIManager uiManager,
    IClubRacePlayBackService playBackService,
    IClubRaceFeatureController featureController,
    IClubRaceAnalytics analytics,
    IDIPSCfg dipsCfg) : IClubRaceTrackController, IDisposable
{
    private const float LongestPreparation = 7, SecondsBetweenLooks = 0.1f;

    private readonly ClubRaceTrackMathUtil trackMathUtil = new();
    private readonly ClubRaceTrackUtils trackUtils = new();

    /// <summary>
    /// A snapshot by club id, not live data. It is replaced after loading and on a data change in
    /// IDLE, so it stays the same during a playback.
    /// </summary>
    private Dictionary<string, ClubRaceClub> clubs = [];
    private IClubRaceTrackView view = null!;
    private IClubRaceIslandView islandView = null!;
    private IClubModel? curClub;
    private ClubRaceTrackState state;
    private bool eventsSubscribedTo;
    private bool initFinished;

    /// <summary>
    /// IDLE alone lets club changes and data updates through; in every other state they leave the
    /// boats as they are.
    /// </summary>
    private enum ClubRaceTrackState
    {
        UNKNOWN,
        INIT,
        WAITING_FOR_DATA_TO_LOAD,
        IDLE,
        PLAYBACK,
        DATA_UPDATE,
        DIPS,
    }

    /// <summary>
    /// Read anew from the manager at each use and null without a current race. Longer sequences
    /// take it into a local so that they stay with one track throughout.
    /// </summary>
    private ClubRaceTrack? Track => uiManager.ThereIsACurrentRace() ? uiManager.GetClubRace()?.clubRaceTrack : null;

    private string ClubId => curClub?.GetId() ?? "";

    private string? EventId => dataService.GetExistingClubRace()?.eventId;

    public void RegisterView(IClubRaceTrackView view, IClubRaceIslandView islandView) => (this.view, this.islandView) = (view, islandView);

    /// <summary>
    /// The callback comes only after the data has loaded, the track is drawn and the boats are
    /// cached. The watch beside it merely reports a slow start.
    /// </summary>
    public void Init(Action? uponFinish)
    {
        state = ClubRaceTrackState.INIT;
        LorvaneDeco.Inst.OrNull()?.HideDeco(false);
        initFinished = false;
        Run(WatchPreparation());
        SubscribeToEvents();
        state = ClubRaceTrackState.WAITING_FOR_DATA_TO_LOAD;
        Run(PrepareWhenLoaded(uponFinish));
    }

    public void UpdateHazards()
    {
        if (Track is not { } track)
            return;
        foreach (var node in trackUtils.GetHazardNodes(track))
            view.ShowHazard(track, node);
    }

    /// <summary>
    /// May be called more than once: the flag lets only the first call after a subscription take
    /// the handlers off.
    /// </summary>
    public void Dispose()
    {
        state = ClubRaceTrackState.UNKNOWN;
        if (!eventsSubscribedTo)
            return;
        eventsSubscribedTo = false;
        var manager = ClubsOperationManager.Inst;
        manager.onSuccessfullyCreatedClub -= OnUpdatedMyClub;
        manager.onSuccessfullyJoinedClub -= OnUpdatedMyClub;
        manager.onSuccessfullyLeftClub -= OnUpdatedMyClub;
        manager.onSuccessfullyUpdatedPlayerClub -= OnUpdatedMyClub;
        dataService.OnDataChanged -= OnDataChanged;
    }

    /// <summary>
    /// Sequences belong to the view's object, so none can start before RegisterView.
    /// </summary>
    private CoroutineHandle Run(IEnumerator sequence) => updateMgrService.StartSequence(view.GameObject, sequence);

    private IEnumerator WatchPreparation()
    {
        yield return LongestPreparation;
        // Nothing is cut short here: the preparation runs on and can still finish after the
        // complaint.
        if (!initFinished)
            Complain("DoStartFailSafe kicked in");
        initFinished = true;
    }

    private void SubscribeToEvents()
    {
        // Keeps a second Init from adding the handlers again, which would make each event count
        // twice.
        if (eventsSubscribedTo)
            return;
        eventsSubscribedTo = true;
        // The club known before is kept if the cache has none at the moment.
        curClub = clubsCachedDataCenter.GetMyClub() ?? curClub;
        var manager = ClubsOperationManager.Inst;
        manager.onSuccessfullyCreatedClub += OnUpdatedMyClub;
        manager.onSuccessfullyJoinedClub += OnUpdatedMyClub;
        manager.onSuccessfullyLeftClub += OnUpdatedMyClub;
        manager.onSuccessfullyUpdatedPlayerClub += OnUpdatedMyClub;
        dataService.OnDataChanged += OnDataChanged;
    }

    private IEnumerator PrepareWhenLoaded(Action? uponFinish)
    {
        yield return null;
        while (!dataService.DataLoaded())
            yield return SecondsBetweenLooks;
        // The curve and its length scale must be set before the track and the hazards are drawn
        // along it.
        CalculateTrackCurve();
        view.ShowTrack(Track);
        foreach (var node in trackUtils.GetHazardNodes(Track))
            view.CreateHazard(Track!, node);
        CacheBoats();
        initFinished = true;
        uponFinish?.Invoke();
    }

    private void CacheBoats()
    {
        // A new dictionary, so clubs that have left the race don't linger. If an id came twice,
        // the later club would win.
        clubs = [];
        foreach (var club in dataService.GetClubs())
            clubs[club.clubId] = club;
    }

    private void OnUpdatedMyClub(ClubModel? club)
    {
        // A change of club during a playback is passed over, as ClubId decides there which boat is
        // the player's own.
        if (state == ClubRaceTrackState.IDLE)
            curClub = club;
    }

    /// <summary>Boats that have moved meanwhile sail on before the player's eyes.</summary>
    private void OnDataChanged(ClubRace? race)
    {
        // Every new track needs its curve, whatever goes on.
        CalculateTrackCurve();
        // The first playback, or one still running, must end before boats are moved from here.
        if (state != ClubRaceTrackState.IDLE)
            return;
        CacheBoats();
        // Set before the sequence starts, so that another change arriving meanwhile can't start a
        // second one. The boats were cached just before, because the sailing reads them.
        state = ClubRaceTrackState.DATA_UPDATE;
        UpdateHazards();
        Run(FollowRace());
    }

    private IEnumerator FollowRace()
    {
        if (Track is { } track)
        {
            yield return MoveOtherBoats(track);
            yield return ShowOwnBoat(track);
        }
        // Reached without a track as well, so later changes are let through again.
        state = ClubRaceTrackState.IDLE;
    }

    private void Complain(string message, Exception? exception = null) =>
        HOKU.Error($"ClubRaceTrackController: {message} | Current state:{state}", HOKU.Topic.CLUB_RACE, exception);
}

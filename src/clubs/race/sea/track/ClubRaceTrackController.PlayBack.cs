/*
 * Replays the race from the positions and activities the player saw last up to the present.
 * ShowPlayBack places all boats at their old spots, pans to the club's own, moves the others
 * together, and then plays the own boat's news one by one. What has been shown is stored through
 * the data service, so it doesn't come again. The same moving steps serve FollowRace when data
 * changes later, but there without the skip button. The state stays away from IDLE until the end,
 * which keeps data updates from starting a second run over the first.
 */
using System.Collections;
using static ClubRaceActivityType;

/// <summary>Shows what has happened since the player last looked: first how the others have sailed, then what his own boat went through.</summary>
public sealed partial class ClubRaceTrackController
{
    private const int numActivitiesForClubBoatPlayback = 25;
    /// <summary>
    /// The two seconds are for the own boat's whole replay and are shared among its news, not spent
    /// on each.
    /// </summary>
    private const float MOVE_OTHER_BOATS_DURATION = 1, MOVE_MY_BOAT_DURATION = 2;

    private Func<bool>? playBackWasInterruptedFn;
    private bool inPlayBack;

    private bool TapToSkipEnabled => state == ClubRaceTrackState.PLAYBACK;

    /// <summary>
    /// Asked afresh each time, so a tap in the middle of a move is noticed. Without a function
    /// nothing interrupts.
    /// </summary>
    private bool PlayBackWasInterrupted => playBackWasInterruptedFn?.Invoke() ?? false;

    private ClubRaceClub? MyClub => clubs.GetValueOrDefault(ClubId);

    private IEnumerable<ClubRaceClub> OtherClubs => clubs.Values.Where(club => club.clubId != ClubId);

    public bool InPlayBack() => inPlayBack;

    /// <summary>
    /// Init must have finished before, since the boats come from the clubs it has cached.
    /// </summary>
    public void ShowPlayBack(Action? uponFinish, Func<bool>? playBackWasInterruptedFn)
    {
        (inPlayBack, this.playBackWasInterruptedFn) = (true, playBackWasInterruptedFn);
        Run(PlayBack(uponFinish));
    }

    private IEnumerator PlayBack(Action? uponFinish)
    {
        // Without a track the boats are left out, but the campaign, the ranks and the callback
        // still follow, so the caller isn't left waiting.
        if (Track is { } track)
        {
            PlaceBoats(track);
            view.HideBoatRanks();
            state = ClubRaceTrackState.PLAYBACK;
            yield return view.DoPanToBoatAysnc(ClubId);
            yield return MoveOtherBoats(track);
            yield return ShowOwnBoat(track);
        }
        state = ClubRaceTrackState.DIPS;
        if (dipsCfg.Trigger(DIPSTriggerType.CLUB_RACE_MAP_SCREEN) is { } campaign)
            yield return campaign;
        view.ShowBoatRanks();
        featureController.InitActivityHUD();
        // Set before the callback, which thus finds the playback over and data updates let through
        // again.
        state = ClubRaceTrackState.IDLE;
        inPlayBack = false;
        uponFinish?.Invoke();
    }

    /// <summary>All begin where the player saw them last, his own first.</summary>
    private void PlaceBoats(ClubRaceTrack track)
    {
        // True sorts after false, so descending order puts the player's club first. The try lies
        // inside the loop so that one boat that fails doesn't keep the rest from appearing.
        foreach (var club in clubs.Values.OrderByDescending(club => club.clubId == ClubId))
            try
            {
                view.SpawnBoatAtDistance(track, LastSeen(club).distance, club.clubId == ClubId, club);
            }
            catch (Exception e)
            {
                Complain(club.clubId == ClubId ? "PlaceMyBoatsAtLastSeenBoatPosition" : "PlaceOtherBoatsAtLastSeenBoatPosition", e);
            }
    }

    private ClubRaceBoatPosition LastSeen(ClubRaceClub club) => dataService.LastSeenBoatPosition(EventId ?? "", club.clubId);

    private void StoreLastSeen(ClubRaceClub club, ClubRaceBoatPosition position, int lastActivity) =>
        dataService.StoreLastSeenBoatPosition(EventId ?? "", club.clubId, position, lastActivity);

    private IEnumerator MoveOtherBoats(ClubRaceTrack track)
    {
        var hasMoved = false;
        foreach (var club in OtherClubs)
        {
            // A boat at the place where it was last seen is passed over, and if that holds for
            // all, neither the skip button nor the wait below comes.
            var (last, current) = (LastSeen(club), trackUtils.GetBoatCurrentPosition(club, track));
            if (last.Equals(current))
                continue;
            if (!hasMoved)
                OfferToSkip();
            hasMoved = true;
            // Not waited for, so all the boats sail at the same time. The new place is stored
            // right away, even if the move is then interrupted.
            view.MoveBoatAsync(track, last.distance, current.distance, club.clubId, false, MOVE_OTHER_BOATS_DURATION, null, () => PlayBackWasInterrupted);
            StoreLastSeen(club, current, 0);
        }
        // One wait covers all the moves, as they last equally long. It goes frame by frame so that
        // an interruption can end it early.
        for (var waited = 0f; hasMoved && waited < MOVE_OTHER_BOATS_DURATION && !PlayBackWasInterrupted; waited += Clock.Delta)
            yield return null;
    }

    private void OfferToSkip()
    {
        if (TapToSkipEnabled)
            featureController.ShowTapToSkipButton();
    }

    private IEnumerator ShowOwnBoat(ClubRaceTrack track)
    {
        if (MyClub is not { } club)
            yield break;
        // Activities are told apart by rising numbers. If 12 was seen last and 15 is the newest,
        // there is news to replay; then 15 is stored, and the next look finds nothing new.
        var lastActivity = uiManager.GetClubsMostRecentRaceActivity(ClubId)?.Number ?? 0;
        var lastSeenActivity = dataService.LastActivitySeen(EventId ?? "", ClubId);
        var (lastSeen, current) = (LastSeen(club), trackUtils.GetBoatCurrentPosition(club, track));
        if (lastSeenActivity < lastActivity)
        {
            var recent = uiManager.GetClubsRecentRaceActivities(ClubId, numActivitiesForClubBoatPlayback);
            var news = playBackService.ActivitiesForPlayback(recent, lastSeenActivity, EventId ?? "");
            if (news.Count > 0)
                yield return Replay(track, news, lastSeen);
            // Stored even when the replay was broken off, so skipped news isn't shown again.
            StoreLastSeen(club, current, lastActivity);
            // The replay sets boats whole or damaged for show and may stop halfway, so every boat
            // gets its true state back.
            foreach (var one in clubs.Values)
                view.SetBoatState(one.boatState, one.clubId);
        }
        // The last seen place was read before the replay. A move of no length and no duration puts
        // the boat exactly where it belongs, wherever an interrupted replay left it.
        if (!current.Equals(lastSeen))
        {
            view.MoveBoatAsync(track, current.distance, current.distance, ClubId, true, 0, null, () => PlayBackWasInterrupted);
            StoreLastSeen(club, current, lastActivity);
        }
        IntroduceRepairs();
    }

    private IEnumerator Replay(ClubRaceTrack track, IReadOnlyList<ClubRaceActivity> news, ClubRaceBoatPosition from)
    {
        // What is about to be wrecked has to be whole before.
        foreach (var attack in news.Where(static one => one.activityType == ATTACK_RECEIVED_SUCCESS))
            view.SetBoatState(ClubRaceBoatState.INTACT, BoatOf(attack));
        OfferToSkip();
        // Four pieces of news get half a second each. The list must not be empty, which the caller
        // checks.
        var step = MOVE_MY_BOAT_DURATION / news.Count;
        // Only the first sailing starts from the place last seen, so the boat doesn't jump. Later
        // ones start from the distance their own activity recorded.
        ClubRaceBoatPosition? start = from;
        var wasHit = false;
        foreach (var one in news)
        {
            // The first piece is begun even if the player has already interrupted; from the second
            // on, an interruption ends the loop.
            if (one != news[0] && PlayBackWasInterrupted)
                break;
            switch (one.activityType)
            {
                case BOAT_MOVEMENT or HAZARD_HIT or HAZARD_CLEARED or HAZARD_MISSED:
                    wasHit |= one.activityType == HAZARD_HIT;
                    yield return Sail(track, one, start ?? trackUtils.GetBoatPosition(one.priorBoatDistance, track), step);
                    start = null;
                    break;
                case ATTACK_SENT_SUCCESS or ATTACK_SENT_BLOCKED or ATTACK_RECEIVED_SUCCESS or ATTACK_RECEIVED_BLOCKED or BOAT_REPAIRED:
                    ShowFight(one);
                    yield return step;
                    break;
            }
        }
        // Reported after an interrupted replay too, so the hit flag covers only the news that was
        // reached.
        analytics.ShowPlayback(track.eventId, wasHit);
    }

    private IEnumerator Sail(ClubRaceTrack track, ClubRaceActivity move, ClubRaceBoatPosition from, float duration)
    {
        if (move.activityType != BOAT_MOVEMENT)
            view.ShowHazardInteraction(move.activityType, uiManager.GetTrackHazardNode(move.hazardKey));
        var isThere = false;
        view.MoveBoatAsync(track, from.distance, trackUtils.GetBoatPosition(move.newBoatDistance, track).distance, ClubId, true, duration,
            () => isThere = true, () => PlayBackWasInterrupted);
        // Ends only through the view's callback, so the view has to call it for interrupted moves
        // as well.
        while (!isThere)
            yield return null;
    }

    /// <summary>
    /// A fight that names no other club is shown at the player's own boat.
    /// </summary>
    private string BoatOf(ClubRaceActivity fight) => string.IsNullOrEmpty(fight.otherClubId) ? ClubId : fight.otherClubId;

    private void ShowFight(ClubRaceActivity fight)
    {
        var boat = BoatOf(fight);
        view.ShowBoatInteraction(fight.activityType, boat, fight.shieldId);
        // Only a hit that got through and a repair change the boat's looks; blocked attacks and
        // those sent show their interaction alone.
        if (fight.activityType == ATTACK_RECEIVED_SUCCESS)
            view.SetBoatState(ClubRaceBoatState.DAMAGED, boat);
        else if (fight.activityType == BOAT_REPAIRED)
            view.SetBoatState(ClubRaceBoatState.REPAIRED, boat);
    }

    private void IntroduceRepairs()
    {
        // The guide comes only for a damaged boat, only until it has been shown once, and not over
        // an open info view.
        if (uiManager.GetMyClub()?.boatState != ClubRaceBoatState.DAMAGED || FlagInventory.Inst.ClubRaceRepairdGameFTUEShown
            || ClubRaceMainView.Instance is { } screen && screen.Exists() && screen.IsInfoViewOpen())
            return;
        BottomHudFtueUIController.LoadAndCall(static guide =>
        {
            if (!guide.Exists())
                return;
            guide.InitializeFtueAndShow(FtueType.FTUE_CLUB_RACE_REPAIR_GAME, true, null);
            // Marked as shown only once the guide is really there, so a failed load leaves it for
            // another time.
            FlagInventory.Inst.ClubRaceRepairdGameFTUEShown = true;
        }, true, true);
    }
}

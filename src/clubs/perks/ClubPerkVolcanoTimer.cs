/*
 * Watches the perk calendar and the player's club while the component lives. Once the barrier is
 * passed, Listen subscribes to the club manager and takes over the known club; from then on OnStep
 * checks the event times and asks for the perks at fixed intervals, as long as there is a club.
 * Follow turns the times into events for listeners, and curEventStatus keeps a change from being
 * told twice. Synced perks drive the eruption alert separately, through eruptionNotified.
 */
using System.Collections;

public enum ClubEventStatus
{
    None = 0,
    NO_EVENT = 1,
    EVENT_ONGOING = 2,
    EVENT_ENDS = 3,
    NEXT_EVENT_SCHEDULED = 4,
    NO_NEXT_EVENT = 5,
}

/// <summary>Follows the perk events for the player's club, and tells him when the volcano has erupted.</summary>
public class ClubPerkVolcanoTimer : Component
{
    private const float SecondsBetweenLooks = 1, SecondsBetweenQuestions = 10;

    private ClubEventStatus curEventStatus;
    private ClubsOperationManager? clubs;
    private ClubModel? curClub;
    /// <summary>
    /// The eruption state last seen in synced perks. DoAlert also watches it while waiting, so
    /// clearing it cancels an alert that is still pending.
    /// </summary>
    private bool eruptionNotified;
    /// <summary>
    /// MaxValue means that there is no such event, here and for the next start.
    /// </summary>
    private DateTime curEventEndTime = DateTime.MaxValue;
    private DateTime nextEventStartTime = DateTime.MaxValue;
    private float sinceLook;
    private float sinceQuestion;

    public event Action? onCurEventEnd;

    public event Action? onNextEventStart;

    /// <summary>
    /// Raised at every look while no event is known, not just once, so handlers must bear
    /// repetition.
    /// </summary>
    public event Action? onNoCurAndNextEvent;

    public event Action<TimeSpan>? onNextEventPlanned;

    public event Action<TimeSpan>? onCurEventOngoing;

    public static ClubPerkVolcanoTimer? Inst => Sole<ClubPerkVolcanoTimer>.Inst;

    public void Refresh()
    {
        var calendar = ClubPerksCfgManager.Inst;
        curEventEndTime = calendar.CurrentEvent is { } current ? new DateTime(current.EndTimeTick) : DateTime.MaxValue;
        nextEventStartTime = calendar.NextEvent is { } next ? new DateTime(next.StartTimeTick) : DateTime.MaxValue;
    }

    public void UpdateEventTimer()
    {
        var now = CurrentTime.Now();
        // A current event takes precedence, and the next start is followed only when there is
        // none.
        if (curEventEndTime != DateTime.MaxValue)
            Follow(curEventEndTime, now, ClubEventStatus.EVENT_ONGOING, ClubEventStatus.EVENT_ENDS, onCurEventOngoing, onCurEventEnd);
        else if (nextEventStartTime != DateTime.MaxValue)
            Follow(nextEventStartTime, now, ClubEventStatus.NEXT_EVENT_SCHEDULED, ClubEventStatus.EVENT_ONGOING, onNextEventPlanned, onNextEventStart);
        else
        {
            curEventStatus = ClubEventStatus.NO_EVENT;
            onNoCurAndNextEvent?.Invoke();
        }
    }

    protected override void OnCreated()
    {
        // Only the instance that wins the claim listens, so a second component does not double the
        // events and alerts.
        if (Sole<ClubPerkVolcanoTimer>.Claim(this))
            this.RunAfterBarrier(Listen);
    }

    protected override void OnDestroyed()
    {
        // An instance without the claim, or destroyed before Listen ran, has subscribed to nothing
        // and has nothing to undo.
        if (!Sole<ClubPerkVolcanoTimer>.Leave(this) || clubs == null)
            return;
        clubs.onClubPerksSynced -= OnSyncClub;
        clubs.onSuccessfullyCreatedClub -= OnUpdateClub;
        clubs.onSuccessfullyJoinedClub -= OnUpdateClub;
        clubs.onSuccessfullyUpdatedPlayerClub -= OnUpdateClub;
        clubs.onSuccessfullyLeftClub -= OnLeaveClub;
    }

    protected override void OnStep()
    {
        if (curClub == null)
            return;
        (sinceLook, sinceQuestion) = (sinceLook + Clock.RealDelta, sinceQuestion + Clock.RealDelta);
        if (sinceLook >= SecondsBetweenLooks)
        {
            sinceLook = 0;
            UpdateEventTimer();
        }
        if (sinceQuestion < SecondsBetweenQuestions)
            return;
        sinceQuestion = 0;
        // Asks the server when what is known is old, or the volcano ought to have erupted.
        clubs!.GetCurrentPerkWithoutNetworkCall();
    }

    private void Follow(DateTime moment, DateTime now, ClubEventStatus before, ClubEventStatus after, Action<TimeSpan>? tellTimeLeft, Action? tellChange)
    {
        // For an end at 12:00:00, a look at 11:59:59 reports one second left. A look at 12:00:00
        // already counts as passed, so the change is told.
        if (moment > now)
        {
            curEventStatus = before;
            tellTimeLeft?.Invoke(moment - now);
            return;
        }
        // The calendar is read again before the listeners are told, so they and the next look work
        // with the new times. If it still names the same moment, the status check below keeps the
        // change from being told again.
        Refresh();
        if (curEventStatus == after)
            return;
        curEventStatus = after;
        tellChange?.Invoke();
    }

    private void Listen()
    {
        clubs = ClubsOperationManager.Inst;
        clubs.onClubPerksSynced += OnSyncClub;
        clubs.onSuccessfullyCreatedClub += OnUpdateClub;
        clubs.onSuccessfullyJoinedClub += OnUpdateClub;
        clubs.onSuccessfullyUpdatedPlayerClub += OnUpdateClub;
        clubs.onSuccessfullyLeftClub += OnLeaveClub;
        // The subscriptions report only later changes, so the club already known is taken over by
        // hand.
        OnUpdateClub(ClubsCachedDataCenter.Inst.MyClub);
    }

    private void OnUpdateClub(ClubModel? club)
    {
        curClub = club;
        Refresh();
    }

    private void OnLeaveClub(ClubModel? club)
    {
        (curClub, eruptionNotified) = (null, false);
        Refresh();
    }

    private void OnSyncClub(ClubPerksModel? perks)
    {
        // Only a change matters. Syncs of false, true, true, false start one alert, at the first
        // true, and the last one makes the timer ready for the next eruption.
        if (perks == null || perks.IsVolcanoErupted() == eruptionNotified)
            return;
        eruptionNotified = !eruptionNotified;
        if (eruptionNotified)
            UpdateMgr.Inst.StartSequence(GameObject, DoAlert());
    }

    /// <summary>Once the player is back on the map, if it is still news then.</summary>
    private IEnumerator DoAlert()
    {
        while (eruptionNotified && (!HomeMap.IsFree || clubs!.AreOverlaysAndPopupsSuppressed()))
            yield return null;
        // The wait also ends when the eruption is over or the club was left, so the flag is
        // checked again before the alert.
        if (eruptionNotified)
            Services.Of<IGenericDialogManager>().Alert(ClubsText.PERK_VOLCANO_ERUPTION_TITLE, ClubsText.PERK_VOLCANO_ERUPTION);
    }
}

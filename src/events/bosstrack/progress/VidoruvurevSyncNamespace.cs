/*
 * Holds one boss track event at a time in sync fields and shows them to callers as plain numbers,
 * strings and times. InitializeNewEventAndAddToActivatedList comes first: it wipes the old event
 * through ResetEventData, then fills in the new times, hearts and level count. After that callers
 * move the hearts and their timer and report which notes and animations were shown. Running out
 * clears nothing here: the id stays until the next reset, so VidoruvurevLeftPrizes can still look
 * for prizes that were not collected.
 */
using GenericScrollableBackground;

/// <summary>A player on the boss track: the event, the hearts, and what of the story has been told.</summary>
public interface IVidoruvurevSyncNamespace : IScrollableBackgroundSyncNamespace
{
    /// <summary>
    /// May be empty as well as null when no event is stored; GetCurrentActiveEvent turns both into
    /// null.
    /// </summary>
    string? CurrentEventId { get; }

    int CurrentLivesRemaining { get; }

    int NumBoughtLivesUpsells { get; }

    int MaxLives { get; }

    /// <summary>Level indexes; -1 for none.</summary>
    int LastNodeNoteShown { get; }

    int LastNodeCharacterAnimShown { get; }

    DateTime LivesTimerEndTime { get; }

    DateTime EventEndTime { get; }

    void InitializeNewEventAndAddToActivatedList(string eventId, DateTime startTimeUtc, DateTime endTimeUtc, int maxLivesAmount, int maxLevelsAmount);

    /// <summary>
    /// True only while an id is stored and its end has not passed, unlike GetCurrentActiveEvent,
    /// which ignores the clock.
    /// </summary>
    bool HasCurrentActiveEvent();

    /// <summary>Also after its end.</summary>
    string? GetCurrentActiveEvent();

    bool HasIntroShownForCurrentEvent();

    void SetIntroShownForCurrentEvent();

    void IncrementCurrentLivesRemaining(int amount);

    void DecrementCurrentLivesRemaining();

    void IncrementNumBoughtLivesUpsells();

    void SetLivesTimerEndTime(DateTime endTime);

    bool IsEventAlreadyActivatedBefore(string eventId);

    bool HasCurrentEventExpired();

    bool HasLivesRemaining();

    void RefillAllLives();

    void ResetLivesTimer();

    void ReportNoteShown(int nodeIndex);

    void ReportCharacterAnimShown(int nodeIndex);
}

/// <summary>An event that the player has begun once.</summary>
public sealed class VidoruvurevEventData : StreakSyncData
{
    public VidoruvurevEventData()
    {
    }

    public VidoruvurevEventData(string eventId) : base(eventId)
    {
    }
}

/// <inheritdoc cref="IVidoruvurevSyncNamespace"/>
public class VidoruvurevSyncNamespace : ScrollableBackgroundSyncNamespace, IVidoruvurevSyncNamespace
{
    private static VidoruvurevSyncNamespace? inst;

    public SyncPrimitiveData<string> currentEventId = new();

    /// <summary>Ticks of UTC, as all times here.</summary>
    public SyncPrimitiveData<long> eventStartTime = new();
    public SyncPrimitiveData<long> eventEndTime = new();
    public SyncPrimitiveData<bool> currEventIntroShown = new();
    public SyncPrimitiveData<int> currentLivesRemaining = new();
    public SyncPrimitiveData<int> maxLives = new();
    public SyncPrimitiveData<int> numBoughtLivesUpsells = new();

    /// <summary>When the hearts come back by themselves; 0 while none is waited for.</summary>
    public SyncPrimitiveData<long> livesTimerEndTime = new();
    public SyncPrimitiveData<int> lastNodeNoteShown = new();
    public SyncPrimitiveData<int> lastNodeCharacterAnimShown = new();
    /// <summary>
    /// Gains an entry for each event begun and is not emptied by the reset in this class, so
    /// IsEventAlreadyActivatedBefore can also find earlier events.
    /// </summary>
    public SyncListData allActivatedEventsList = new();

    public static VidoruvurevSyncNamespace Inst => Loaded(ref inst, static document => document.KeepWorkingCopy());

    public string? CurrentEventId => currentEventId.Data;

    public int CurrentLivesRemaining => currentLivesRemaining.Data;

    public int NumBoughtLivesUpsells => numBoughtLivesUpsells.Data;

    public int MaxLives => maxLives.Data;

    public int LastNodeNoteShown => lastNodeNoteShown.Data;

    public int LastNodeCharacterAnimShown => lastNodeCharacterAnimShown.Data;

    public DateTime LivesTimerEndTime => Utc(livesTimerEndTime.Data);

    public DateTime EventEndTime => Utc(eventEndTime.Data);

    /// <summary>
    /// Begins an event with full hearts and writes everything out with a single Flush at the end.
    /// Both times must be in UTC, since only their ticks are kept.
    /// </summary>
    public void InitializeNewEventAndAddToActivatedList(string eventId, DateTime startTimeUtc, DateTime endTimeUtc, int maxLivesAmount,
        int maxLevelsAmount)
    {
        // A new event must start later than the stored one. With a stored start of 500 ticks, a
        // start of 500 or 400 is refused and 501 is taken; after a reset the stored start is 0. An
        // empty id is refused too, and a refusal leaves the old event untouched.
        if (eventStartTime.Data >= startTimeUtc.Ticks || string.IsNullOrEmpty(eventId))
        {
            HOKU.Error("VidoruvurevSyncNamespace unable to InitializeNewEventAndAddToActivatedList!\n "
                + "If you time traveled back to an old season, please Reset Current Season Progress before entering Vidoruvurev or restarting the app.\n "
                + $"seasonId = {eventId}, new seasonStartTime = {startTimeUtc:u}, old seasonStartTime = {Utc(eventStartTime.Data):u}",
                HOKU.Topic.VIDORUVUREV);
            return;
        }
        // Has to come after the check above, which needs the old start time, and before the new
        // values, which it would otherwise wipe.
        ResetEventData(false);
        (currentEventId.Data, eventStartTime.Data, eventEndTime.Data) = (eventId, startTimeUtc.Ticks, endTimeUtc.Ticks);
        maxLevels.Data = maxLevelsAmount;
        // One amount fills both fields, so the player begins with all hearts, and RefillAllLives
        // later returns to the same number.
        maxLives.Data = currentLivesRemaining.Data = maxLivesAmount;
        allActivatedEventsList.Add(new VidoruvurevEventData(eventId));
        Progress.StartNewEvent(eventId, startTimeUtc.Ticks);
        Flush();
    }

    /// <summary>
    /// Empties the event without a Flush of its own. The two last shown indexes go to
    /// INVALID_LEVEL_INDEX and not to 0, because 0 would read as a node already shown.
    /// </summary>
    public override void ResetEventData(bool resetProgress)
    {
        (currentEventId.Data, eventStartTime.Data, eventEndTime.Data, currEventIntroShown.Data) = ("", 0, 0, false);
        (currentLivesRemaining.Data, maxLives.Data, numBoughtLivesUpsells.Data, livesTimerEndTime.Data) = (0, 0, 0, 0);
        (lastNodeNoteShown.Data, lastNodeCharacterAnimShown.Data) = (INVALID_LEVEL_INDEX, INVALID_LEVEL_INDEX);
        base.ResetEventData(resetProgress);
    }

    public bool HasCurrentActiveEvent() => GetCurrentActiveEvent() != null && !HasCurrentEventExpired();

    public string? GetCurrentActiveEvent() => string.IsNullOrEmpty(CurrentEventId) ? null : CurrentEventId;

    public bool HasIntroShownForCurrentEvent() => currEventIntroShown.Data;

    public void SetIntroShownForCurrentEvent()
    {
        currEventIntroShown.Data = true;
        Flush();
    }

    /// <summary>
    /// The sum is not held to MaxLives: 4 of 5 hearts plus 2 gives 6.
    /// </summary>
    public void IncrementCurrentLivesRemaining(int amount) => currentLivesRemaining.Data += amount;

    public void DecrementCurrentLivesRemaining() => currentLivesRemaining.Data--;

    public void IncrementNumBoughtLivesUpsells() => numBoughtLivesUpsells.Data++;

    /// <summary>
    /// Keeps the ticks and drops the kind of the time, so a local time would come back wrongly
    /// labelled as UTC.
    /// </summary>
    public void SetLivesTimerEndTime(DateTime endTime) => livesTimerEndTime.Data = endTime.Ticks;

    public bool IsEventAlreadyActivatedBefore(string eventId) => StreakSyncData.IsIn(allActivatedEventsList, eventId);

    /// <summary>
    /// At the very tick of the end the event still runs. With no event stored the end is 0, which
    /// counts as expired.
    /// </summary>
    public bool HasCurrentEventExpired() => eventEndTime.Data < CurrentTime.NowUTC().Ticks;

    public bool HasLivesRemaining() => CurrentLivesRemaining > 0;

    public void RefillAllLives() => currentLivesRemaining.Data = MaxLives;

    public void ResetLivesTimer() => livesTimerEndTime.Data = 0;

    /// <summary>
    /// Stores the index as it is given, even if it is lower than the one before, and writes it out
    /// at once.
    /// </summary>
    public void ReportNoteShown(int nodeIndex)
    {
        lastNodeNoteShown.Data = nodeIndex;
        Flush();
    }

    public void ReportCharacterAnimShown(int nodeIndex)
    {
        lastNodeCharacterAnimShown.Data = nodeIndex;
        Flush();
    }

    /// <summary>
    /// Labels the ticks as UTC and converts nothing. A stored 0 becomes DateTime.MinValue, so a
    /// heart timer that is not running reads as a time long past.
    /// </summary>
    private static DateTime Utc(long ticks) => new(ticks, DateTimeKind.Utc);
}

/*
 * Stores the progress of a new player's session with chosen win rates in synced fields: games
 * played, sessions started, whether one is active, its id and its times.
 * InitializeNewWinRateSession clears the old session and opens the next,
 * IncrementCurrentSessionGamesPlayed counts its games, and ResetCurrentSessionWinRateStates closes
 * it. Changes are followed by a Flush. Times are kept as text and parsed on reading. The caps and
 * the cooldown aren't enforced here; callers compare the values themselves.
 */
using System.Globalization;

public interface IPredeterminedGameSyncService
{
    void InitializeNewWinRateSession();

    bool IsFirstSessionDynamicWinRateActive();

    int GetCurrentSessionGamesCount();

    int GetOverallTotalSessionsCount();

    string GetSessionGuid();

    DateTime? GetSessionStartTime();

    DateTime? GetLastSessionEndTime();

    void SetCurrSessionEndTime(string time);

    void IncrementCurrentSessionGamesPlayed();

    void ResetCurrentSessionWinRateStates();

    void ResetCooldown();
}

/// <summary>A new player's session with chosen win rates. It follows the player to other devices.</summary>
public partial class PredeterminedGameSyncService : SyncDataPlayerNamespace, IPredeterminedGameSyncService
{
    private static PredeterminedGameSyncService? inst;

    public SyncIntData currSessionGameCount = new();
    public SyncIntData totalUserFirstSessions = new();
    public SyncPrimitiveData<bool> isFirstSessionWinRateActive = new();
    public SyncPrimitiveData<string> currSessionStartTime = new("");
    public SyncPrimitiveData<string> lastSessionEndTime = new("");
    public SyncPrimitiveData<string> sessionGuid = new("");

    public static PredeterminedGameSyncService Inst => Loaded(ref inst);

    public void InitializeNewWinRateSession()
    {
        // Has to come first: it clears the active flag, the start time and the id that the lines
        // below set. It leaves totalUserFirstSessions alone, so that count grows by one with each
        // session.
        ResetCurrentSessionWinRateStates();
        lastSessionEndTime.Data = "";
        totalUserFirstSessions.ApplyDelta(1);
        currSessionStartTime.Data = TextOf(Locator.Inst.GetRequiredService<ICurrentTimeService>().Now);
        isFirstSessionWinRateActive.Data = true;
        sessionGuid.Data = Guid.NewGuid().ToString();
        Flush();
    }

    public bool IsFirstSessionDynamicWinRateActive() => isFirstSessionWinRateActive.Data;

    public int GetCurrentSessionGamesCount() => currSessionGameCount.Data;

    public int GetOverallTotalSessionsCount() => totalUserFirstSessions.Data;

    public string GetSessionGuid() => sessionGuid.Data ?? "";

    public DateTime? GetSessionStartTime() => TimeOf(currSessionStartTime);

    public DateTime? GetLastSessionEndTime() => TimeOf(lastSessionEndTime);

    /// <summary>
    /// The text is stored unchecked and parsed only when it is read, so pass one made by TextOf.
    /// </summary>
    public void SetCurrSessionEndTime(string time)
    {
        lastSessionEndTime.Data = time;
        Flush();
    }

    public void IncrementCurrentSessionGamesPlayed()
    {
        currSessionGameCount.ApplyDelta(1);
        Flush();
    }

    public void ResetCurrentSessionWinRateStates()
    {
        // The counter is changed by deltas, so it is brought to zero by taking away its own value:
        // 5 and -5 give 0.
        currSessionGameCount.ApplyDelta(-currSessionGameCount.Data);
        isFirstSessionWinRateActive.Data = false;
        currSessionStartTime.Data = sessionGuid.Data = "";
        Flush();
    }

    /// <summary>
    /// Also forgets how many sessions there were, which the ordinary reset keeps. The call to that
    /// reset comes last because its Flush covers the changes made here. It isn't on the interface,
    /// so it needs the class itself.
    /// </summary>
    public void HardResetCurrentSessionWinRateStates()
    {
        totalUserFirstSessions.ApplyDelta(-totalUserFirstSessions.Data);
        lastSessionEndTime.Data = "";
        ResetCurrentSessionWinRateStates();
    }

    public void ResetCooldown() => SetCurrSessionEndTime("");

    /// <summary>
    /// The invariant culture keeps the text readable on a device set to another language. Fractions
    /// of a second are lost: 14:05:09.750 is stored as 14:05:09.
    /// </summary>
    internal static string TextOf(DateTime time) => time.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// Missing text gives null instead of a parsing attempt. Other text is read as UTC, since it
    /// carries no time zone.
    /// </summary>
    private static DateTime? TimeOf(SyncPrimitiveData<string> value) => string.IsNullOrEmpty(value.Data)
        ? null
        : Locator.Inst.GetRequiredService<ITimeUtils>().GetDateTimeFromString(value.Data, TimeUtils.DefaultTimeZone.UTC);
}

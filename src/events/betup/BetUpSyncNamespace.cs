using System.Globalization;

public interface IBetUpSyncNamespace
{
    DateTime LastPlayedTimeUtc { get; }

    DateTime OptInTimeUtc { get; }

    string OptInEventId { get; }

    void SetOptInTime(DateTime utcTime);

    void SetOptInEvent(string eventId);

    void SetLastPlayedTime(DateTime utcTime);

    void ResetData();
}

/// <summary>Which event of raised bets the player has joined, and when a level with one was last played.</summary>
public sealed class BetUpSyncNamespace : SyncDataPlayerNamespace, IBetUpSyncNamespace
{
    private static BetUpSyncNamespace? inst;

    public SyncPrimitiveData<string> optInEventId = new();
    public SyncPrimitiveData<string> optInTimeUtc = new();
    public SyncPrimitiveData<string> lastPlayedTimeUtc = new();

    public static BetUpSyncNamespace Inst => Loaded(ref inst);

    public DateTime LastPlayedTimeUtc => lastPlayedTimeUtc.Corrected(CurrentTime.NowUTC());

    public DateTime OptInTimeUtc => Read(optInTimeUtc);

    public string OptInEventId => optInEventId.Data ?? "";

    public void SetOptInTime(DateTime utcTime) => Write(optInTimeUtc, utcTime);

    public void SetOptInEvent(string eventId)
    {
        optInEventId.Data = eventId;
        Flush();
    }

    public void SetLastPlayedTime(DateTime utcTime) => Write(lastPlayedTimeUtc, utcTime);

    public void ResetData()
    {
        (optInEventId.Data, optInTimeUtc.Data, lastPlayedTimeUtc.Data) = ("", "", "");
        Flush();
    }

    private static DateTime Read(SyncPrimitiveData<string> time) => TimeUtils.GetDateTimeFromString(time.Data, TimeUtils.DefaultTimeZone.UTC);

    private void Write(SyncPrimitiveData<string> time, DateTime value)
    {
        time.Data = value.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);
        Flush();
    }
}

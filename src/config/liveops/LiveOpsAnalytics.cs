/// <summary>Reports how the live configuration arrives and is applied, as far as the app configuration wants to know.</summary>
public interface ILiveOpsAnalytics
{
    void SendUpdateLiveOpsEvent(long liveOpsVersion);

    void SendSheetsStartAppliedEvent();

    void SendSheetsEndAppliedEvent(long timeInMs);

    void SendTimeEventForSingleSheet(string sheetName, long timeInMs);

    void SendLiveopsDownloadedEvent(string status, long timeInMs, string? moreInfo);

    /// <summary>Milliseconds by sheet, since the sheets were last applied.</summary>
    IReadOnlyDictionary<string, long> SheetApplicationTimes { get; }

    int NumTimesAllSheetsApplied { get; }

    long TotalTimeToApply { get; }

    long TotalDownloadTime { get; }

    string? DownloadState { get; }
}

public sealed class LiveOpsAnalytics(ILorvaneAnalyticsV2Service analytics) : ILiveOpsAnalytics
{
    private const string EVENT_NAME = "liveops";
    private const string SEND_ALL_KEYS = "all";
    private const string DOWNLOAD_KEY = "download";
    private const string ALL_SHEETS_KEY = "all_sheets";

    private static string[]? _keysToSend;

    private readonly Dictionary<string, long> _sheetApplicationTimes = [];

    public IReadOnlyDictionary<string, long> SheetApplicationTimes => _sheetApplicationTimes;

    public int NumTimesAllSheetsApplied { get; private set; }

    public long TotalTimeToApply { get; private set; }

    public long TotalDownloadTime { get; private set; }

    public string? DownloadState { get; private set; }

    public void SendLiveopsDownloadedEvent(string status, long timeInMs, string? moreInfo)
    {
        if (!CanSendAnalytic(DOWNLOAD_KEY))
            return;
        (TotalDownloadTime, DownloadState) = (timeInMs, status);
        Send(DOWNLOAD_KEY, status, moreInfo, timeInMs);
    }

    public void SendUpdateLiveOpsEvent(long liveOpsVersion)
    {
        if (CanSendAnalytic(DOWNLOAD_KEY))
            Send("update", null, null, liveOpsVersion);
    }

    public void SendSheetsStartAppliedEvent()
    {
        if (!CanSendAnalytic(ALL_SHEETS_KEY))
            return;
        NumTimesAllSheetsApplied++;
        _sheetApplicationTimes.Clear();
        Send("all_sheets_applied", "start", $"{CurrentTime.Now()}", NumTimesAllSheetsApplied);
    }

    public void SendSheetsEndAppliedEvent(long timeInMs)
    {
        if (!CanSendAnalytic(ALL_SHEETS_KEY))
            return;
        TotalTimeToApply = timeInMs;
        Send("all_sheets_applied", "end", $"{CurrentTime.Now()}", timeInMs);
    }

    public void SendTimeEventForSingleSheet(string sheetName, long timeInMs)
    {
        if (!CanSendAnalytic(sheetName))
            return;
        _sheetApplicationTimes[sheetName] = _sheetApplicationTimes.GetValueOrDefault(sheetName) + timeInMs;
        Send("sheet_applied", sheetName, null, timeInMs);
    }

    /// <summary>The wanted keys are read once; a later configuration doesn't change them.</summary>
    private static bool CanSendAnalytic(string key)
    {
        _keysToSend ??= Locator.Inst.GetRequiredService<IVexoApplicationConfigNetConfig>().KeysForLiveopsAnalytics.Split(',');
        return _keysToSend.Contains(SEND_ALL_KEYS) || _keysToSend.Contains(key);
    }

    private void Send(string what, string? detail, string? moreInfo, long number) => analytics.SendUIEvent(new UIEventBuilder().action(EVENT_NAME)
        .value_varchar2(what).value_varchar3(detail).value_varchar4(moreInfo).value_int((int)number).Build());
}

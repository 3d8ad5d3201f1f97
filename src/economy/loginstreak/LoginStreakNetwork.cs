using System.Collections;
using System.Globalization;

/// <summary>
/// The server's side of the streak: it alone knows the day and pays the reward. One request talks at a time, and a failed one is repeated.
/// </summary>
public sealed class LoginStreakNetwork(IUpdateMgrService _updateMgrService, IIntegratedNetwork network) : IDisposable
{
    private const double MostHours = 12;

    public static int NUM_RETRIES = 5;

    /// <summary>The longest that a request waits for another one, in seconds.</summary>
    public float waitDuration = 20;

    private readonly List<CoroutineHandle> _pendingRequests = [];
    private bool inProgress;
    private DateTime toldOn;
    private bool _alreadyDisposed;

    public enum Result
    {
        SUCCESS = 0,
        FAILURE = 1,
        CANCEL = 2,
        INVALID_ACCESS_TOKEN = 3,
    }

    /// <summary>The last good reply.</summary>
    public LoginStreakModel? LoginStreakModel { get; private set; }

    /// <summary>What the server offered on another day is not what it gives today.</summary>
    public bool IsFromToday => toldOn == Today;

    /// <summary>The player's day, as the server counts it.</summary>
    public DateTime Today => CurrentTime.Now().AddHours(CalcUtcTimeZoneOffset(out _, out _, out _)).Date;

    private static string PlayerId => PlayerData.GetPlayerData().userId!;

    public void Get(Action<Result>? handler) => Start(DoGet(handler));

    public void Post(Action<Result>? handler) => Post("LoginStreakNetwork.Post", 0, 0, handler);

    /// <summary>For developers; the server may refuse it.</summary>
    public void DebugPost(int nextCollectTime, int currentDay, Action<Result>? handler) =>
        Post("LoginStreakNetwork.DebugPost", nextCollectTime, currentDay, handler);

    /// <summary>In hours, as far as the server counts.</summary>
    public double CalcUtcTimeZoneOffset(out DateTime currentLocalTime, out DateTime currentUTCTime, out TimeSpan differenceInTimespan)
    {
        currentUTCTime = CurrentTime.Now();
        currentLocalTime = TimeZoneInfo.ConvertTimeFromUtc(DateTime.SpecifyKind(currentUTCTime, DateTimeKind.Utc), TimeUtils.CurrentTimeZone);
        differenceInTimespan = currentLocalTime - currentUTCTime;
        return Math.Clamp(differenceInTimespan.TotalHours, -MostHours, MostHours);
    }

    public void AbortAllPendingRequests()
    {
        foreach (var request in _pendingRequests.ToArray())
            request.StopIncludingAllWaitHandles();
    }

    public void Dispose()
    {
        if (_alreadyDisposed)
            return;
        _alreadyDisposed = true;
        AbortAllPendingRequests();
    }

    private void Start(IEnumerator request)
    {
        var handle = _updateMgrService.StartSequence(request);
        if (handle.IsDone)
            return;
        _pendingRequests.Add(handle);
        handle.onStopped += () => _pendingRequests.Remove(handle);
    }

    private void Post(string context, int nextCollectTime, int currentDay, Action<Result>? handler)
    {
        var playerId = PlayerId;
        var offset = ReportQuery(context);
        var isDebug = nextCollectTime != 0 || currentDay != 0;
        Start(Exchange(handler, waitsForClock: false, "DoPost", isDebug ? "lorvane.loginstreak.debug" : "lorvane.loginstreak", () => isDebug
            ? network.Api<lorvane.loginstreak.debug>().Post(playerId, offset, nextCollectTime, currentDay, null)
            : network.Api<lorvane.loginstreak>().Post(playerId, offset, null)));
    }

    private IEnumerator DoGet(Action<Result>? handler) => Exchange(handler, waitsForClock: true, "DoGet", "lorvane.loginstreak",
        () => network.Api<lorvane.loginstreak>().Get(PlayerId, CalcUtcTimeZoneOffset(out _, out _, out _)));

    private IEnumerator Exchange(Action<Result>? handler, bool waitsForClock, string name, string url, Func<IEndpointExecutor<LoginStreakModel>> build)
    {
        var hasEnded = false;
        yield return new RunAfterCurrentCoroutine(error =>
        {
            if (!hasEnded)
                handler?.Invoke(error == null ? Result.CANCEL : Result.FAILURE);
        });
        while (waitsForClock && !CurrentTime.IsSynched())
            yield return null;
        for (var deadline = Clock.Time + waitDuration; inProgress && Clock.Time <= deadline;)
            yield return null;
        inProgress = true;
        var result = Result.FAILURE;
        for (var attempt = 0; attempt <= NUM_RETRIES && result != Result.SUCCESS; attempt++)
        {
            IEndpointResponse<LoginStreakModel>? answer = null;
            build().Call(reply => answer = reply, RetryPolicy.ZOZ_NOTIMEOUT);
            while (answer == null)
                yield return null;
            if (IsGood(answer, name, url))
                (LoginStreakModel, toldOn, result) = (answer.response, Today, Result.SUCCESS);
        }
        if (result != Result.SUCCESS && waitsForClock)
            LogError($" LoginStreak {name} NetworkRequest => no server response after all retry attemps ");
        (hasEnded, inProgress) = (true, false);
        handler?.Invoke(result);
    }

    private static bool IsGood(IEndpointResponse<LoginStreakModel> answer, string name, string url)
    {
        if (!answer.Success)
            return false;
        if (answer.response is not { } model)
            LogError($" LoginStreak {name} NetworkRequest => server response model is null ");
        else if (!string.IsNullOrEmpty(model.error))
            LogError($" LoginStreak {name} NetworkRequest => server response error on {url} error msg {model.error}");
        else
            return true;
        return false;
    }

    private static void LogError(string text) => HOKU.Error(text, HOKU.Topic.LOGIN_STREAK);

    /// <summary>Streaks break over clocks and time zones, so each claim tells what the device thinks of both.</summary>
    private double ReportQuery(string context)
    {
        var offset = CalcUtcTimeZoneOffset(out var local, out var utc, out var difference);
        var (sent, deviceDifference) = (offset.ToString(CultureInfo.InvariantCulture), DateTime.Now - DateTime.UtcNow);
        UIAnalyticHelper.SendLegacyUIEvent("login_streak", "build_query", context, sent, TimeUtils.CurrentTimeZone?.StandardName, 0, 0, Text(local), Text(utc),
            difference.ToString(), sent, Text(DateTime.Now), Text(DateTime.UtcNow), ((int)deviceDifference.TotalHours).ToString(CultureInfo.InvariantCulture),
            deviceDifference.TotalHours.ToString(CultureInfo.InvariantCulture), CurrentTime.IsSynched().ToString());
        return offset;

        static string Text(DateTime time) => time.ToString(CultureInfo.InvariantCulture);
    }
}
